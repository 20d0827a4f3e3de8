#include "player/Analytics.h"
#include "core/Log.h"
#include "game/GameDef.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "ui/AccountState.h"
#include <algorithm>

namespace {
struct AnalyticsState {
    bool isOn = false;
};
RunState<AnalyticsState> Analytics;

bool missing(const Value& value) { return value.isText() && value.text().empty(); }
Value zeroAsMissing(int number) { return number ? Value(number) : Value(""); }

template <class... T>
bool report(const char* event, const T&... values) {
    const Value::List fields = {Value(values)...};
    const bool isComplete = std::none_of(fields.begin(), fields.end(), missing);
    if (Analytics->isOn && isComplete) Log_Print(LogLevel_Info, std::string("Analytics: ") + event, fields);
    return isComplete || !Analytics->isOn;
}
} // namespace

void Analytics_SetState(bool on) { Analytics->isOn = on; }

void Analytics_SetAccount(const AnalyticsAccount& account) {
    if (!report("account", account.id, account.name, zeroAsMissing(account.lv), account.server))
        Log_PrintEmphasis("Analytics_SetAccount: incomplete", account.id, account.name, account.lv,
                          account.server);
}
void Analytics_SetLevel(int level) { report("level", level); }
void Analytics_MissBegin(const std::string& mission) { report("mission begun", mission); }
void Analytics_MissCompleted(const std::string& mission) { report("mission completed", mission); }
void Analytics_MissFailed(const std::string& mission, const std::string& reason) {
    report("mission failed", mission, reason);
}
void Analytics_ChargeRequest(const AnalyticsCharge& charge) {
    if (!report("charge requested", charge.id, charge.name, zeroAsMissing(charge.money), charge.currency,
                zeroAsMissing(charge.diamonds), charge.way))
        Log_PrintEmphasis("Analytics_ChargeRequest: incomplete", charge.id, charge.name, charge.money,
                          charge.diamonds);
}
void Analytics_ChargeSuccess(const std::string& orderId) { report("charged", orderId); }
void Analytics_Reward(int diamonds, const std::string& reason) {
    if (diamonds != 0) report("diamonds granted", diamonds, reason);
}
void Analytics_RewardOfGift(int giftId) {
    if (const CfgRow* gift = GetEntry(cfg_giftreward, giftId))
        Analytics_Reward(gift->getInt("GainDiamond"), gift->getText("Name"));
}
void Analytics_Purchase(const std::string& item, int count, int price) {
    report("item bought", item, count, price);
}
void Analytics_Use(const std::string& item, int count) { report("item used", item, count); }

const char* Analytics_GetMissName(int battleType) {
    switch (battleType) {
    case BATTLE_TYPE::Normal:
        return "普通关卡";
    case BATTLE_TYPE::Elite:
        return "精英关卡";
    case BATTLE_TYPE::Strong:
        return "强势来袭";
    case BATTLE_TYPE::Limits:
        return "极限挑战";
    case BATTLE_TYPE::Goddess:
        return "女神秘室";
    case BATTLE_TYPE::FORTFIELD:
        return "进击据点";
    case BATTLE_TYPE::Occupy:
        return "占领节点";
    case BATTLE_TYPE::ProtectXian:
        return "守护锡安";
    default:
        return "未知任务";
    }
}

std::string Analytics_GetGoodsName(int itemId) {
    if (const auto* hero = findRow<HeroRow>(itemId)) return hero->Name;
    if (const auto* item = findRow<LeechdomRow>(itemId)) {
        const bool isFragment = item->Type == GoodsType_CardChip || item->Type == GoodsType_EquipmentChip ||
                                item->Type == GoodsType_MaterialChip;
        return item->Name + (isFragment ? "碎片" : "");
    }
    Log_PrintEmphasis("Analytics_GetGoodsName: no item", itemId);
    return "";
}
