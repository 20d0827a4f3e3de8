// One place of the territory that the player or a guild member holds: its guards, the time since it was
// occupied, and its gains so far.
#pragma once
#include "player/OccupyPart.h"

// Call it before showing the screen. The owner is a guild member's actor id, or 0 for the player; the
// position counts the owner's places from 1.
void CorpsNodeInfo_SetCurInfoOwnerAndIndex(std::int64_t owner, int position);
void CorpsNodeInfo_ShowReward(std::int64_t diamonds, std::int64_t gold, std::int64_t experience);

struct OccupyGains {
    std::int64_t diamonds = 0, gold = 0, experience = 0;
    bool operator==(const OccupyGains&) const = default;
};
// What a place yields between start and end, less what was plundered.
OccupyGains CorpsNodeInfo_GetReward(const OccupyPart& part, int node, std::int64_t start, std::int64_t end);
