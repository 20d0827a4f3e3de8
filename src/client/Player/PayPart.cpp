#include "client/Player/PayPart.h"
#include "client/Charge/ChargeMain.h"
#include "client/Charge/FirstCharge.h"
#include "client/Common/StringEffect.h"
#include "client/Common/UIManager.h"
#include "client/MsgBox/MsgBoxEx.h"
#include "client/Net/Net.h"
#include "client/Platform/ThirdPartSDK.h"
#include "client/VIP/VipTop.h"
#include "game/Scp/Scp.h"

void PayPart::receiveFirstPayInfo(int giftState, int cardTerm, int cardTaken, std::map<int, int> bought) {
    if (giftState >= FirstPayGift_NothingPaid && giftState <= FirstPayGift_Taken)
        mFirstPayGiftState = giftState;
    mMonthCardEndTime = cardTerm;
    mMonthCardIsGet = cardTaken;
    tabFirstPayState = std::move(bought);
    if (!UIManager_IsLoaded("ChargeMain")) return; // at the login the overlay stays
    VipTop_SetPlayerVipInfo();
    ChargeMain_RefreshPayInfo();
    UIManager_UnLoad("Loading");
}

void PayPart::reportPayIndex(int product) {
    ThirdPartSDK_Pay(product);
    Net_Send(LgcOBuff_New(MsgId_ReportPayIndex).outputInt(product));
}

void PayPart::requestFirstPayReward() {
    if (mFirstPayGiftState == FirstPayGift_Waits) Net_Send(LgcOBuff_New(MsgId_GetFirstPayGift));
}

void PayPart::reportMonthCard() { Net_Send(LgcOBuff_New(MsgId_GetMonthCardReward)); }

void PayPart::showRewardLayer() {
    constexpr int gained = 2; // the title
    MsgBoxEx_SetData({.titleId = gained,
                      .tabItemInfo = FirstCharge_GetRewardInfo(),
                      .funOk = FirstCharge_SetRewardButton});
    UIManager_Show("MsgBoxEx");
}

void PayPart::showPaySucessLayer(int flag, std::int64_t money, std::int64_t bonus) {
    if (flag != 1) return;
    const MsgBoxElement words = ChargeMain_GetPayState() ? MsgBoxElement{2027, {money, bonus}}
                                : bonus == 0             ? MsgBoxElement{2026, {money}}
                                                         : MsgBoxElement{2022, {money, bonus}};
    MsgBox_SetData({.type = 1, .tabMsgInfo = {words}});
    UIManager_Show("MsgBox");
}

void PayPart::showGetMonthCardSucess(int flag) {
    constexpr int daily = 15; // of cfg_giftreward
    const CfgRow* gift = GetEntry(cfg_giftreward, daily);
    if (flag == 1 && gift) StringEffecf_FloatWord(2025, {gift->getInt("GainDiamond")}, {.speed = 0.5});
}
