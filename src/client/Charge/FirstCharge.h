// The gift for the first recharge.
#pragma once
#include "ui/Global.h"

std::vector<std::optional<ItemInfo>> FirstCharge_GetRewardInfo(); // the gift's contents, ready to show
void FirstCharge_SetRewardButton(); // updates the button that takes the gift, if loaded
