// Login, account switch and payment through the service of an app store, which the code calls a channel.
#pragma once
#include <string_view>

int Channel2pid(std::string_view channelId); // the partner id of an app store

void ChannelSdk_Init();
void ChannelSdk_SetCallFunction(); // sets the callbacks for the service's results
void ChannelSdk_Login();           // only reconnects if a user is already logged in
void ChannelSdk_Logout();
void ChannelSdk_AccountSwitch(); // the new account connects without passing the login screen
void ChannelSdk_CheckLogin();
void ChannelSdk_Pay(int rechargeId);
void ChannelSdk_ShutDown();
