#include "core/MessageFraming.h"
#include "core/Log.h"
#include <fmt/format.h>

void ByteQueue::add(std::span<const std::uint8_t> more) {
    if (start == bytes.size() && start > 0) {
        *this = {}; // everything was read: frees the memory, which may be large
    } else if (start > bytes.size() / 2) {
        bytes.erase(bytes.begin(), bytes.begin() + static_cast<std::ptrdiff_t>(start));
        start = 0;
    }
    bytes.insert(bytes.end(), more.begin(), more.end());
}

std::optional<Message> takeMessage(ByteQueue& bytes, bool& broken) {
    const auto rest = bytes.rest();
    CLgcIBuff head(rest);
    const auto length = static_cast<std::size_t>(head.inputUInt());
    const int id = head.inputUShort();
    head.inputUShort();
    if (head.failed()) return std::nullopt;
    if (length > Packet_PayloadLimit) {
        Log_PrintError(fmt::format("connection closed: its peer announces a message of {} bytes", length));
        bytes.drop(rest.size());
        broken = true;
        return std::nullopt;
    }
    if (head.bytesLeft() < length) return std::nullopt;
    bytes.drop(Packet_HeadSize + length);
    return Message{id, rest.subspan(Packet_HeadSize, length)};
}
