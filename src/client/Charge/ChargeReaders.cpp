// Reads the server's messages about purchases and the gifts for them.
#include "client/Charge/ChargeMain.h"
#include "client/Charge/FirstCharge.h"
#include "client/Home/Home.h"
#include "client/Session/ClientSession.h"
#include "client/Session/MessageList.h"
#include "client/VIP/VipTop.h"
#include "core/Log.h"
#include "player/Analytics.h"
#include "player/PayPart.h"
#include "ui/UIManager.h"
#include <limits>

void Net_OnMsgId_PayInfo_UpdateToClient(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int giftState = reader.inputInt(), cardTerm = reader.inputInt(), cardTaken = reader.inputByte();
    // A byte for each product says whether the player has bought it before: the first purchase gives a bonus.
    reader.inputByte(); // skips product 1, the month card, which has no such bonus
    std::map<int, int> bought;
    for (int product = 2; product < MAX_PAY_LEVEL; ++product) bought[product] = reader.inputByte();
    if (reader.failed()) return;
    player.getPayPart()->receiveFirstPayInfo(giftState, cardTerm, cardTaken, std::move(bought));
    Home_RefreshTip("FirstCharge");
    if (!UIManager_IsLoaded("ChargeMain")) return;
    VipTop_SetPlayerVipInfo();
    ChargeMain_RefreshPayInfo();
    // At the login and after a reconnect the loading overlay stays, because more data follows.
    if (ClientSession_GetStateId() == ConnectStateType_Play) UIManager_UnLoad("Loading");
}

void LgcNet_OnMsgId_GetFirstPayGift(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const bool done = reader.inputByte() == 1;
    if (reader.failed() || !done) return;
    Analytics_RewardOfGift(14);
    player.getPayPart()->showRewardLayer(FirstCharge_GetRewardInfo(), FirstCharge_SetRewardButton);
}

void LgcNet_OnMsgId_PaySucessRespond(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int flag = reader.inputByte();
    const std::int64_t bought = reader.inputUInt(), bonus = reader.inputUInt();
    if (reader.failed() || bought > std::numeric_limits<int>::max()) return;
    Log_PrintInfo("paid", bought, bonus);
    Analytics_Reward(static_cast<int>(bought), "月卡");
    player.getPayPart()->showPaySucessLayer(flag, bought, bonus, ChargeMain_GetPayState());
}

void LgcNet_OnMsgId_GetMonthCardReward(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int flag = reader.inputByte();
    if (!reader.failed()) player.getPayPart()->showGetMonthCardSucess(flag);
}
