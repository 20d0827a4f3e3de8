// Reads the server's message about the trials (special fights on certain weekdays): the attempts left today,
// and the stars won. It comes after the login, after each fight, and when a new day begins.
#include "client/Barrier/Barrier.h"
#include "client/Home/Home.h"
#include "client/Session/MessageList.h"
#include "player/VirtrialPart.h"
#include "ui/UIManager.h"

void Net_OnMsgId_Virtrial_UpdateToClient(Player& player, int, CLgcIBuff& reader, std::size_t) {
    constexpr int maxAttempts = 1'000'000;
    const std::int64_t week = reader.inputUInt();
    std::array<std::int64_t, 3> left{}; // attempts left today for each of the three kinds of trials
    for (std::int64_t& times : left)
        if ((times = reader.inputUInt()) > maxAttempts) reader.fail();
    std::array<std::array<int, 3>, MAX_VIRTRIAL_LEN> stars{};
    for (auto& place : stars)
        for (int& code : place)
            if ((code = reader.inputChar()) < '0' || code > '3') reader.fail();
    if (week > 7) reader.fail();
    if (reader.failed()) return;
    VirtrialPart& part = *player.getVirtrialPart();
    part.setCurWeek(static_cast<int>(week));
    part.setTrialLeftTimesOne(static_cast<int>(left[0]));
    part.setTrialLeftTimesTwo(static_cast<int>(left[1]));
    part.setTrialLeftTimesThree(static_cast<int>(left[2]));
    for (int place = 1; place <= MAX_VIRTRIAL_LEN; ++place) {
        part.setTrialFlagOne(place, stars[place - 1][0]);
        part.setTrialFlagTwo(place, stars[place - 1][1]);
        part.setTrialFlagThree(place, stars[place - 1][2]);
    }
    Home_RefreshTip("VirtrialAll");
    // Both screens may show old data: VirtrialMain after the player gave up a fight, the stage's screen after
    // a reconnect.
    UIManager_Refresh("VirtrialMain");
    Barrier_Update();
}
