// The box that shows an item on the left and, on the right, how to get it: the recipe by which it is made
// from other items, or the stages that drop it. The bag opens the box, and so does the hero screen: there
// each seal, an improvement of the hero, costs an item. For a seal, SealFace.cpp fills the left side. For a
// fragment there is no left side: the box shows the recipe of the item that is made of such fragments.
#pragma once
#include "engine/Node.h"
#include "ui/AccountState.h"
#include <vector>

struct ItemComposeState {
    int mCurItem = 0; // the id of the item for which the box was opened
    // If the box was opened for a hero's seal (an upgrade that costs the item): the hero's guid and the
    // seal's number, 1 to 5. Both are 0 if it was opened from the bag.
    int mCardGuid = 0, mTag = 0;
    // The items whose recipes the player has opened one after the other: the item, one of its materials, one
    // of the materials for that, and so on. The right side of the box shows the last one. Empty while the
    // right side is closed, and for a fragment.
    std::vector<int> mShowItemIdList = {};
};
extern AccountState<ItemComposeState> ItemCompose;

// Sets the item that the box shows. If the box opens for a hero's seal (an upgrade that costs this item),
// `heroGuid` and `sealSlot` (1 to 5) name the hero and the seal; otherwise both are 0. Call it before
// showing the box.
void ItemCompose_SetCurItem(int itemId, int heroGuid, int sealSlot);
void ItemCompose_Composed(int itemId); // updates the box; call when the server has made the item
// Updates the numbers of items. Call it when the bag has changed, e.g. after a fight.
void ItemCompose_UpdateItemCount();
void ItemCompose_Close();

// Returns true if the materials in the bag are enough to make `count` pieces of the item.
bool ItemCompose_IsMaterialEnouth(int itemId, int count);
// Returns true if stages that the player has already won drop the material that he lacks for the item. If he
// lacks several, checks only the first.
bool ItemCompose_WhetherMaterialCanbeGain(int itemId);

// The functions of the hero's page for a box that it has opened for a seal (an upgrade that costs the item).
struct ItemComposeSeal {
    void (*fill)(const NodePtr& left) = nullptr; // writes what the seal needs and brings on the left side
    void (*activate)() = nullptr;                // uses the item for the seal
    // Updates the hero's page when the player has made an item (`isMade`) or closed the box.
    void (*updateHero)(bool isMade) = nullptr;
};
extern ItemComposeSeal ItemCompose_seal; // SealFace.cpp sets it before it opens the box
