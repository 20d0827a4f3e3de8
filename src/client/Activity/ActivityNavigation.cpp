#include "client/Activity/ActivityNavigation.h"
#include "client/Home/MoneyShare.h"
#include "player/EntityClient.h"
#include "player/FishGiftPart.h"
#include "player/GrowthPart.h"
#include "player/PeopleGift.h"
#include "player/SingleChargePart.h"
#include "ui/Screen.h"
#include "ui/ScreenPart.h"
#include <algorithm>

namespace {
struct ActivityNavigationState {
    Activity CurrentType = Activity_None; // the chosen entry; reset when the player leaves by the back button
};
AccountState<ActivityNavigationState> ActivityNavigation;

struct Entry {
    Activity tag;
    const char* panel; // name of the activity's screen; null: a placeholder for a future activity
    const char *caption, *picture, *chosenPicture;
    bool (*hasReward)(const Player& player) = nullptr;
    bool (*isOver)(const Player& player) = nullptr;
};
constexpr const char* placeholderPicture = "Activity/kafu_kflibao_off";
constexpr Entry entries[] = {
    {Activity_Growth, "Growth", "成长基金", "Activity/kafu_growth_on1", "Activity/kafu_growth_on",
     [](const Player& player) {
         return player.getGrowthPart()->hasGetGrowth() || player.getPeopleGiftPart()->hasGetGift();
     }},
    {Activity_FishGift, "FishGift", "开服礼包", "Activity/kafu_kflibao_on1", "Activity/kafu_kflibao_on",
     [](const Player& player) { return player.getFishGiftPart()->canReceiveGift(); }},
    {Activity_SingleCharge, "SingleCharge", "单笔充值", "Activity/kafu_single_on1", "Activity/kafu_single_on",
     [](const Player& player) { return player.getSingleChargePart()->canReceiveGift(); },
     [](const Player& player) { return player.getSingleChargePart()->isFinished(); }},
    {Activity_Expectation1, nullptr, "敬请期待", placeholderPicture, placeholderPicture},
    {Activity_Expectation2, nullptr, "敬请期待", placeholderPicture, placeholderPicture}};

const Entry& entryOf(Activity tag) { return *std::ranges::find(entries, tag, &Entry::tag); }

struct Widgets {
    std::shared_ptr<ListView> list;
    NodePtr model;
};
ScreenLayer<Widgets> layer;

void choose(Activity activity);

void ActivityNavigation_SetNavigation() {
    const auto player = getHero();
    layer->list->removeAllChildren();
    for (const Entry& entry : entries) {
        if (entry.isOver && entry.isOver(*player)) continue;
        const bool isChosen = entry.tag == ActivityNavigation->CurrentType;
        const NodePtr cell = cloneTree(*layer->model);
        cell->setVisible(true);
        cell->name = "panel_entry" + std::to_string(entry.tag);
        const auto button = find<Image>(cell, "image_entry");
        if (entry.panel) button->name = std::string("entry_") + entry.panel;
        button->setPicture(isChosen ? entry.chosenPicture : entry.picture);
        button->setTouch(entry.panel && !isChosen);
        onClick(button, [tag = entry.tag] { choose(tag); });
        find<Label>(cell, "text_entry")->setText(entry.caption);
        find(cell, "image_waits")->setVisible(!isChosen && entry.hasReward && entry.hasReward(*player));
        layer->list->append(cell);
    }
}

void choose(Activity activity) {
    const Activity before = ActivityNavigation->CurrentType;
    ActivityNavigation->CurrentType = activity;
    if (before != Activity_None && before != activity) UIManager_Hide(entryOf(before).panel);
    ScreenPart_Show(entryOf(activity).panel);
    ActivityNavigation_SetNavigation();
}

void leave() {
    if (const Activity shown = ActivityNavigation->CurrentType) UIManager_Hide(entryOf(shown).panel);
    ActivityNavigation->CurrentType = Activity_None;
    UIManager_Hide("ActivityNavigation");
}

NodePtr ActivityNavigation_Load() {
    return layer.load("Activity/ActivityNavigation", [](Widgets& ui, const NodePtr& root) {
        ui.list = find<ListView>(root, "list_entries");
        ui.model = find(root, "panel_entry");
        onClick(root, "button_back", leave);
        MoneyShare_Create("ActivityNavigation", root);
    });
}

bool isOver(Activity activity) {
    const Entry& entry = entryOf(activity);
    return entry.isOver && entry.isOver(*getHero());
}

void ActivityNavigation_Show() {
    MoneyShare_SetData("ActivityNavigation");
    const Activity current = ActivityNavigation->CurrentType;
    choose(current == Activity_None || isOver(current) ? Activity_FishGift : current);
}

std::optional<bool> hasRedDot() {
    const auto player = getHero();
    // Leaves out the rewards of the growth fund, which have a red dot only inside this screen.
    return player->getFishGiftPart()->canReceiveGift() || player->getSingleChargePart()->canReceiveGift();
}
} // namespace
extern const ScreenCode Screen_ActivityNavigation{
    .load = ActivityNavigation_Load, .show = ActivityNavigation_Show, .hasRedDot = hasRedDot};

void ActivityNavigation_Refresh() {
    if (!layer || !layer.root()->running()) return; // a hidden screen is updated when it is shown
    const Activity current = ActivityNavigation->CurrentType;
    if (current == Activity_SingleCharge && !getHero()->getSingleChargePart()->getEndTime())
        return; // after a reconnect, the data of this activity arrives last: waits for it
    if (current != Activity_None && isOver(current))
        return choose(Activity_FishGift); // replaces the ended activity by one that never ends
    ActivityNavigation_SetNavigation();
}
