#include "client/Home/Home.h"
#include "client/Home/HomePlaces.h"
#include "client/Home/HomeRedDots.h"
#include "client/Home/LevelUp.h"
#include "client/Home/MoneyShare.h"
#include "core/Callback.h"
#include "engine/Action.h"
#include "game/Scp/Scp.h"
#include "game/Trial.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "player/Player.h"
#include "player/ShopPart.h"
#include "player/VirtrialPart.h"
#include "ui/AnimeFunction.h"
#include "ui/Countdown.h"
#include "ui/Global.h"
#include "ui/HeroFigures.h"
#include "ui/HeroHead.h"
#include "ui/Idle.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/ScreenMoment.h"
#include "ui/VectorAnimManager.h"
#include <algorithm>
#include <utility>

namespace {
struct Widgets {
    WidgetPtr cover; // blocks taps while the screen first opens, and during its leave animation
    NodePtr money;   // the money bar, shown after the opening animation
    std::shared_ptr<Image> portrait;
    std::shared_ptr<Label> name, level;
    std::shared_ptr<PictureLabel> vipLevel, power;
    std::shared_ptr<ProgressBar> exp;
    HeroFigures team;
    bool playsOpening = true; // the next Home_InitData() plays the opening animation
    bool isLeaving = false;   // the leave animation runs, or has ended and no other screen is open yet
};
ScreenLayer<Widgets> Home;

void openingIsOver() {
    Home->money->setVisible(true);
    Home->cover->setTouch(false);
}

void playOpening() {
    Home->playsOpening = false;
    Home.player()->onLastFrame(openingIsOver);
    Home.player()->setSpeed(1);
    Home.player()->play("open");
}

void showRole(const Player& player, bool playsOpening) {
    const int level = player.getInt(Player_God_Level);
    writeToFit(Home->name, player.getName());
    Home->level->setText("Lv." + std::to_string(level));
    Home->vipLevel->setText(std::to_string(player.getInt(Player_God_VipLevel)));
    constexpr double untilVisible = 0.6;
    AnimeFunction_ShowPower(Home->power, player.getLineupPart()->getLineupPower(LineupType::LEVEL), 0,
                            playsOpening ? untilVisible : 0);
    HeroHead_SetPicture(Home->portrait, player.getInt(Player_God_PortraitId));
    const CfgRow* row = GetEntry(cfg_upgrade, level);
    if (const int need = row ? row->getInt("Exp") : 0; need > 0)
        Home->exp->setPercent(100.0 * player.getInt(Player_God_Exp) / need);
}

// Returns the ids of the heroes on the home screen: first the one who stands for the player, then the others
// in the order of their line-up cells.
std::vector<int> teamOf(const Player& player) {
    constexpr int leadingCell = 5;
    std::vector<int> team(1);
    const auto cells = player.getLineupPart()->getLineupMap(LineupType::LEVEL);
    std::vector<LineupSlot> slots(cells.begin(), cells.end()); // a copy to sort: the server sends any order
    std::ranges::sort(slots, {}, &LineupSlot::pos);
    for (const LineupSlot& slot : slots) {
        const CardPtr card = player.getCardPart()->findCardByGuidFromIsCall(slot.guid);
        if (slot.pos == leadingCell)
            team[0] = card ? card->getId() : 0;
        else if (card)
            team.push_back(card->getId());
    }
    return team;
}

NodePtr Home_Load() {
    return Home.load("Home/Home", [](Widgets& ui, const NodePtr& root) {
        ui.cover = find<Widget>(root, "Image_cover");
        ui.cover->setTouch(true);
        ui.portrait = find<Image>(root, "Image_portrait");
        ui.name = find<Label>(root, "Text_name");
        ui.level = find<Label>(root, "Text_Lv");
        ui.vipLevel = find<PictureLabel>(root, "BitmapFontLabel_vipLv");
        ui.power = find<PictureLabel>(root, "BitmapFontLabel_warPower");
        ui.exp = find<ProgressBar>(root, "LoadingBar_exp");
        ui.team.bind(root, "Node_hero", 6);
        Home.tabControl() = HomePlaces_Bind(root);
        VectorAnimManager_Create({.path = "Button_adventure/Button_adventure",
                                  .src = find(root, "Panel_adventure"),
                                  .pos = {140, 65},
                                  .fps = 15});
        VectorAnimManager_Create(
            {.path = "Portal/Portal", .src = find(root, "Panel_npc"), .pos = {110, 135}, .fps = 15});
        double phase = 0;
        for (const char* island : {"Button_attack", "Button_takenup", "Button_zion"})
            Idle_Float(*find(root, island), phase += 2.2);
        Idle_Hop(*find(root, "Image_chest"));
        MoneyShare_Create("Home", root);
        Countdown_EachSecond(root,
                             [shown = std::int64_t{0}]() mutable { // updates red dots that depend on the time
                                 Home_RefreshTip("SummonUI");      // a free summon may be available now
                                 const std::int64_t minute = Global.nowTime() / 60;
                                 if (std::exchange(shown, minute) != minute) HomeRedDots_Refresh(Home.root());
                             });
        ui.money = find(root, "MoneyShare");
        ui.money->setVisible(false);
    });
}

void Home_Show() {
    Home_InitData();
    MoneyShare_SetData("Home");
    // This function is called again when a box over the home screen closes, such as the challenge hall: the
    // newcomer's guide may have waited for that.
    ScreenMoment_Report(ScreenMoment::ContentReady);
}

constexpr int returnTag = 1; // of the action that brings the buttons back if no screen opens

void stopLeaving() {
    Home.root()->stopActions(returnTag);
    Home->isLeaving = false;
    Home->cover->setTouch(false);
}

void Home_Hide() {
    if (!Home) return;
    MoneyShare_StopAnimations("Home");
    Home->playsOpening = true;
    if (Home->isLeaving) stopLeaving();
}

void Home_UnLoad() { MoneyShare_Remove("Home"); }
} // namespace

