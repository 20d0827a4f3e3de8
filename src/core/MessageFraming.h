// Cuts a stream of bytes into whole messages, for both ends of a message connection.
#pragma once
#include "core/Packet.h"
#include <optional>

// A queue of bytes: added at the end, dropped at the front. The span that rest() returns is valid
// until the next add().
class ByteQueue {
  public:
    void add(std::span<const std::uint8_t> more);
    void drop(std::size_t count) { gone += count; }
    std::span<const std::uint8_t> rest() const { return std::span(bytes).subspan(gone); }

  private:
    std::vector<std::uint8_t> bytes;
    std::size_t gone = 0;
};

struct Message {
    int id;
    std::span<const std::uint8_t> payload; // valid until the queue's next add()
};
// Returns the next message if it has arrived completely. Sets `broken` if a message's head gives a length
// above the limit: nothing more can be read from this stream.
std::optional<Message> takeMessage(ByteQueue& bytes, bool& broken);
