// An account's progress in the stages of both campaigns, and the rewards for a win.
#pragma once
#include "game/Stage.h"
#include "server/Feature.h"
#include <map>
#include <set>

struct Stages {
    struct Record {
        int stars = 0;
        int fought = 0, bought = 0; // today: attempts used since the last purchase, and purchases
        bool operator==(const Record&) const = default;
    };
    std::map<int, Record> of;                        // by stage id
    std::set<int> chests, eliteChests;               // numbers of the chests already opened
    int attemptsLeft(int stageId) const;             // also 0 for a stage without a limit
    int stars(Campaign campaign, int chapter) const; // of the stages that count for the chests
    bool operator==(const Stages&) const = default;
};

// Returns false if the stage is unknown or locked, if it can be won only once and has been, or if there
// aren't enough attempts or stamina for `times` fights. Trials, the raid boss and the treasure islands decide
// this themselves: StageMode.h.
bool mayFight(const Caller& caller, int battleType, int id, int times = 1);
bool isFirstWin(const Account& account, int battleType, int id); // false outside the campaigns
// Takes stamina and an attempt, saves progress and stars, and gives the stage's rewards and `drops`. Returns
// true for the first win with three stars, which pays diamonds. Call sendChanges() before the reply.
bool winStage(Caller& caller, int battleType, int id, int stars, const std::vector<int>& drops,
              int lineup = LineupType::LEVEL);
void loseStage(Caller& caller, int battleType, int id); // takes some stamina, but no attempt
