// One screen for all five shops.
#pragma once
#include "ui/AccountState.h"

struct ShopState {
    int shopType = 0; // ShopType_...; 0: none has been chosen yet
};
extern AccountState<ShopState> Shop;

void Shop_SetCurrentShop(int kind); // before it is shown
void Shop_Refresh();                // draws goods and refreshes anew, while it is there
void Shop_SetCDTime(int kind);      // the server told when the next free refresh comes
void Shop_Open();                   // the one that is open to the player, from hub and hall
