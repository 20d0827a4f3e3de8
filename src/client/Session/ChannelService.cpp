#include "client/Session/ChannelService.h"
#include "core/Scheduler.h"
#include <utility>

RunState<ChannelServiceState> ChannelService;

static void sendResult(int result) {
    scheduleOnce(0, [result] {
        const std::string identity = "channel|{\"ret\":1,\"userid\":\"" + ChannelService->account + "\"}";
        const bool isLoggedIn =
            result == ChannelResult_LoginSuccess || result == ChannelResult_AccountSwitchSuccess;
        ChannelService->loggedIn = isLoggedIn;
        if (ChannelService->onUserResult) ChannelService->onUserResult(result, isLoggedIn ? identity : "");
    });
}

void ChannelService_Start(const std::string&, const std::string&, const std::string&, const std::string&) {
    sendResult(ChannelResult_InitSuccess);
}

void ChannelService_Login() {
    if (!std::exchange(ChannelService->ignoresNextLogin, false)) sendResult(ChannelResult_LoginSuccess);
}

void ChannelService_Pay(ChannelPayment payment) {
    ChannelService->payments.push_back(std::move(payment));
    scheduleOnce(0, [] { ChannelService->onPayResult(ChannelPayResult_Success); });
}

bool ChannelService_Call(std::string_view function) {
    if (!ChannelService->functions.contains(function)) return false;
    if (function == "accountSwitch") sendResult(ChannelResult_AccountSwitchSuccess);
    if (function == "logout") {
        ChannelService->ignoresNextLogin = true;
        sendResult(ChannelResult_LogoutSuccess);
    }
    return true;
}
