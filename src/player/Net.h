// The connection to the logic server, and the requests that go out on it. What comes in is read by the storey above:
// client/Net/NetReceive.h.
#pragma once
#include "core/MessageClient.h"
#include "game/LgcOBuff.h"
#include "ui/AccountState.h"
#include <functional>

struct NetState {
    std::shared_ptr<GameNetClient> gameNetClient;
    // Rises when what was asked for may never be answered: words came in its place, or a new connection.
    int endedWaits = 0;
};
extern RunState<NetState> Net;

// On a broken connection the player is told by a box, in the next frame.
void Net_Send(const CLgcOBuff& message);
void Net_Ask(const CLgcOBuff& message); // and he waits for the answer, whose reader unloads "Loading"

// For what is paid each time: who asks again when the overlay has gone waits on, as long as the answer may yet come.
class AskOnce {
  public:
    void ask(const std::function<void()>& request);
    void answered() { until = 0; }

  private:
    std::int64_t until = 0;
    int endedWaits = 0; // by then
};
