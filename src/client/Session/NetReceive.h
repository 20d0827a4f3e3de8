// Opens the connection to the logic server (the game server) and receives its messages. ClientSession.h gets
// each message first: during the login it handles the message itself, later it passes it on to
// Net_OnReceivedEx().
#pragma once
#include "core/Packet.h"
#include <cstddef>

class Player;

void Net_MsgFunctionInit(); // creates the game connection and sets its callbacks
void Net_Connect();         // connects or reconnects to the chosen server; shows a text if none is chosen
// Finds the function that reads this kind of message (MessageList.h), and calls it.
void Net_OnReceivedEx(Player& player, int msgId, CLgcIBuff& reader, std::size_t length);
