// Reads the id of a table row, a hero or an item from a message. There it is unsigned, but in the game it is
// an int.
#pragma once
#include "core/Packet.h"
#include <limits>

// If the id is too large for an int, marks the reader as failed and returns 0.
inline int readId(CLgcIBuff& reader) {
    const std::int64_t id = reader.inputUInt();
    if (id > std::numeric_limits<int>::max()) reader.fail();
    return reader.failed() ? 0 : static_cast<int>(id);
}
