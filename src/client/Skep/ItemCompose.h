// Shows an item, its recipe, and the stages that drop its materials. The bag opens the screen for items that
// can be composed, the hero screen for the item that a seal costs. For a seal, SealFace.cpp fills the left
// panel.
#pragma once
#include "engine/Node.h"
#include "player/SkepPart.h"
#include "ui/AccountState.h"
#include <vector>

struct ItemComposeState {
    SkepItem mCurItem;                // a copy of the item for which the screen was opened
    int mCardGuid = 0, mTag = 0;      // the hero and his seal slot, 1 to 5; 0: opened from the bag
    std::vector<int> mShowItemIdList; // ids from the item down to the material whose recipe is shown
};
extern AccountState<ItemComposeState> ItemCompose;

void ItemCompose_SetCurItem(int itemId, int heroId, int sealSlot); // call before showing the screen
void ItemCompose_CerternItemShow();                                // redraws the left panel
void ItemCompose_OpenRecipe();                                     // shows the recipe in the right panel
void ItemCompose_Composed(int itemId);                             // updates the screen when the item is made
void ItemCompose_UpdateItemCount(); // updates the shown counts after the bag has changed, e.g. after a fight
void ItemCompose_Close();

// Also used for the marks on a hero's seals.
bool ItemCompose_IsMaterialEnouth(int itemId, int count); // can the bag's materials make that many?
bool ItemCompose_WhetherMaterialCanbeGain(int itemId);    // do stages already won drop the missing material?

// Fills the left panel for a seal. Returns false if there is no such seal.
using ItemComposeFace = bool (*)(const NodePtr& panel);
extern ItemComposeFace ItemCompose_sealFace;
