// What a sign has won, in a burst of light: SignInSuccess and OnlyVipReward show one thing, VIPDoublePrize shows it
// twice, AccumuReward all of a reward for loyalty.
#pragma once
#include "ui/Global.h"
#include "ui/UINames.h"

void SignPrizes_Fill(ScreenName box, const std::vector<ItemCount>& items); // before it is shown
