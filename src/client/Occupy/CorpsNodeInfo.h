// One occupation, the player's own or that of a member of his guild: who guards it, how long it has run, what it has
// brought so far.
#pragma once
#include "player/OccupyPart.h"

// Before it is shown: the player (0) or a member, and which of his occupations, from 1.
void CorpsNodeInfo_SetCurInfoOwnerAndIndex(std::int64_t owner, int position);
void CorpsNodeInfo_ShowReward(std::int64_t diamonds, std::int64_t gold, std::int64_t experience);

struct OccupyGains {
    std::int64_t diamonds = 0, gold = 0, experience = 0;
    bool operator==(const OccupyGains&) const = default;
};
// What a place has brought from its start to its end, less what was plundered.
OccupyGains CorpsNodeInfo_GetReward(const OccupyPart& part, int node, std::int64_t start, std::int64_t end);
