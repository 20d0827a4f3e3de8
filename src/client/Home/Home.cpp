#include "client/Home/Home.h"
#include "client/Common/Screen.h"
#include "client/Common/SkeletonManager.h"
#include "client/Common/VectorAnimManager.h"
#include "client/Home/HomePlaces.h"
#include "client/Home/HomeTips.h"
#include "client/Home/LevelUp.h"
#include "client/Home/MoneyShare.h"
#include "client/Net/EntityClient.h"
#include "client/Player/CardPart.h"
#include "client/Player/LineupPart.h"
#include "client/Player/Player.h"
#include "core/Callback.h"
#include "game/Scp/Scp.h"
#include <array>

namespace {
struct Widgets {
    WidgetPtr cover; // keeps taps away until the first opening is over, and while a button's transition runs
    NodePtr money;   // comes then
    std::shared_ptr<Image> portrait;
    std::shared_ptr<Label> name, level;
    std::shared_ptr<PictureLabel> vipLevel, power;
    std::shared_ptr<ProgressBar> exp;
    struct Stand {
        NodePtr node;
        FigurePtr figure;
        int guid = 0; // of the hero who stands there
    };
    std::array<Stand, 6> team;
    bool opens = true;   // the next refresh begins with the opening
    bool leaves = false; // a button's transition runs
};
ScreenLayer<Widgets> Home;

void openingIsOver() {
    Home->money->setVisible(true);
    Home->cover->setTouch(false);
}

void playOpening() {
    Home->opens = false;
    Home.player()->onLastFrame(openingIsOver);
    Home.player()->play("open");
}

void showRole(const Player& player) {
    const int level = player.getInt(Player_God_Level);
    Home->name->setText(player.getName());
    Home->level->setText("Lv." + std::to_string(level));
    Home->vipLevel->setText(std::to_string(player.getInt(Player_God_VipLevel)));
    Home->power->setText(std::to_string(player.getLineupPart()->getLineupPower(LineupType::LEVEL)));
    if (const auto* hero = findRow<HeroRow>(player.getInt(Player_God_PortraitId)))
        Home->portrait->setPicture("Image/SmallCard/" + hero->ImgSmallCard);
    const CfgRow* row = GetEntry(cfg_upgrade, level);
    if (const int need = row ? row->getInt("Exp") : 0; need > 0)
        Home->exp->setPercent(100.0 * player.getInt(Player_God_Exp) / need);
}

// The leading hero's place is the first one, the others follow in the order of their cells.
std::vector<CardPtr> teamOf(const Player& player) {
    constexpr int leadingCell = 5;
    std::vector<CardPtr> team(1);
    for (const LineupSlot& slot : player.getLineupPart()->getLineupMap(LineupType::LEVEL)) {
        const CardPtr card = player.getCardPart()->findCardByGuidFromIsCall(slot.guid);
        if (slot.pos == leadingCell)
            team[0] = card;
        else if (card)
            team.push_back(card);
    }
    return team;
}

// Figures are costly: who stands where he stood stays.
void showTeam(const Player& player) {
    std::vector<CardPtr> team = teamOf(player);
    team.resize(Home->team.size());
    for (std::size_t i = 0; i < team.size(); ++i) {
        Widgets::Stand& stand = Home->team[i];
        const int guid = team[i] ? team[i]->getGuid() : 0;
        if (stand.figure) stand.figure->setPaused(false);
        if (stand.guid == guid) continue;
        if (stand.figure) stand.figure->remove();
        stand.guid = guid;
        stand.figure = nullptr;
        if (!team[i]) continue;
        const HeroRow& hero = *team[i]->getHeroEntry();
        stand.node->setScale(0.8 * hero.scale / 100);
        stand.figure = SkeletonManager_New({.name = hero.BoneRes, .src = stand.node});
    }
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
        for (std::size_t i = 0; i < ui.team.size(); ++i)
            ui.team[i].node = find(root, "Node_hero" + std::to_string(i + 1));
        Home.tabControl() = HomePlaces_Bind(root);
        VectorAnimManager_Create({.path = "Button_adventure/Button_adventure",
                                  .src = find(root, "Panel_adventure"),
                                  .pos = {140, 65},
                                  .fps = 15});
        VectorAnimManager_Create(
            {.path = "Portal/Portal", .src = find(root, "Panel_npc"), .pos = {110, 135}, .fps = 15});
        MoneyShare_Create("Home", root);
        ui.money = find(root, "MoneyShare");
        ui.money->setVisible(false);
    });
}

void Home_Show() {
    Home_InitData();
    MoneyShare_SetData("Home");
}

void stopLeaving() {
    Home->leaves = false;
    Home->cover->setTouch(false);
}

void Home_Hide() {
    if (!Home) return;
    MoneyShare_StopAnimations("Home");
    Home->opens = true;
    if (Home->leaves) stopLeaving();
}

void Home_UnLoad() { MoneyShare_Remove("Home"); }
} // namespace

void Home_InitData() {
    if (!Home) return;
    if (Home->opens) playOpening();
    const auto player = getHero();
    if (!player) return;
    LevelUp_InitOrigin();
    showRole(*player);
    showTeam(*player);
    HomeTips_Refresh(Home.root());
}

void Home_SetActorName(std::string_view name) {
    if (Home) Home->name->setText(name);
}

void Home_RefreshTip(ScreenName screen) {
    if (Home) HomeTips_Refresh(Home.root(), screen);
}

void Home_PauseAnimation() {
    if (!Home) return;
    for (const Widgets::Stand& stand : Home->team)
        if (stand.figure) stand.figure->setPaused(true);
}

void Home_OnButtonClickedShowHideAnimation(std::function<void()> then) {
    if (!Home || Home->leaves) return;
    openingIsOver(); // the guide may cut it short
    Home->leaves = true;
    Home->cover->setTouch(true);
    Home.player()->onLastFrame([then = std::move(then)] {
        stopLeaving();
        guarded(then);
    });
    Home.player()->play("leave");
}

extern const ScreenCode Screen_Home{
    .load = Home_Load, .show = Home_Show, .hide = Home_Hide, .unload = Home_UnLoad};