void Home_InitData() {
    if (!Home) return;
    const bool playsOpening = Home->playsOpening;
    if (playsOpening) playOpening();
    const auto player = getHero();
    LevelUp_InitOrigin();
    showRole(*player, playsOpening);
    Home->team.show(teamOf(*player));
    HomeRedDots_Refresh(Home.root());
}

void Home_GoToVirtrial() {
    const bool isOneOpen = openTrials(getHero()->getVirtrialPart()->getCurWeek()).size() == 1;
    UIManager_Show(isOneOpen ? "VirtrialOne" : "VirtrialAll");
}

void Home_SetTreasureTip(bool on) {
    ShopPart& shops = *getHero()->getShopPart();
    shops.hasNewGoods =
        on && (shops.hasNeededLevel(ShopType_Hacker) || shops.hasNeededLevel(ShopType_Secret));
    Home_RefreshTip("Shop");
}

void Home_SetSignRemid(bool on) {
    if (Home) find(Home.root(), "Image_signTip")->setVisible(on);
}

void Home_SetActorName(std::string_view name) {
    if (Home) writeToFit(Home->name, name);
}

void Home_RefreshTip(ScreenName screen) {
    if (Home) HomeRedDots_Refresh(Home.root(), screen);
}

void Home_ShowTeam(bool on) {
    if (Home) Home->team.setVisible(on);
}

void Home_PauseAnimation() {
    if (Home) Home->team.setPaused(true);
}

void Home_OnButtonClickedShowHideAnimation(std::function<void()> then) {
    if (!Home || Home->isLeaving) return;
    // The newcomer's guide (a tutorial) may open another screen while the opening animation still runs. This
    // cuts the animation off, so do now what would have happened at its end.
    openingIsOver();
    Home->isLeaving = true;
    Home->cover->setTouch(true);
    Home.player()->onLastFrame([then = std::move(then)] {
        guarded(then);
        if (!Home || !Home->isLeaving) return; // another screen is open
        // The screen opens when the server replies. Until then the buttons stay away, or they would flash up
        // for a moment.
        constexpr double longestWait = 1;
        Home.root()->run(act::sequence({act::delay(longestWait), act::call([] {
                                            stopLeaving();
                                            playOpening();
                                        })}),
                         returnTag);
    });
    Home.player()->setSpeed(2); // twice as fast, because players see this animation many times a day
    Home.player()->play("leave");
}

extern const ScreenCode Screen_Home{
    .load = Home_Load, .show = Home_Show, .hide = Home_Hide, .unload = Home_UnLoad};
