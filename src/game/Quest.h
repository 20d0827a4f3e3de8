// The tasks of a day and the achievements of a lifetime. One number names a quest of either table.
#pragma once
#include "game/Goods.h"

class CfgRow;

enum QuestStatus : int { QuestStatus_Going, QuestStatus_Claimable, QuestStatus_Claimed };

constexpr int quest_daily = 1000, quest_effort = 2000; // plus the row of its table
constexpr bool isEffort(int questId) { return questId > quest_effort; }
constexpr bool isDaily(int questId) { return questId < quest_effort; }

const CfgRow* findQuest(int questId); // null when there is none
bool questIsFor(const CfgRow& quest, int playerLevel);

// All that it pays: the team's experience, diamonds, gold and stamina first, then its items.
std::vector<ItemCount> questPays(const CfgRow& quest, std::size_t mostItems = 100);
