/*
 * Stores the state of the day's gifts and requests one of them.
 */
#include "player/SingleChargePart.h"
#include "player/Net.h"
#include <algorithm>

void SingleChargePart::updateSingleChargeInfo(std::optional<std::int64_t> endTime, std::optional<int> day,
                                              std::vector<int> states) {
    if (endTime) mEndTime = endTime;
    if (day) mNowDay = *day;
    // Unlike the end time and the day, the states are replaced each time; an empty list means that
    // no gift can be taken.
    mStateTable = std::move(states);
}

bool SingleChargePart::canReceiveGift() const { return std::ranges::count(mStateTable, 1) > 0; }

void SingleChargePart::requestOpenGift(int gift, int single, int day) {
    Net_Ask(LgcOBuff_New(MsgId_Lgc_SingleCharge_AcceptReward)
                .outputUInt(gift)
                .outputUInt(single)
                .outputUInt(day));
}
