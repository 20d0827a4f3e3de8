/*
 * Works out from the stored sign-in state what the player can take, and sends the requests.
 * Sending doesn't change the state; only updateData() does.
 */
#include "player/SignPart.h"
#include "core/Log.h"
#include "game/Scp/Scp.h"
#include "player/Net.h"
#include <algorithm>

int SignState::signedDays() const { return static_cast<int>(std::ranges::count(mSignRecord, '1')); }

bool SignPart::canGain() const {
    // Without a row there is no reward to take. A row with AccumulativeDay 10 can be taken from
    // the 10th sign-in on.
    const CfgRow* tier = GetEntry(cfg_accumureward, signIns.mAccumulateGainRecord);
    return tier && signIns.mAccumulateNum >= tier->getInt("AccumulativeDay");
}

void SignPart::lgcSign(int day) {
    Log_PrintEmphasis("SignPart:lgcSign");
    Net_Send(LgcOBuff_New(MsgId_Lgc_Sign_Sign).outputByte(day));
}

void SignPart::lgcGainAccumulateReward() {
    Log_PrintEmphasis("SignPart:lgcGainAccumulateReward");
    Net_Send(LgcOBuff_New(MsgId_Lgc_Sign_GainAccumulateReward).outputByte(signIns.mAccumulateGainRecord));
}
