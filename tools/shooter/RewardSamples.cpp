#include "client/SignIn/SignPrizes.h"
#include "Samples.h"

static const Sample signedDay("SignInSuccess", [] { SignInSuccess_InitData({{1025, 5}}); });
static const Sample vipShare("OnlyVipReward", [] { OnlyVipReward_InitData({{4998, 20}}); });
static const Sample doubled("VIPDoublePrize", [] { VIPDoublePrize_InitData({{1025, 5}}); });
static const Sample loyalty("AccumuReward", [] {
    AccumuReward_InitData({{4998, 50}, {4999, 20000}, {2005, 2}});
});
