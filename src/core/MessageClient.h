// A TCP connection that carries whole messages. Nothing waits: MessageClients_Report, which the main loop
// calls once a frame, takes what has come and reports it, never from inside a call of this class.
#pragma once
#include "core/Packet.h"
#include <functional>
#include <memory>
#include <string>

class GameNetClient {
  public:
    static std::shared_ptr<GameNetClient> create();
    ~GameNetClient();

    // An open connection is closed silently first. A server that says nothing within 10 s was not reached,
    // nor was one that then says nothing for 15 s, unless it may.
    void connectServer(const std::string& ip, int port);
    void closesocket();
    bool didConnected() const;
    void sendData(const CLgcOBuff& message); // takes the bytes at once
    bool unanswered() const;                 // nothing has come since the last message went out, or ever will
    void setMayBeSilent(bool may);           // where the server owes no word
    int getFlag() const; // 2 in play, 1 out of play, below that before play was first entered
    void setFlag(int flag);

    // Any function may be empty. The reader is valid until the function returns, also when it closes or
    // connects anew.
    void setRecvDataFunc(std::function<void(int id, CLgcIBuff& reader, std::size_t payloadBytes)> function);
    void setSendDataFailureFunc(std::function<void()> function); // once for all sends of a frame
    void setConnectOKFunc(std::function<void()> function);
    void setConnectErrorFunc(std::function<void(int code)> function);
    // A connect timed out while the flag was 2.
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
// For tests: polls the servers that live in this thread until each side has read what the other wrote; waits
// at most so long, in real time.
void MessageClients_Settle(int milliseconds);
int MessageClients_Count(); // open connections
