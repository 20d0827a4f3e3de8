// The shop screen. There are five shops, which differ in their goods and currencies; the screen shows one of
// them.
#pragma once
#include "player/Net.h"
#include <functional>
#include <map>

struct ShopState {
    int shopType = 0; // the shop on the screen (ShopType_...); 0: none has been chosen yet
    // Sends only one request for a free refresh of a shop's goods until the reply arrives, because a second
    // refresh may cost diamonds. By shopType.
    std::map<int, AskOnce> freeRefresh;
};
extern AccountState<ShopState> Shop;

void Shop_SetCurrentShop(int kind); // chooses the shop (ShopType_...); call before showing the screen
void Shop_Refresh();                // redraws the goods and the refresh button, if the screen is loaded
void Shop_SetCDTime(int kind);      // shows the countdown to the shop's next free refresh
// After a stage was won, or repeated without fighting, the server may open the mystery shop or the secret
// shop for a while. Call this when the player closes the results. If `kind` is one of these two shops, asks
// him whether to visit it. If he agrees, calls `enter`, then opens the shop; in all other cases calls
// `leave`.
void Shop_OfferFound(int kind, std::function<void()> enter, std::function<void()> leave);
void Shop_Open(); // opens the first shop that the player's level allows, or says which level is needed
