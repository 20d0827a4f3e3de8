// Handles the requests for another name, another portrait, and the server's time.
#include "game/ActorName.h"
#include "game/Portrait.h"
#include "server/Feature.h"
#include "server/LogicServer.h"
#include <algorithm>

namespace {
void rename(Caller& caller, CLgcIBuff& reader) {
    enum { Done = 1, Taken = 1000, Length = 1001, Invalid = 1005, TooExpensive = 1006 };
    const std::string name = reader.inputString();
    if (reader.failed()) return;
    Account& account = caller.account;
    const auto answer = [&](int result) {
        caller.send(LgcOBuff_New(MsgId_Lgc_Entity_Rename).outputUShort(result));
    };
    const NameFault fault = ActorName_Check(name);
    if (fault != NameFault::None) return answer(fault == NameFault::Length ? Length : Invalid);
    if (caller.server.knowsName(name)) return answer(Taken);
    const bool hasPrice = account.attr(Player_God_FirstRename) == 1;
    if (hasPrice && !account.take(GoodsId_Diamond, ActorName_Price())) return answer(TooExpensive);
    account.attrs[Player_God_FirstRename] = 1;
    account.name = name;
    caller.sendChanges();
    answer(Done);
}

bool canUsePortrait(const Account& account, int heroId) {
    const auto hero = std::ranges::find(account.heroes, heroId, &AccountHero::id);
    return Portrait_IsFree(heroId) ||
           (hero != account.heroes.end() && hero->owned && hero->advanceLevel >= Portrait_AdvanceLevel);
}

void changePortrait(Caller& caller, CLgcIBuff& reader) {
    const int heroId = reader.inputInt();
    if (reader.failed() || !canUsePortrait(caller.account, heroId)) return;
    caller.account.attrs[Player_God_PortraitId] = heroId;
    caller.sendChanges();
    caller.send(LgcOBuff_New(MsgId_Lgc_Entity_ChangePortrait));
}

// Sends the server's time. `tag` tells the client which screen has asked: it is copied from the request, or
// -1 if no screen has asked.
void sendTime(Caller& caller, int tag) {
    caller.send(LgcOBuff_New(MsgId_Lgc_Entity_NowTime).outputShort(tag).outputUInt(caller.now()));
}

void answerTime(Caller& caller, CLgcIBuff& reader) {
    const int tag = reader.inputShort();
    if (!reader.failed()) sendTime(caller, tag);
}

void newDay(Caller& caller) {
    constexpr int nobody = -1;
    sendTime(caller, nobody);
}
} // namespace

extern const ServerFeature Server_Role{.requests = {{MsgId_Lgc_Entity_Rename, rename},
                                                    {MsgId_Lgc_Entity_ChangePortrait, changePortrait},
                                                    {MsgId_Lgc_Entity_NowTime, answerTime}},
                                       .newDay = newDay};
