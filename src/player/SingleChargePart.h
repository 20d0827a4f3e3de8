// Gifts for buying a certain amount of diamonds in one purchase. The offer lasts seven days, and each day has
// its own gifts.
#pragma once
#include "player/PlayerPart.h"
#include <optional>
#include <vector>

class SingleChargePart : public PlayerPart<EntityPartType_SingleCharge> {
  public:
    // Stores what the server sent. `states` has a value for each gift of the day: 0 not earned yet, 1 can be
    // taken, 2 taken. If `endTime` or `day` has no value, the stored one stays.
    void updateSingleChargeInfo(std::optional<std::int64_t> endTime, std::optional<int> day,
                                std::vector<int> states);
    std::optional<std::int64_t> getEndTime() const { return mEndTime; }
    int getNowDay() const { return mNowDay; }
    const std::vector<int>& getStateTable() const { return mStateTable; }
    bool isFinished() const { return mNowDay > 7 || mNowDay <= 0 || !mEndTime; }
    bool canReceiveGift() const;
    void requestOpenGift(int gift, int single, int day);

  private:
    std::optional<std::int64_t> mEndTime;
    int mNowDay = 0;
    std::vector<int> mStateTable;
};
