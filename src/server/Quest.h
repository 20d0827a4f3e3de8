// An account's progress in its daily quests. Achievements need no record, because their progress is computed
// from the rest of the account.
#pragma once
#include "game/Quest.h"
#include "server/Feature.h"
#include <map>
#include <set>

struct Quests {
    std::map<int, int> done; // how often each QuestDeed was done today
    std::set<int> claimed;   // quest ids; those of daily quests are removed at midnight
    bool operator==(const Quests&) const = default;
};

// Both functions count an action of the player for his daily quests. Call Caller::sendChanges() afterwards,
// which sends the client the new progress.
void Quests_Count(Account& account, QuestDeed deed, int times = 1);
void Quests_CountFight(Account& account, int battleType);
