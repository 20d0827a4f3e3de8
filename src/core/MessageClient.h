// A TCP connection that carries whole messages and never blocks. MessageClients_Report(), which the main
// loop calls once a frame, reads what has arrived and calls the callbacks. The functions of this class
// never call them.
#pragma once
#include "core/Packet.h"
#include <functional>
#include <memory>
#include <string>

class GameNetClient {
  public:
    static std::shared_ptr<GameNetClient> create();
    ~GameNetClient();

    // Closes an open connection first, without a callback. The new one fails if the server sends nothing
    // within 10 s, or later is silent for 15 s, unless setMayBeSilent() allows that.
    void connectServer(const std::string& ip, int port);
    void closesocket();
    bool didConnected() const;
    void sendData(const CLgcOBuff& message); // copies the message
    // True from a sendData() until the next message arrives, even if the connection closes meanwhile.
    bool unanswered() const;
    void setMayBeSilent(bool may); // true: the server need not send anything for now
    int getFlag() const;           // 2: in the game, 1: out of the game, 0: not in the game yet
    void setFlag(int flag);

    // Any function may be empty. The reader is valid until the function returns, even if the function closes
    // the connection or opens another one.
    void setRecvDataFunc(std::function<void(int id, CLgcIBuff& reader, std::size_t payloadBytes)> function);
    void setSendDataFailureFunc(std::function<void()> function); // called once for all sends of a frame
    void setConnectOKFunc(std::function<void()> function);
    void setConnectErrorFunc(std::function<void(int code)> function);
    // Called for a timeout in play (getFlag() is 2), instead of the function for errors.
    void setConnectError4PlayStatusFunc(std::function<void()> function);
    void setConnectCloseFunc(std::function<void()> function);

  private:
    GameNetClient();
    friend struct MessageClientAccess;
    struct State;
    std::shared_ptr<State> state;
};

// Reports what has arrived on all clients, in order. `now` in microseconds drives the time-outs.
void MessageClients_Report(std::int64_t now);
// For tests: polls the servers that live in this thread until each side has read what the other wrote, but at
// most for this long, in real time.
void MessageClients_Settle(int milliseconds);
int MessageClients_Count(); // open connections
