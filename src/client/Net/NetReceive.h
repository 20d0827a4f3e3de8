// Messages from the logic server pass through the connection state (ClientSession.h) to the readers in
// MessageList.h.
#pragma once
#include "core/Packet.h"
#include <cstddef>

class Player;

void Net_MsgFunctionInit(); // creates the game connection and sets its callbacks
void Net_Connect();         // connects or reconnects to the chosen server; shows a text if none is chosen
// Calls the function of MessageList.h that reads the message.
void Net_OnReceivedEx(Player& player, int msgId, CLgcIBuff& reader, std::size_t length);
