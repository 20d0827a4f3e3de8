// The client's end of a TCP connection that carries whole messages and never blocks. All callbacks are called
// by MessageClients_Report(), which reads what has arrived; the main loop calls it once a frame.
#pragma once
#include "core/Packet.h"
#include <functional>
#include <memory>
#include <string>

class GameNetClient {
  public:
    static std::shared_ptr<GameNetClient> create();
    ~GameNetClient();

    // Closes the old connection, if any, without calling a callback, then opens a new one. The new one fails
    // if the server's first message doesn't arrive within 10 s, or if later no message arrives for 15 s;
    // setMayBeSilent() turns off the second limit.
    void connectServer(const std::string& ip, int port);
    void closesocket();
    bool didConnected() const;
    void sendData(const CLgcOBuff& message); // copies the message
    // True from a call of sendData() until the next message arrives or connectServer() is called, even if the
    // connection closes meanwhile.
    bool isWaitingForReply() const;
    // With `true`, the connection doesn't fail if no message arrives for 15 s. Call it with `true` while the
    // server may have nothing to send.
    void setMayBeSilent(bool may);
    // 0: the player hasn't entered the game yet, 2: he is in the game, 1: he has left it.
    int getFlag() const;
    void setFlag(int flag);

    // --- callbacks. Any of them may be empty.

    // Sets the function that is called for each message. `reader` stays valid until the function returns,
    // even if the function closes the connection or opens another one.
    void setRecvDataFunc(std::function<void(int id, CLgcIBuff& reader, std::size_t payloadBytes)> function);
    // Sets the function that is called when messages couldn't be sent: at most once a frame, however many
    // have failed.
    void setSendDataFailureFunc(std::function<void()> function);
    void setConnectOKFunc(std::function<void()> function);
    void setConnectErrorFunc(std::function<void(int code)> function);
    // Sets the function for timeouts while the player is in the game (getFlag() is 2). For these, the
    // function of setConnectErrorFunc() isn't called.
    void setConnectError4PlayStatusFunc(std::function<void()> function);
    void setConnectCloseFunc(std::function<void()> function);

  private:
    GameNetClient();
    friend struct MessageClientAccess;
    struct State;
    std::shared_ptr<State> state;
};

// Reads what has arrived on all connections and calls the clients' callbacks, in the order in which the
// clients were created. `now` is the time in microseconds, by which timeouts are measured.
void MessageClients_Report(std::int64_t now);
// For tests: lets the clients and servers of this thread exchange data until each side has read everything
// that the other has sent. Gives up after this time, in real time.
void MessageClients_WaitUntilIdle(int milliseconds);
int MessageClients_Count(); // the number of open connections
