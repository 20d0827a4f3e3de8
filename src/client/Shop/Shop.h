// The screen for all five shops.
#pragma once
#include "player/Net.h"
#include <functional>
#include <map>

struct ShopState {
    int shopType = 0;                   // ShopType_...; 0: none has been chosen yet
    std::map<int, AskOnce> freeRefresh; // by shopType; keeps a second tap from paying for another refresh
};
extern AccountState<ShopState> Shop;

void Shop_SetCurrentShop(int kind); // call before showing the screen
void Shop_Refresh();                // redraws the goods and the refresh button, if the screen is loaded
void Shop_SetCDTime(int kind);      // shows the countdown to the next free refresh
// After a stage was won, or repeated without fighting, the server may open the mystery or the secret shop.
// Call this when the player closes the results: asks him whether to visit that shop, then calls `enter` and
// opens the shop, or calls `leave`. For any other `kind`, calls `leave` without asking.
void Shop_OfferFound(int kind, std::function<void()> enter, std::function<void()> leave);
void Shop_Open(); // opens the first shop that the player's level allows, or says which level is needed
