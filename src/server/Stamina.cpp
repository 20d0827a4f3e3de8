// Restores the player's stamina one point at a time, and sells stamina.
#include "game/Scp/Scp.h"
#include "server/Feature.h"
#include "server/Item.h"

namespace {
int capOf(const Account& account) {
    const CfgRow* row = GetEntry(cfg_upgrade, account.attr(Player_God_Level));
    return row ? row->getInt("Physical") : 0;
}

// Adds the stamina that has recovered since the last call. Player_God_RestoreStaTime is the time when the
// last point was added, or 0 while stamina is full.
void recover(Caller& caller) {
    const int interval = GetConfig("Player_RestoreStaminaInterval", 360),
              now = static_cast<int>(caller.now());
    int &stamina = caller.account.attrs[Player_God_Stamina],
        &last = caller.account.attrs[Player_God_RestoreStaTime];
    const int missing = capOf(caller.account) - stamina;
    if (missing <= 0 || interval <= 0) {
        last = 0;
    } else if (last == 0 || last > now) {
        last = now;
    } else if (const int recovered = std::min((now - last) / interval, missing); recovered > 0) {
        stamina += recovered;
        last = recovered == missing ? 0 : last + recovered * interval;
    }
}

void eachSecond(Caller& caller) {
    const std::map<int, int> before = caller.account.attrs;
    recover(caller);
    if (caller.account.attrs != before) caller.sendChanges();
}

void buy(Caller& caller, CLgcIBuff& reader) {
    enum { VipLimit = 3, Full = 4, Bought = 5 };
    if (reader.failed()) return;
    Account& account = caller.account;
    const auto answer = [&](int code) {
        caller.send(LgcOBuff_New(MsgId_Lgc_Entity_BuyStamina).outputUShort(code));
    };
    const int bought = account.attr(Player_God_BuyStaminaNum), amount = GetConfig("Buy_Stamina", 100);
    const CfgRow* vip = GetEntry(cfg_vip, account.attr(Player_God_VipLevel) + 1);
    const CfgRow* price = GetEntry(cfg_price, bought + 1);
    if (!vip || !price || vip->getInt("Stamina") <= bought) return answer(VipLimit);
    if (!hasRoomFor(account, {{GoodsId_Stamina, amount}})) return answer(Full);
    if (!account.take(GoodsId_Diamond, price->getInt("StaminaPrice"))) return caller.refuse(2014);
    ++account.attrs[Player_God_BuyStaminaNum];
    account.give(GoodsId_Stamina, amount);
    caller.sendChanges();
    answer(Bought);
}
} // namespace

extern const ServerFeature Server_Stamina{
    .requests = {{MsgId_Lgc_Entity_BuyStamina, buy}}, .enter = recover, .eachSecond = eachSecond};
