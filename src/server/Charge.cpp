#include "server/Charge.h"
#include "game/Scp/Scp.h"
#include "server/Activity.h"
#include "server/Quest.h"
#include <algorithm>

namespace {
constexpr int monthCard = 1; // a row of cfg_recharge

void enter(Caller& caller) {
    const Payments& payments = caller.account.of<Payments>();
    CLgcOBuff out = CLgcOBuff().outputMsgHead(MsgId_PayInfo_UpdateToClient);
    out.outputInt(payments.giftState).outputInt(payments.cardDays).outputByte(payments.cardTaken);
    for (int product = 1; product < MAX_PAY_LEVEL; ++product)
        out.outputByte(payments.boughtProducts.contains(product));
    caller.send(out);
}

// Sends changed payments. The player's attributes must be sent first: when the client reads this message, it
// draws its VIP bar, which shows the attribute Player_God_Pay.
void sendChanges(Caller& caller, const Account& lastSent) {
    const Account& account = caller.account;
    if (account.of<Payments>() != lastSent.of<Payments>() ||
        account.attr(Player_God_Pay) != lastSent.attr(Player_God_Pay))
        enter(caller);
}

void updateVipLevel(Account& account) {
    int& level = account.attrs[Player_God_VipLevel];
    for (const CfgRow& row : GetCfg(cfg_vip)->rows())
        if (account.attr(Player_God_Pay) >= row.getInt("Money"))
            level = std::max(level, row.getInt("Level") - 1);
}

// Handles a payment: gives the player what he has bought. Trusts the client's report, because nobody really
// pays here.
void pay(Caller& caller, CLgcIBuff& reader) {
    constexpr int monthCardDays = 30;
    const int product = reader.inputInt();
    const CfgRow* row = reader.failed() ? nullptr : GetEntry(cfg_recharge, product);
    if (!row) return;
    Payments& payments = caller.account.of<Payments>();
    const bool isFirst = product != monthCard && payments.boughtProducts.insert(product).second;
    const int diamonds = row->getInt("BaseDiamond"),
              bonus = row->getInt(isFirst ? "FirstGive" : "NormalGive");
    if (product == monthCard) payments.cardDays += monthCardDays;
    if (payments.giftState == 0) payments.giftState = 1;
    caller.account.attrs[Player_God_Money] += diamonds;
    caller.account.attrs[Player_God_Pay] += diamonds;
    caller.account.give(GoodsId_Diamond, bonus);
    updateVipLevel(caller.account);
    Activity_Recharged(caller.account, diamonds);
    caller.sendChanges();
    caller.send(LgcOBuff_New(MsgId_PaySucessRespond).outputByte(1).outputUInt(diamonds).outputUInt(bonus));
}

void takeFirstGift(Caller& caller, CLgcIBuff&) {
    Payments& payments = caller.account.of<Payments>();
    const bool done = payments.giftState == 1;
    if (done) {
        payments.giftState = 2;
        caller.account.give(giftContents(GiftId_FirstCharge));
    } else {
        caller.refuse(2035);
    }
    caller.sendChanges();
    caller.send(LgcOBuff_New(MsgId_GetFirstPayGift).outputByte(done));
}

void takeDailyDiamonds(Caller& caller, CLgcIBuff&) {
    Payments& payments = caller.account.of<Payments>();
    const bool done = payments.cardDays > 0 && !payments.cardTaken;
    if (done) {
        payments.cardTaken = true;
        caller.account.give(giftContents(GiftId_MonthCard));
        Quests_Count(caller.account, QuestDeed_MonthCard);
    } else {
        caller.refuse(2035);
    }
    caller.sendChanges();
    caller.send(LgcOBuff_New(MsgId_GetMonthCardReward).outputByte(done));
}

void newDay(Caller& caller) {
    Payments& payments = caller.account.of<Payments>();
    payments.cardDays = std::max(0, payments.cardDays - 1);
    payments.cardTaken = false;
}

void fill(Account& account, AccountKind kind) {
    if (kind == AccountKind::New) return;
    account.attrs[Player_God_Pay] = 680;
    account.of<Payments>() = {.giftState = 1, .boughtProducts = {4}};
    if (kind != AccountKind::Full) return;
    account.attrs[Player_God_Pay] = 150'000;
    account.of<Payments>() = {
        .giftState = 2, .cardDays = 30, .cardTaken = true, .boughtProducts = {2, 3, 4, 5, 6, 7}};
}
} // namespace
extern const ServerFeature Server_Charge{.requests = {{MsgId_ReportPayIndex, pay},
                                                      {MsgId_GetFirstPayGift, takeFirstGift},
                                                      {MsgId_GetMonthCardReward, takeDailyDiamonds}},
                                         .enter = enter,
                                         .sendChanges = sendChanges,
                                         .newDay = newDay,
                                         .fill = fill};
