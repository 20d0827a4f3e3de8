// The boxes that show a sign-in reward: SignInSuccess and OnlyVipReward show one item, VIPDoublePrize shows
// the item twice, and AccumuReward shows all items of a loyalty reward.
#pragma once
#include "ui/Global.h"

// Each fills the box of its name. Call before showing the box.
void SignInSuccess_InitData(const std::vector<ItemCount>& items);
void OnlyVipReward_InitData(const std::vector<ItemCount>& items);
void VIPDoublePrize_InitData(const std::vector<ItemCount>& items);
void AccumuReward_InitData(const std::vector<ItemCount>& items);
