#include "client/Skep/ItemCompose.h"
#include "client/Skep/Skep.h"
#include "client/StageData/StageSource.h"
#include "core/Log.h"
#include "engine/Director.h"
#include "game/Recipe.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/SkepPart.h"
#include "ui/ItemCell.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include "ui/VectorAnimManager.h"
#include "ui/WrapText.h"

AccountState<ItemComposeState> ItemCompose;
ItemComposeSeal ItemCompose_seal;

namespace {
constexpr Color enoughColor{38, 249, 222}, missingColor{237, 19, 55};
// The first and the last frame of each animation in the layout's timeline.
constexpr int itemEntrance[] = {0, 19}, rightEntrance[] = {20, 37}, recipeEntrance[] = {40, 55},
              stagesEntrance[] = {60, 77}, fragmentEntrance[] = {85, 86};

struct Widgets {
    NodePtr left, right, recipe, stages;
    WidgetPtr itemFrame, formula, activate, get, ok; // on the left side
    WidgetPtr make, back;                            // on the right side
    std::shared_ptr<ListView> path, materials, sources;
    std::shared_ptr<Label> caption;
    NodePtr pathCell, materialCell; // templates for the cells of `path` and `materials`
    int shownItem = 0; // the right side shows the recipe of this item, or the stages that drop it
    // Moves both sides to their places when the right one opens, while layer.player() fades in what it shows.
    std::optional<LayoutPlayer> opening;
};
ScreenLayer<Widgets> layer;

int countInBag(int itemId) { return getHero()->getSkepPart()->getItemCount(itemId); }
std::string ownedText(int itemId) { return "拥有 " + std::to_string(countInBag(itemId)); }
const LeechdomRow* rowOf(int itemId) { return findRow<LeechdomRow>(itemId); }
// Returns the item that is made of this fragment, or 0 for an item that is no fragment.
int targetOf(int itemId) { return rowOf(itemId) ? rowOf(itemId)->TargetItemId : 0; }

bool isFragment() { return targetOf(ItemCompose->mCurItem) > 0; }
bool isForSeal() { return ItemCompose->mTag != 0; }

// --- The left side: the item

bool isSealSet() {
    const CardPtr card = getHeroCard(ItemCompose->mCardGuid);
    return card && card->getInt(Card_Seal1 + ItemCompose->mTag - 1) == 1;
}

WidgetPtr fittingButton() {
    const int id = ItemCompose->mCurItem;
    const bool isRightOpen = !ItemCompose->mShowItemIdList.empty();
    if (!isForSeal()) return isRightOpen || Recipe_Materials(id).empty() ? layer->ok : layer->formula;
    if (isSealSet()) return layer->ok;
    if (countInBag(id) > 0) return layer->activate;
    return isRightOpen || !Recipe_Exists(id) ? layer->ok : layer->get;
}

// Shows one of the four buttons, which all have the same place.
void showButton() {
    const WidgetPtr shown = fittingButton();
    for (const WidgetPtr& button : {layer->formula, layer->activate, layer->get, layer->ok})
        button->setVisible(button == shown);
    layer->itemFrame->setTouch(shown == layer->formula); // a tap on the item does the same
}

void fillLeft() {
    const int id = ItemCompose->mCurItem;
    const auto* row = rowOf(id);
    if (!row) return Log_PrintError("ItemCompose_CerternItemShow", id);
    ItemCell_Set(find(layer->left, "Panel_Item"), {id, 0}, ItemLook::Bag);
    ItemCell_WriteName(find(layer->left, "Text_ItemName"), id, ItemLook::Bag);
    find<Label>(layer->left, "Text_Count")->setText(ownedText(id));
    constexpr int charactersPerLine = 11;
    find<Label>(layer->left, "Text_Info")->setText(wrapText(row->Desc, charactersPerLine));
    find(layer->left, "Text_Info")->setVisible(!isForSeal());
    for (const char* ofSeals : {"Text_Gains", "Text_Values", "Text_Info3", "Text_Level"})
        find(layer->left, ofSeals)->setVisible(isForSeal());
    if (isForSeal()) ItemCompose_seal.fill(layer->left);
    showButton();
}

void ItemCompose_CerternItemShow() {
    layer->left->setVisible(true);
    fillLeft();
    layer.player()->play(itemEntrance[0], itemEntrance[1]);
}

// --- The right side: an item's recipe, or the stages that drop it

void ItemCompose_RightPartShow();
void ItemCompose_OnTouchDebrisItem();

void ItemCompose_OnTouchCerternItem(std::size_t place) {
    std::vector<int>& path = ItemCompose->mShowItemIdList;
    if (place + 1 >= path.size()) return; // the item is already shown
    path.resize(place + 1);
    ItemCompose_RightPartShow();
}

void ItemCompose_OnTouchComposeItem(int material) {
    ItemCompose->mShowItemIdList.push_back(material);
    ItemCompose_RightPartShow();
}

// Shows the items whose recipes the player has opened one after the other, in a row with arrows between them.
void showPath(const std::vector<int>& items) {
    layer->path->clear();
    layer->caption->setVisible(items.size() == 1); // more than one item would cover the caption
    for (std::size_t i = 0; i < items.size(); ++i) {
        const NodePtr cell = cloneTree(*layer->pathCell);
        const bool last = i + 1 == items.size();
        ItemCell_Set(cell, {items[i], 0}, ItemLook::Bag);
        find(cell, "Image_SelectFram")->setVisible(false);
        find(cell, "Image_Arrow")->setVisible(!last);
        layer->path->append(cell);
        if (last)
            VectorAnimManager_Create({.path = "skep_choose/skep_choose",
                                      .src = cell,
                                      .pos = find(cell, "Image_SelectFram")->position(),
                                      .scale = 0.71, // fits the cell's frame
                                      .isLoop = true});
        onClick(std::dynamic_pointer_cast<Widget>(cell), [i] { ItemCompose_OnTouchCerternItem(i); });
    }
    layer->path->jumpToRight();
}

void showMiddle(int itemId, bool recipe) {
    layer->shownItem = itemId;
    layer->right->setVisible(true);
    layer->recipe->setVisible(recipe);
    layer->stages->setVisible(!recipe);
    layer->make->setVisible(recipe);
    layer->back->setVisible(!recipe);
    layer->caption->setText(recipe ? "合成配方" : "掉落关卡");
}

void addMaterial(const ItemCount& material) {
    const NodePtr cell = cloneTree(*layer->materialCell);
    ItemCell_Set(cell, {material.id, 0}, ItemLook::Bag);
    const auto own = find<Label>(cell, "Text_Own"), need = find<Label>(cell, "Text_Need");
    const int owned = countInBag(material.id);
    own->setText(std::to_string(owned));
    own->setTextColor(owned >= material.count ? enoughColor : missingColor);
    need->setText("/" + std::to_string(material.count));
    for (const auto& part : {own, need}) // centres both numbers together
        part->setX((cell->size().width + own->size().width - need->size().width) / 2);
    layer->materials->append(cell);
    const auto widget = std::dynamic_pointer_cast<Widget>(cell);
    if (isFragment())
        widget->onTap(ItemCompose_OnTouchDebrisItem);
    else
        onClick(widget, [id = material.id] { ItemCompose_OnTouchComposeItem(id); });
}

void showRecipe(int itemId) {
    const auto materials = Recipe_Materials(itemId);
    showMiddle(itemId, true);
    ItemCell_Set(find(layer->recipe, "Panel_Result"), {itemId, 0}, ItemLook::Bag);
    ItemCell_WriteName(find(layer->recipe, "Text_Name"), itemId, ItemLook::Bag);
    find<Image>(layer->recipe, "Image_Line")
        ->setPicture("Skep/knapsack_equip_line_0" +
                     std::to_string(std::clamp<std::size_t>(materials.size(), 1, 4)));
    // Makes the list as wide as all its cells together. This centres them below the picture Image_Line, whose
    // lines lead from the result to the materials.
    const double cell = layer->materialCell->size().width, count = static_cast<double>(materials.size()),
                 gap = materials.size() == 3 ? 40 : 0;
    layer->materials->clear();
    layer->materials->setGap(gap);
    layer->materials->setSize({count * cell + (count - 1) * gap, layer->materials->size().height});
    for (const ItemCount& material : materials) addMaterial(material);
}

// Returns which item the player wants, how many he has, and how many he needs. After a sweep for the item,
// the screen with the rewards (Reward.h) says how many are missing.
BarrierEntryInfo stageTarget() {
    const std::vector<int>& path = ItemCompose->mShowItemIdList;
    BarrierEntryInfo entry{.pos = static_cast<int>(path.size())};
    if (path.empty()) return entry;
    entry.id = path.back();
    entry.count = countInBag(entry.id);
    entry.need = 1;
    if (path.size() > 1)
        for (const ItemCount& material : Recipe_Materials(path[path.size() - 2]))
            if (material.id == entry.id) entry.need = material.count;
    return entry;
}

void showSources(int itemId) {
    const CfgRow* row = GetEntry(cfg_complexitem, itemId);
    const auto stages = row ? row->getList("BarrierId") : std::span<const int>();
    showMiddle(itemId, false);
    ItemCell_Set(find(layer->stages, "Panel_Source"), {itemId, 0}, ItemLook::Bag);
    ItemCell_WriteName(find(layer->stages, "Text_Name"), itemId, ItemLook::Bag);
    find<Label>(layer->stages, "Text_Count")->setText(ownedText(itemId));
    find(layer->stages, "Text_None")->setVisible(stages.empty());
    StageSource_Fill(*layer->sources, {stages.begin(), stages.end()}, stageTarget, StageHint::Chapter);
}

// Fades in the right side's content. Ignores quick taps, because the button that uses up the materials appears
// under the finger.
void enterRight(const int (&frames)[2]) {
    layer.player()->play(frames[0], frames[1]);
    Director::get().touches().ignoreQuickTaps();
}

// Shows the item's recipe, or the stages that drop the item if it has no recipe.
void ItemCompose_RightMiddlePart(int itemId) {
    const bool hasRecipe = !Recipe_Materials(itemId).empty();
    hasRecipe ? showRecipe(itemId) : showSources(itemId);
    enterRight(hasRecipe ? recipeEntrance : stagesEntrance);
}

void ItemCompose_RightPartShow() {
    showPath(ItemCompose->mShowItemIdList);
    ItemCompose_RightMiddlePart(ItemCompose->mShowItemIdList.back());
}

void openRight() {
    ItemCompose->mShowItemIdList = {ItemCompose->mCurItem};
    showButton();
    layer->opening->play(rightEntrance[0], rightEntrance[1]);
    ItemCompose_RightPartShow();
}

void closeRight() {
    ItemCompose->mShowItemIdList.clear();
    layer->right->setVisible(false);
    layer->opening->stop(); // it would move the left side out of the middle
}

// Shows what the player can make of the current item, a fragment.
void ItemCompose_DebrisRightPartShow() {
    const int target = targetOf(ItemCompose->mCurItem);
    layer->left->setVisible(false);
    showPath({target});
    showRecipe(target);
    enterRight(fragmentEntrance);
}

// Shows the stages that drop the fragment.
void ItemCompose_OnTouchDebrisItem() {
    const double middle = layer->right->position().x;
    ItemCompose_RightMiddlePart(ItemCompose->mCurItem);
    layer->right->setX(middle); // the animation has moved it aside, to make space for the left side
}

void ItemCompose_RemoveLastItem() {
    ItemCompose->mShowItemIdList.pop_back();
    ItemCompose_RightPartShow();
}

void stepBack() {
    if (isFragment()) return ItemCompose_DebrisRightPartShow();
    if (ItemCompose->mShowItemIdList.size() > 1) return ItemCompose_RemoveLastItem();
    closeRight();
    ItemCompose_CerternItemShow();
}

void composeItem() {
    const int itemId = layer->shownItem;
    if (Recipe_Exists(itemId) && !ItemCompose_IsMaterialEnouth(itemId, 1))
        return StringEffecf_FloatWord(4009);
    UIManager_Show("Wait");
    getHero()->getSkepPart()->requestDebrisCombine(itemId);
}

// --- The box

NodePtr ItemCompose_Load() {
    return layer.load(
        "Skep/ItemCompose",
        [](Widgets& ui, const NodePtr& root) {
            ui.left = find(root, "Panel_Left");
            ui.right = find(root, "Panel_Right");
            ui.recipe = find(root, "Panel_Compose");
            ui.stages = find(root, "Panel_Barrier");
            ui.path = find<ListView>(root, "ListView_Item");
            ui.caption = find<Label>(root, "text_face");
            ui.materials = find<ListView>(root, "ListView_Compose");
            ui.sources = find<ListView>(root, "ListView_Barrier");
            ui.pathCell = find(root, "Panel_Cell");
            ui.materialCell = find(root, "Panel_ComCell");
            for (const NodePtr& pattern : {ui.pathCell, ui.materialCell}) pattern->remove();
            ui.materials->setTouch(false);
            ui.itemFrame = onClick(ui.left, "Image_Fram", openRight);
            ui.formula = onClick(root, "Button_ComposeFormula", openRight);
            ui.get = onClick(root, "Button_Get", openRight);
            ui.activate = onClick(root, "Button_Active", [] { ItemCompose_seal.activate(); });
            ui.ok = onClick(root, "Button_OK", ItemCompose_Close);
            onClick(root, "button_close", ItemCompose_Close);
            ui.make = onClick(root, "Button_Compose", composeItem);
            ui.back = onClick(root, "Button_Return", stepBack);
            ui.right->setVisible(false);
            ui.opening.emplace(layer.player()->timeline(), find(root, "ItemCompose"));
            VectorAnimManager_Create({.path = "bg_move/bg_move",
                                      .src = find(root, "Panel_Light"),
                                      .pos = {60, 60},
                                      .scale = 0.8, // a larger light would touch the line above this panel
                                      .isLoop = true});
        },
        DuskBackdrop);
}

void ItemCompose_Show() {
    if (ItemCompose->mCurItem == 0) return;
    if (layer->right->visible()) return; // the player is back from a stage opened here: changes nothing
    isFragment() ? ItemCompose_DebrisRightPartShow() : ItemCompose_CerternItemShow();
    layer.tabControl() = {layer->activate->visible() ? layer->activate : nullptr, layer->ok, layer->get};
}
} // namespace

