#include "server/Activity.h"
#include "core/Clock.h"
#include "game/Scp/Scp.h"
#include "server/LogicServer.h"
#include <algorithm>

namespace {
constexpr int lastChargeDay = 7, firstDayGift = 21, firstFundGift = 101, firstGiftForAll = 121;
constexpr std::int64_t day = 24 * 3600;

// --- What the client is told

void sendDays(Caller& caller) {
    CLgcOBuff out = CLgcOBuff().outputMsgHead(MsgId_Gift_UpdateServerStart);
    for (const char state : caller.account.of<Activities>().days) out.outputChar(state);
    caller.send(out);
}

void sendFund(Caller& caller) {
    const Activities& its = caller.account.of<Activities>();
    caller.send(
        CLgcOBuff().outputMsgHead(MsId_Growth_UpdateToClient).outputUInt(its.fundTaken).outputByte(its.fund));
}

void sendGiftsForAll(Caller& caller) {
    caller.send(LgcOBuff_New(MsgId_Lgc_PeopleGift_UpdateToClient)
                    .outputUInt(caller.account.of<Activities>().allTaken)
                    .outputUInt(caller.server.of<FundBuyers>().count));
}

void sendCharges(Caller& caller) {
    const Activities& its = caller.account.of<Activities>();
    const std::int64_t end = startOfDay(caller.now()) + (lastChargeDay + 1 - its.chargeDay) * day - 1;
    caller.send(LgcOBuff_New(MsgId_Lgc_SingleCharge_UpdateToClient)
                    .outputInt(end)
                    .outputInt(its.chargeDay)
                    .outputUInt(static_cast<std::int64_t>(its.charges.size()))
                    .outputString(its.charges));
}

void enter(Caller& caller) {
    for (const auto& send : {sendDays, sendFund, sendGiftsForAll, sendCharges}) send(caller);
}

void tell(Caller& caller, const Account& told) {
    const Activities &now = caller.account.of<Activities>(), &before = told.of<Activities>();
    if (now.days != before.days) sendDays(caller);
    if (now.fund != before.fund || now.fundTaken != before.fundTaken) sendFund(caller);
    if (now.allTaken != before.allTaken) sendGiftsForAll(caller);
    if (now.chargeDay != before.chargeDay || now.charges != before.charges) sendCharges(caller);
}

// --- A gift a day

void openDayGift(Caller& caller, CLgcIBuff& reader) {
    const std::int64_t number = reader.inputUInt();
    std::string& days = caller.account.of<Activities>().days;
    if (reader.failed() || number < 1 || number > std::ssize(days)) return;
    char& state = days[number - 1];
    const bool done = state == '1';
    if (done) {
        state = '2';
        caller.account.give(giftContents(firstDayGift + static_cast<int>(number) - 1));
    } else {
        caller.refuse(2035);
        sendDays(caller);
    }
    caller.tell();
    caller.send(LgcOBuff_New(MsgId_ServerStartGift_Get).outputByte(done).outputInt(number));
}

// --- The growth fund and the gifts for all. The reply comes before the state, for a refusal takes back what the client
// has marked by itself.

int buyFund(Caller& caller) {
    enum { NeedsVip = 1, NeedsDiamonds, Bought, OwnsIt };
    Account& account = caller.account;
    if (account.of<Activities>().fund) return OwnsIt;
    if (account.attr(Player_God_VipLevel) < 2) return NeedsVip;
    if (!account.take(GoodsId_Diamond, GetConfig("BuyGrowthMoney", 1000))) return NeedsDiamonds;
    account.of<Activities>().fund = true;
    ++caller.server.of<FundBuyers>().count;
    return Bought;
}

void buyFund(Caller& caller, CLgcIBuff&) {
    const int buyers = caller.server.of<FundBuyers>().count;
    caller.send(LgcOBuff_New(MsgId_Lgc_RequestBuyGrowth).outputByte(buyFund(caller)));
    caller.tell();
    sendFund(caller);
    if (caller.server.of<FundBuyers>().count != buyers)
        for (Caller& each : caller.server.online()) sendGiftsForAll(each);
}

// `reached` is what the client's player has of that column.
bool takeTier(Caller& caller, int first, std::int64_t gift, int& taken, const char* column, int reached) {
    const CfgRow* row = gift >= first && gift < first + 11 ? GetEntry(cfg_giftreward, gift) : nullptr;
    const int bit = row ? 1 << (gift - first) : 0;
    if (!row || (taken & bit) || row->getInt(column) > reached) return false;
    taken |= bit;
    caller.account.give(giftContents(static_cast<int>(gift)));
    return true;
}

void takeFromFund(Caller& caller, CLgcIBuff& reader) {
    reader.inputUInt(); // what the client believes was taken
    const std::int64_t gift = reader.inputUInt();
    if (reader.failed()) return;
    Activities& its = caller.account.of<Activities>();
    const bool done = its.fund && takeTier(caller, firstFundGift, gift, its.fundTaken, "Level",
                                           caller.account.attr(Player_God_Level));
    caller.send(LgcOBuff_New(MsgId_Lgc_RequestGetReward).outputByte(done ? gift : 0));
    caller.tell();
    if (!done) sendFund(caller);
}

void takeGiftForAll(Caller& caller, CLgcIBuff& reader) {
    reader.inputUInt();
    const std::int64_t gift = reader.inputUInt();
    if (reader.failed()) return;
    const bool done = takeTier(caller, firstGiftForAll, gift, caller.account.of<Activities>().allTaken,
                               "PeopleNum", caller.server.of<FundBuyers>().count);
    caller.send(LgcOBuff_New(MsgId_Lgc_PeopleGift_RequestGetGit).outputByte(done ? gift : 0));
    caller.tell();
    if (!done) sendGiftsForAll(caller);
}

// --- Single recharges

std::vector<const CfgRow*> giftsOf(int chargeDay) {
    std::vector<const CfgRow*> gifts;
    for (const CfgRow& row : GetCfg(cfg_open7daygift)->rows())
        if (row.getInt("Day") == chargeDay) gifts.push_back(&row);
    return gifts;
}

void takeChargeGift(Caller& caller, CLgcIBuff& reader) {
    const std::int64_t id = reader.inputUInt();
    reader.inputUInt(); // the amount and the day: it has them in its own table
    reader.inputUInt();
    if (reader.failed()) return;
    Activities& its = caller.account.of<Activities>();
    const auto gifts = giftsOf(its.chargeDay);
    for (std::size_t i = 0; i < std::min(gifts.size(), its.charges.size()); ++i) {
        if (gifts[i]->getInt("Id") != id || its.charges[i] != '1') continue;
        its.charges[i] = '2';
        caller.account.give(prizesOf(*gifts[i]));
        caller.tell();
        return caller.send(LgcOBuff_New(MsgId_Lgc_SingleCharge_AcceptReward)
                               .outputUInt(id)
                               .outputUInt(static_cast<std::int64_t>(its.charges.size()))
                               .outputString(its.charges));
    }
    caller.refuse(2035); // that reply can't say no
    sendCharges(caller);
}

// --- Days, and what accounts begin with

void newDay(Caller& caller) {
    Activities& its = caller.account.of<Activities>();
    if (const auto next = its.days.find('0'); next != std::string::npos) its.days[next] = '1';
    its.chargeDay = std::min(its.chargeDay, lastChargeDay) + 1;
    its.charges = "000";
}

void fill(Account& account, AccountKind kind) {
    if (kind == AccountKind::New) return;
    account.of<Activities>() = {.days = "211000", .chargeDay = 3, .charges = "001"};
    if (kind == AccountKind::Full)
        account.of<Activities>() = {.days = "222222",
                                    .fund = true,
                                    .fundTaken = 511,
                                    .allTaken = 2047,
                                    .chargeDay = 7,
                                    .charges = "222"};
}
} // namespace

void Activity_Recharged(Account& account, int diamonds) {
    Activities& its = account.of<Activities>();
    const auto gifts = giftsOf(its.chargeDay);
    for (std::size_t i = 0; i < std::min(gifts.size(), its.charges.size()); ++i)
        if (gifts[i]->getInt("Single") == diamonds && its.charges[i] == '0') its.charges[i] = '1';
}

extern const ServerFeature Server_Activity{
    .requests = {{MsgId_ServerStartGift_Get, openDayGift},
                 {MsgId_Lgc_RequestBuyGrowth, buyFund},
                 {MsgId_Lgc_RequestGetReward, takeFromFund},
                 {MsgId_Lgc_PeopleGift_RequestGetGit, takeGiftForAll},
                 {MsgId_Lgc_SingleCharge_AcceptReward, takeChargeGift}},
    .enter = enter,
    .tell = tell,
    .newDay = newDay,
    .fill = fill};
