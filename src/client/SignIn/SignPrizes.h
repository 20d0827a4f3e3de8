// The four boxes that show the player's rewards for signing in. SignInSuccess and OnlyVipReward show one
// item, VIPDoublePrize shows the item twice, and AccumuReward shows all items of a loyalty reward (for many
// sign-ins).
#pragma once
#include "game/Goods.h"

// Each function sets the items that one box shows: SignInSuccess_InitData() those of the box SignInSuccess,
// and so on. Call it before showing the box.
void SignInSuccess_InitData(const std::vector<ItemCount>& items);
void OnlyVipReward_InitData(const std::vector<ItemCount>& items);
void VIPDoublePrize_InitData(const std::vector<ItemCount>& items);
void AccumuReward_InitData(const std::vector<ItemCount>& items);
