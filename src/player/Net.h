// The connection to the logic server, and the requests that go out on it. What comes in is read by the storey above:
// client/Net/NetReceive.h.
#pragma once
#include "core/MessageClient.h"
#include "game/LgcOBuff.h"
#include "ui/AccountState.h"

struct NetState {
    std::shared_ptr<GameNetClient> gameNetClient;
};
extern RunState<NetState> Net;

// On a broken connection the player is told by a box, in the next frame.
void Net_Send(const CLgcOBuff& message);
void Net_Ask(const CLgcOBuff& message); // and he waits for the answer, whose reader unloads "Loading"
