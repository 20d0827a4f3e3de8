// The daily sign-in: the player gets a reward on each day on which he signs in. Day 5 is his fifth sign-in of
// the month, not the fifth of the month.
#pragma once
#include "player/PlayerPart.h"
#include <string>

struct SignState {
    int mAccumulateNum = 0;          // number of sign-ins so far, which earns loyalty rewards
    std::int64_t mSignTime = 0;      // time of the last sign-in
    std::string mSignRecord = {};    // one digit for each day, 1: signed in; missing digits count as 0
    std::string mGainVipRecord = {}; // like mSignRecord, 1: the day's VIP bonus was taken
    int mAccumulateGainRecord = 0;   // the next loyalty reward, a row of cfg_accumureward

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
    void updateData(SignState state) { signIns = std::move(state); }
    const SignState* operator->() const { return &signIns; }
    bool canGain() const; // true if the next loyalty reward can be taken

    void lgcSign(int day); // signs in, or takes the VIP bonus of a day on which the player has signed in
    void lgcGainAccumulateReward();

  private:
    SignState signIns;
};
