// Login, account switch and payment through the service of an app store. The code calls an app store a
// "channel".
#pragma once
#include <string_view>

int Channel2pid(std::string_view channelId); // the partner id of an app store

void ChannelSdk_Init();
void ChannelSdk_SetCallFunction(); // sets the callbacks for the results of logins and payments
// Logs in through the app store's service. If a user is already logged in there, only reconnects to the game
// server, and only if that connection has failed.
void ChannelSdk_Login();
void ChannelSdk_Logout();
// Leaves the game and lets the player log in to the app store's service with another account. The new account
// then enters the game without a tap on the login screen.
void ChannelSdk_AccountSwitch();
void ChannelSdk_CheckLogin();
void ChannelSdk_Pay(int rechargeId);
void ChannelSdk_ShutDown();
