// Restores the player's stamina one point at a time, and sells stamina.
#include "game/Stamina.h"
#include "server/Feature.h"
#include "server/Item.h"

namespace {
// Adds the stamina that has recovered since the last call. Player_God_RestoreStaTime is the time when the
// last point was added, or 0 while stamina is full.
void recover(Caller& caller) {
    const int interval = Stamina_Interval(), now = static_cast<int>(caller.now());
    int &stamina = caller.account.attrs[Player_God_Stamina],
        &last = caller.account.attrs[Player_God_RestoreStaTime];
    const int missing = Stamina_Full(caller.account.attr(Player_God_Level)) - stamina;
    if (missing <= 0) {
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
    const int bought = account.attr(Player_God_BuyStaminaNum), amount = Stamina_PerPurchase(),
              price = Stamina_Price(bought);
    if (price == 0 || Stamina_PurchasesPerDay(account.attr(Player_God_VipLevel)) <= bought)
        return answer(VipLimit);
    if (!hasRoomFor(account, {{GoodsId_Stamina, amount}})) return answer(Full);
    if (!account.take(GoodsId_Diamond, price)) return caller.refuse(2014);
    ++account.attrs[Player_God_BuyStaminaNum];
    account.give(GoodsId_Stamina, amount);
    caller.sendChanges();
    answer(Bought);
}
} // namespace

extern const ServerFeature Server_Stamina{
    .requests = {{MsgId_Lgc_Entity_BuyStamina, buy}}, .enter = recover, .eachSecond = eachSecond};
