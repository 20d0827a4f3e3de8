// The logic server leads the client through connection states (ConnectStateType_...): login, the creation of an
// actor, waiting, the build-up of the player's data, play. The current state decides what a message does.
#pragma once
#include "core/Packet.h"
#include "game/GameDef.h"

void ClientSession_OnReceived(int msgId, CLgcIBuff& reader, std::size_t length);
// Only the server's word leads to any other state than Unknow, the reset.
void ClientSession_GotoState(int id);
int ClientSession_GetStateId();
void ClientSession_EndWaits(); // what was asked for may never be answered: who waits for it may ask again
