// Reads the server's messages about the sign-in calendar: on which days the player has signed in, and the
// replies when he claims a reward.
#include "client/Home/Home.h"
#include "client/Session/MessageList.h"
#include "client/SignIn/SignIn.h"
#include "player/SignPart.h"
#include "ui/Countdown.h"
#include "ui/UIManager.h"

void Net_OnMsgId_Sign_UpdateToClient(Player& player, int, CLgcIBuff& reader, std::size_t) {
    SignState state;
    state.mAccumulateNum = reader.inputByte();
    state.mSignTime = reader.inputUInt();
    state.mSignRecord = reader.inputString();
    state.mGainVipRecord = reader.inputString();
    state.mAccumulateGainRecord = reader.inputByte();
    const std::int64_t now = reader.inputUInt();
    if (reader.failed()) return;
    Countdown_SetServerTime(now);
    player.getSignPart()->updateData(std::move(state));
    UIManager_Refresh("SignIn"); // a new day may have begun while the calendar was open
    Home_RefreshTip("SignIn");
}

void LgcNet_OnMsgId_Lgc_Sign_Sign(Player&, int, CLgcIBuff& reader, std::size_t) {
    const bool done = reader.inputByte() == 1;
    if (reader.failed()) return;
    SignIn_DayAnswered(done);
    // Hides the red dot on the home screen's sign-in button. If another reward can be claimed, the next
    // refresh of the home screen shows the dot again.
    if (done) Home_SetSignRemid(false);
}

void LgcNet_OnMsgId_Lgc_Sign_GainAccumulateReward(Player&, int, CLgcIBuff& reader, std::size_t) {
    const bool done = reader.inputByte() == 1;
    if (reader.failed()) return;
    SignIn_LoyaltyAnswered(done);
    if (done) Home_RefreshTip("SignIn");
}
