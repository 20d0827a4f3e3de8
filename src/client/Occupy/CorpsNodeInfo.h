// The screen about one place on the map of the territory. Six heroes of the player or of a guild member
// occupy the place for some hours, to earn gold, diamonds and experience.
#pragma once
#include "player/OccupyPart.h"

// Sets which occupied place the screen shows. `owner`: the actor id of the guild member who holds the place,
// or 0 for the player. `position`: its position in the list of places that this owner holds, from 1. Call it
// before showing the screen.
void CorpsNodeInfo_SetCurInfoOwnerAndIndex(std::int64_t owner, int position);
// Shows in a message box what the player has earned; when he closes the box, the screen closes, too. Call it
// when an occupation has ended.
void CorpsNodeInfo_ShowReward(std::int64_t diamonds, std::int64_t gold, std::int64_t experience);

struct OccupyGains {
    std::int64_t diamonds = 0, gold = 0, experience = 0;
    bool operator==(const OccupyGains&) const = default;
};
// Returns what the player earns by occupying a place from `start` to `end`, less what was plundered
// meanwhile.
OccupyGains CorpsNodeInfo_GetReward(const OccupyPart& part, int node, std::int64_t start, std::int64_t end);
