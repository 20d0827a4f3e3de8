#include "server/Shop.h"
#include "core/Clock.h"
#include "game/Scp/Scp.h"
#include <algorithm>

namespace {
constexpr int hour = 3600;
bool opensByChance(int kind) { return kind == ShopType_Mystery || kind == ShopType_Secret; }

// Special goods are named one by one, ordinary ones in shelves of six.
ShopShelf::Goods draw(Caller& caller, std::span<const int> rows, bool ordinary) {
    constexpr int shelf = 6;
    const int number = rows[static_cast<std::size_t>(caller.random(0, static_cast<int>(rows.size()) - 1))];
    return {ordinary ? shelf * number - caller.random(0, shelf - 1) : number};
}

void fillShelf(Caller& caller, int kind) {
    ShopShelf& shelf = caller.account.of<Shops>().shelves[static_cast<std::size_t>(kind)];
    shelf.goods.clear();
    shelf.filledAt = caller.now();
    const CfgRow* row = GetEntry(cfg_shoppro, 1000 + kind);
    if (!row) return;
    const auto special = row->getList("SpecialItemId"), ordinary = row->getList("OrdinaryItemId");
    if (kind == ShopType_Arena || kind == ShopType_Xian) { // all that there is, each once
        for (const int id : special)
            if (shelf.goods.size() < 12 &&
                std::ranges::find(shelf.goods, id, &ShopShelf::Goods::row) == shelf.goods.end())
                shelf.goods.push_back({id});
        return;
    }
    const int specials = kind == ShopType_Hacker ? 2 : 4;
    for (int i = 0; i < specials && !special.empty(); ++i)
        shelf.goods.push_back(draw(caller, special, false));
    for (int i = 0; i < specials * 2 && !ordinary.empty(); ++i)
        shelf.goods.push_back(draw(caller, ordinary, true));
}

// The common shop has new goods at these hours.
std::int64_t lastDelivery(std::int64_t now) {
    const std::int64_t day = startOfDay(now);
    for (const int at : {21, 18, 12, 9})
        if (now >= day + at * hour) return day + at * hour;
    return day - 3 * hour;
}

void passTime(Caller& caller) {
    auto& shelves = caller.account.of<Shops>().shelves;
    const std::int64_t now = caller.now(), regain = GetConfig("InterStoreRecoverCD", 2 * hour);
    for (int kind = ShopType_Hacker; kind <= ShopType_Xian; ++kind) {
        ShopShelf& shelf = shelves[static_cast<std::size_t>(kind)];
        const std::int64_t due = kind == ShopType_Hacker ? lastDelivery(now) : startOfDay(now);
        if (shelf.goods.empty() || shelf.filledAt < due) fillShelf(caller, kind);
        if (shelf.refreshesSince == 0) shelf.refreshesSince = now;
        for (; shelf.freeRefreshes < 3 && now - shelf.refreshesSince >= regain; ++shelf.freeRefreshes)
            shelf.refreshesSince += regain;
        if (shelf.freeRefreshes == 3) shelf.refreshesSince = now;
    }
}

std::int64_t cooldown(Caller& caller, const ShopShelf& shelf) {
    if (shelf.freeRefreshes >= 3) return 0;
    return std::max<std::int64_t>(0, shelf.refreshesSince + GetConfig("InterStoreRecoverCD", 2 * hour) -
                                         caller.now());
}

void enter(Caller& caller) {
    passTime(caller);
    const auto& shelves = caller.account.of<Shops>().shelves;
    const auto left = [&](int kind) {
        return std::max<std::int64_t>(0, shelves[static_cast<std::size_t>(kind)].closesAt - caller.now());
    };
    CLgcOBuff out = CLgcOBuff().outputMsgHead(MsgId_Store_UpdateToClient);
    out.outputByte(shelves[ShopType_Hacker].freeRefreshes < 3)
        .outputUInt(caller.now()); // 0: the next one is free
    out.outputUInt(left(ShopType_Mystery)).outputUInt(left(ShopType_Secret));
    for (int kind = ShopType_Hacker; kind <= ShopType_Xian; ++kind) {
        const ShopShelf& shelf = shelves[static_cast<std::size_t>(kind)];
        out.outputUInt(static_cast<std::int64_t>(shelf.goods.size()));
        std::int64_t index = 0;
        for (const ShopShelf::Goods& goods : shelf.goods) {
            const CfgRow& row = *GetEntry(cfg_shopgrop, goods.row);
            out.outputUInt(++index).outputUInt(row.getInt("ItemId")).outputUInt(row.getInt("ItemNumber"));
            out.outputByte(row.getInt("PayType")).outputUInt(row.getInt("SellPrice")).outputByte(goods.sold);
        }
        if (opensByChance(kind)) out.outputUInt(shelf.freeRefreshes).outputUInt(cooldown(caller, shelf));
    }
    caller.send(out);
}

void tell(Caller& caller, const Account& told) {
    if (caller.account.of<Shops>() != told.of<Shops>()) enter(caller);
}

ShopShelf* shelfOf(Caller& caller, int kind) {
    if (kind < ShopType_Hacker || kind > ShopType_Xian) return nullptr;
    passTime(caller);
    return &caller.account.of<Shops>().shelves[static_cast<std::size_t>(kind)];
}

void reply(Caller& caller, int message, bool done, int kind) {
    caller.tell();
    caller.send(LgcOBuff_New(message).outputByte(done).outputByte(kind));
}

void refresh(Caller& caller, CLgcIBuff& reader) {
    static constexpr const char* names[] = {"", "Common", "Inter", "Senior", "Arena", "Xian"};
    const int kind = reader.inputByte();
    ShopShelf* shelf = reader.failed() ? nullptr : shelfOf(caller, kind);
    if (!shelf) return;
    const bool free = shelf->freeRefreshes > (kind == ShopType_Hacker ? 2 : 0) && kind < ShopType_Arena;
    const bool done =
        free ||
        caller.account.take(GoodsId_Diamond, GetConfig(std::string("StoreRefreshMoney") + names[kind], 10));
    if (free) --shelf->freeRefreshes;
    if (done)
        fillShelf(caller, kind);
    else
        caller.refuse(4010);
    reply(caller, MsgId_RequestRefreshStore, done, kind);
}

void buy(Caller& caller, CLgcIBuff& reader) {
    static constexpr struct {
        int item, refusal;
    } currencies[] = {{GoodsId_Diamond, 4010}, {GoodsId_Gold, 4008}, {0, 5063}, {GoodsId_SuperCoin, 5064}};
    const int kind = reader.inputByte();
    const std::int64_t index = reader.inputUInt();
    ShopShelf* shelf = reader.failed() ? nullptr : shelfOf(caller, kind);
    if (!shelf) return;
    bool done = false;
    if (index >= 1 && index <= static_cast<std::int64_t>(shelf->goods.size())) {
        ShopShelf::Goods& goods = shelf->goods[static_cast<std::size_t>(index - 1)];
        const CfgRow& row = *GetEntry(cfg_shopgrop, goods.row);
        const auto& currency = currencies[std::clamp(row.getInt("PayType"), 0, 3)];
        const int price = row.getInt("SellPrice");
        int& honour = caller.account.attrs[Player_God_Honour];
        done = !goods.sold && (currency.item ? caller.account.take(currency.item, price) : honour >= price);
        if (done && !currency.item) honour -= price;
        if (done) caller.account.give(row.getInt("ItemId"), row.getInt("ItemNumber"));
        if (!done && !goods.sold) caller.refuse(currency.refusal);
        goods.sold |= done;
    }
    reply(caller, MsgId_RequestBuyGoods, done, kind);
}

void tellCooldown(Caller& caller, CLgcIBuff& reader) {
    const int kind = reader.inputByte();
    if (const ShopShelf* shelf = reader.failed() ? nullptr : shelfOf(caller, kind))
        caller.send(LgcOBuff_New(MsgId_RequestRegainCD)
                        .outputUInt(opensByChance(kind) ? cooldown(caller, *shelf) : 0)
                        .outputByte(kind));
}

// What is only good for selling.
void sellGoods(Caller& caller, CLgcIBuff&) {
    CLgcOBuff answer = LgcOBuff_New(MsgId_RequestSellGoods);
    answer.outputUInt(0);
    for (const int id : {2001, 2002, 2003}) {
        const int count = caller.account.count(id);
        caller.account.take(id, count);
        caller.account.give(GoodsId_Gold, GetEntry(cfg_leechdom, id)->getInt("GainGold") * count);
        answer.outputUInt(count);
    }
    caller.tell();
    caller.send(answer);
}

void fill(Account& account, AccountKind kind) {
    if (kind != AccountKind::Friendly) return;
    account.attrs[Player_God_Honour] = 2400;
    account.attrs[Player_God_SuperCoin] = 1800;
    account.of<Shops>().shelves[ShopType_Hacker].freeRefreshes = 3;
}
} // namespace

int Shop_OpenByChance(Caller& caller) {
    const int level = caller.account.attr(Player_God_Level), luck = caller.random(1, 100);
    const int kind = level < GetConfig("InterStoreDropLevel", 20) || luck > 5 ? 0
                     : luck > 3                                               ? ShopType_Secret
                                                                              : ShopType_Mystery;
    if (kind == 0) return 0;
    caller.account.of<Shops>().shelves[static_cast<std::size_t>(kind)].closesAt =
        caller.now() + GetConfig("InterStoreLast", hour);
    caller.tell();
    return kind;
}

extern const ServerFeature Server_Shop{.requests = {{MsgId_RequestRefreshStore, refresh},
                                                    {MsgId_RequestBuyGoods, buy},
                                                    {MsgId_RequestRegainCD, tellCooldown},
                                                    {MsgId_RequestSellGoods, sellGoods}},
                                       .enter = enter,
                                       .tell = tell,
                                       .fill = fill};
