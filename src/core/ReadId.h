// Reads the id of a table row, a card or an item. Messages contain it as a UInt, the game keeps it as an int.
#pragma once
#include "core/Packet.h"
#include <limits>

// Returns 0 and marks the reader as failed if the id is too large for an int.
inline int readId(CLgcIBuff& reader) {
    const std::int64_t id = reader.inputUInt();
    if (id > std::numeric_limits<int>::max()) reader.fail();
    return reader.failed() ? 0 : static_cast<int>(id);
}
