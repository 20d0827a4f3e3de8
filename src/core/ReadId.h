// Reads the id of a table row, a hero or an item from a message. Ids are unsigned in messages, but int in the
// game: if one is too large for an int, marks the reader as failed and returns 0.
#pragma once
#include "core/Packet.h"
#include <limits>

inline int readId(CLgcIBuff& reader) {
    const std::int64_t id = reader.inputUInt();
    if (id > std::numeric_limits<int>::max()) reader.fail();
    return reader.failed() ? 0 : static_cast<int>(id);
}
