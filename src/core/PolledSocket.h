// One end of a connection, for the clients and servers of this folder. Nothing here waits or calls back: who
// owns the socket asks it once a frame what has come.
#pragma once
#include "core/MessageFraming.h"
#include <asio/ip/tcp.hpp>
#include <memory>

class PolledSocket {
  public:
    explicit PolledSocket(asio::ip::tcp::socket connected);
    ~PolledSocket();
    PolledSocket(const PolledSocket&) = delete;

    void receive(); // takes what has come, as long as it holds less than one message of the largest size
    std::span<const std::uint8_t> arrived() const { return received.rest(); }
    std::optional<Message> nextMessage() { return takeMessage(received, end); } // out of what has arrived
    bool send(std::span<const std::uint8_t> bytes); // false when the link is broken
    bool flush();                                   // sends on what the system did not take at once
    void close();
    bool leave(); // sends the rest and waits for the other end to close; answers true when that is over
    bool ended() const { return end; } // nothing more will come after the messages that are here
    // Nothing is on its way between two ends that both live in this thread.
    static bool allQuiet();

    asio::ip::tcp::socket socket;

  private:
    bool takesNothing() const;
    void discard();
    bool quiet();
    ByteQueue received, toSend;
    bool end = false, broken = false; // for reading, for sending
    bool saidGoodbye = false, hadPartner = false;
    std::uint64_t bytesRead = 0, bytesSent = 0;
    asio::ip::tcp::endpoint here, there;
    // Of this thread; a static one may outlive the thread's own.
    std::shared_ptr<std::vector<PolledSocket*>> all;
};
