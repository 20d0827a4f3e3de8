// Texts that the game server pushes to the player.
#pragma once
#include "game/TipPlaces.h"
#include <string>

// Shows what answers an operation, as a box or a float; all others only reach the log.
void func_MsgId_Common_SystemTipsRespond(int type, int position, int strId, const std::string& text);
