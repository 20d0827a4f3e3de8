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
    // Longest wait for the reply, in microseconds. After that the request may be sent again. This matters
    // only if the server still sends other messages: if it sends nothing at all, the connection is closed
    // earlier.
    constexpr std::int64_t timeout = 30'000'000;
    const bool replyMayCome =
        Net->gameNetClient && Net->gameNetClient->didConnected() && replyLossCount == Net->replyLossCount;
    if (replyMayCome && quillo_tick() < waitsUntil) return UIManager_Show("Loading");
    waitsUntil = quillo_tick() + timeout;
    replyLossCount = Net->replyLossCount;
    request();
}
