// Recharges (the player buys diamonds with real money) and their rewards: the gift for the first recharge,
// the month card with diamonds for each day, and the bonus for buying a product for the first time. Products
// are rows of cfg_recharge; the first one is the month card.
#pragma once
#include "player/PlayerPart.h"
#include "ui/ItemCell.h"
#include <functional>
#include <map>

enum FirstPayGift : int { FirstPayGift_NothingPaid, FirstPayGift_Ready, FirstPayGift_Taken };

class PayPart : public PlayerPart<EntityPartType_Pay> {
  public:
    static constexpr int MonthCard = 1;
    // Stores what the server sent: the state of the gift for the first recharge (an unknown value leaves the
    // old state), the days left of the month card, 1 if today's diamonds of the card were taken, and a flag
    // for each other product, which is 0 until the player has bought it once.
    void receiveFirstPayInfo(int giftState, int cardTerm, int cardTaken, std::map<int, int> bought);
    int getFirstPayGiftState() const { return mFirstPayGiftState; }
    int getMonthCardEndTime() const { return mMonthCardEndTime; } // days that are left; 0: no card
    int getMonthCardGetState() const { return mMonthCardIsGet; }  // 1: today's diamonds were taken
    const std::map<int, int>& getFirstPayState() const { return tabFirstPayState; }
    bool canCollectMonthCard() const { return mMonthCardEndTime > 0 && mMonthCardIsGet != 1; }

    void reportPayIndex(int product); // tells the server that the player begins to pay for a product
    void requestFirstPayReward();
    void reportMonthCard(); // requests today's diamonds of the month card

    // Shows a box with the gift for the first recharge.
    void showRewardLayer(std::vector<std::optional<ItemInfo>> rewards, std::function<void()> onOk);
    // The next two tell the player that the server has credited a purchase or given the month card's diamonds
    // for today. They do nothing unless `flag` is 1 (success).
    void showPaySucessLayer(int flag, std::int64_t money, std::int64_t bonus, bool monthCard);
    void showGetMonthCardSucess(int flag);

  private:
    int mFirstPayGiftState = FirstPayGift_NothingPaid, mMonthCardEndTime = 0, mMonthCardIsGet = 0;
    std::map<int, int> tabFirstPayState;
};
