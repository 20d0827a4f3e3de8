// Reads the server's messages about the gifts for the first days after a game server has opened, about the
// gifts for buying many diamonds at once, and about the growth fund. The player buys this fund once, and it
// pays back diamonds as his level rises; the more players buy it, the more gifts everybody gets.
#include "client/Activity/FishGift.h"
#include "client/Activity/Growth.h"
#include "client/Activity/SingleCharge.h"
#include "client/Session/MessageList.h"
#include "core/ReadId.h"
#include "player/Analytics.h"
#include "player/FishGiftPart.h"
#include "player/GrowthPart.h"
#include "player/PeopleGift.h"
#include "player/SingleChargePart.h"
#include "ui/EventEngine.h"
#include "ui/UIManager.h"

// --- The gifts for the first days after a game server has opened

void Net_OnMsgId_FishGift_UpdateToClient(Player& player, int, CLgcIBuff& reader, std::size_t) {
    std::vector<int> states(MAX_FISHGIFT_LEN);
    for (int& state : states) state = reader.inputChar();
    if (reader.failed()) return;
    player.getFishGiftPart()->updateGiftInfo(std::move(states));
    FishGift_Refresh();
    EventEngine_FireEvent(Event_UpdateActivityInfo);
}

void LgcNet_OnMsgId_ServerStartGift_Get(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const bool done = reader.inputByte() == 1;
    const int day = reader.inputInt();
    if (reader.failed() || !done) return;
    UIManager_UnLoad("Loading");
    std::vector<int> states = player.getFishGiftPart()->getFishGiftState();
    if (day < 1 || day > static_cast<int>(states.size())) return;
    Analytics_RewardOfGift(FishGiftPart::giftOf(day));
    states[day - 1] = FishGiftState::isReceived;
    player.getFishGiftPart()->updateGiftInfo(std::move(states));
    FishGift_OpenFishGiftRespond(day);
    EventEngine_FireEvent(Event_UpdateActivityInfo);
}

// --- The growth fund and the gifts for all players

static void showTab(GrowthTab tab) { // switches the growth panel to the tab, if the panel is shown
    Growth_SetData(tab);
    Growth_Refresh(tab);
}

void Net_OnMsgId_Growth_UpdateToClient(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const std::int64_t flags = reader.inputUInt();
    const int bought = reader.inputByte();
    if (reader.failed()) return;
    player.getGrowthPart()->receiveGrowthState(flags, bought);
    Growth_Refresh(GrowthTab_Fund);
}

void LgcNet_OnMsgId_Lgc_RequestGetReward(Player& player, int, CLgcIBuff& reader, std::size_t) {
    UIManager_UnLoad("Loading");
    const int gift = reader.inputByte();
    if (reader.failed()) return;
    Analytics_RewardOfGift(gift);
    if (player.getGrowthPart()->getRewardReturn(gift)) showTab(GrowthTab_Fund);
}

void LgcNet_OnMsgId_Lgc_RequestBuyGrowth(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int result = reader.inputByte();
    if (!reader.failed() && player.getGrowthPart()->buyGrowthReturn(result)) showTab(GrowthTab_Fund);
}

void LgcNet_OnMsgId_Lgc_PeopleGift_UpdateToClient(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const std::int64_t flags = reader.inputUInt(), buyerCount = reader.inputUInt();
    if (reader.failed()) return;
    player.getPeopleGiftPart()->receiveGiftState(flags, buyerCount);
    Growth_Refresh(GrowthTab_People);
}

void LgcNet_OnMsgId_Lgc_PeopleGift_RequestGetGit(Player& player, int, CLgcIBuff& reader, std::size_t) {
    UIManager_UnLoad("Loading");
    const int gift = reader.inputByte();
    if (reader.failed()) return;
    Analytics_RewardOfGift(gift);
    player.getPeopleGiftPart()->getGiftReturn(gift, [] { showTab(GrowthTab_People); });
}

// --- Single recharges

// Reads the number of gifts, then a text with a digit for the state of each gift. Ignores surplus digits; if
// digits are missing, returns fewer states.
static std::vector<int> readStates(CLgcIBuff& reader) {
    const std::int64_t count = reader.inputUInt();
    const std::string digits = reader.inputString();
    std::vector<int> states;
    for (const char digit : digits)
        if (static_cast<std::int64_t>(states.size()) < count)
            states.push_back(digit >= '0' && digit <= '2' ? digit - '0' : 0);
    return states;
}

void LgcNet_OnMsgId_Lgc_SingleCharge_UpdateToClient(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int endTime = reader.inputInt(), day = reader.inputInt();
    std::vector<int> states = readStates(reader);
    if (reader.failed()) return;
    player.getSingleChargePart()->updateSingleChargeInfo(endTime, day, std::move(states));
    SingleCharge_Update();
    EventEngine_FireEvent(Event_UpdateActivityInfo);
}

void LgcNet_OnMsgId_Lgc_SingleCharge_AcceptReward(Player& player, int, CLgcIBuff& reader, std::size_t) {
    UIManager_UnLoad("Loading");
    const int gift = readId(reader);
    std::vector<int> states = readStates(reader);
    if (reader.failed()) return;
    player.getSingleChargePart()->updateSingleChargeInfo({}, {}, std::move(states));
    SingleCharge_Update();
    SingleCharge_AcceptSucceed(gift);
    EventEngine_FireEvent(Event_UpdateActivityInfo);
}
