// The server's end of message connections: listens on loopback and serves many connections, in the thread
// that calls poll(). Used by the local game server and the tests.
#pragma once
#include "core/Packet.h"
#include <functional>
#include <memory>

class MessageServer {
  public:
    using ConnectionId = int;
    MessageServer();
    ~MessageServer();
    int listen(int port = 0); // port 0 takes any free one; returns the port, or 0 if it failed
    void stop();              // stops listening and closes all connections
    void poll();              // accepts connections, reads and reports messages; never blocks
    void send(ConnectionId to, const CLgcOBuff& message);
    void sendRaw(ConnectionId to, std::span<const std::uint8_t> bytes); // for tests that send invalid data
    void close(ConnectionId which);

    std::function<void()> onPoll; // for regular work: called first in each poll(), even without connections
    std::function<void(ConnectionId)> onConnect;
    std::function<void(ConnectionId, int id, CLgcIBuff& reader)> onMessage;
    std::function<void(ConnectionId)> onClose; // called when either side has closed the connection

  private:
    struct State;
    std::unique_ptr<State> state;
};
