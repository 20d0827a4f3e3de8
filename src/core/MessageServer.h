// The other end of a message connection: listens on loopback and serves any number of connections, in the
// thread that calls poll. The local game server and the tests stand on it.
#pragma once
#include "core/Packet.h"
#include <functional>
#include <memory>

class MessageServer {
  public:
    using ConnectionId = int;
    MessageServer();
    ~MessageServer();
    int listen(int port = 0); // 0 takes any free port; answers the port, or 0 when it could not
    void stop();              // closes all connections too
    void poll();              // accepts, reads and reports what is there; never waits
    void send(ConnectionId to, const CLgcOBuff& message);
    void sendRaw(ConnectionId to, std::span<const std::uint8_t> bytes); // for tests of broken peers
    void close(ConnectionId which);

    std::function<void()> onPoll; // first of all, also when nobody is connected
    std::function<void(ConnectionId)> onConnect;
    std::function<void(ConnectionId, int id, CLgcIBuff& reader)> onMessage;
    std::function<void(ConnectionId)> onClose; // from either side

  private:
    struct State;
    std::unique_ptr<State> state;
};
