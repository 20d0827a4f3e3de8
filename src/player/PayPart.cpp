#include "player/PayPart.h"
#include "game/Scp/Scp.h"
#include "player/Net.h"
#include "ui/MsgBoxEx.h"
#include "ui/StringEffect.h"
#include "ui/UIManager.h"

void PayPart::receiveFirstPayInfo(int giftState, int cardTerm, int cardTaken, std::map<int, int> bought) {
    if (giftState >= FirstPayGift_NothingPaid && giftState <= FirstPayGift_Taken)
        mFirstPayGiftState = giftState;
    mMonthCardEndTime = cardTerm;
    mMonthCardIsGet = cardTaken;
    tabFirstPayState = std::move(bought);
}

void PayPart::reportPayIndex(int product) { Net_Send(LgcOBuff_New(MsgId_ReportPayIndex).outputInt(product)); }

void PayPart::requestFirstPayReward() {
    if (mFirstPayGiftState == FirstPayGift_Ready) Net_Send(LgcOBuff_New(MsgId_GetFirstPayGift));
}

void PayPart::reportMonthCard() { Net_Send(LgcOBuff_New(MsgId_GetMonthCardReward)); }

void PayPart::showRewardLayer(std::vector<std::optional<ItemInfo>> rewards, std::function<void()> onOk) {
    MsgBoxEx_SetData(
        {.titleId = MsgBoxTitle_Reward, .tabItemInfo = std::move(rewards), .funOk = std::move(onOk)});
    UIManager_Show("MsgBoxEx");
}

void PayPart::showPaySucessLayer(int flag, std::int64_t money, std::int64_t bonus, bool monthCard) {
    if (flag != 1) return;
    const MsgBoxElement message = monthCard    ? MsgBoxElement{2027, {money, bonus}}
                                  : bonus == 0 ? MsgBoxElement{2026, {money}}
                                               : MsgBoxElement{2022, {money, bonus}};
    MsgBox_SetData({.type = 1, .tabMsgInfo = {message}});
    UIManager_Show("MsgBox");
}

void PayPart::showGetMonthCardSucess(int flag) {
    const CfgRow* gift = GetEntry(cfg_giftreward, GiftId_MonthCard);
    if (flag == 1 && gift) StringEffecf_FloatWord(2025, {gift->getInt("GainDiamond")}, {.speed = 0.5});
}
