// What a sign has won, in a burst of light: SignInSuccess and OnlyVipReward show one thing, VIPDoublePrize shows it
// twice, AccumuReward all of a reward for loyalty.
#pragma once
#include "ui/Global.h"

// Before they are shown.
void SignInSuccess_InitData(const std::vector<ItemCount>& items);
void OnlyVipReward_InitData(const std::vector<ItemCount>& items);
void VIPDoublePrize_InitData(const std::vector<ItemCount>& items);
void AccumuReward_InitData(const std::vector<ItemCount>& items);
