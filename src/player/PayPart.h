// Recharges and their rewards: the gift for the first recharge, the month card, and the bonus for buying a
// product for the first time. Products are rows of cfg_recharge; the first one is the month card.
#pragma once
#include "player/PlayerPart.h"
#include "ui/Global.h"
#include <functional>
#include <map>

enum FirstPayGift : int { FirstPayGift_NothingPaid, FirstPayGift_Waits, FirstPayGift_Taken };

class PayPart : public PlayerPart<EntityPartType_Pay> {
  public:
    static constexpr int MonthCard = 1;
    // `bought` has a flag for each product. An unknown `giftState` is ignored.
    void receiveFirstPayInfo(int giftState, int cardTerm, int cardTaken, std::map<int, int> bought);
    int getFirstPayGiftState() const { return mFirstPayGiftState; }
    int getMonthCardEndTime() const { return mMonthCardEndTime; } // days that are left; 0: no card
    int getMonthCardGetState() const { return mMonthCardIsGet; }  // 1: today's diamonds were taken
    const std::map<int, int>& getFirstPayState() const { return tabFirstPayState; }
    bool monthCardWaits() const { return mMonthCardEndTime > 0 && mMonthCardIsGet != 1; }

    void reportPayIndex(int product); // reports that the player begins to pay for a product
    void requestFirstPayReward();
    void reportMonthCard(); // requests today's diamonds of the month card

    // Shows the gift for the first recharge.
    void showRewardLayer(std::vector<std::optional<ItemInfo>> rewards, std::function<void()> onOk);
    void showPaySucessLayer(int flag, std::int64_t money, std::int64_t bonus, bool monthCard);
    void showGetMonthCardSucess(int flag);

  private:
    int mFirstPayGiftState = FirstPayGift_NothingPaid, mMonthCardEndTime = 0, mMonthCardIsGet = 0;
    std::map<int, int> tabFirstPayState;
};
