// What an account has done today for its daily quests. Achievements are read off the account itself.
#pragma once
#include "server/Feature.h"
#include <map>
#include <set>

enum QuestDeed : int { // QuestType of cfg_dayquest
    QuestDeed_Fight = 2,
    QuestDeed_EliteFight,
    QuestDeed_Arena,
    QuestDeed_Skill = 6,
    QuestDeed_Summon,
    QuestDeed_Noon = 10,
    QuestDeed_Evening,
    QuestDeed_Trial = 13,
    QuestDeed_Boss,
    QuestDeed_MonthCard
};

struct Quests {
    std::map<int, int> done; // today, by deed
    std::set<int> claimed;   // by quest; the daily ones until midnight
    bool operator==(const Quests&) const = default;
};

// Whoever lets a player fight, summon or learn says so here, before he tells the client.
void Quests_Count(Account& account, QuestDeed deed, int times = 1);
void Quests_CountFight(Account& account, int battleType, int stageId);
