// How far an account has come on each stage of both campaigns, and what a win brings, fought or swept.
#pragma once
#include "game/Stage.h"
#include "server/Feature.h"
#include <map>
#include <set>

struct Stages {
    struct Record {
        int stars = 0;
        int fought = 0, bought = 0; // today: attempts since the last purchase, and purchases
        bool operator==(const Record&) const = default;
    };
    std::map<int, Record> of;                        // by stage id
    std::set<int> chests, eliteChests;               // taken
    int attemptsLeft(int stageId) const;             // 0 for those without a limit, too
    int stars(Campaign campaign, int chapter) const; // that count for the chests
    bool operator==(const Stages&) const = default;
};

// False for what is unknown, locked, won for good, or without attempts or stamina left for so many fights. Kinds of
// battle with a record of their own (trials, the raid boss ...) answer for themselves: StageMode.h.
bool mayFight(const Caller& caller, int battleType, int id, int times = 1);
bool isFirstWin(const Account& account, int battleType, int id); // of the campaign's stages
// Takes stamina and an attempt, keeps progress and the best stars, and gives all that the stage promises and these
// drops. True when these were its first three stars, which are paid in diamonds. Call tell() before the reply.
bool winStage(Caller& caller, int battleType, int id, int stars, const std::vector<int>& drops,
              int lineup = LineupType::LEVEL);
void loseStage(Caller& caller, int battleType, int id); // some stamina, but no attempt
