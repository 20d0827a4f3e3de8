// Reads the server's messages about quests: the whole list, changes to a quest, and the reply after the
// player has claimed a reward.
#include "client/Quest/QuestMainData.h"
#include "client/Session/MessageList.h"
#include "game/Scp/Scp.h"
#include "player/Analytics.h"
#include "ui/MsgBoxEx.h"
#include "ui/UIManager.h"

static QuestRecord readQuest(CLgcIBuff& reader) {
    constexpr std::size_t valueSize = 4;
    QuestRecord quest;
    quest.Id = reader.inputInt();
    quest.Status = reader.inputByte();
    if (quest.Status > QuestStatus_Claimed) reader.fail(); // unknown status
    if (quest.Status != QuestStatus_Going) return quest;
    const auto count = reader.checkCount(reader.inputByte(), valueSize);
    for (auto i = decltype(count){0}; i < count; ++i) quest.Value = reader.inputInt(); // keeps the last value
    return quest;
}

void Net_OnMsgId_Quest_UpdateQuestList(Player& player, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t entrySize = 5;
    const std::int64_t points = reader.inputUInt();
    QuestList quests(static_cast<std::size_t>(reader.checkCount(reader.inputInt(), entrySize)));
    for (QuestRecord& quest : quests) quest = readQuest(reader);
    if (reader.failed()) return;
    std::erase_if(quests, [level = player.getInt(Player_God_Level)](const QuestRecord& quest) {
        const CfgRow* row = findQuest(quest.Id);
        return !row || !questIsFor(*row, level);
    });
    QuestMain_SetData(points, std::move(quests));
}

void Net_OnMsgId_Quest_UpdateQuest(Player&, int, CLgcIBuff& reader, std::size_t) {
    const QuestRecord quest = readQuest(reader);
    if (!reader.failed()) QuestMain_UpdateQuest(quest);
}

void LgcNet_OnMsgId_Lgc_Quest_Submit(Player&, int, CLgcIBuff& reader, std::size_t) {
    const std::int64_t id = reader.inputUInt();
    if (reader.failed()) return;
    UIManager_UnLoad("Loading");
    const CfgRow* quest = id < 2 * quest_effort ? findQuest(static_cast<int>(id)) : nullptr;
    if (!quest) return;
    Analytics_Reward(quest->getInt("GainDiamond"), quest->getText("Name"));
    MsgBoxEx_SetDataEx({.titleId = MsgBoxTitle_Reward}, questRewards(*quest));
    UIManager_Show("MsgBoxEx");
}
