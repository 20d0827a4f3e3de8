#include "player/Net.h"
#include "core/Scheduler.h"
#include "ui/UIManager.h"

RunState<NetState> Net;

void Net_Send(const CLgcOBuff& message) {
    if (Net->gameNetClient) Net->gameNetClient->sendData(message);
}

void Net_Ask(const CLgcOBuff& message) {
    UIManager_Show("Loading");
    Net_Send(message);
}

void AskOnce::ask(const std::function<void()>& request) {
    constexpr std::int64_t patience = 30'000'000; // a silent server has been left by then
    const bool mayCome =
        Net->gameNetClient && Net->gameNetClient->didConnected() && endedWaits == Net->endedWaits;
    if (mayCome && quillo_tick() < until) return UIManager_Show("Loading");
    until = quillo_tick() + patience;
    endedWaits = Net->endedWaits;
    request();
}
