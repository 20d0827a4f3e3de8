// An account's progress in the stages of the normal and the elite campaign, and the rewards for a win.
#pragma once
#include "game/Stage.h"
#include "server/Feature.h"
#include <map>
#include <set>

struct Stages {
    struct Record {
        int stars = 0;
        // `fought`: attempts used today, since the last purchase of new ones. `bought`: purchases today.
        int fought = 0, bought = 0;
        bool operator==(const Record&) const = default;
    };
    std::map<int, Record> of;                        // by stage id
    std::set<int> chests, eliteChests;               // numbers of the chests already opened
    int attemptsLeft(int stageId) const;             // today; 0 also for a stage without a limit
    int stars(Campaign campaign, int chapter) const; // sum of the stars that open chests
    bool operator==(const Stages&) const = default;
};

// Returns whether the player may fight a stage `times` times. He may not if the stage is unknown or locked,
// if it can be won only once and has been, or if he lacks attempts or stamina. Trials, the raid boss and the
// treasure islands have rules of their own: StageMode.h.
bool mayFight(const Caller& caller, int battleType, int id, int times = 1);
bool isFirstWin(const Account& account, int battleType, int id); // false outside the campaigns
// Takes stamina and an attempt, saves progress and stars, and gives the stage's rewards and `drops`. Returns
// true for the first win with three stars, which pays diamonds. Then call sendChanges(), before the reply.
bool winStage(Caller& caller, int battleType, int id, int stars, const std::vector<int>& drops,
              int lineup = LineupType::LEVEL);
void loseStage(Caller& caller, int battleType, int id); // takes some stamina, but no attempt
