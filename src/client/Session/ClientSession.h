// The connection to the logic server (the game server) goes through several states (ConnectStateType_...):
// login, creation of the player's character (his "actor"), waiting, transfer of his data, play. The server
// switches the state with the message MsgId_Login_SwitchState; the current state handles all other messages.
#pragma once
#include "core/Packet.h"
#include "game/GameDef.h"

void ClientSession_OnReceived(int msgId, CLgcIBuff& reader, std::size_t length);
// Switches to another connection state (ConnectStateType_...). The server's messages decide when; the client
// itself only resets the state to ConnectStateType_Unknow.
void ClientSession_GotoState(int id);
int ClientSession_GetStateId();
// Lets screens that wait for a reply send their request again. Call it when replies may have been lost.
void ClientSession_AllowRetries();
