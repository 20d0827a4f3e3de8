// The box that shows another player: his name, his number of wins, and the heroes of his line-up.
#pragma once
#include "ui/HeroHead.h"
#include <vector>

struct PlayerInfoData {
    std::string actorName;
    int faceId = 0, winCount = 0;
    int leader = 0;                    // id of the leading hero; 0: none
    std::vector<HeroFace> lineupTable; // the heroes, in the order in which the server sends them
};
void PlayerInfo_InitData(PlayerInfoData data); // sets the player to show; call before showing the box
