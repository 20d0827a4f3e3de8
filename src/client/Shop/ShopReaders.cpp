// Reads the server's messages about the shops. New goods come only with MsgId_Store_UpdateToClient, never
// with the reply to a request.
#include "client/Home/Home.h"
#include "client/Session/MessageList.h"
#include "client/Shop/Shop.h"
#include "core/ReadId.h"
#include "engine/Director.h"
#include "game/Scp/Rows.h"
#include "game/Shop.h"
#include "player/Analytics.h"
#include "player/ShopPart.h"
#include "ui/UIManager.h"

static std::vector<ShopGoods> readGoods(CLgcIBuff& reader) {
    constexpr std::size_t entrySize = 18;
    std::vector<ShopGoods> all(static_cast<std::size_t>(reader.checkCount(reader.inputUInt(), entrySize)));
    for (ShopGoods& goods : all) {
        goods.index = reader.inputUInt();
        goods.itemId = readId(reader);
        goods.num = readId(reader);
        goods.payType = reader.inputByte();
        goods.price = reader.inputUInt();
        goods.isSold = reader.inputByte() == 1;
    }
    return all;
}

// Redraws the shop screen after the server's reply about the shop `kind`. If this is one of the three shops
// that have tabs on the screen, switches to it.
static void show(int kind) {
    if (kind >= ShopType_Hacker && kind <= ShopType_Secret) Shop_SetCurrentShop(kind);
    Shop_Refresh();
}

void Net_OnMsgId_Shop_UpdateToClient(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int refreshFlag = reader.inputByte();
    const std::int64_t now = reader.inputUInt();
    ShopOffer shops[ShopType_Xian + 1];
    for (const int kind : {ShopType_Mystery, ShopType_Secret}) shops[kind].leftTime = reader.inputUInt();
    for (int kind = ShopType_Hacker; kind <= ShopType_Xian; ++kind) {
        shops[kind].goods = readGoods(reader);
        if (kind != ShopType_Mystery && kind != ShopType_Secret) continue;
        shops[kind].refreshCount = static_cast<int>(std::min<std::int64_t>(reader.inputUInt(), 999));
        shops[kind].timerCD = reader.inputUInt();
    }
    if (reader.failed()) return;
    ShopPart& part = *player.getShopPart();
    part.updateHackerShopGoodsInfo(now, refreshFlag, std::move(shops[ShopType_Hacker]));
    part.updateMysteryShopGoodsInfo(std::move(shops[ShopType_Mystery]));
    part.updateSecretShopGoodsInfo(std::move(shops[ShopType_Secret]));
    part.updateArenaShopGoodsInfo(std::move(shops[ShopType_Arena]));
    part.updateXianShopGoodsInfo(std::move(shops[ShopType_Xian]));
    Shop_Refresh();
}

void LgcNet_OnMsgId_Shop_RefreshStore(Player&, int, CLgcIBuff& reader, std::size_t) {
    const bool done = reader.inputByte() == 1;
    const int kind = reader.inputByte();
    if (reader.failed()) return;
    Shop->freeRefresh[kind].answered();
    if (!done) return;
    UIManager_UnLoad("Loading");
    show(kind);
}

void LgcNet_OnMsgId_Shop_BuyGoods(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const bool done = reader.inputByte() == 1;
    const int kind = reader.inputByte();
    if (reader.failed() || !done) return;
    const auto& [itemId, num, price] = player.getShopPart()->lastPurchase();
    Analytics_Purchase(Analytics_GetGoodsName(itemId), num, price);
    UIManager_UnLoad("Loading");
    show(kind);
    // Another item may be under the player's finger now: ignores further quick taps, which were meant for the
    // old one.
    Director::get().touches().ignoreQuickTaps();
}

void LgcNet_OnMsgId_Shop_Refresh(Player&, int, CLgcIBuff& reader, std::size_t) {
    const bool isNew = reader.inputByte() == 1;
    if (!reader.failed()) Home_SetTreasureTip(isNew);
}

void LgcNet_OnMsgId_Shop_RequestRegainCD(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const std::int64_t seconds = reader.inputUInt();
    const int kind = reader.inputByte();
    if (reader.failed()) return;
    if (kind == ShopType_Mystery) player.getShopPart()->setMysteryTimerCD(seconds);
    if (kind == ShopType_Secret) player.getShopPart()->setSecretTimerCD(seconds);
    Shop_SetCDTime(kind);
}

void LgcNet_OnMsgId_Shop_RequestSellGoods(Player&, int, CLgcIBuff& reader, std::size_t) {
    UIManager_UnLoad("Loading");
    reader.inputUInt();
    std::array<int, Shop_Purses.size()> sold;
    for (int& count : sold) count = readId(reader);
    if (reader.failed()) return;
    for (std::size_t i = 0; i < sold.size(); ++i) {
        const int id = Shop_Purses[i];
        const auto* row = findRow<LeechdomRow>(id);
        Analytics_Use(row ? row->Name : "物品" + std::to_string(id), sold[i]);
    }
}
