#include "client/Quest/QuestMainData.h"
#include "client/Home/Home.h"
#include "client/Quest/QuestMain.h"
#include "game/Scp/Scp.h"
#include <algorithm>

AccountState<QuestMainState> QuestMain;

namespace {
bool isIn(QuestTab tab, int questId) {
    return tab == QuestTab::Effort ? isEffort(questId) : isDaily(questId);
}

int typeOf(int questId) {
    const CfgRow* row = findQuest(questId);
    return row ? row->getInt("QuestType") : 0;
}

// The achievement for blue heroes stays hidden until the player has claimed the reward for green heroes, and
// the one for purple heroes until he has claimed the reward for blue heroes.
bool isStillHidden(const QuestList& all, const QuestRecord& quest) {
    constexpr int blue = 13, purple = 14;
    const int type = isEffort(quest.Id) ? typeOf(quest.Id) : 0;
    // In spite of its name, QuestMain_IsDone() is true while the earlier reward is unclaimed.
    return (type == blue || type == purple) && QuestMain_IsDone(all, type - 1);
}
} // namespace

void QuestMain_SetData(std::int64_t points, QuestList quests) {
    QuestMain->questData = std::move(quests);
    QuestMain->questpoint = points;
    QuestMain_Refresh();
    Home_RefreshTip("QuestMain");
}

void QuestMain_UpdateQuest(const QuestRecord& quest) {
    if (QuestMain->questData.empty()) return;
    for (QuestRecord& held : QuestMain->questData)
        if (held.Id == quest.Id) held = quest;
    QuestMain_Refresh();
    Home_RefreshTip("QuestMain");
}

QuestList QuestMain_SortQuestData(QuestList quests) {
    std::ranges::sort(quests, {}, &QuestRecord::Id);
    QuestList ordered;
    for (const int status : {QuestStatus_Claimable, QuestStatus_Going, QuestStatus_Claimed})
        std::ranges::copy_if(quests, std::back_inserter(ordered),
                             [&](const QuestRecord& quest) { return quest.Status == status; });
    return ordered;
}

bool QuestMain_IsDone(const QuestList& quests, int type) {
    return std::ranges::any_of(quests, [&](const QuestRecord& quest) {
        return isEffort(quest.Id) && quest.Status != QuestStatus_Claimed && typeOf(quest.Id) == type;
    });
}

QuestList QuestMain_GetShown(QuestTab tab) {
    QuestList shown = QuestMain_SortQuestData(QuestMain->questData);
    std::erase_if(shown, [&](const QuestRecord& quest) {
        return quest.Status == QuestStatus_Claimed || !isIn(tab, quest.Id) ||
               isStillHidden(QuestMain->questData, quest);
    });
    return shown;
}

bool QuestMain_HasTabRedDot(QuestTab tab) {
    return std::ranges::any_of(QuestMain->questData, [&](const QuestRecord& quest) {
        return quest.Status == QuestStatus_Claimable && isIn(tab, quest.Id);
    });
}

bool QuestMain_HasRedDot() {
    const QuestList& all = QuestMain->questData;
    return std::ranges::any_of(all, [&](const QuestRecord& quest) {
        return quest.Status == QuestStatus_Claimable && !isStillHidden(all, quest);
    });
}
