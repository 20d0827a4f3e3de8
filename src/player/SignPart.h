// The days of the sign-in. A day is the player's d-th sign of the month, whatever its date.
#pragma once
#include "player/PlayerPart.h"
#include <string>

struct SignState {
    int mAccumulateNum = 0;       // signs so far, towards the reward for loyalty
    std::int64_t mSignTime = 0;   // of the last one
    std::string mSignRecord = {}; // a digit a day, 1: signed. What is missing counts as 0
    std::string mGainVipRecord = {};
    int mAccumulateGainRecord = 0; // the row of cfg_accumureward that comes next

    bool isSigned(int day) const { return flag(mSignRecord, day); }
    bool tookVipExtra(int day) const { return flag(mGainVipRecord, day); }
    int signedDays() const;

  private:
    static bool flag(const std::string& record, int day) {
        return day >= 1 && day <= static_cast<int>(record.size()) && record[day - 1] == '1';
    }
};

class SignPart : public PlayerPart<EntityPartType_Sign> {
  public:
    void updateData(SignState state) { it = std::move(state); }
    const SignState* operator->() const { return &it; }
    bool canGain() const; // the reward for loyalty

    void lgcSign(int day); // signs it, or takes what its VIP gets on top
    void lgcGainAccumulateReward();

  private:
    SignState it;
};
