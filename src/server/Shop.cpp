#include "server/Shop.h"
#include "core/Clock.h"
#include "game/Scp/Scp.h"
#include "game/Shop.h"
#include "server/Item.h"
#include <algorithm>
#include <utility>

namespace {
constexpr int hour = 3600, maxFreeRefreshes = 3;
constexpr int shopClosedText = 5067; // a row of cfg_string
bool opensByChance(int kind) { return kind == ShopType_Mystery || kind == ShopType_Secret; }

// Adds a random offer of an item that the shop isn't offering yet. For special goods, `rows` lists the
// possible rows of cfg_shopgrop. For ordinary goods it lists groups of six rows: group 1 is rows 1 to 6,
// group 2 is rows 7 to 12.
void addOffer(Caller& caller, std::vector<ShopShelf::Goods>& goods, std::span<const int> rows,
              bool isOrdinary) {
    constexpr int groupSize = 6, tries = 50;
    const auto itemOf = [](int row) { return GetEntry(cfg_shopgrop, row)->getInt("ItemId"); };
    for (int i = 0; i < tries && !rows.empty(); ++i) {
        const int number = rows[caller.random(0, static_cast<int>(rows.size()) - 1)];
        const int row = isOrdinary ? groupSize * number - caller.random(0, groupSize - 1) : number;
        if (std::ranges::any_of(goods, [&](const auto& other) { return itemOf(other.row) == itemOf(row); }))
            continue;
        return goods.push_back({row});
    }
}

void fillShelf(Caller& caller, int kind) {
    ShopShelf& shelf = caller.account.of<Shops>().shelves[kind];
    shelf.goods.clear();
    shelf.filledAt = caller.now();
    const CfgRow* row = GetEntry(cfg_shoppro, 1000 + kind);
    if (!row) return;
    const bool isCommon = kind == ShopType_Hacker,
               isModeShop = kind == ShopType_Arena || kind == ShopType_Xian;
    const int specials = isCommon ? 2 : isModeShop ? 12 : 4, ordinary = isModeShop ? 0 : 2 * specials;
    for (int i = 0; i < specials; ++i) addOffer(caller, shelf.goods, row->getList("SpecialItemId"), false);
    for (int i = 0; i < ordinary; ++i) addOffer(caller, shelf.goods, row->getList("OrdinaryItemId"), true);
}

// Returns when the shop last got new goods: the common shop at each of the hours below, the shops of arena
// and gauntlet at 21:00 only, and the others at midnight.
std::int64_t lastDelivery(std::int64_t now, int kind) {
    if (opensByChance(kind)) return startOfDay(now);
    for (const int at : {21, 18, 12, 9})
        if (now >= timeAtHour(now, at) && (kind == ShopType_Hacker || at == 21)) return timeAtHour(now, at);
    return timeAtHour(now, -3);
}

// The mystery shop is always open from a certain level on, and the secret shop from a certain VIP level on.
// Other players can use them only for a while after finding them.
bool isOpen(const Caller& caller, int kind) {
    const Account& account = caller.account;
    const int level = account.attr(kind == ShopType_Secret ? Player_God_VipLevel : Player_God_Level);
    return !opensByChance(kind) || level >= Shop_OpenLevel(kind) ||
           account.of<Shops>().shelves[kind].closesAt > caller.now();
}

std::int64_t refreshInterval(int kind) {
    return GetConfig(kind == ShopType_Secret ? "SeniorStoreRecoverCD" : "InterStoreRecoverCD", 2 * hour);
}

void addFreeRefreshes(ShopShelf& shelf, std::int64_t interval, std::int64_t now) {
    if (shelf.refreshesSince == 0) shelf.refreshesSince = now;
    while (shelf.freeRefreshes < maxFreeRefreshes && now - shelf.refreshesSince >= interval) {
        ++shelf.freeRefreshes;
        shelf.refreshesSince += interval;
    }
    if (shelf.freeRefreshes == maxFreeRefreshes) shelf.refreshesSince = 0;
}

void passTime(Caller& caller) {
    auto& shelves = caller.account.of<Shops>().shelves;
    const std::int64_t now = caller.now();
    for (int kind = ShopType_Hacker; kind <= ShopType_Xian; ++kind) {
        ShopShelf& shelf = shelves[kind];
        // Turns closesAt into a time: fill() has set it to a duration, because it didn't know the time.
        if (shelf.filledAt == 0 && shelf.closesAt > 0) shelf.closesAt += now;
        if (shelf.goods.empty() || shelf.filledAt < lastDelivery(now, kind)) {
            if (kind == ShopType_Hacker && !shelf.goods.empty())
                caller.account.of<Shops>().hasNewGoods = true;
            fillShelf(caller, kind);
        }
        addFreeRefreshes(shelf, refreshInterval(kind), now);
        if (shelf.closesAt <= now) shelf.closesAt = 0;
    }
}

std::int64_t cooldown(Caller& caller, int kind) {
    const ShopShelf& shelf = caller.account.of<Shops>().shelves[kind];
    if (shelf.freeRefreshes == maxFreeRefreshes) return 0;
    return std::max<std::int64_t>(0, shelf.refreshesSince + refreshInterval(kind) - caller.now());
}

void enter(Caller& caller) {
    passTime(caller);
    const auto& shelves = caller.account.of<Shops>().shelves;
    const auto left = [&](int kind) {
        return std::max<std::int64_t>(0, shelves[kind].closesAt - caller.now());
    };
    CLgcOBuff out = CLgcOBuff().outputMsgHead(MsgId_Store_UpdateToClient);
    // The first field is 0 if the next refresh of the common shop is free, and 1 if it costs diamonds. It is
    // free only while freeRefreshes is at its maximum.
    out.outputByte(shelves[ShopType_Hacker].freeRefreshes < maxFreeRefreshes).outputUInt(caller.now());
    out.outputUInt(left(ShopType_Mystery)).outputUInt(left(ShopType_Secret));
    for (int kind = ShopType_Hacker; kind <= ShopType_Xian; ++kind) {
        const ShopShelf& shelf = shelves[kind];
        out.outputUInt(static_cast<std::int64_t>(shelf.goods.size()));
        std::int64_t index = 0;
        for (const ShopShelf::Goods& goods : shelf.goods) {
            const CfgRow& row = *GetEntry(cfg_shopgrop, goods.row);
            out.outputUInt(++index).outputUInt(row.getInt("ItemId")).outputUInt(row.getInt("ItemNumber"));
            out.outputByte(row.getInt("PayType")).outputUInt(row.getInt("SellPrice")).outputByte(goods.sold);
        }
        if (opensByChance(kind)) out.outputUInt(shelf.freeRefreshes).outputUInt(cooldown(caller, kind));
    }
    caller.send(out);
    caller.send(LgcOBuff_New(MsgId_StoreRefresh).outputByte(caller.account.of<Shops>().hasNewGoods));
}

void sendChanges(Caller& caller, const Account& lastSent) {
    if (caller.account.of<Shops>() != lastSent.of<Shops>()) enter(caller);
}

ShopShelf* shelfOf(Caller& caller, int kind) {
    if (kind < ShopType_Hacker || kind > ShopType_Xian) return nullptr;
    return &caller.account.of<Shops>().shelves[kind];
}

// Sends new goods as soon as a shop has them. The client must know them, because it buys an offer by its
// position in the list, and because the red dot on the home screen announces them.
void eachSecond(Caller& caller) {
    const Shops &current = caller.account.of<Shops>(), before = current;
    passTime(caller);
    if (current != before) caller.sendChanges();
}

void reply(Caller& caller, int message, bool done, int kind) {
    caller.sendChanges();
    caller.send(LgcOBuff_New(message).outputByte(done).outputByte(kind));
}

void refresh(Caller& caller, CLgcIBuff& reader) {
    const int kind = reader.inputByte();
    ShopShelf* shelf = reader.failed() ? nullptr : shelfOf(caller, kind);
    if (!shelf) return;
    if (!isOpen(caller, kind)) {
        caller.refuse(shopClosedText);
        return reply(caller, MsgId_RequestRefreshStore, false, kind);
    }
    const bool free =
        shelf->freeRefreshes > (kind == ShopType_Hacker ? maxFreeRefreshes - 1 : 0) && kind < ShopType_Arena;
    const bool done = free || caller.account.take(GoodsId_Diamond, Shop_RefreshPrice(kind));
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
    if (!isOpen(caller, kind)) return caller.refuse(shopClosedText);
    bool done = false;
    if (index >= 1 && index <= static_cast<std::int64_t>(shelf->goods.size())) {
        ShopShelf::Goods& goods = shelf->goods[index - 1];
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

// Sends the seconds until the next free refresh. The client asks for them when the player opens a shop.
void sendCooldown(Caller& caller, CLgcIBuff& reader) {
    const int kind = reader.inputByte();
    if (reader.failed() || !shelfOf(caller, kind)) return;
    if (kind == ShopType_Hacker) caller.account.of<Shops>().hasNewGoods = false;
    caller.send(LgcOBuff_New(MsgId_RequestRegainCD)
                    .outputUInt(opensByChance(kind) ? cooldown(caller, kind) : 0)
                    .outputByte(kind));
}

void sellGoods(Caller& caller, CLgcIBuff&) {
    CLgcOBuff answer = LgcOBuff_New(MsgId_RequestSellGoods);
    answer.outputUInt(0);
    for (const int id : Shop_Purses) {
        const int count = caller.account.count(id);
        caller.account.take(id, count);
        giveMultiplied(caller.account, GoodsId_Gold, GetEntry(cfg_leechdom, id)->getInt("GainGold"), count);
        answer.outputUInt(count);
    }
    caller.sendChanges();
    caller.send(answer);
}

void fill(Account& account, AccountKind kind) {
    if (kind != AccountKind::Played && kind != AccountKind::Strong) return;
    account.attrs[Player_God_Honour] = 2400;
    account.attrs[Player_God_SuperCoin] = 1800;
    // A duration, to which the first passTime() adds the current time.
    account.of<Shops>().shelves[ShopType_Secret].closesAt = 2 * hour;
}
} // namespace

int Shop_Find(Caller& caller) {
    FoundShop& found = caller.account.of<FoundShop>();
    int kind = std::exchange(found.kind, 0);
    const bool isUnlocked = caller.account.attr(Player_God_Level) >= GetConfig("InterStoreDropLevel", 20);
    if (kind == 0 && isUnlocked && caller.random(1, 100) <= found.chance) {
        kind = caller.random(1, 2) == 1 ? ShopType_Mystery : ShopType_Secret;
        if (isOpen(caller, kind)) return 0; // the player can go there anyway
    }
    if (kind == 0) return 0;
    caller.account.of<Shops>().shelves[kind].closesAt =
        caller.now() + GetConfig(kind == ShopType_Mystery ? "InterStoreLast" : "SeniorStoreLast", hour);
    return kind;
}

extern const ServerFeature Server_Shop{.requests = {{MsgId_RequestRefreshStore, refresh},
                                                    {MsgId_RequestBuyGoods, buy},
                                                    {MsgId_RequestRegainCD, sendCooldown},
                                                    {MsgId_RequestSellGoods, sellGoods}},
                                       .enter = enter,
                                       .sendChanges = sendChanges,
                                       .eachSecond = eachSecond,
                                       .fill = fill};
