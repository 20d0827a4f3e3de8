// Sends requests to the logic server. Messages from the server are read in client/Net/NetReceive.h.
#pragma once
#include "core/MessageClient.h"
#include "game/LgcOBuff.h"
#include "ui/AccountState.h"
#include <functional>

struct NetState {
    std::shared_ptr<GameNetClient> gameNetClient;
    // Increased when pending requests may never get a reply: after a reconnect, and when the server has sent
    // a text for the player (ui/SystemTips.h), perhaps instead of the reply.
    int abandonedWaits = 0;
};
extern RunState<NetState> Net;

// If the connection is broken, a message box tells the player in the next frame.
void Net_Send(const CLgcOBuff& message);
// Sends the message and shows the screen "Loading", which the reader of the reply must unload.
void Net_Ask(const CLgcOBuff& message);

// Keeps the player from paying twice. As long as the reply to a request may still come, another tap does not
// send the request again, but only shows "Loading".
class AskOnce {
  public:
    void ask(const std::function<void()>& request);
    void answered() { waitsUntil = 0; }

  private:
    std::int64_t waitsUntil = 0;
    int abandonedWaits = 0; // Net's counter when the request was sent
};
