#include "client/SignIn/SignPrizes.h"
#include "Samples.h"

static const Sample signedDay("SignInSuccess", [] { SignPrizes_Fill("SignInSuccess", {{1025, 5}}); });
static const Sample vipShare("OnlyVipReward", [] { SignPrizes_Fill("OnlyVipReward", {{4998, 20}}); });
static const Sample doubled("VIPDoublePrize", [] { SignPrizes_Fill("VIPDoublePrize", {{1025, 5}}); });
static const Sample loyalty("AccumuReward", [] {
    SignPrizes_Fill("AccumuReward", {{4998, 50}, {4999, 20000}, {2005, 2}});
});
