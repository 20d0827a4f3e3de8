// Cuts a stream of bytes into whole messages, for both ends of a message connection.
#pragma once
#include "core/Packet.h"
#include <optional>

// Bytes that come at the end and go at the front. What was given out stays in place until the next add().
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
// The next whole message, if there is one. A head that announces too much breaks the stream for good.
std::optional<Message> takeMessage(ByteQueue& bytes, bool& broken);
