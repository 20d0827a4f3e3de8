#include "server/Activity.h"
#include "core/Clock.h"
#include "game/GrowthFund.h"
#include "game/Scp/Scp.h"
#include "server/LogicServer.h"
#include <algorithm>

namespace {
constexpr int lastChargeDay = 7;

// --- Messages to the client

void sendDays(Caller& caller) {
    CLgcOBuff out = CLgcOBuff().outputMsgHead(MsgId_Gift_UpdateServerStart);
    for (const char state : caller.account.of<Activities>().dayGifts) out.outputChar(state);
    caller.send(out);
}

void sendFund(Caller& caller) {
    const Activities& activities = caller.account.of<Activities>();
    caller.send(CLgcOBuff()
                    .outputMsgHead(MsId_Growth_UpdateToClient)
                    .outputUInt(activities.takenFundGifts)
                    .outputByte(activities.fund));
}

void sendGiftsForAll(Caller& caller) {
    caller.send(LgcOBuff_New(MsgId_Lgc_PeopleGift_UpdateToClient)
                    .outputUInt(caller.account.of<Activities>().takenGiftsForAll)
                    .outputUInt(caller.server.of<FundBuyers>().count));
}

void sendCharges(Caller& caller) {
    const Activities& activities = caller.account.of<Activities>();
    const std::int64_t end = timeAtHour(caller.now(), 24 * (lastChargeDay + 1 - activities.chargeDay)) - 1;
    caller.send(LgcOBuff_New(MsgId_Lgc_SingleCharge_UpdateToClient)
                    .outputInt(end)
                    .outputInt(activities.chargeDay)
                    .outputUInt(static_cast<std::int64_t>(activities.chargeGifts.size()))
                    .outputString(activities.chargeGifts));
}

void enter(Caller& caller) {
    for (const auto& send : {sendDays, sendFund, sendGiftsForAll, sendCharges}) send(caller);
}

void sendChanges(Caller& caller, const Account& lastSent) {
    const Activities &current = caller.account.of<Activities>(), &before = lastSent.of<Activities>();
    if (current.dayGifts != before.dayGifts) sendDays(caller);
    if (current.fund != before.fund || current.takenFundGifts != before.takenFundGifts) sendFund(caller);
    if (current.takenGiftsForAll != before.takenGiftsForAll) sendGiftsForAll(caller);
    if (current.chargeDay != before.chargeDay || current.chargeGifts != before.chargeGifts)
        sendCharges(caller);
}

// --- The daily gift

void openDayGift(Caller& caller, CLgcIBuff& reader) {
    const std::int64_t number = reader.inputUInt();
    std::string& gifts = caller.account.of<Activities>().dayGifts;
    if (reader.failed() || number < 1 || number > std::ssize(gifts)) return;
    char& state = gifts[number - 1];
    const bool done = state == '1';
    if (done) {
        state = '2';
        caller.account.give(giftContents(GiftId_FirstDay + static_cast<int>(number) - 1));
    } else {
        caller.refuse(2035);
        sendDays(caller);
    }
    caller.sendChanges();
    caller.send(LgcOBuff_New(MsgId_ServerStartGift_Get).outputByte(done).outputInt(number));
}

// --- The growth fund and the gifts for all players. If the reply is a refusal, the client marks the gift as
// not taken, even if it was taken before. To correct this, the list of taken gifts is sent after the reply.

int buyFund(Caller& caller) {
    enum { NeedsVip = 1, NeedsDiamonds, Bought, OwnsIt };
    Account& account = caller.account;
    if (account.of<Activities>().fund) return OwnsIt;
    if (account.attr(Player_God_VipLevel) < GrowthFund_Vip) return NeedsVip;
    if (!account.take(GoodsId_Diamond, GrowthFund_Price())) return NeedsDiamonds;
    account.of<Activities>().fund = true;
    ++caller.server.of<FundBuyers>().count;
    return Bought;
}

void buyFund(Caller& caller, CLgcIBuff&) {
    const int buyers = caller.server.of<FundBuyers>().count;
    const int result = buyFund(caller);
    // Sends the number of buyers before the reply: the client redraws the fund when it reads the reply, and
    // then marks the tab with the gifts for all players if this purchase has unlocked one.
    if (caller.server.of<FundBuyers>().count != buyers)
        for (Caller& each : caller.server.online()) sendGiftsForAll(each);
    caller.send(LgcOBuff_New(MsgId_Lgc_RequestBuyGrowth).outputByte(result));
    caller.sendChanges();
    sendFund(caller);
}

// Gives a gift, a row of cfg_giftreward, and marks it in the bit set `taken`. Returns false if it was taken
// before, or if the row's `column` demands more than `reached`, such as a higher level.
bool takeTier(Caller& caller, int first, std::int64_t gift, int& taken, const char* column, int reached) {
    const CfgRow* row = gift >= first && gift < first + 11 ? GetEntry(cfg_giftreward, gift) : nullptr;
    const int bit = row ? 1 << (gift - first) : 0;
    if (!row || (taken & bit) || row->getInt(column) > reached) return false;
    taken |= bit;
    caller.account.give(giftContents(static_cast<int>(gift)));
    return true;
}

void takeFromFund(Caller& caller, CLgcIBuff& reader) {
    reader.inputUInt(); // ignores the client's own bit set of the gifts taken
    const std::int64_t gift = reader.inputUInt();
    if (reader.failed()) return;
    Activities& activities = caller.account.of<Activities>();
    const bool done = activities.fund && takeTier(caller, GiftId_Fund, gift, activities.takenFundGifts,
                                                  "Level", caller.account.attr(Player_God_Level));
    caller.send(LgcOBuff_New(MsgId_Lgc_RequestGetReward).outputByte(done ? gift : 0));
    caller.sendChanges();
    if (!done) sendFund(caller);
}

void takeGiftForAll(Caller& caller, CLgcIBuff& reader) {
    reader.inputUInt();
    const std::int64_t gift = reader.inputUInt();
    if (reader.failed()) return;
    const bool done = takeTier(caller, GiftId_ForAll, gift, caller.account.of<Activities>().takenGiftsForAll,
                               "PeopleNum", caller.server.of<FundBuyers>().count);
    caller.send(LgcOBuff_New(MsgId_Lgc_PeopleGift_RequestGetGit).outputByte(done ? gift : 0));
    caller.sendChanges();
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
    // Ignores the next two values, the amount paid and the day: the server knows them from its own table.
    reader.inputUInt();
    reader.inputUInt();
    if (reader.failed()) return;
    Activities& activities = caller.account.of<Activities>();
    const auto gifts = giftsOf(activities.chargeDay);
    for (std::size_t i = 0; i < std::min(gifts.size(), activities.chargeGifts.size()); ++i) {
        if (gifts[i]->getInt("Id") != id || activities.chargeGifts[i] != '1') continue;
        activities.chargeGifts[i] = '2';
        caller.account.give(readPrizes(*gifts[i]));
        caller.sendChanges();
        return caller.send(LgcOBuff_New(MsgId_Lgc_SingleCharge_AcceptReward)
                               .outputUInt(id)
                               .outputUInt(static_cast<std::int64_t>(activities.chargeGifts.size()))
                               .outputString(activities.chargeGifts));
    }
    // Tells the player that he gets no gift. Sends no reply, because the client takes every reply as success.
    caller.refuse(2035);
    sendCharges(caller);
}

// --- New day and initial data

void newDay(Caller& caller) {
    Activities& activities = caller.account.of<Activities>();
    if (const auto next = activities.dayGifts.find('0'); next != std::string::npos)
        activities.dayGifts[next] = '1';
    activities.chargeDay = std::min(activities.chargeDay, lastChargeDay) + 1;
    activities.chargeGifts = "000";
}

void fill(Account& account, AccountKind kind) {
    if (kind == AccountKind::New) return;
    account.of<Activities>() = {.dayGifts = "211000", .chargeDay = 3, .chargeGifts = "001"};
    if (kind == AccountKind::Full)
        account.of<Activities>() = {.dayGifts = "222222",
                                    .fund = true,
                                    .takenFundGifts = 511,
                                    .takenGiftsForAll = 2047,
                                    .chargeDay = 7,
                                    .chargeGifts = "222"};
}
} // namespace

void Activity_Recharged(Account& account, int diamonds) {
    Activities& activities = account.of<Activities>();
    const auto gifts = giftsOf(activities.chargeDay);
    for (std::size_t i = 0; i < std::min(gifts.size(), activities.chargeGifts.size()); ++i)
        if (gifts[i]->getInt("Single") == diamonds && activities.chargeGifts[i] == '0')
            activities.chargeGifts[i] = '1';
}

extern const ServerFeature Server_Activity{
    .requests = {{MsgId_ServerStartGift_Get, openDayGift},
                 {MsgId_Lgc_RequestBuyGrowth, buyFund},
                 {MsgId_Lgc_RequestGetReward, takeFromFund},
                 {MsgId_Lgc_PeopleGift_RequestGetGit, takeGiftForAll},
                 {MsgId_Lgc_SingleCharge_AcceptReward, takeChargeGift}},
    .enter = enter,
    .sendChanges = sendChanges,
    .newDay = newDay,
    .fill = fill};
