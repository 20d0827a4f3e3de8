// One screen for all five shops.
#pragma once
#include "player/Net.h"
#include <functional>
#include <map>

struct ShopState {
    int shopType = 0;                   // ShopType_...; 0: none has been chosen yet
    std::map<int, AskOnce> freeRefresh; // by such a type: the next one may cost
};
extern AccountState<ShopState> Shop;

void Shop_SetCurrentShop(int kind); // before it is shown
void Shop_Refresh();                // draws goods and refreshes anew, while it is there
void Shop_SetCDTime(int kind);      // the server told when the next free refresh comes
// Who has come upon one is asked on his way out, when he has seen what he has won. `leave` instead, also without one.
void Shop_OfferFound(int kind, std::function<void()> enter, std::function<void()> leave);
void Shop_Open(); // the one that is open to the player, from hub and hall
