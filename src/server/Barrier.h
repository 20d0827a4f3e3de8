// An account's progress in the stages of the normal and the elite campaign, and the rewards for a win.
#pragma once
#include "game/Stage.h"
#include "server/Feature.h"
#include <map>
#include <set>

struct Stages {
    struct Record {
        int stars = 0;
        // Today's attempts and purchases. Each purchase gives new attempts, and so sets `attemptsUsed` to 0.
        int attemptsUsed = 0, purchases = 0;
        bool operator==(const Record&) const = default;
    };
    std::map<int, Record> records;     // by stage id
    std::set<int> chests, eliteChests; // numbers of the chests already opened
    // Returns how often the player can still fight a stage today. Also returns 0 for a stage without a daily
    // limit, whose BarrierDayNum is 0.
    int attemptsLeft(int stageId) const;
    // Returns the stars won in a chapter, which open its chests. Small stages, which can be won only once,
    // don't count.
    int stars(Campaign campaign, int chapter) const;
    bool operator==(const Stages&) const = default;
};

// Returns whether the player may fight a stage `times` times. He may not if the stage is unknown or locked,
// if it can be won only once and has been, or if he lacks attempts or stamina. Trials, the raid boss and the
// treasure islands have rules of their own: StageMode.h.
bool mayFight(const Caller& caller, int battleType, int id, int times = 1);
// Returns the text that tells the player why he may not fight: a row of cfg_string.
int refusalOf(const Caller& caller, int battleType, int id);
bool isFirstWin(const Account& account, int battleType, int id); // not won yet; false outside the campaigns
// Applies a win: takes stamina and one of the day's attempts, saves progress and stars, and gives `drops` and
// the stage's rewards. Returns true for the first win with three stars, for which it also gives diamonds. The
// caller must call sendChanges() before it sends the reply.
bool winStage(Caller& caller, int battleType, int id, int stars, const std::vector<int>& drops,
              int lineup = LineupType::LEVEL);
// Applies a defeat: takes some stamina, but none of the day's attempts.
void loseStage(Caller& caller, int battleType, int id);
