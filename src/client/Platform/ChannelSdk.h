// Login, account switch and payment through the service of an app store, which the code calls a channel.
#pragma once
#include <string_view>

int Channel2pid(std::string_view channelId); // the partner id of an app store

void ChannelSdk_Init();
void ChannelSdk_SetCallFunction(); // sets the callbacks for the results of logins and payments
// Logs in through the app store's service. If a user is already logged in there, only connects to the game
// server again, after a failed connection.
void ChannelSdk_Login();
void ChannelSdk_Logout();
void ChannelSdk_AccountSwitch(); // the new account enters the game without a tap on the login screen
void ChannelSdk_CheckLogin();
void ChannelSdk_Pay(int rechargeId);
void ChannelSdk_ShutDown();
