// What was paid, and what it brings: the gift for the first recharge, the month card, the bonus of first purchases.
// Products are the rows of cfg_recharge; the first one is the month card.
#pragma once
#include "player/PlayerPart.h"
#include "ui/Global.h"
#include <functional>
#include <map>

enum FirstPayGift : int { FirstPayGift_NothingPaid, FirstPayGift_Waits, FirstPayGift_Taken };

class PayPart : public PlayerPart<EntityPartType_Pay> {
  public:
    static constexpr int MonthCard = 1;
    // `bought` has a flag for each product. A gift state that there isn't is left out.
    void receiveFirstPayInfo(int giftState, int cardTerm, int cardTaken, std::map<int, int> bought);
    int getFirstPayGiftState() const { return mFirstPayGiftState; }
    int getMonthCardEndTime() const { return mMonthCardEndTime; } // above 0 while a card runs
    int getMonthCardGetState() const { return mMonthCardIsGet; }  // 1: today's diamonds were taken
    const std::map<int, int>& getFirstPayState() const { return tabFirstPayState; }
    bool monthCardWaits() const { return mMonthCardEndTime > 0 && mMonthCardIsGet != 1; }

    void reportPayIndex(int product); // its payment has begun
    void requestFirstPayReward();
    void reportMonthCard(); // asks for the card's diamonds of the day

    void showRewardLayer(std::vector<std::optional<ItemInfo>> rewards,
                         std::function<void()> onOk); // of the first recharge
    void showPaySucessLayer(int flag, std::int64_t money, std::int64_t bonus, bool monthCard);
    void showGetMonthCardSucess(int flag);

  private:
    int mFirstPayGiftState = FirstPayGift_NothingPaid, mMonthCardEndTime = 0, mMonthCardIsGet = 0;
    std::map<int, int> tabFirstPayState;
};
