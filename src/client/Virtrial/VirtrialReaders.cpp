// The state of the trials: after the login, after each fight, and when a day begins.
#include "client/Home/Home.h"
#include "client/Net/MessageList.h"
#include "player/VirtrialPart.h"

void Net_OnMsgId_Virtrial_UpdateToClient(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const std::int64_t week = reader.inputUInt();
    VirtrialPart::Kinds kinds;
    for (VirtrialPart::Kind& kind : kinds) {
        const std::int64_t left = reader.inputUInt();
        if (left > 1'000'000) reader.fail();
        kind.leftTimes = static_cast<int>(left);
    }
    for (std::size_t place = 0; place < MAX_VIRTRIAL_LEN; ++place)
        for (VirtrialPart::Kind& kind : kinds) {
            const int stars = reader.inputChar() - '0';
            if (stars < 0 || stars > 3) reader.fail();
            kind.flags[place] = stars;
        }
    if (week > 7) reader.fail();
    if (reader.failed()) return;
    player.getVirtrialPart()->update(static_cast<int>(week), kinds);
    Home_RefreshTip("VirtrialAll");
}
