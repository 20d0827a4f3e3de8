#include "client/SignIn/SignIn.h"
#include "client/SignIn/SignPrizes.h"
#include "core/Clock.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/Player.h"
#include "player/SignPart.h"
#include "ui/Global.h"
#include "ui/GlobalItems.h"
#include "ui/GridView.h"
#include "ui/ItemCell.h"
#include "ui/LabelText.h"
#include "ui/MsgBox.h"
#include "ui/Screen.h"
#include "ui/VectorAnimManager.h"

namespace {
struct Claim { // a reward that the player has requested and the server hasn't granted yet
    std::string rewardScreen;
    void (*fill)(const std::vector<ItemCount>& items) = nullptr;
    std::vector<int> gifts;
    int day = 0; // of the calendar; 0 for a loyalty reward
};
struct SignInState {
    Claim day, loyalty;
};
AccountState<SignInState> SignIn;

struct Widgets {
    NodePtr root, loyalty, shine;
    std::shared_ptr<Button> gain;
    GridView days;
    std::int64_t now = 0;                // time when the calendar was drawn
    int thisMonth = 0, thisMonthDay = 0; // the month, and its number of days
    int bingo = 0;                       // on how many days of this month the player has signed in
    bool isOpen = false;
};
ScreenLayer<Widgets> layer;

SignPart& part() { return *getHero()->getSignPart(); }

// --- The calendar

// A day of the calendar. The table cfg_signreward has a gift for each day of each month.
struct Day {
    int gift = 0, needVip = 0;
    bool vipGetsDouble = false;
};
Day dayOf(int day, int month) {
    const CfgRow* row = GetEntry(cfg_signreward, day);
    if (!row) return {};
    const auto gifts = row->getList("ItemId");
    const auto place = static_cast<std::size_t>(month - 1);
    const int gift = place < gifts.size() ? gifts[place] : 0;
    return {GetEntry(cfg_giftreward, gift) ? gift : 0, row->getInt("NeedVip"), row->getInt("RightVip") == 1};
}
Day dayOf(int day) { return dayOf(day, layer->thisMonth); }
bool hasNoGifts(int month) { return dayOf(1, month).gift == 0; }

// On some days VIP players get the reward twice. If the player's VIP level was too low at his last sign-in, he
// got only one half. If he reaches the level on the same day, he can sign in again for the other half.
bool isVipHalfOpen(int day) {
    return day == part()->signedDays() && dayOf(day).vipGetsDouble && !part()->tookVipExtra(day);
}

bool CanThisDaySign(int day) {
    if (day > layer->thisMonthDay || Global.nowTime() < part()->mSignTime) return false;
    const bool hasSignedToday = funcCompareTime(layer->now, part()->mSignTime) == 0;
    return hasSignedToday ? isVipHalfOpen(day) : day == part()->signedDays() + 1;
}

void SignIn_Charge() { UIManager_Show("ChargeMain"); }

void askForVip(int needVip) {
    MsgBox_SetData({.tabMsgInfo = {{3056, {needVip, 2}}}, .funOk = SignIn_Charge});
    UIManager_Show("MsgBox");
}

void SignIn_SignOnClick(int day) {
    const auto [gift, needVip, vipGetsDouble] = dayOf(day);
    if (gift == 0 || !CanThisDaySign(day)) return;
    const bool isVip = getHero()->getInt(Player_God_VipLevel) >= needVip;
    if (isVipHalfOpen(day)) {
        if (!isVip) return askForVip(needVip);
        SignIn->day = {"OnlyVipReward", OnlyVipReward_InitData, {gift}, day};
    } else if (vipGetsDouble && isVip) {
        SignIn->day = {"VIPDoublePrize", VIPDoublePrize_InitData, {gift}, day};
    } else {
        SignIn->day = {"SignInSuccess", SignInSuccess_InitData, {gift}, day};
    }
    part().lgcSign(day);
}

void showPrize(const NodePtr& cell, const ItemCount& prize) {
    ItemCell_Set(cell, {prize.id, prize.count == 1 ? 0 : prize.count}, ItemLook::Box);
}

void SignIn_SetSingleSignReward(const WidgetPtr& cell, int index) {
    const int day = index + 1;
    const auto [gift, needVip, vipGetsDouble] = dayOf(day);
    cell->name = "Panel_day" + std::to_string(day);
    onClick(cell, [day] { SignIn_SignOnClick(day); });
    find<Label>(cell, "Text_day")->setText(std::to_string(day));
    find(cell, "Text_day")->setVisible(gift == 0); // a gift would cover it
    find(cell, "Panel_icon")->setVisible(gift != 0);
    if (gift != 0) showPrize(find(cell, "Panel_icon"), getItemIdsByRewardIds({gift})[0]);
    const auto vip = find<Image>(cell, "Image_vipTip");
    vip->setVisible(vipGetsDouble);
    if (vipGetsDouble) vip->setPicture("SignIn/attendance_vip_" + std::to_string(needVip));

    const bool isSigned = part()->isSigned(day), isHalfOpen = isVipHalfOpen(day);
    const bool isNext = gift != 0 && !isSigned && CanThisDaySign(day);
    find(cell, "Image_bravo")->setVisible(isNext);
    if (isNext)
        VectorAnimManager_Create(
            {.path = "skep_choose/skep_choose", .src = cell, .pos = cell->box().middle(), .scale = 1.1});
    const auto tick = find<Image>(cell, "Image_checked");
    tick->setVisible(isSigned);
    if (isHalfOpen) tick->setPicture("SignIn/icon_portrait_tick_vip");
    find(cell, "Image_cover")->setVisible(isSigned && !isHalfOpen);
}

// --- The loyalty reward, for a number of sign-ins in all months

void showLoyalty() {
    const auto write = [](const char* label, const std::string& text) {
        find<Label>(layer->loyalty, label)->setText(text);
    };
    write("Text_signed", std::to_string(part()->mAccumulateNum));
    layer->shine->setVisible(part().canGain());
    layer->gain->setTouch(part().canGain());
    layer->gain->setBright(part().canGain());
    const CfgRow* tier = GetEntry(cfg_accumureward, part()->mAccumulateGainRecord);
    find(layer->loyalty, "Panel_rewards")->setVisible(tier);
    find(layer->loyalty, "Text_allTaken")->setVisible(!tier);
    layer->gain->setVisible(tier);
    write("Text_needSign", tier ? "/" + std::to_string(tier->getInt("AccumulativeDay")) : "");
    centerInRow(layer->loyalty->size().width / 2,
                {find(layer->loyalty, "Text_signed"), find(layer->loyalty, "Text_needSign")}, 4);
    if (!tier) return;
    const auto gifts = tier->getList("ItemId");
    const auto prizes = getItemIdsByRewardIds({gifts.begin(), gifts.end()});
    for (std::size_t i = 0; i < 3; ++i) {
        const NodePtr cell = find(layer->loyalty, "Panel_accumuReward" + std::to_string(i + 1));
        cell->setVisible(i < prizes.size());
        if (i < prizes.size()) showPrize(cell, prizes[i]);
    }
}

void gain() {
    if (!part().canGain()) return;
    const auto gifts = GetEntry(cfg_accumureward, part()->mAccumulateGainRecord)->getList("ItemId");
    SignIn->loyalty = {"AccumuReward", AccumuReward_InitData, {gifts.begin(), gifts.end()}};
    part().lgcGainAccumulateReward();
}

// --- The screen

NodePtr SignIn_Load() {
    return layer.load(
        "SignIn/SignIn",
        [](Widgets& ui, const NodePtr& root) {
            ui.root = root;
            ui.loyalty = find(root, "Panel_accumuReward");
            ui.shine = find(ui.loyalty, "Image_shine");
            ui.gain = find<Button>(ui.loyalty, "Button_gain");
            onClick(root, "Button_close", [] { UIManager_Hide("SignIn"); });
            onClick(ui.gain, gain);
            ui.days.create(find<ScrollView>(root, "ScrollView_daySign"), find<Widget>(root, "Panel_Item"),
                           SignIn_SetSingleSignReward);
        },
        DimBackdrop);
}

void SignIn_Show() {
    const Calendar today = Calendar::of(Global.nowTime());
    const bool sameMonth = layer->thisMonth == today.month;
    layer->now = Global.nowTime();
    layer->thisMonth = today.month;
    layer->thisMonthDay = getDayCntByMonth(today.month, today.year);
    // After a reconnect in a new month, the number of sign-ins falls while the calendar is already open.
    const bool startsAnew = !layer->isOpen || part()->signedDays() < layer->bingo;
    layer->bingo = part()->signedDays();
    find<Image>(layer->root, "Image_month")
        ->setPicture("SignIn/text_attendance_" + std::to_string(today.month));
    find<Label>(find(layer->root, "Panel_accumuInfoPanel"), "Text_num")
        ->setText(std::to_string(layer->bingo));
    find(layer->root, "Text_calm")->setVisible(hasNoGifts(today.month));
    constexpr int cellsPerLine = 5;
    // Keeps the scroll position, except in a new month. If the screen opens and the player can sign in, scrolls
    // to the next gift.
    double scrolledBy = sameMonth ? layer->days.scrolledBy() : 0;
    if (startsAnew && CanThisDaySign(layer->bingo + 1))
        scrolledBy = layer->days.scrolledToLine(layer->bingo / cellsPerLine, scrolledBy);
    layer->isOpen = true;
    layer->days.reloadList(cellsPerLine, layer->thisMonthDay, 0, scrolledBy);
    showLoyalty();
}

void SignIn_Hide() {
    if (layer) layer->isOpen = false;
}

// Decides whether the sign-in's button on the home screen gets a red dot: if the player can sign in today, or
// can claim the loyalty reward, which he gets for a number of sign-ins.
std::optional<bool> hasRedDot() {
    // After the last loyalty reward there is no red dot any more, not even for the daily sign-in.
    if (!GetEntry(cfg_accumureward, part()->mAccumulateGainRecord)) return false;
    const std::int64_t now = Global.nowTime();
    return part().canGain() ||
           (funcCompareTime(now, part()->mSignTime) == 1 && !hasNoGifts(Calendar::of(now).month));
}

// Ticks off the day, because the server's message with the new sign-ins may come after its reply.
void showSigned(const Claim& claim) {
    const NodePtr cell = layer ? layer->root->find("Panel_day" + std::to_string(claim.day)) : nullptr;
    if (!cell) return;
    const bool isHalfOpen = claim.rewardScreen == "SignInSuccess" && dayOf(claim.day).vipGetsDouble;
    const auto tick = find<Image>(cell, "Image_checked");
    tick->setPicture(isHalfOpen ? "SignIn/icon_portrait_tick_vip" : "SignIn/checkek");
    tick->setVisible(true);
}

void finishClaim(Claim& claim, bool granted) {
    const Claim claimed = std::exchange(claim, {});
    if (!granted || claimed.gifts.empty()) return;
    if (claimed.day != 0) showSigned(claimed);
    claimed.fill(getItemIdsByRewardIds(claimed.gifts));
    UIManager_Show(claimed.rewardScreen);
}
} // namespace
extern const ScreenCode Screen_SignIn{
    .load = SignIn_Load, .show = SignIn_Show, .hide = SignIn_Hide, .hasRedDot = hasRedDot};

void SignIn_DayAnswered(bool granted) { finishClaim(SignIn->day, granted); }
void SignIn_LoyaltyAnswered(bool granted) {
    if (granted) UIManager_Refresh("SignIn");
    finishClaim(SignIn->loyalty, granted);
}

int getDayCntByMonth(int month, int year) {
    static constexpr int days[] = {31, 28, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31};
    if (month < 1 || month > 12) return 0;
    const bool isLeapYear = (year % 4 == 0 && year % 100 != 0) || year % 400 == 0;
    return days[month - 1] + (month == 2 && isLeapYear);
}
