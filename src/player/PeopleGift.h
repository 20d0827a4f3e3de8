// Gifts for all players, depending on how many players of the server have bought the growth fund (an offer
// that pays diamonds back at certain player levels). More buyers make more gifts available to everybody.
#pragma once
#include "game/Goods.h"
#include "game/MsgId.h"
#include "player/PlayerPart.h"
#include "player/TierGifts.h"
#include <functional>

class PeopleGift : public PlayerPart<EntityPartType_PeopleGift> {
  public:
    std::optional<int> getGiftState(int index) const { return tiers.at(index); }
    void updateGiftState(int index, int value) { tiers.set(index, value); }
    std::int64_t getBuyPeopleNum() const { return buyPeopleNum; }
    std::vector<Tier> getTiers() const { return tiers.list(buyPeopleNum); }
    bool hasGetGift() const { return tiers.isAnyReady(buyPeopleNum); }
    void receiveGiftState(std::int64_t flags, std::int64_t buyers);

    void requestGetGift(int gift) { tiers.request(gift); }
    // Handles the reply to requestGetGift(): if the gift was granted, shows its contents in a box. `onOk` is
    // called when the player closes the box.
    void getGiftReturn(int reply, std::function<void()> onOk);

  private:
    TierGifts tiers{GiftId_ForAll, 11, "PeopleNum", MsgId_Lgc_PeopleGift_RequestGetGit};
    std::int64_t buyPeopleNum = 0;
};
