// Sends requests to the game's logic server. Session/NetReceive.h handles the messages that come from it.
#pragma once
#include "core/MessageClient.h"
#include "game/LgcOBuff.h"
#include "ui/AccountState.h"
#include <functional>

struct NetState {
    std::shared_ptr<GameNetClient> gameNetClient;
    // AskOnce numbers its requests, to know when it needn't wait for a reply any more.
    int lastRequest = 1000; // the newest one; greater than every PartId, because both are tags (see Net.cpp)
    int handledRequest = 0; // the server has handled all up to this one, or the connection was lost since
    // The newest request at the time when the server last showed the player a text (ui/SystemTips.h). The
    // text may have replaced the reply to any request up to this one.
    int refusedRequest = 0;
};
extern RunState<NetState> Net;

// Sends the message. If the connection is broken, a message box tells the player in the next frame.
void Net_Send(const CLgcOBuff& message);
// Sends the message and shows the overlay "Loading", which blocks all touches. The code that handles the
// reply must unload this overlay; if the server refuses, the text that says so unloads it.
void Net_Ask(const CLgcOBuff& message);

// Keeps the player from paying twice. While the reply to a request may still come, another tap does not send
// the request again, but only shows the overlay "Loading".
class AskOnce {
  public:
    // Calls `request`, which sends the message, unless the reply to the last message may still come.
    void ask(const std::function<void()>& request);
    bool isWaiting() const; // true if the reply to the last message may still come
    // Call it when the reply has arrived, so that the next ask() sends its message.
    void answered() { waitsUntil = 0; }

  private:
    std::int64_t waitsUntil = 0;
    int number = 0; // of the last request, see NetState
};
