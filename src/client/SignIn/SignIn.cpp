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
    int day = 0;
    // On some days VIP players get the reward twice. True if the player gets it only once now, because his
    // VIP level is too low. If he reaches that level on the same day, he can claim it a second time.
    bool isVipHalfOpen = false;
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
    int thisMonth = 1, thisMonthDay = 0; // the month, and its number of days
    int bingo = 0;                       // on how many days of this month the player has signed in
    bool isOpen = false;
};
ScreenLayer<Widgets> layer;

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

bool CanThisDaySign(int day) {
    const SignPart& sign = *getHero()->getSignPart();
    if (day < 1 || day > layer->thisMonthDay || Global.nowTime() < sign->mSignTime) return false;
    if (day > 1 && !sign->isSigned(day - 1)) return false;
    const bool hasSignedToday = funcCompareTime(layer->now, sign->mSignTime) == 0;
    if (!hasSignedToday) return !sign->isSigned(day);
    // Today only the VIP bonus of the last sign-in can still be taken.
    const bool isLastSignIn = sign->isSigned(day) && !sign->isSigned(day + 1);
    return isLastSignIn && dayOf(day).vipGetsDouble && !sign->tookVipExtra(day);
}

void SignIn_Charge() { UIManager_Show("ChargeMain"); }

void askForVip(int needVip) {
    MsgBox_SetData({.tabMsgInfo = {{3056, {needVip, 2}}}, .funOk = SignIn_Charge});
    UIManager_Show("MsgBox");
}

// Ticks off the day in the calendar. The rest of the calendar is redrawn when the box with the reward closes.
void showSigned(const Claim& claim) {
    const NodePtr cell = layer ? layer->root->find("Panel_day" + std::to_string(claim.day)) : nullptr;
    if (!cell) return;
    const auto mark = find<Image>(cell, "Image_checked");
    mark->setPicture(claim.isVipHalfOpen ? "SignIn/icon_portrait_tick_vip" : "SignIn/checkek");
    mark->setVisible(true);
}

void finishClaim(Claim& claim, bool granted) {
    const Claim claimed = std::exchange(claim, {});
    if (!granted || claimed.gifts.empty()) return;
    if (claimed.day != 0) showSigned(claimed);
    claimed.fill(getItemIdsByRewardIds(claimed.gifts));
    UIManager_Show(claimed.rewardScreen);
}

void SignIn_SignOnClick(int day) {
    const auto player = getHero();
    if (!CanThisDaySign(day)) return;
    const auto [gift, needVip, vipGetsDouble] = dayOf(day);
    if (gift == 0) return;
    SignPart& part = *player->getSignPart();
    const bool vip = player->getInt(Player_God_VipLevel) >= needVip, isSecondClaim = part->isSigned(day);
    if (isSecondClaim && !vip) return askForVip(needVip);
    const std::vector<int> gifts = {gift};
    SignIn->day = isSecondClaim ? Claim{"OnlyVipReward", OnlyVipReward_InitData, gifts, day}
                  : vipGetsDouble && vip
                      ? Claim{"VIPDoublePrize", VIPDoublePrize_InitData, gifts, day}
                      : Claim{"SignInSuccess", SignInSuccess_InitData, gifts, day, vipGetsDouble};
    part.lgcSign(day);
}

void SignIn_SetSingleSignReward(const WidgetPtr& cell, int index) {
    const int day = index + 1;
    const auto [gift, needVip, vipGetsDouble] = dayOf(day);
    const SignPart& part = *getHero()->getSignPart();
    cell->name = "Panel_day" + std::to_string(day);
    onClick(cell, [day] { SignIn_SignOnClick(day); });
    find<Label>(cell, "Text_day")->setText(std::to_string(day));
    find(cell, "Text_day")->setVisible(gift == 0); // a gift would cover it
    find(cell, "Panel_icon")->setVisible(gift != 0);
    if (gift != 0) {
        const ItemCount prize = getItemIdsByRewardIds({gift})[0];
        ItemCell_Set(find(cell, "Panel_icon"), {prize.id, prize.count == 1 ? 0 : prize.count}, ItemLook::Box);
    }
    const auto vip = find<Image>(cell, "Image_vipTip");
    vip->setVisible(vipGetsDouble);
    if (vipGetsDouble) vip->setPicture("SignIn/attendance_vip_" + std::to_string(needVip));
    const bool next = gift != 0 && day == layer->bingo + 1 && CanThisDaySign(day);
    find(cell, "Image_bravo")->setVisible(next);
    if (next)
        VectorAnimManager_Create(
            {.path = "skep_choose/skep_choose", .src = cell, .pos = cell->box().middle(), .scale = 1.1});
    const bool isSigned = part->isSigned(day);
    const bool open = isSigned && vipGetsDouble && !part->tookVipExtra(day) && day == layer->bingo;
    find(cell, "Image_checked")->setVisible(isSigned);
    if (open) find<Image>(cell, "Image_checked")->setPicture("SignIn/icon_portrait_tick_vip");
    find(cell, "Image_cover")->setVisible(isSigned && !open);
}

void showLoyalty(const SignPart& part) {
    const auto write = [](const char* label, const std::string& text) {
        find<Label>(layer->loyalty, label)->setText(text);
    };
    write("Text_signed", std::to_string(part->mAccumulateNum));
    layer->shine->setVisible(part.canGain());
    layer->gain->setTouch(part.canGain());
    layer->gain->setBright(part.canGain());
    const CfgRow* tier = GetEntry(cfg_accumureward, part->mAccumulateGainRecord);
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
        if (i < prizes.size())
            ItemCell_Set(cell, {prizes[i].id, prizes[i].count == 1 ? 0 : prizes[i].count}, ItemLook::Box);
    }
}

void gain() {
    const auto player = getHero();
    if (!player->getSignPart()->canGain()) return;
    SignPart& part = *player->getSignPart();
    const auto gifts = GetEntry(cfg_accumureward, part->mAccumulateGainRecord)->getList("ItemId");
    SignIn->loyalty = {"AccumuReward", AccumuReward_InitData, {gifts.begin(), gifts.end()}};
    part.lgcGainAccumulateReward();
}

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
    const SignPart& part = *getHero()->getSignPart();
    const Calendar today = Calendar::of(Global.nowTime());
    const bool sameMonth = layer->thisMonthDay != 0 && layer->thisMonth == today.month;
    layer->now = Global.nowTime();
    layer->thisMonth = today.month;
    layer->thisMonthDay = getDayCntByMonth(today.month, today.year);
    // After a reconnect in a new month, the number of sign-ins falls while the calendar is already open.
    const bool startsAnew = !layer->isOpen || part->signedDays() < layer->bingo;
    layer->bingo = part->signedDays();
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
    showLoyalty(part);
}

void SignIn_Hide() {
    if (layer) layer->isOpen = false;
}

// Decides whether the sign-in's button on the home screen gets a red dot: if the player can sign in today, or
// can claim the loyalty reward, which he gets for a number of sign-ins.
std::optional<bool> hasRedDot() {
    const SignPart& part = *getHero()->getSignPart();
    // After the last loyalty reward there is no red dot any more, not even for the daily sign-in.
    if (!GetEntry(cfg_accumureward, part->mAccumulateGainRecord)) return false;
    const std::int64_t now = Global.nowTime();
    return part.canGain() ||
           (funcCompareTime(now, part->mSignTime) == 1 && !hasNoGifts(Calendar::of(now).month));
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
