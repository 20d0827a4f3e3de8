// How a player logs in, leaves and pays differs between platforms; this switch hides it.
#pragma once

enum Platform : int {
    Platform_WIN,             // straight to the chosen server, with the name from the account box
    Platform_UNUSECHANNELSDK, // the platform's login, then an HTTP check of its session
    Platform_USECHANNELSDK    // a distribution channel's service
};

void ThirdPartSDK_Init(int platform); // another value changes nothing: WIN, without analytics
void ThirdPartSDK_SetCallFunction();  // where the platform's answers go
void ThirdPartSDK_Login();
void ThirdPartSDK_Logout(); // ends on the login screen
void ThirdPartSDK_AccountSwitch();
void ThirdPartSDK_CheckLogin();
void ThirdPartSDK_Pay(int rechargeId);
void ThirdPartSDK_ShutDown();

void ThirdPartSDK_ReturnToLogin(); // the end of every logout: nothing of the account stays
