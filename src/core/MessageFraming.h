// Cuts a stream of bytes into whole messages, for both ends of a message connection.
#pragma once
#include "core/Packet.h"
#include <optional>

// A queue of bytes, which are added at the end and removed at the front. The span that rest() returns is
// valid until the next add().
class ByteQueue {
  public:
    void add(std::span<const std::uint8_t> more);
    void drop(std::size_t count) { start += count; }
    std::span<const std::uint8_t> rest() const { return std::span(bytes).subspan(start); }

  private:
    std::vector<std::uint8_t> bytes;
    std::size_t start = 0;
};

struct Message {
    int id;
    std::span<const std::uint8_t> payload; // valid until the queue's next add()
};
// Takes the next message out of the queue; returns nothing if it hasn't arrived completely. Sets `broken` if
// the message's head announces a length above the limit: then nothing more can be read from this connection.
std::optional<Message> takeMessage(ByteQueue& bytes, bool& broken);
