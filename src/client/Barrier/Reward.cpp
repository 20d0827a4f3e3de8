#include "client/Barrier/Reward.h"
#include "client/Barrier/Barrier.h"
#include "client/Shop/Shop.h"
#include "client/StageData/BarrierChoice.h"
#include "client/Tips/BarrierItemTips.h"
#include "core/Log.h"
#include "core/Scheduler.h"
#include "engine/Action.h"
#include "game/Entity/Growth.h"
#include "game/Goods.h"
#include "game/Stage.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/SkepPart.h"
#include "ui/Idle.h"
#include "ui/ItemCell.h"
#include "ui/Screen.h"
#include "ui/VectorAnimManager.h"
#include <algorithm>

namespace {
AccountState<SweepResult> Reward;

struct Row {
    NodePtr node;
    std::vector<NodePtr> cells; // the items, which pop up one after the other
    bool shines = false;
};
struct Widgets {
    std::shared_ptr<Label> stage;
    std::shared_ptr<ListView> list;
    WidgetPtr closePanel;     // a tap beside the rows closes the screen
    bool touchCloses = false; // the touch on a row began when canClose() was true, so it closes the screen
    NodePtr rowModel, cellModel, shineModel, targetModel;
    std::vector<Row> rows;
    std::size_t shownRows = 0;
    ActionPtr next; // delay before the next row, if there is one
    NodePtr shine;
};
ScreenLayer<Widgets> layer;

void setPace(double scale) { TimerHandler.scheduler->setTimeScale(scale); }

bool canClose() { return layer->closePanel->touch(); } // true when the player has seen all rows

void speedUp() {
    constexpr double fastPace = 200;
    if (!canClose()) setPace(fastPace);
}

void Reward_OnButtonClose() {
    UIManager_Hide("Reward");
    Barrier_Update();
    // The button for another sweep may be under the finger now.
    Director::get().touches().ignoreQuickTapsThatCost();
}

// A tap on a row closes the screen or, while rows are still appearing, speeds them up. A drag only scrolls
// the list: it ends with Cancelled, not with Ended.
void Reward_OnRowTouched(Widget&, TouchPhase phase) {
    if (phase == TouchPhase::Began) layer->touchCloses = canClose();
    if (phase == TouchPhase::Ended) layer->touchCloses ? Reward_OnButtonClose() : speedUp();
}

void Reward_EnterShop() {
    UIManager_Hide("Reward");
    UIManager_Hide("Barrier");
}

void finishOpening() {
    layer->closePanel->setTouch(true);
    // A player who taps quickly to speed up the rewards must not close them unseen.
    Director::get().touches().ignoreQuickTaps();
    setPace(1);
    Shop_OfferFound(Reward->shopType, Reward_EnterShop, [] {});
}

// --- The rows

std::vector<ItemCount> Reward_rechange(const std::vector<int>& items) {
    std::vector<ItemCount> groups;
    for (const int id : items) {
        const auto same = std::ranges::find(groups, id, &ItemCount::id);
        if (same == groups.end())
            groups.push_back({id, 1});
        else
            ++same->count;
    }
    return groups;
}

Row& append(const NodePtr& model) {
    const NodePtr node = cloneTree(*model);
    node->setVisible(true);
    node->setOpacity(0); // invisible, but takes up its space in the list
    const auto row = std::static_pointer_cast<Widget>(node);
    row->setTouch(true);
    row->onTouch(Reward_OnRowTouched);
    layer->list->append(node);
    return layer->rows.emplace_back(Row{.node = node, .cells = {}});
}

void Reward_ScrollViewEvent(ScrollView&, ViewEvent) { UIManager_Hide("BarrierItemTips"); }

void addItems(Row& row, const std::vector<int>& items) {
    const auto strip = find<ListView>(row.node, "list_items");
    strip->onEvent(Reward_ScrollViewEvent);
    strip->setTouch(!items.empty());
    find(row.node, "lab_null")->setVisible(items.empty());
    for (const auto& [id, count] : Reward_rechange(items)) {
        if (id == 0) continue;
        const NodePtr holder = cloneTree(*layer->cellModel), cell = find(holder, "panel_item");
        holder->setVisible(true);
        ItemCell_Set(cell, {id, count > 1 ? count : 0});
        BarrierItemTips_OpenOnTouch(cell, id);
        strip->append(holder);
        row.cells.push_back(cell);
    }
}

void addRound(const BarrierRow& stage, std::size_t number, const std::vector<int>& items) {
    static constexpr const char* labels[] = {"firstfight", "secondfight", "thirdfight",   "fourthfight",
                                             "fifthfight", "sixthfight",  "seventhfight", "eighthfight",
                                             "ninthfight", "tenthfight"};
    Row& row = append(layer->rowModel);
    const auto label = find<Image>(row.node, "img_war");
    label->setVisible(number < std::size(labels));
    if (number < std::size(labels)) label->setPicture(std::string("Barrier/") + labels[number]);
    find<Label>(row.node, "lab_exp")->setText("+" + std::to_string(stage.ActorExp));
    find<Label>(row.node, "lab_gold")->setText(std::to_string(stage.Money));
    addItems(row, items);
}

void Reward_setExtraPrize() {
    Row& row = append(layer->rowModel);
    const auto label = find<Image>(row.node, "img_war");
    label->setPicture("Barrier/level_details_text_bonus");
    label->setY(row.node->size().height / 2); // centred, because panel_gains below the label is hidden
    find(row.node, "panel_gains")->setVisible(false);
    find<Label>(row.node, "lab_null")->setText("没有额外奖励");
    addItems(row, Reward->extras);
}

// Returns a text about the item that the player wants: how many he has won in this sweep, and how many are
// still missing. If none is missing, the text says what he can do with them.
std::string targetText(const LeechdomRow& item) {
    const auto player = getHero();
    const bool isSoul = item.Type == GoodsType_CardChip,
               isFragment = item.Type == GoodsType_MaterialChip || item.Type == GoodsType_EquipmentChip;
    int found = 0, owned = 0;
    bool canGainStar = true;
    for (const auto& round : Reward->rounds) found += static_cast<int>(std::ranges::count(round, item.Id));
    if (isSoul) {
        const CardPtr card = getHeroCard(heroOfSoul(item.Id));
        owned = card ? card->getInt(Card_SoulCount) : 0;
        canGainStar = !card || Growth_StarSouls(card->getInt(Card_StarLevel));
    } else {
        owned = player->getSkepPart()->getItemCount(item.Id);
    }
    const int need = Reward->stage.need, missing = need - owned;
    const std::string kind = isSoul ? "(灵魂石)" : isFragment ? "(碎片)" : "";
    const std::string gainedText = "总共获得" + std::to_string(found) + "个" + item.Name + kind;
    if (!canGainStar) return gainedText + "，已经满星";
    if (missing > 0) return gainedText + "，还缺" + std::to_string(missing) + "个";
    if (isSoul) return gainedText + "，可以进化";
    if (isFragment)
        return gainedText + "，目前拥有" + std::to_string(owned) + "个，可以合成" +
               std::to_string(owned / std::max(need, 1)) + "个" + item.Name;
    return gainedText + (Reward->stage.pos == 1 ? "，可以激活" : "，可以合成");
}

void Reward_setTipOne() {
    const auto* item = findRow<LeechdomRow>(Reward->stage.id);
    if (!item) return;
    const Row& row = append(layer->targetModel);
    ItemCell_Set(find(row.node, "panel_target"), {item->Id, 0});
    find<Label>(row.node, "lab_target")->setText(targetText(*item));
}

void Reward_setVectorAnimRadio() { append(layer->shineModel).shines = true; }

void Reward_setListView() {
    layer->list->removeAllChildren();
    layer->rows.clear();
    const BarrierRow* stage = findStage(Reward->stage.type, Reward->stage.barrierid);
    layer->stage->setText(stage ? stage->Name : "");
    if (!stage) return Log_PrintEmphasis("Error type", Reward->stage.type);
    for (std::size_t i = 0; i < Reward->rounds.size(); ++i) addRound(*stage, i, Reward->rounds[i]);
    Reward_setVectorAnimRadio();
    if (Reward->stage.id != 0) Reward_setTipOne();
    Reward_setExtraPrize();
}

// --- The rows appear one after another. A tap speeds up all timers until the last row is shown.

void showCell(const NodePtr& cell, double delay) {
    const double size = cell->scaleX();
    cell->setOpacity(0);
    cell->run(act::sequence(
        {act::delay(delay), act::together({act::fadeIn(0.16), act::sequence({act::scaleTo(0.1, 1.2 * size),
                                                                             act::scaleTo(0.06, size)})})}));
}

void showRow(const Row& row) {
    constexpr double delayPerCell = 0.15;
    if (row.shines) {
        row.node->setOpacity(255);
        layer->shine = VectorAnimManager_Create(
            {.path = "level_shine/level_shine",
             .src = row.node,
             // The light is low in the row, because the row's upper half may scroll out of view.
             .pos = find(row.node, "lab_done")->position(),
             .isLoop = false,
             .onSequence = [](VectorAnimation& light, const std::string&) { light.play("step2", true); }});
        return;
    }
    row.node->run(act::fadeIn(0.3));
    for (std::size_t i = 0; i < row.cells.size(); ++i)
        showCell(row.cells[i], static_cast<double>(i) * delayPerCell);
}

void Reward_PlayAnimation() {
    constexpr double pause = 0.9;
    constexpr int hopTag = 1;
    layer->next = nullptr;
    if (layer->shownRows == layer->rows.size()) {
        setPace(1);
        return layer.player()->resume();
    }
    const Row& row = layer->rows[layer->shownRows++];
    showRow(row);
    if (layer->shownRows > 2) {
        // Scrolls until the row's lower edge is at the list's.
        const double heightBelow = row.node->position().y - row.node->size().height / 2,
                     hiddenHeight = layer->list->innerSize().height - layer->list->size().height;
        if (hiddenHeight > 0) layer->list->jumpToPercent(100 * (1 - heightBelow / hiddenHeight));
        layer->list->run(act::jumpTo(0.1, layer->list->position(), 5, 1), hopTag);
    }
    layer->next = layer->list->delay(pause, Reward_PlayAnimation);
}

// --- The screen

void Reward_OnAnimationEvent(const std::string& event) {
    if (event == "Start") Reward_PlayAnimation();
    if (event == "btnMiddle" && layer->next) layer.player()->pause();
    if (event == "btnEnd") finishOpening();
}

NodePtr Reward_Load() {
    return layer.load("Barrier/Reward", [](Widgets& ui, const NodePtr& root) {
        ui.stage = find<Label>(root, "lab_gk");
        ui.list = find<ListView>(root, "list_rows");
        ui.list->onEvent(Reward_ScrollViewEvent);
        ui.rowModel = find(root, "panel_row");
        ui.cellModel = find(root, "panel_cell");
        ui.shineModel = find(root, "panel_shine");
        ui.targetModel = find(root, "panel_targetRow");
        Idle_Hop(*find(root, "image_spoils"));
        ui.closePanel = find<Widget>(root, "Panel_close");
        ui.closePanel->onTap(Reward_OnButtonClose);
        layer.player()->onEvent(Reward_OnAnimationEvent);
    });
}

void stopReveal() {
    if (layer->next) layer->list->stopAction(layer->next);
    layer->next = nullptr;
    removeNode(layer->shine);
    setPace(1);
}

void Reward_Show() {
    stopReveal();
    layer->shownRows = 0;
    layer->closePanel->setTouch(false);
    Reward_setListView();
    setPace(1.2);
    layer.player()->play(0);
}

void Reward_Hide() {
    if (!layer) return;
    layer.player()->stop();
    stopReveal();
}

bool Reward_OnTouchBegan(const Touch&) {
    speedUp();
    return true;
}
} // namespace
extern const ScreenCode Screen_Reward{
    .load = Reward_Load, .show = Reward_Show, .hide = Reward_Hide, .touchBegan = Reward_OnTouchBegan};

void Reward_SetData(SweepResult result) {
    *Reward = std::move(result);
    if (Reward->stage.barrierid == 0) Reward->stage = Barrier_GetData();
}
