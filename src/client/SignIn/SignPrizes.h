// The four boxes that show the player's rewards for signing in. SignInSuccess and OnlyVipReward show one
// item, VIPDoublePrize shows the item twice, and AccumuReward shows all items of a loyalty reward (for many
// sign-ins).
#pragma once
#include "ui/Global.h"

// Each of these functions fills the box of its name with the items. Call it before showing the box.
void SignInSuccess_InitData(const std::vector<ItemCount>& items);
void OnlyVipReward_InitData(const std::vector<ItemCount>& items);
void VIPDoublePrize_InitData(const std::vector<ItemCount>& items);
void AccumuReward_InitData(const std::vector<ItemCount>& items);
