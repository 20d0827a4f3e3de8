// The quests as the server told of them last, and what can be asked of them without their screen.
#pragma once
#include "game/Quest.h"
#include "ui/AccountState.h"
#include <cstdint>
#include <optional>
#include <vector>

struct QuestRecord {
    int Id = 0;
    int Status = QuestStatus_Going;
    std::optional<int> Value = {}; // how far it has come, while it goes on
    bool operator==(const QuestRecord&) const = default;
};
using QuestList = std::vector<QuestRecord>;

struct QuestMainState {
    QuestList questData;
    std::int64_t questpoint = 0; // nothing shows them
};
extern AccountState<QuestMainState> QuestMain;

enum class QuestTab { Daily, Effort };

void QuestMain_SetData(std::int64_t points, QuestList quests);
void QuestMain_UpdateQuest(const QuestRecord& quest); // one that isn't held is not added

QuestList QuestMain_SortQuestData(QuestList quests); // whatever waits to be claimed comes first
bool QuestMain_IsDone(const QuestList& quests,
                      int type); // true while an achievement of that type is still to be claimed

QuestList QuestMain_GetShown(QuestTab tab); // in their order, without those that others still hide
bool QuestMain_TabReminds(QuestTab tab);    // also of what others still hide
bool QuestMain_Reminds();                   // on the hub: only what can be seen
