// The bag screen. It keeps only the selected entry, which server replies update; the lists of items and
// equipment are in the player's data parts.
#pragma once
#include "player/EquipPart.h"
#include "player/SkepPart.h"
#include "ui/AccountState.h"

struct SkepState {
    int mCurType = SortType_All;
    // Copies of the selected entry. If the id is 0, nothing is selected.
    SkepItem mCurItem;
    EquipRecord mCurEquip; // in the equipment category
};
extern AccountState<SkepState> Skep;

void Skep_InitCurItem(int sortType); // switches to a category and selects its first entry
void Skep_CerternItemShow();         // redraws the selected entry and the list
// Updates the screen after items were used. A negative count means that the player has gained items.
void Skep_ItemUsed(int itemId, int count);
// Updates the screen after other changes of the bag. Keeps the selected entry if it is still there.
void Skep_Reread();
