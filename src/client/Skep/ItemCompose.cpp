#include "client/Skep/ItemCompose.h"
#include "client/Skep/Skep.h"
#include "client/StageData/StageSource.h"
#include "core/Log.h"
#include "engine/Director.h"
#include "game/Recipe.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "ui/ItemCell.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include "ui/VectorAnimManager.h"
#include "ui/WrapText.h"

AccountState<ItemComposeState> ItemCompose;
ItemComposeSeal ItemCompose_seal;

namespace {
constexpr Color enoughColor{38, 249, 222}, missingColor{237, 19, 55};

struct Widgets {
    NodePtr left, right, recipe, stages;
    std::shared_ptr<ListView> path, materials, sources;
    std::shared_ptr<Label> caption;
    WidgetPtr formula, activate, ok, get, make, back, itemFrame;
    NodePtr pathCell, materialCell; // templates for the cells of `path` and `materials`
    // Plays the animations of the right side, while the layer's own LayoutPlayer plays those of the left
    // side.
    std::optional<LayoutPlayer> rightPlayer;
    double gap = 0;
    int sourceItem = 0; // `sources` lists the stages that drop this item
};
ScreenLayer<Widgets> layer;

int countInBag(int itemId) { return getHero()->getSkepPart()->getItemCount(itemId); }
const LeechdomRow* rowOf(int itemId) { return findRow<LeechdomRow>(itemId); }
int targetOf(int itemId) { return rowOf(itemId) ? rowOf(itemId)->TargetItemId : 0; }
bool isFragment() { return targetOf(ItemCompose->mCurItem.itemId) > 0; }
bool isForSeal() { return ItemCompose->mCardGuid != 0 && ItemCompose->mTag != 0; }

void readCurrent(int itemId) {
    SkepItem& item = ItemCompose->mCurItem;
    item = getHero()->getSkepPart()->findItem(itemId);
    if (item.itemId == 0) item = {.itemId = itemId, .type = rowOf(itemId) ? rowOf(itemId)->Type : 0};
}

// --- The right side: an item's recipe, or the stages that drop it

void ItemCompose_RightPartShow(bool opens);

void ItemCompose_OnTouchCerternItem(std::size_t place) {
    std::vector<int>& path = ItemCompose->mShowItemIdList;
    if (place + 1 >= path.size()) return; // the item is already shown
    path.resize(place + 1);
    ItemCompose_RightPartShow(false);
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

void ItemCompose_RightMiddlePart(int itemId);

WidgetPtr addMaterial(const ItemCount& material, int owned) {
    const NodePtr cell = cloneTree(*layer->materialCell);
    ItemCell_Set(cell, {material.id, 0}, ItemLook::Bag);
    const auto own = find<Label>(cell, "Text_Own"), need = find<Label>(cell, "Text_Need");
    own->setText(std::to_string(owned));
    own->setTextColor(owned >= material.count ? enoughColor : missingColor);
    need->setText("/" + std::to_string(material.count));
    for (const auto& part : {own, need}) // centres both numbers together
        part->setX((cell->size().width + own->size().width - need->size().width) / 2);
    layer->materials->append(cell);
    return std::dynamic_pointer_cast<Widget>(cell);
}

void showMiddle(bool recipe) {
    layer->right->setVisible(true);
    layer->recipe->setVisible(recipe);
    layer->stages->setVisible(!recipe);
    layer->make->setVisible(recipe);
    layer->back->setVisible(!recipe);
    layer->caption->setText(recipe ? "合成配方" : "掉落关卡");
}

void showResult(int itemId, std::size_t materials) {
    showMiddle(true);
    const NodePtr result = find(layer->recipe, "Panel_Result");
    ItemCell_Set(result, {itemId, 0}, ItemLook::Bag);
    ItemCell_WriteName(find(layer->recipe, "Text_Name"), itemId, ItemLook::Bag);
    find<Image>(layer->recipe, "Image_Line")
        ->setPicture("Skep/knapsack_equip_line_0" + std::to_string(std::clamp<std::size_t>(materials, 1, 4)));
    // Makes the list as wide as all its cells together. This centres them below the picture Image_Line, whose
    // lines lead from the result to the materials.
    const double cell = layer->materialCell->size().width, count = static_cast<double>(materials);
    layer->gap = materials == 3 ? 40 : 0;
    layer->materials->clear();
    layer->materials->setGap(layer->gap);
    layer->materials->setSize({count * cell + (count - 1) * layer->gap, layer->materials->size().height});
}

void ItemCompose_OnTouchComposeItem(int material) {
    ItemCompose->mShowItemIdList.push_back(material);
    ItemCompose_RightPartShow(false);
}

void showRecipe(int itemId) {
    const auto materials = Recipe_Materials(itemId);
    showResult(itemId, materials.size());
    for (const ItemCount& material : materials)
        onClick(addMaterial(material, countInBag(material.id)),
                [id = material.id] { ItemCompose_OnTouchComposeItem(id); });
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
    showMiddle(false);
    layer->sourceItem = itemId;
    ItemCell_Set(find(layer->stages, "Panel_Source"), {itemId, 0}, ItemLook::Bag);
    ItemCell_WriteName(find(layer->stages, "Text_Name"), itemId, ItemLook::Bag);
    find<Label>(layer->stages, "Text_Count")->setText("拥有 " + std::to_string(countInBag(itemId)));
    find(layer->stages, "Text_None")->setVisible(stages.empty());
    StageSource_Fill(*layer->sources, {stages.begin(), stages.end()}, stageTarget, StageHint::Chapter);
}

// Shows the item's recipe, or the stages that drop the item if it has no recipe.
void ItemCompose_RightMiddlePart(int itemId) {
    const bool hasRecipe = !Recipe_Materials(itemId).empty();
    hasRecipe ? showRecipe(itemId) : showSources(itemId);
    hasRecipe ? layer.player()->play(40, 55) : layer.player()->play(60, 77);
    // Ignores quick taps, because the button that uses up the materials appears under the finger.
    Director::get().touches().ignoreQuickTaps();
}

void ItemCompose_OnTouchDebrisItem() {
    const double middle = layer->right->position().x;
    ItemCompose_RightMiddlePart(ItemCompose->mCurItem.itemId);
    // The animation has moved the right side to make space for the left one, which is hidden for fragments.
    layer->right->setX(middle);
}

// Shows what the player can make of the current item, a fragment: the finished item, with the fragments as
// its only material.
void showFragmentRecipe() {
    const SkepItem& item = ItemCompose->mCurItem;
    const int target = targetOf(item.itemId);
    const int need = Recipe_Fragments(target);
    showResult(target, 1);
    if (need > 0) addMaterial({item.itemId, need}, item.num)->onTap(ItemCompose_OnTouchDebrisItem);
}

void ItemCompose_DebrisRightPartShow() {
    ItemCompose->mShowItemIdList.clear();
    layer->left->setVisible(false);
    showPath({targetOf(ItemCompose->mCurItem.itemId)});
    showFragmentRecipe();
    layer.player()->play(85, 86);
    // The button that uses up the fragments appears in the place of the one with which the player returns.
    Director::get().touches().ignoreQuickTaps();
}

void hideRight() {
    ItemCompose->mShowItemIdList.clear();
    layer->right->setVisible(false);
    // Stops the animation that moves the left side out of the middle, to make space for the right one.
    if (layer->rightPlayer) layer->rightPlayer->stop();
}

void ItemCompose_RightPartShow(bool opens) {
    showPath(ItemCompose->mShowItemIdList);
    if (opens) layer->rightPlayer->play(20, 37);
    ItemCompose_RightMiddlePart(ItemCompose->mShowItemIdList.back());
}

void composeItem() {
    const bool path = !ItemCompose->mShowItemIdList.empty();
    if ((!isFragment() && !path)) return;
    const int target =
        isFragment() ? targetOf(ItemCompose->mCurItem.itemId) : ItemCompose->mShowItemIdList.back();
    if (Recipe_Exists(target) && !ItemCompose_IsMaterialEnouth(target, 1))
        return StringEffecf_FloatWord(4009);
    UIManager_Show("Wait");
    getHero()->getSkepPart()->requestDebrisCombine(target);
}

void stepBack() {
    std::vector<int>& path = ItemCompose->mShowItemIdList;
    if (isFragment()) return ItemCompose_DebrisRightPartShow();
    if (path.size() > 1) {
        path.pop_back();
        return ItemCompose_RightPartShow(false);
    }
    hideRight();
    ItemCompose_CerternItemShow();
}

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
            ui.itemFrame = onClick(ui.left, "Image_Fram", ItemCompose_OpenRecipe);
            ui.formula = onClick(root, "Button_ComposeFormula", ItemCompose_OpenRecipe);
            ui.activate = find<Widget>(root, "Button_Active");
            ui.ok = onClick(root, "Button_OK", ItemCompose_Close);
            onClick(root, "button_close", ItemCompose_Close);
            ui.get = onClick(root, "Button_Get", ItemCompose_OpenRecipe);
            ui.make = onClick(root, "Button_Compose", composeItem);
            ui.back = onClick(root, "Button_Return", stepBack);
            ui.right->setVisible(false);
            VectorAnimManager_Create({.path = "bg_move/bg_move",
                                      .src = find(root, "Panel_Light"),
                                      .pos = {60, 60},
                                      .scale = 0.8, // a larger light would touch the line above this panel
                                      .isLoop = true});
        },
        DuskBackdrop);
}

