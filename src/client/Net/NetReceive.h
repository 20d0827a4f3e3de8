// What comes from the logic server goes through the connection states (ClientSession.h) to the readers of MessageList.h.
#pragma once
#include "core/Packet.h"
#include <cstddef>

class Player;

void Net_MsgFunctionInit(); // makes the client, with the callbacks of the session and of the login screen
void Net_Connect();         // anew, to the chosen server; without one the player is told
void Net_OnReceivedEx(Player& player, int msgId, CLgcIBuff& reader, std::size_t length); // finds the reader
