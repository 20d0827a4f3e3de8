// One end of a message connection, for MessageClient.cpp and MessageServer.cpp alone. Nothing here waits or
// calls back: who owns the socket asks it once a frame what has come.
#pragma once
#include "core/Packet.h"
#include <asio/ip/tcp.hpp>
#include <functional>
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

class MessageSocket {
  public:
    explicit MessageSocket(asio::ip::tcp::socket connected);
    ~MessageSocket();
    MessageSocket(const MessageSocket&) = delete;

    struct Message {
        int id;
        std::span<const std::uint8_t> payload; // valid until the next receive()
    };
    void receive(); // takes what has come, as long as it holds less than one message of the largest size
    std::optional<Message> next();                  // the next whole message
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
};

// The servers that live in this thread: a test's step lets them answer before it goes on.
class LocalServer {
  public:
    explicit LocalServer(std::function<void()> poll);
    ~LocalServer();
    LocalServer(const LocalServer&) = delete;
    int port = 0;
    static void pollAll();
    static bool listensOn(int port);

  private:
    std::function<void()> poll;
};
