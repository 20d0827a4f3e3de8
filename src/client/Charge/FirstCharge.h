// The screen with the gift that a player gets for his first recharge (purchase with real money).
#pragma once
#include "ui/ItemCell.h"

std::vector<std::optional<ItemInfo>> FirstCharge_GetRewardInfo(); // the gift's contents, ready to show
void FirstCharge_SetRewardButton(); // updates the button that takes the gift, if the screen is loaded
