// The screen with the three boxes from which the player draws random heroes and items. He opens a box with a
// tap; then the buttons that pay for a draw slide into view.
#include "client/SummonUI/SummonUI.h"
#include "client/Home/Home.h"
#include "client/Home/MoneyShare.h"
#include "client/SummonUI/Summon.h"
#include "client/SummonUI/SummonRS.h"
#include "core/Text.h"
#include "engine/Action.h"
#include "engine/Director.h"
#include "game/Scp/Rows.h"
#include "player/EntityClient.h"
#include "player/Player.h"
#include "ui/Countdown.h"
#include "ui/Idle.h"
#include "ui/ItemCell.h"
#include "ui/PicturesAndColors.h"
#include "ui/Screen.h"
#include <array>

namespace {
constexpr const char* pictures[] = {"Summon/button_drawcard_blue_0", "Summon/button_drawcard_purple_0",
                                    "Summon/button_drawcard_red_0"};

struct Face { // the widgets of a closed or an open box; both show the price of a draw from it
    NodePtr root, freeHint, usedUp, price;
    std::shared_ptr<Label> cost, countdown;
};
struct Box {
    NodePtr root, slide;
    std::shared_ptr<Image> chest;
    std::array<Face, 2> faces;
    Vec2 closedAt{};
    bool isOpen = false;
};
struct Widgets {
    std::array<Box, 3> boxes;
    std::shared_ptr<Label> round; // how many draws are left until a hero is guaranteed
    NodePtr soul, moon;
    std::shared_ptr<Image> soulLight;
};
ScreenLayer<Widgets> layer;

Box& boxOf(int type) { return layer->boxes[type - 1]; }

void open(int type, bool opened, double seconds) {
    constexpr double slideDistance = 450;
    constexpr int slideTag = 1;
    Box& box = boxOf(type);
    box.isOpen = opened;
    const Vec2 at = box.closedAt + Vec2{0, opened ? slideDistance : 0};
    box.chest->setPicture(pictures[type - 1] + std::string(opened ? "2" : "1"));
    box.slide->stopActions(slideTag);
    if (seconds > 0)
        box.slide->run(act::moveTo(seconds, at), slideTag);
    else
        box.slide->setPosition(at);
}

// From each summon box the player draws random heroes and items. Shows on the box of this type that a draw is
// free now, how long it takes until one is free, or that today's free draws are used up.
void showState(int type) {
    const bool free = Summon_IsFree(type) == true;
    const auto left = Summon_SecondsToFree(type);
    for (Face& face : boxOf(type).faces) {
        face.freeHint->setVisible(free);
        face.price->setVisible(!free);
        face.cost->setText(std::to_string(Summon_Price(type)));
        face.usedUp->setVisible(type == SummonType_Common && !left);
        face.countdown->setVisible(left && !free);
        Countdown_Stop(face.countdown);
    }
    if (type == SummonType_Common) find(boxOf(type).faces[0].root, "lab_count")->setVisible(free);
    if (!left || free) return;
    // The server grants the free draw only a second after the countdown has reached 0. So the label shows the
    // 0 for that second, and only then `done` marks the draw as free.
    const auto done = [] {
        SummonUI_CdTimeUpdate();
        SummonRS_ShowPrice(); // the results of the last draw may lie over this screen
        Home_RefreshTip("SummonUI");
    };
    auto& faces = boxOf(type).faces;
    Summon_CountDown(faces[0].countdown, type, *left);
    Summon_CountDown(faces[1].countdown, type, *left, done);
}

// Shows today's special offer of the third box (SummonType_Senior): souls, the items that summon a certain
// hero or give him more stars.
void showSoul() {
    const int soul = getHero()->getDrawCardPart()->getHotCard();
    const auto* row = findRow<LeechdomRow>(soul);
    layer->soul->setVisible(row != nullptr);
    if (!row) return;
    ItemCell_Set(layer->soul, {soul, 0}, ItemLook::Bag);
    Summon_Shine(layer->soulLight, Slight(row->Quality));
}

void SummonUI_Layout(bool senior) {
    constexpr double middle = DesignWidth / 2.0, spacingOfTwo = 190, spacingOfThree = 356;
    boxOf(SummonType_Common).root->setX(middle - (senior ? spacingOfThree : spacingOfTwo));
    boxOf(SummonType_Inter).root->setX(middle + (senior ? 0 : spacingOfTwo));
    boxOf(SummonType_Senior).root->setX(middle + spacingOfThree);
    boxOf(SummonType_Senior).root->setVisible(senior);
    // Only the best visible box shows pictures of the heroes that the player may draw. The third box always
    // has them, the second one only if the third is hidden.
    find(boxOf(SummonType_Inter).root, "Node_promise")->setVisible(!senior);
    constexpr double left = 176, betweenTwo = 390;
    layer->moon->setX(senior ? betweenTwo : left); // puts the moon where no box's title covers it
}

// Opens or closes a box. Ignores quick taps for a moment after that, because buttons that cost gold or
// diamonds appear under the finger.
void turnBox(int type, bool opened) {
    open(type, opened, 0.2);
    Director::get().touches().ignoreQuickTapsThatCost();
}

void bindBox(Widgets& ui, const NodePtr& root, int type) {
    Box& box = ui.boxes[type - 1];
    box.root = find(root, "Panel_box" + std::to_string(type));
    box.slide = find(box.root, "Panel_slide");
    box.closedAt = box.slide->position();
    box.chest = find<Image>(box.root, "img_chest");
    Idle_Hop(*box.chest, type * 1.3);
    Idle_Float(*find(box.root, "Node_stone"), type * 2.2);
    for (int i = 0; i < 2; ++i) {
        const NodePtr face = find(box.root, i == 0 ? "Panel_closed" : "Panel_opened");
        box.faces[i] = {face,
                        find(face, "img_free"),
                        find(face, "lab_usedup"),
                        find(face, "Panel_price"),
                        find<Label>(face, "lab_price"),
                        find<Label>(face, "lab_countdown")};
    }
    const std::string number = std::to_string(type);
    onClick(root, "btn_recheck" + number, [type] { turnBox(type, false); });
    const WidgetPtr check = onClick(root, "btn_check" + number, [type] { turnBox(type, true); });
    const WidgetPtr single =
        onClick(root, "btn_draw" + number, [type] { SummonUI_DrawRequest(type, false); });
    if (type == SummonType_Senior) return;
    onClick(root, "btn_ten" + number, [type] { SummonUI_DrawRequest(type, true); });
    layer.tabControl().push_back(check);
    layer.tabControl().push_back(single);
}

NodePtr SummonUI_Load() {
    return layer.load("Summon/Summon", [](Widgets& ui, const NodePtr& root) {
        layer.tabControl() = {onClick(root, "btn_back", [] { UIManager_Hide("SummonUI"); })};
        for (const int type : {SummonType_Common, SummonType_Inter, SummonType_Senior})
            bindBox(ui, root, type);
        ui.round = find<Label>(root, "lab_round");
        ui.soul = find(root, "panel_soul");
        ui.soulLight = find<Image>(root, "img_soullight");
        ui.moon = find(root, "img_moon");
        MoneyShare_Create("SummonUI", root);
    });
}

void SummonUI_Show() {
    MoneyShare_SetData("SummonUI");
    SummonUI_Layout(getHero()->getInt(Player_God_VipLevel) >= Summon_SeniorVip);
    for (const int type : {SummonType_Common, SummonType_Inter, SummonType_Senior}) open(type, false, 0);
    for (const int type : {SummonType_Common, SummonType_Inter})
        find<Label>(boxOf(type).root, "lab_ten")->setText(std::to_string(Summon_Price(type, true)));
    SummonUI_CdTimeUpdate();
}

std::optional<bool> SummonUI_IsSummonFree() {
    return Summon_IsFree(SummonType_Common) == true || Summon_IsFree(SummonType_Inter) == true;
}
} // namespace
extern const ScreenCode Screen_SummonUI{
    .load = SummonUI_Load, .show = SummonUI_Show, .hasRedDot = SummonUI_IsSummonFree};

bool SummonUI_IsBoxOpen(int type) {
    return layer && type >= SummonType_Common && type <= SummonType_Senior && boxOf(type).isOpen;
}

void SummonUI_CdTimeUpdate() {
    if (!layer) return;
    for (const int type : {SummonType_Common, SummonType_Inter, SummonType_Senior}) showState(type);
    showSoul();
    const int left = MAX_COMMON_FREE_TIMES - getHero()->getDrawCardPart()->getCommonFreeUsedTimes();
    for (const Face& face : boxOf(SummonType_Common).faces)
        find<Label>(face.root, "lab_count")
            ->setText(formatText("今日免费 %d/%d", std::max(left, 0), MAX_COMMON_FREE_TIMES));
    layer->round->setText(formatText("再抽%d次必得英雄", Summon->drawsToHero));
}
