// The main screen of the gauntlet: twelve fights in a row, each against another opponent's heroes. Between
// the fights only the leading hero recovers. The screen shows the fights as the lamps of a lighthouse.
#pragma once
#include "player/ProtectXianPart.h"
#include "ui/HeroHead.h"
#include <vector>

void ProtectXianMain_setData(int stage, int replays, std::int64_t opponent, int flag);
void ProtectXianMain_setUpdataInfo(int stage, int replays);
void ProtectXianMain_setPlayerLineup(std::vector<HeroFace> heroes);
void ProtectXianMain_Refresh(); // redraws the screen, if it is shown
// Requests the state of the gauntlet (a series of fights) again: at once if the screen is shown, otherwise
// when it is shown next. Call it when a new day begins.
void ProtectXianMain_NewDay();
std::vector<HeroFace> ProtectXianMain_GetOpponent(); // the opponent's heroes, in line-up order
void ProtectXianMain_OpenChest(); // plays the opening of the chest; call when its contents have arrived
