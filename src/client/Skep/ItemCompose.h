// One item, what it is made of, and where that drops. The bag opens it for what can be composed, the hero screen for the
// material of a seal: then the left panel has the face of SealFace.cpp.
#pragma once
#include "engine/Node.h"
#include "player/SkepPart.h"
#include "ui/AccountState.h"
#include <vector>

struct ItemComposeState {
    SkepItem mCurItem;                // that it was opened for; a copy
    int mCardGuid = 0, mTag = 0;      // the hero and his seal slot 1 to 5; 0: it was opened from the bag
    std::vector<int> mShowItemIdList; // the way down the recipes; the last one is on show
};
extern AccountState<ItemComposeState> ItemCompose;

void ItemCompose_SetCurItem(int itemId, int heroId, int sealSlot); // before it is shown
void ItemCompose_CerternItemShow();                                // draws the left panel anew
void ItemCompose_OpenRecipe();                                     // of the current item, on the right
void ItemCompose_Composed(int itemId);                             // the server has made one
void ItemCompose_UpdateItemCount(); // counts have changed, after a sweep or a fight
void ItemCompose_Close();

// For the marks of seals, too.
bool ItemCompose_IsMaterialEnouth(int itemId, int count); // so many can be made of what lies in the bag
bool ItemCompose_WhetherMaterialCanbeGain(int itemId); // a stage that has been passed drops what is missing

// The left panel's face for a seal; false: there is none to show.
using ItemComposeFace = bool (*)(const NodePtr& panel);
extern ItemComposeFace ItemCompose_sealFace;
