#include "server/SignIn.h"
#include "core/Clock.h"
#include "game/Scp/Scp.h"
#include <algorithm>

namespace {
// Returns what the player gets for the given sign-in of this month. In some months that is nothing.
std::vector<ItemCount> prizeOf(int day, std::int64_t now) {
    const CfgRow* row = day >= 1 && day <= 31 ? GetEntry(cfg_signreward, day) : nullptr;
    const auto gifts = row ? row->getList("ItemId") : std::span<const int>();
    const auto month = static_cast<std::size_t>(Calendar::of(now).month - 1);
    return month < gifts.size() ? giftContents(gifts[month]) : std::vector<ItemCount>();
}

void passTime(Caller& caller) {
    SignIns& signs = caller.account.of<SignIns>();
    const Calendar today = Calendar::of(caller.now());
    const int month = today.year * 12 + today.month;
    if (signs.month == month) return;
    // Sample accounts begin with some sign-ins, but with no more than the number of days that have passed in
    // this month, and with none in a month without gifts, when nobody can sign in.
    const bool keepsDays = signs.month == 0 && !prizeOf(1, caller.now()).empty();
    signs.days = keepsDays ? std::min(signs.days, today.day - 1) : 0;
    signs.vipBonuses.assign(31, '0');
    signs.month = month;
}

void enter(Caller& caller) {
    passTime(caller);
    const SignIns& signs = caller.account.of<SignIns>();
    std::string record(31, '0');
    std::fill_n(record.begin(), signs.days, '1');
    caller.send(CLgcOBuff()
                    .outputMsgHead(MsgId_Sign_UpdateToClient)
                    .outputByte(signs.count)
                    .outputUInt(signs.last)
                    .outputString(record)
                    .outputString(signs.vipBonuses)
                    .outputByte(signs.tier)
                    .outputUInt(caller.now()));
}

// Answers a request to sign in or to take a reward. Sends the sign-ins before the other changes of the
// account: a change of the player's attributes makes the client update the red dot on the home screen, which
// depends on the sign-ins.
void answer(Caller& caller, int message, bool done) {
    enter(caller);
    caller.sendChanges();
    caller.send(LgcOBuff_New(message).outputByte(done));
}

// Signs the player in and gives the reward. `day` is the number of the sign-in in this month, one more than
// the last. A player who has already signed in today can use the same `day` again if he has since reached the
// VIP level for a bonus: then he gets only this bonus. Returns false if there is nothing to give.
bool signDay(Caller& caller, int day) {
    SignIns& signs = caller.account.of<SignIns>();
    const auto prize = prizeOf(day, caller.now());
    if (prize.empty()) return false;
    const CfgRow* row = GetEntry(cfg_signreward, day);
    const bool isTodaySigned = startOfDay(signs.last) == startOfDay(caller.now());
    char& vipBonus = signs.vipBonuses[day - 1];
    const bool hasVipBonus = row->getInt("RightVip") == 1 && vipBonus == '0' &&
                             caller.account.attr(Player_God_VipLevel) >= row->getInt("NeedVip");
    if (isTodaySigned ? day != signs.days || !hasVipBonus : day != signs.days + 1) return false;
    if (!isTodaySigned) {
        caller.account.give(prize);
        signs.days = day;
        signs.count = std::min(signs.count + 1, 255);
        signs.last = caller.now();
    }
    if (hasVipBonus) {
        caller.account.give(prize);
        vipBonus = '1';
    }
    return true;
}

void sign(Caller& caller, CLgcIBuff& reader) {
    const int day = reader.inputByte();
    if (reader.failed()) return;
    passTime(caller);
    answer(caller, MsgId_Lgc_Sign_Sign, signDay(caller, day));
}

void takeTier(Caller& caller, CLgcIBuff& reader) {
    const int tier = reader.inputByte();
    if (reader.failed()) return;
    SignIns& signs = caller.account.of<SignIns>();
    const CfgRow* row = tier == signs.tier ? GetEntry(cfg_accumureward, tier) : nullptr;
    const bool done = row && signs.count >= row->getInt("AccumulativeDay");
    if (done) {
        for (const int gift : row->getList("ItemId")) caller.account.give(giftContents(gift));
        ++signs.tier;
    }
    answer(caller, MsgId_Lgc_Sign_GainAccumulateReward, done);
}

// Sets the sign-ins of the sample accounts. Two of them have signed in four times: the fifth sign-in earns
// the first reward for the number of sign-ins.
void fill(Account& account, AccountKind kind) {
    if (kind == AccountKind::Played || kind == AccountKind::Strong)
        account.of<SignIns>() = {.days = 4, .count = 4};
    if (kind == AccountKind::Full) account.of<SignIns>() = {.days = 31, .count = 60, .tier = 7};
}
} // namespace
extern const ServerFeature Server_SignIn{
    .requests = {{MsgId_Lgc_Sign_Sign, sign}, {MsgId_Lgc_Sign_GainAccumulateReward, takeTier}},
    .enter = enter,
    .newDay = enter,
    .fill = fill};
