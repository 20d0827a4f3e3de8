// Login, logout and payment, which work differently on each platform. These functions call those of the
// current platform, so their callers needn't know it.
#pragma once

enum Platform : int {
    Platform_WIN,             // no login service: the player enters his name in the game (AccountManage.h)
    Platform_UNUSECHANNELSDK, // the platform's login; an HTTP request checks the session (PlatformNet.h)
    Platform_USECHANNELSDK    // the service of an app store (ChannelSdk.h)
};

// Chooses the platform, and turns analytics on for all but Platform_WIN. Ignores an unknown value: then
// Platform_WIN stays chosen.
void ThirdPartSDK_Init(int platform);
void ThirdPartSDK_SetCallFunction(); // sets the callbacks for the results of logins and payments
void ThirdPartSDK_Login();
void ThirdPartSDK_Logout(); // returns to the login screen
void ThirdPartSDK_AccountSwitch();
void ThirdPartSDK_CheckLogin();
void ThirdPartSDK_Pay(int rechargeId);
void ThirdPartSDK_ShutDown();

// The last step of every logout: ends the game connection, clears all data of the account, and opens the
// login screen.
void ThirdPartSDK_ReturnToLogin();
