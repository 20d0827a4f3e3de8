// Simulates the service of an app store (a "channel") for accounts and payments, which doesn't exist here. It
// answers in the next frame. The first login after a logout gets no answer, as if the player had closed the
// service's window.
#pragma once
#include "client/Session/Settings.h"
#include "ui/AccountState.h"
#include <functional>
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <vector>

enum ChannelResult {
    ChannelResult_InitSuccess,
    ChannelResult_LoginSuccess,
    ChannelResult_LoginFailed,
    ChannelResult_AccountSwitchSuccess,
    ChannelResult_LogoutSuccess
};

enum ChannelPayResult {
    ChannelPayResult_InitSuccess,
    ChannelPayResult_Success,
    ChannelPayResult_Cancelled,
    ChannelPayResult_Failed,
    ChannelPayResult_NetworkError,
    ChannelPayResult_ProductIncomplete
};
using ChannelPayment = std::map<std::string, std::string>;

struct ChannelServiceState {
    std::string channelId = "000116", account = Settings.account;
    // Names that ChannelService_Call() accepts.
    std::set<std::string, std::less<>> functions = {"logout", "accountSwitch", "showToolBar"};
    std::function<void(int result, const std::string& message)> onUserResult;
    std::function<void(int result)> onPayResult;
    std::vector<ChannelPayment> payments; // all requested payments
    bool loggedIn = false, ignoresNextLogin = false;
};
extern RunState<ChannelServiceState> ChannelService;

void ChannelService_Start(const std::string& appKey, const std::string& appSecret,
                          const std::string& privateKey, const std::string& oauthLoginServer);
void ChannelService_Login();
void ChannelService_Pay(ChannelPayment payment);
bool ChannelService_Call(std::string_view function); // returns false if the service has no such function
