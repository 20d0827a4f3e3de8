// Texts that the game server pushes to the player.
#pragma once
#include "game/TipPlaces.h"
#include <string>

// Shows a text as a message box or a floating text, depending on `position`. Only texts that reply to
// something the player did (`type` is TipType_Operate) are shown; all others are only logged.
void func_MsgId_Common_SystemTipsRespond(int type, int position, int strId, const std::string& text);