void ItemCompose_Show() {
    if (ItemCompose->mCurItem.itemId == 0) return;
    if (!layer->rightPlayer)
        layer->rightPlayer.emplace(layer.player()->timeline(), find(layer.root(), "ItemCompose"));
    if (layer->right->visible()) return; // the player is back from a stage opened here: changes nothing
    isFragment() ? ItemCompose_DebrisRightPartShow() : ItemCompose_CerternItemShow();
    layer.tabControl() = {layer->activate->visible() ? layer->activate : nullptr, layer->ok, layer->get};
}
} // namespace

void ItemCompose_SetCurItem(int itemId, int heroId, int sealSlot) {
    readCurrent(itemId);
    ItemCompose->mCardGuid = heroId;
    ItemCompose->mTag = sealSlot;
    ItemCompose->mShowItemIdList.clear();
    if (layer) layer->right->setVisible(false);
}

void ItemCompose_CerternItemShow() {
    const int id = ItemCompose->mCurItem.itemId;
    if (!layer || id == 0) return;
    readCurrent(id);
    const auto* row = rowOf(id);
    if (!row) return Log_PrintError("ItemCompose_CerternItemShow", id);
    const bool hasRecipe = !Recipe_Materials(id).empty(), open = !ItemCompose->mShowItemIdList.empty();
    layer->left->setVisible(true);
    ItemCell_Set(find(layer->left, "Panel_Item"), {id, 0}, ItemLook::Bag);
    ItemCell_WriteName(find(layer->left, "Text_ItemName"), id, ItemLook::Bag);
    find<Label>(layer->left, "Text_Count")->setText("拥有 " + std::to_string(ItemCompose->mCurItem.num));
    constexpr int charactersPerLine = 11;
    find<Label>(layer->left, "Text_Info")->setText(wrapText(row->Desc, charactersPerLine));
    for (const char* ofSeals : {"Text_Gains", "Text_Values", "Text_Info3", "Text_Level"})
        find(layer->left, ofSeals)->setVisible(false);
    layer->activate->setVisible(false);
    layer->get->setVisible(false);
    layer->formula->setVisible(hasRecipe && !open);
    layer->ok->setVisible(!hasRecipe || open);
    layer->itemFrame->setTouch(hasRecipe && !open);
    if (isForSeal()) ItemCompose_seal.fill(layer->left);
    if (!open) layer.player()->play(0, 19);
}

