#include "client/Home/StaminaPotions.h"
#include "game/Stamina.h"
#include "player/EntityClient.h"
#include "player/SkepPart.h"
#include "ui/AnimationManager.h"
#include "ui/GridView.h"
#include "ui/ItemCell.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
constexpr double cellGap = 20;

struct Widgets {
    NodePtr panel, cell;
    GridView cells;
    std::vector<ItemCount> potions; // the kinds of potions in the bag
};
ScreenLayer<Widgets> layer;

void StaminaPotions_UsePotion(const LeechdomRow& potion) {
    const auto player = getHero();
    if (player->getInt(Player_God_Stamina) + potion.GainStamina > Stamina_Max())
        return StringEffecf_FloatWord(3033);
    player->getSkepPart()->requestUseItems({{potion.Id, 1}});
}

void fillCell(const WidgetPtr& cell, int index) {
    const ItemCount& item = layer->potions[index];
    const auto* potion = findRow<LeechdomRow>(item.id);
    const NodePtr icon = find(cell, "Panel_cellImg");
    ItemCell_Set(icon, item);
    if (!potion) return;
    const auto gain = StringEffect_GetWords(3169);
    find<Label>(cell, "Text_cellDesc")
        ->setText((gain ? gain->text : "") + std::to_string(potion->GainStamina));
    for (const char* part : {"Button_use", "Panel_cellImg"})
        onClick(cell, part, [potion] { StaminaPotions_UsePotion(*potion); })->setTouch(true);
}

NodePtr StaminaPotions_Load() {
    return layer.load("Home/StaminaPotions", [](Widgets& ui, const NodePtr& root) {
        ui.panel = find(root, "Panel_main");
        const auto cell = find<Widget>(root, "Panel_cell");
        ui.cell = cell;
        ui.cells.create(find<ScrollView>(root, "ListView_potion"), cell, fillCell);
        ui.cells.setGap({cellGap, 0});
        onClick(root, "Button_close", [] { UIManager_Hide("StaminaPotions"); });
    });
}

void StaminaPotions_InitData() {
    layer->potions.clear();
    const SkepPart& bag = *getHero()->getSkepPart();
    for (const int id : bag.getTabPotionId())
        if (const int count = bag.getItemCount(id); count > 0) layer->potions.push_back({id, count});
    // The list has space for three kinds of potions. If the bag has fewer, moves the first cell to the right,
    // so that the cells are centred.
    constexpr int maxKinds = 3;
    const int count = static_cast<int>(layer->potions.size());
    layer->cell->setX((maxKinds - count + 1) * (layer->cell->size().width + cellGap) / 2);
    layer->cells.reloadList(1, count);
}

void StaminaPotions_Show() {
    StaminaPotions_InitData();
    AnimationManager.openWindowAnimation(*layer->panel);
}
} // namespace
extern const ScreenCode Screen_StaminaPotions{
    .load = StaminaPotions_Load, .show = StaminaPotions_Show, .touchBegan = [](const Touch&) {
        return false; // taps beside the window reach the screen below
    }};

void StaminaPotions_Used() {
    if (!UIManager_IsOpen("StaminaPotions")) return;
    StaminaPotions_InitData();
    if (layer->potions.empty()) UIManager_Hide("StaminaPotions");
}
