// The connection to the logic server: what comes in goes through the connection states (ClientSession.h) to the
// readers of MessageList.h; requests go out with Net_Send.
#pragma once
#include "client/Common/AccountState.h"
#include "core/MessageClient.h"
#include "game/LgcOBuff.h"

class Player;

struct NetState {
    std::shared_ptr<GameNetClient> gameNetClient;
};
extern RunState<NetState> Net;

void Net_MsgFunctionInit(); // makes the client, with the callbacks of the session and of the login screen
void Net_Connect();         // anew, to the chosen server; without one the player is told
void Net_Send(
    const CLgcOBuff& message); // on a broken connection the player is told by a box, in the next frame
void Net_OnReceivedEx(Player& player, int msgId, CLgcIBuff& reader, std::size_t length); // finds the reader