void ItemCompose_SetCurItem(int itemId, int heroGuid, int sealSlot) {
    *ItemCompose = {.mCurItem = itemId, .mCardGuid = heroGuid, .mTag = sealSlot};
    if (layer) closeRight();
}

void ItemCompose_Composed(int itemId) {
    if (!layer) return;
    const int current = ItemCompose->mCurItem;
    const std::vector<int>& path = ItemCompose->mShowItemIdList;
    // A late reply may be about another item than those that the box shows by now.
    if (isForSeal() && (path.empty() || std::ranges::count(path, itemId))) {
        ItemCompose_seal.updateHero(true);
        closeRight();
        return ItemCompose_CerternItemShow();
    }
    if (isFragment()) {
        if (targetOf(current) != itemId) return;
        Skep_ItemUsed(current, Recipe_Fragments(itemId));
    }
    if (itemId == current) Skep_ItemUsed(itemId, -1);
    ItemCompose_UpdateItemCount();
    if (path.size() > 1 && path.back() == itemId) ItemCompose_RemoveLastItem();
}

void ItemCompose_UpdateItemCount() {
    if (!layer || ItemCompose->mCurItem == 0) return;
    const bool isInFront = UIManager_GetCurrentShowLayer() == "ItemCompose"; // false during a request
    if (isFragment() && isInFront && countInBag(ItemCompose->mCurItem) == 0) return ItemCompose_Close();
    fillLeft();
    if (!layer->right->visible()) return;
    if (layer->recipe->visible()) return showRecipe(layer->shownItem);
    find<Label>(layer->stages, "Text_Count")->setText(ownedText(layer->shownItem));
}

bool ItemCompose_IsMaterialEnouth(int itemId, int count) {
    return Recipe_ItemsNeeded(itemId, count, countInBag).has_value();
}

bool ItemCompose_WhetherMaterialCanbeGain(int itemId) {
    const auto player = getHero();
    return Recipe_CanWinMissingMaterial(itemId, countInBag, player->getInt(Player_God_PassBarrierId),
                                        player->getInt(Player_God_PassEliteBariId));
}

void ItemCompose_Close() {
    const bool wasForSeal = isForSeal();
    *ItemCompose = {};
    UIManager_Hide("ItemCompose");
    if (wasForSeal) ItemCompose_seal.updateHero(false);
    // The bag screen below this box still shows the old numbers of items: makes it read the bag again.
    if (!wasForSeal && UIManager_GetCurrentShowLayer() == "Skep") Skep_Reread();
}

extern const ScreenCode Screen_ItemCompose{.load = ItemCompose_Load,
                                           .show = ItemCompose_Show,
                                           .touchEnded = [](const Touch&) { ItemCompose_Close(); }};
