#include "player/Net.h"
#include "core/Scheduler.h"
#include "ui/UIManager.h"
#include <algorithm>

RunState<NetState> Net;

void Net_Send(const CLgcOBuff& message) {
    if (Net->gameNetClient) Net->gameNetClient->sendData(message);
}

void Net_Ask(const CLgcOBuff& message) {
    UIManager_Show("Loading");
    Net_Send(message);
}

bool AskOnce::isWaiting() const {
    // A text in place of a reply doesn't say which request it refuses. It may be an earlier one, so the wait
    // ends only when the server has handled this one, too.
    const bool isRefused = number <= std::min(Net->refusedRequest, Net->handledRequest);
    const bool replyMayCome = Net->gameNetClient && Net->gameNetClient->didConnected() && !isRefused;
    return replyMayCome && quillo_tick() < waitsUntil;
}

void AskOnce::ask(const std::function<void()>& request) {
    // Longest wait for the reply, in microseconds. After that the request may be sent again. This matters
    // only if the server still sends other messages: if it sends nothing at all, the connection is closed
    // earlier.
    constexpr std::int64_t timeout = 30'000'000;
    if (isWaiting()) return UIManager_Show("Loading");
    waitsUntil = quillo_tick() + timeout;
    request();
    // Asks for the server's time, only to learn when the server has handled `request`: it replies in the
    // order of the requests, and repeats the tag.
    number = ++Net->lastRequest;
    Net_Send(LgcOBuff_New(MsgId_Lgc_Entity_NowTime).outputShort(number));
}
