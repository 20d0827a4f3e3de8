// Quests: daily tasks (cfg_dayquest) and achievements (cfg_effortquest), which share one range of quest ids.
#pragma once
#include "game/Goods.h"

class CfgRow;

enum QuestStatus : int { QuestStatus_Going, QuestStatus_Claimable, QuestStatus_Claimed };

constexpr int quest_daily = 1000, quest_effort = 2000; // quest id = one of these + key of the table row
constexpr bool isEffort(int questId) { return questId > quest_effort; }
constexpr bool isDaily(int questId) { return questId < quest_effort; }

enum QuestDeed : int { // what a daily quest counts: values of QuestType in cfg_dayquest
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

const CfgRow* findQuest(int questId); // null if there is no such quest
bool questIsFor(const CfgRow& quest, int playerLevel);

// Returns the rewards of a quest: player experience, diamonds, gold and stamina, then at most `maxItems`
// kinds of items.
std::vector<ItemCount> questRewards(const CfgRow& quest, std::size_t maxItems = 100);
