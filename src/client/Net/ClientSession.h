// The logic server leads the client through connection states (ConnectStateType_...): login, the creation of an
// actor, waiting, the build-up of the player's data, play. The current state decides what a message does.
#pragma once
#include "core/Packet.h"
#include "game/GameDef.h"

void ClientSession_OnReceived(int msgId, CLgcIBuff& reader, std::size_t length);
// The client itself only resets the state to Unknow. Every other change follows a message from the server.
void ClientSession_GotoState(int id);
int ClientSession_GetStateId();
// Call when replies may have been lost: lets screens that wait for a reply send their request again.
void ClientSession_EndWaits();
