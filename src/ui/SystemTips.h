// Texts that the game server pushes to the player.
#pragma once
#include "game/TipPlaces.h"
#include <string>

// Shows a text that replies to something the player did, as a message box or a floating text. Only logs all
// other texts.
void func_MsgId_Common_SystemTipsRespond(int type, int position, int strId, const std::string& text);
