// Login and logout through the platform's manager, and the callbacks for its results.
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

// Called by PlatformManager.
void PlatformNet_LoginStatus(int status);
void PlatformNet_LoginoutStatus(int status);
void PlatformNet_Exit(); // hides the Loading overlay when the login service's window has closed
void PlatformNet_Retry();
