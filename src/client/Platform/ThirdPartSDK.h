// Login, logout and payment on the current platform. The callers don't need to know which platform it is.
#pragma once

enum Platform : int {
    Platform_WIN,             // no login service: the server gets the name from the account box
    Platform_UNUSECHANNELSDK, // the platform's login service, then an HTTP check of its session
    Platform_USECHANNELSDK    // the service of an app store, see ChannelSdk.h
};

void ThirdPartSDK_Init(int platform); // ignores unknown values: the platform stays WIN, without analytics
void ThirdPartSDK_SetCallFunction();  // sets the callbacks for the platform's results
void ThirdPartSDK_Login();
void ThirdPartSDK_Logout(); // returns to the login screen
void ThirdPartSDK_AccountSwitch();
void ThirdPartSDK_CheckLogin();
void ThirdPartSDK_Pay(int rechargeId);
void ThirdPartSDK_ShutDown();

void ThirdPartSDK_ReturnToLogin(); // the last step of every logout: clears all data of the account
