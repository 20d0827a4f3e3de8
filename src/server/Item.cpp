// Items in the bag: combining, using and selling them.
#include "server/Item.h"
#include "core/ReadId.h"
#include "game/Recipe.h"
#include "game/Scp/Rows.h"
#include "game/Stamina.h"
#include "server/Feature.h"
#include <algorithm>
#include <limits>

bool hasRoomFor(const Account& account, const std::vector<ItemCount>& goods) {
    std::int64_t addedStamina = 0;
    for (const ItemCount& item : goods)
        if (item.id == GoodsId_Stamina) addedStamina += item.count;
    return addedStamina == 0 || account.attr(Player_God_Stamina) + addedStamina <= Stamina_Max();
}

void giveMultiplied(Account& account, int itemId, int each, int count) {
    constexpr std::int64_t most = std::numeric_limits<int>::max();
    account.give(itemId, static_cast<int>(std::min(std::int64_t{each} * count, most)));
}

static void combine(Caller& caller, CLgcIBuff& reader) {
    const int target = reader.inputInt();
    if (reader.failed()) return;
    Account& account = caller.account;
    const auto taken = Recipe_ItemsNeeded(target, 1, [&](int id) { return account.count(id); });
    if (taken) {
        for (const auto& [id, count] : *taken) account.take(id, count);
        account.give(target, 1);
        caller.sendChanges();
    }
    caller.send(LgcOBuff_New(MsgId_Item_Combine).outputByte(taken.has_value()).outputInt(target));
}

// Uses all items, or none if one of them can't be used or if they contain more stamina than the player can
// store.
static bool use(Caller& caller, const std::vector<ItemCount>& items) {
    Account& account = caller.account;
    std::int64_t stamina = 0;
    for (const ItemCount& item : items) {
        const auto* row = findRow<LeechdomRow>(item.id);
        if (!row || row->UseType == 1 || item.count <= 0 || account.count(item.id) < item.count ||
            account.attr(Player_God_Level) < row->LevelLimit)
            return false;
        stamina += std::int64_t{row->GainStamina} * item.count;
    }
    if (stamina > 0 && account.attr(Player_God_Stamina) + stamina > Stamina_Max()) {
        caller.refuse(3033);
        return false;
    }
    for (const ItemCount& item : items) {
        const auto& row = *findRow<LeechdomRow>(item.id);
        // Fails if `items` lists the same item twice and the account hasn't enough for both.
        if (!account.take(item.id, item.count)) return false;
        for (const auto& [gain, each] : {std::pair{GoodsId_Gold, row.GainGold},
                                         {GoodsId_CardExp, row.GainCardExp},
                                         {GoodsId_ActorExp, row.GainActorExp},
                                         {GoodsId_Stamina, row.GainStamina}})
            giveMultiplied(account, gain, each, item.count);
    }
    return true;
}

static void useItems(Caller& caller, CLgcIBuff& reader) {
    constexpr std::size_t bytesPerEntry = 8;
    std::vector<ItemCount> items(
        static_cast<std::size_t>(reader.checkCount(reader.inputInt(), bytesPerEntry)));
    for (ItemCount& item : items) {
        item.id = readId(reader);
        item.count = reader.inputInt();
    }
    if (reader.failed()) return;
    const bool used = use(caller, items);
    caller.sendChanges();
    CLgcOBuff reply = LgcOBuff_New(MsgId_Item_UseItem);
    reply.outputByte(used).outputInt(used ? static_cast<int>(items.size()) : 0);
    if (used)
        for (const ItemCount& item : items) reply.outputInt(item.id).outputInt(item.count);
    caller.send(reply);
}

static void sell(Caller& caller, CLgcIBuff& reader) {
    const int id = reader.inputInt(), count = reader.inputInt();
    if (reader.failed()) return;
    const auto* row = findRow<LeechdomRow>(id);
    const bool sold = row && count > 0 && caller.account.take(id, count);
    if (sold) giveMultiplied(caller.account, GoodsId_Gold, row->Price, count);
    caller.sendChanges();
    caller.send(LgcOBuff_New(MsgId_Item_Sell).outputByte(sold).outputInt(id).outputInt(count));
}

// Gives two sample accounts more materials. With those of SamplePlayers.cpp, the player can make two pieces
// of equipment, and item 5301, for which he must first make the ingredients.
static void fill(Account& account, AccountKind kind) {
    if (kind != AccountKind::Played && kind != AccountKind::Strong) return;
    account.give({{5301, 1}, {5002, 24}, {5003, 12}, {5005, 9}, {5007, 6}, {5008, 7}, {5102, 2}, {11002, 8}});
}

extern const ServerFeature Server_Item{
    .requests = {{MsgId_Item_Combine, combine}, {MsgId_Item_UseItem, useItems}, {MsgId_Item_Sell, sell}},
    .fill = fill};
