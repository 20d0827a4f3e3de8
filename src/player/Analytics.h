// Reports the player's actions to an analytics service. This is a stand-in that only writes the reports to
// the log. Analytics_SetState() switches reporting on and off. Incomplete reports (an empty text, an amount
// of 0) are dropped.
#pragma once
#include <string>

struct AnalyticsAccount {
    std::string id, name;
    int lv = 0;
    std::string server;
};
struct AnalyticsCharge {
    std::string id, name; // order id, product name
    int money = 0, diamonds = 0;
    std::string currency = "CNY", way = "unknow";
};

void Analytics_SetState(bool on);
void Analytics_SetAccount(const AnalyticsAccount& account);
void Analytics_SetLevel(int level);
void Analytics_MissBegin(const std::string& mission);
void Analytics_MissCompleted(const std::string& mission);
void Analytics_MissFailed(const std::string& mission, const std::string& reason);
void Analytics_ChargeRequest(const AnalyticsCharge& charge);
void Analytics_ChargeSuccess(const std::string& orderId);
void Analytics_Reward(int diamonds, const std::string& reason);
void Analytics_RewardOfGift(int giftId); // reports the diamonds of a gift, a row of cfg_giftreward
void Analytics_Purchase(const std::string& item, int count, int price);
void Analytics_Use(const std::string& item, int count);

const char* Analytics_GetMissName(int battleType);
std::string Analytics_GetGoodsName(int itemId); // "" if there is no such item
