#include "server/Quest.h"
#include "core/Clock.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "game/Trial.h"
#include "server/Barrier.h"
#include "server/Item.h"
#include <algorithm>

namespace {
int heroesFromAdvanceLevel(const Account& account, int level) {
    return static_cast<int>(std::ranges::count_if(
        account.heroes, [&](const AccountHero& hero) { return hero.owned && hero.advanceLevel >= level; }));
}

// Returns the stars won in all chapters of the normal campaign. Small stages, which can be won only once,
// don't count.
int normalStars(const Account& account) {
    int sum = 0;
    for (int chapter = 1; chapter <= Campaign{}.chapterCount(); ++chapter)
        sum += account.of<Stages>().stars({}, chapter);
    return sum;
}

// Returns the progress for a QuestType of cfg_effortquest. Types 12 to 14 count the heroes of at least green,
// blue or purple quality, which are the advance levels 1, 2 and 4.
int achieved(const Account& account, int type) {
    switch (type) {
    case 1:
        return account.attr(Player_God_Level);
    case 2:
        return account.attr(Player_God_Pay) > 0;
    case 3:
        return heroesFromAdvanceLevel(account, 0);
    case 4:
        return account.attr(Player_God_PassBarrierId);
    case 5:
        return normalStars(account);
    case 10:
        return account.attr(Player_God_Pay);
    case 12:
        return heroesFromAdvanceLevel(account, 1);
    case 13:
        return heroesFromAdvanceLevel(account, 2);
    case 14:
        return heroesFromAdvanceLevel(account, 4);
    case 15:
        return std::max(0, account.attr(Player_God_PassEliteBariId) - eliteStageOffset);
    default:
        return 0;
    }
}

struct Quest {
    int value, needs;
    bool done() const { return value >= needs; }
    bool operator==(const Quest&) const = default;
};

// Returns the daily quests and the achievements that the player sees, by id. When he has claimed the reward
// of an achievement, the next achievement appears.
std::map<int, Quest> questsOf(const Account& account) {
    const Quests& state = account.of<Quests>();
    std::map<int, Quest> all;
    const bool elite = account.attr(Player_God_PassBarrierId) >= stageBeforeElite();
    const auto add = [&](int id, int value, const CfgRow& row) {
        if (!state.claimed.contains(id) && questIsFor(row, account.attr(Player_God_Level)))
            all[id] = {value, row.getInt("QuestMaxNum")};
    };
    for (const CfgRow& row : GetCfg(cfg_dayquest)->rows()) {
        if (row.getInt("QuestType") == QuestDeed_EliteFight && !elite) continue;
        const auto done = state.done.find(row.getInt("QuestType"));
        add(quest_daily + row.getInt("Id"), done == state.done.end() ? 0 : done->second, row);
    }
    for (const CfgRow& row : GetCfg(cfg_effortquest)->rows())
        if (const int before = row.getInt("FrontEffort");
            before == 0 || state.claimed.contains(quest_effort + before))
            add(quest_effort + row.getInt("Id"), achieved(account, row.getInt("QuestType")), row);
    // Hides the quests to own blue heroes while there is one for green heroes, and those for purple heroes
    // while there is one for blue heroes.
    constexpr int blue = 13, purple = 14;
    const auto asksFor = [](int colour) {
        return [colour](const auto& quest) {
            return isEffort(quest.first) && findQuest(quest.first)->getInt("QuestType") == colour;
        };
    };
    for (const int type : {purple, blue})
        if (std::ranges::any_of(all, asksFor(type - 1))) std::erase_if(all, asksFor(type));
    return all;
}

void write(CLgcOBuff& out, int id, const Quest& quest) {
    out.outputInt(id).outputByte(quest.done() ? QuestStatus_Claimable : QuestStatus_Going);
    if (!quest.done()) out.outputByte(1).outputInt(quest.value);
}

void sendQuests(Caller& caller, const std::map<int, Quest>& quests) {
    CLgcOBuff out = CLgcOBuff().outputMsgHead(MsgId_Quest_UpdateQuestList);
    out.outputUInt(0).outputInt(static_cast<int>(quests.size()));
    for (const auto& [id, quest] : quests) write(out, id, quest);
    caller.send(out);
}

// Sends the changed quests one by one. The client can't add a quest from such a message, so if quests have
// come or gone, sends the whole list, too.
void sendChanges(Caller& caller, const Account& lastSent) {
    const auto before = questsOf(lastSent), current = questsOf(caller.account);
    bool hasNew = false;
    for (const auto& [id, quest] : current) hasNew |= !before.contains(id);
    for (const auto& [id, quest] : before) {
        const auto found = current.find(id);
        if (found != current.end() && found->second == quest) continue;
        CLgcOBuff out = CLgcOBuff().outputMsgHead(MsgId_Quest_UpdateQuest);
        if (found != current.end())
            write(out, id, found->second);
        else
            out.outputInt(id).outputByte(QuestStatus_Claimed);
        caller.send(out);
        hasNew |= found == current.end();
    }
    if (hasNew) sendQuests(caller, current);
}

// Completes the quests for free soup while it is served, at noon and in the evening.
void serveSoup(Caller& caller) {
    const int hour = Calendar::of(caller.now()).hour;
    auto& done = caller.account.of<Quests>().done;
    done[QuestDeed_Noon] = hour >= 12 && hour < 14;
    done[QuestDeed_Evening] = hour >= 18 && hour < 20;
}

void enter(Caller& caller) {
    serveSoup(caller);
    sendQuests(caller, questsOf(caller.account));
}

void passTime(Caller& caller) {
    const Quests before = caller.account.of<Quests>();
    serveSoup(caller);
    if (caller.account.of<Quests>() != before) caller.sendChanges();
}

void newDay(Caller& caller) {
    Quests& quests = caller.account.of<Quests>();
    quests.done.clear();
    std::erase_if(quests.claimed, isDaily);
}

void claim(Caller& caller, CLgcIBuff& reader) {
    const int id = reader.inputInt();
    if (reader.failed()) return;
    const auto quests = questsOf(caller.account);
    const auto quest = quests.find(id);
    if (quest == quests.end() || !quest->second.done()) return caller.refuse(3041);
    const auto rewards = questRewards(*findQuest(id));
    if (!hasRoomFor(caller.account, rewards)) return caller.refuse(3033);
    caller.account.of<Quests>().claimed.insert(id);
    caller.account.give(rewards);
    caller.sendChanges();
    caller.send(LgcOBuff_New(MsgId_Lgc_Quest_Submit).outputUInt(id));
}

void fill(Account& account, AccountKind kind) {
    if (kind == AccountKind::New) return;
    account.of<Quests>().done = {{QuestDeed_Fight, 10}, {QuestDeed_Arena, 3}, {QuestDeed_Summon, 2}};
    // Stronger accounts have also fought in the elite campaign today. AccountKind::Played hasn't reached it.
    if (kind != AccountKind::Played) Quests_Count(account, QuestDeed_EliteFight);
}
} // namespace

void Quests_Count(Account& account, QuestDeed deed, int times) { account.of<Quests>().done[deed] += times; }

void Quests_CountFight(Account& account, int battleType) {
    Quests_Count(account, QuestDeed_Fight);
    if (battleType == BATTLE_TYPE::Elite) Quests_Count(account, QuestDeed_EliteFight);
    if (isTrial(battleType)) Quests_Count(account, QuestDeed_Trial);
    if (battleType == BATTLE_TYPE::FORTFIELD) Quests_Count(account, QuestDeed_Boss);
}

extern const ServerFeature Server_Quest{.requests = {{MsgId_Lgc_Quest_Submit, claim}},
                                        .enter = enter,
                                        .sendChanges = sendChanges,
                                        .eachSecond = passTime,
                                        .newDay = newDay,
                                        .fill = fill};
