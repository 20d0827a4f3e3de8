// Messages from the logic server pass through the connection state (ClientSession.h) to the readers in
// MessageList.h.
#pragma once
#include "core/Packet.h"
#include <cstddef>

class Player;

void Net_MsgFunctionInit(); // creates the game connection and sets its callbacks
void Net_Connect();         // connects or reconnects to the chosen server; without a choice, tells the player
// Calls the reader of the message.
void Net_OnReceivedEx(Player& player, int msgId, CLgcIBuff& reader, std::size_t length);
