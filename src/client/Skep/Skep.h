// The bag. Replies tell it what the server did to its current entry; the lists themselves lie in the data parts.
#pragma once
#include "player/EquipPart.h"
#include "player/SkepPart.h"
#include "ui/AccountState.h"

struct SkepState {
    int mCurType = SortType_All;
    // Copies of what is chosen; without a number nothing is.
    SkepItem mCurItem;
    EquipRecord mCurEquip; // in the equipment category
};
extern AccountState<SkepState> Skep;

void Skep_InitCurItem(int sortType); // another category, from its first entry on
void Skep_CerternItemShow();         // draws the entry, and its category's list anew
// The current entry, if it is that, has so many less; a negative count: more.
void Skep_ItemUsed(int itemId, int count);
void Skep_Reread(); // after what has changed the bag in another way: the current entry stays while it is owned
