// Another player: his name, how often he won, and the heroes who fight for him.
#pragma once
#include "ui/HeroHead.h"
#include <vector>

struct PlayerInfoData {
    std::string actorName;
    int faceId = 0, winCount = 0;
    int leader = 0;                    // the hero who leads the others; 0: nobody does
    std::vector<HeroFace> lineupTable; // in the order in which they came
};
void PlayerInfo_InitData(PlayerInfoData data); // before it is shown
