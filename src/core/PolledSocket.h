// One end of a TCP connection, for the clients and servers of this folder. It never blocks and has no
// callbacks: its owner asks once a frame what has arrived.
#pragma once
#include "core/MessageFraming.h"
#include <asio/ip/tcp.hpp>
#include <memory>

class PolledSocket {
  public:
    explicit PolledSocket(asio::ip::tcp::socket connected);
    ~PolledSocket();
    PolledSocket(const PolledSocket&) = delete;

    void receive(); // reads what has arrived, but stops when it holds as much as the longest message
    std::span<const std::uint8_t> arrived() const { return received.rest(); }
    std::optional<Message> nextMessage() { return takeMessage(received, end); } // from what has arrived
    bool send(std::span<const std::uint8_t> bytes); // false if the connection is broken
    bool flush();                                   // sends what the system has not accepted yet
    void close();
    // Call it again and again until it returns true: sends the rest, then waits until the
    // other end has closed.
    bool leave();
    bool ended() const { return end; } // nothing more will arrive, but messages may be left to read
    // For tests: returns true if no bytes are on their way between two sockets of this thread.
    static bool allQuiet();

    asio::ip::tcp::socket socket;

  private:
    bool takesNothing() const;
    void discard();
    bool quiet();
    ByteQueue received, toSend;
    bool end = false, broken = false; // no more reading; no more sending
    bool saidGoodbye = false, hadPartner = false;
    std::uint64_t bytesRead = 0, bytesSent = 0;
    asio::ip::tcp::endpoint localEnd, remoteEnd;
    // All sockets of this thread. Shared, because a static socket may outlive the thread's own pointer.
    std::shared_ptr<std::vector<PolledSocket*>> all;
};
