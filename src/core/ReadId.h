// What messages number with a UInt and the game keeps as an int: rows of a table, cards, items.
#pragma once
#include "core/Packet.h"
#include <limits>

// 0, and the reader has failed, when no int can hold it.
inline int readId(CLgcIBuff& reader) {
    const std::int64_t id = reader.inputUInt();
    if (id > std::numeric_limits<int>::max()) reader.fail();
    return reader.failed() ? 0 : static_cast<int>(id);
}
