// Login and logout through the login service of the platform on which the game runs (PlatformManager.h).
#pragma once

enum SDKStatus : int {
    SDKStatus_SUCCESS = 1,
    SDKStatus_LOGIN_ERROR,
    SDKStatus_LOGINOUT_ERROR,
    SDKStatus_UNKNOWN_ERROR
};

void PlatformNet_Login();
void PlatformNet_Logout();
void PlatformNet_RequestPay(int rechargeId);

// Callbacks with which PlatformManager reports the result of a login or logout (SDKStatus).
void PlatformNet_LoginStatus(int status);
void PlatformNet_LoginoutStatus(int status);
void PlatformNet_Exit();  // called when the login service's window has closed: hides the Loading overlay
void PlatformNet_Retry(); // repeats the last login or logout if it failed
