// The quests as last sent by the server, and queries that work without the quest screen.
#pragma once
#include "game/Quest.h"
#include "ui/AccountState.h"
#include <cstdint>
#include <optional>
#include <vector>

struct QuestRecord {
    int Id = 0;
    int Status = QuestStatus_Going;
    std::optional<int> Value = {}; // progress, while the quest isn't finished
    bool operator==(const QuestRecord&) const = default;
};
using QuestList = std::vector<QuestRecord>;

struct QuestMainState {
    QuestList questData;
    std::int64_t questpoint = 0; // quest points that the server sends; the client doesn't use them
};
extern AccountState<QuestMainState> QuestMain;

enum class QuestTab { Daily, Effort };

void QuestMain_SetData(std::int64_t points, QuestList quests);
void QuestMain_UpdateQuest(const QuestRecord& quest); // replaces the quest with this id, if the list has it

QuestList QuestMain_SortQuestData(QuestList quests); // claimable quests first
// In spite of the name, returns true if `quests` has an achievement of that type, finished or not, whose
// reward isn't claimed yet.
bool QuestMain_IsDone(const QuestList& quests, int type);

// Returns the quests that the tab shows, sorted. Leaves out those whose reward the player has claimed, and
// those that stay hidden until he has claimed the reward of an earlier one.
QuestList QuestMain_GetShown(QuestTab tab);
bool QuestMain_HasTabRedDot(QuestTab tab); // does the tab get a red dot? Also counts hidden quests
bool QuestMain_HasRedDot();                // does the home screen get a red dot? Doesn't count hidden quests
