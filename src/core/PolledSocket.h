// One end of a TCP connection, used by the clients and servers of this folder. It never blocks and has no
// callbacks: its owner checks once a frame what has arrived.
#pragma once
#include "core/MessageFraming.h"
#include <asio/ip/tcp.hpp>
#include <memory>

class PolledSocket {
  public:
    explicit PolledSocket(asio::ip::tcp::socket connected);
    ~PolledSocket();
    PolledSocket(const PolledSocket&) = delete;

    void receive(); // reads what has arrived, until the buffer is as long as the longest allowed message
    std::span<const std::uint8_t> receivedBytes() const { return received.rest(); }
    // Takes the next message out of what receive() has read; returns nothing if it isn't complete yet.
    std::optional<Message> nextMessage() { return takeMessage(received, hasEnded); }
    bool send(std::span<const std::uint8_t> bytes); // false if the connection is broken
    bool flush(); // sends bytes that are left because the operating system's buffer was full
    void close();
    // Closes the connection without losing data: sends the remaining bytes, then waits until the other end
    // has closed. Doesn't block, so call it once a frame until it returns true.
    bool closeWhenSent();
    bool ended() const { return hasEnded; } // nothing more will arrive, but messages may be left to read
    // For tests: returns true if no bytes are on their way between two sockets of this thread.
    static bool areAllQuiet();

    asio::ip::tcp::socket socket;

  private:
    bool readsNoMore() const;
    void discard();
    bool isQuiet();
    ByteQueue received, toSend;
    bool hasEnded = false, // nothing more will be read: the connection was closed, or sent invalid data
        isBroken = false;  // nothing more can be sent, after an error or because the other end doesn't read
    bool hasShutDown = false, // closeWhenSent() has told the other end that nothing more will be sent
        hadLocalPeer = false; // for areAllQuiet(): the other end was a socket of this thread
    std::uint64_t bytesRead = 0, bytesSent = 0;
    asio::ip::tcp::endpoint localEnd, remoteEnd;
    // All sockets of this thread. Shared with the thread_local variable `sockets`, because a static socket
    // may be destroyed after that variable and still has to remove itself from the list.
    std::shared_ptr<std::vector<PolledSocket*>> socketsOfThread;
};