void ItemCompose_OpenRecipe() {
    std::vector<int>& path = ItemCompose->mShowItemIdList;
    if (!layer || !path.empty() || !Recipe_Exists(ItemCompose->mCurItem.itemId)) return;
    path.push_back(ItemCompose->mCurItem.itemId);
    layer->formula->setVisible(false);
    layer->get->setVisible(false);
    layer->itemFrame->setTouch(false);
    layer->ok->setVisible(true);
    ItemCompose_RightPartShow(true);
}

// Updates the texts that say how many pieces the player has of the item and of its materials. The item's
// number comes from mCurItem, which the server's replies update, the materials' numbers come from the bag.
static void ItemCompose_UpdateItemNum() {
    find<Label>(layer->left, "Text_Count")->setText("拥有 " + std::to_string(ItemCompose->mCurItem.num));
    if (!layer->right->visible() || !layer->recipe->visible()) return;
    isFragment() ? showFragmentRecipe() : showRecipe(ItemCompose->mShowItemIdList.back());
}

static void ItemCompose_RemoveLastItem() {
    ItemCompose->mShowItemIdList.pop_back();
    ItemCompose_RightPartShow(false);
}

void ItemCompose_Composed(int itemId) {
    if (!layer) return;
    SkepItem& current = ItemCompose->mCurItem;
    const std::vector<int>& path = ItemCompose->mShowItemIdList;
    if (isForSeal() && !path.empty() && !std::ranges::count(path, itemId))
        return ItemCompose_UpdateItemCount(); // a late reply: the box shows another item by now
    if (isForSeal()) {
        ItemCompose_seal.updateHero(true);
        hideRight();
        return ItemCompose_CerternItemShow();
    }
    if (isFragment()) {
        if (targetOf(current.itemId) != itemId) return; // a late reply: the box shows another item by now
        const int used = Recipe_Fragments(itemId);
        Skep_ItemUsed(current.itemId, used);
        current.num -= used;
        return current.num > 0 ? ItemCompose_UpdateItemNum() : ItemCompose_Close();
    }
    if (itemId == current.itemId) {
        Skep_ItemUsed(itemId, -1);
        ++current.num; // `current` is a copy, which the message with the new bag doesn't update
    }
    ItemCompose_UpdateItemNum();
    if (ItemCompose->mShowItemIdList.size() > 1 && ItemCompose->mShowItemIdList.back() == itemId)
        ItemCompose_RemoveLastItem();
}

void ItemCompose_UpdateItemCount() {
    if (!layer || ItemCompose->mCurItem.itemId == 0) return;
    readCurrent(ItemCompose->mCurItem.itemId);
    find<Label>(layer->stages, "Text_Count")
        ->setText("拥有 " + std::to_string(countInBag(layer->sourceItem)));
    if (isForSeal()) ItemCompose_seal.fill(layer->left);
    ItemCompose_UpdateItemNum();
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
    if (layer) layer->right->setVisible(false);
    UIManager_Hide("ItemCompose");
    if (wasForSeal) ItemCompose_seal.updateHero(false);
    // The bag screen below this box still shows the old numbers of items: makes it read the bag again.
    if (!wasForSeal && UIManager_GetCurrentShowLayer() == "Skep") Skep_Reread();
}

extern const ScreenCode Screen_ItemCompose{.load = ItemCompose_Load,
                                           .show = ItemCompose_Show,
                                           .touchEnded = [](const Touch&) { ItemCompose_Close(); }};
