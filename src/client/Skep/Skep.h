// The bag screen, which shows the player's items and equipment. SkepPart and EquipPart store them; the screen
// itself only remembers which one is selected.
#pragma once
#include "player/EquipPart.h"
#include "player/SkepPart.h"
#include "ui/AccountState.h"

struct SkepState {
    int mCurType = SortType_All;
    // A copy of what the player has selected: a piece of equipment if mCurType is SortType_Equip, else an
    // item. If its id is 0, nothing is selected.
    SkepItem mCurItem;
    EquipRecord mCurEquip;
};
extern AccountState<SkepState> Skep;

void Skep_InitCurItem(int sortType); // switches to a category (SortType_...) and selects its first item
void Skep_CerternItemShow();         // redraws the selected item and the list
// Updates the screen after the player has used, sold or gained items. If he has gained them, `count` is
// negative.
void Skep_ItemUsed(int itemId, int count);
// Updates the screen after any other change of the bag. Keeps the selection if the item is still there.
void Skep_Reread();
