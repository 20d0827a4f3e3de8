// The gift for the first recharge.
#pragma once
#include "ui/Global.h"

std::vector<std::optional<ItemInfo>> FirstCharge_GetRewardInfo(); // what is in it, as it is shown there
void FirstCharge_SetRewardButton();                               // by the gift's state, while it is there
