// The game's five shops, with the goods that the server sent last, and the requests to buy them.
#pragma once
#include "player/PlayerPart.h"
#include <array>
#include <optional>
#include <vector>

struct ShopGoods {
    std::int64_t index = 0; // identifies the offer within its shop
    int itemId = 0, num = 1;
    int payType = 0; // the currency: ShopPay
    std::int64_t price = 0;
    bool isSold = false;
    bool operator==(const ShopGoods&) const = default;
};
enum ShopPay : int { ShopPay_Diamonds, ShopPay_Gold, ShopPay_Honour, ShopPay_SuperCoins };

struct ShopOffer {
    std::vector<ShopGoods> goods;
    std::int64_t leftTime = 0; // seconds that the shop stays open; only for mystery and secret shop
    int refreshCount = 0;      // free refreshes left; only for mystery and secret shop
    std::int64_t timerCD = 0;  // seconds until the next free refresh
};

class ShopPart : public PlayerPart<EntityPartType_Shop> {
  public:
    bool hasNewGoods = false; // true if a shop has goods that the player has not seen yet

    // Store what a shop offers now. If `offer` has no goods, the shop keeps its old offer.
    void updateHackerShopGoodsInfo(std::int64_t serverTime, int refreshFlag, ShopOffer offer);
    void updateMysteryShopGoodsInfo(ShopOffer offer) { update(ShopType_Mystery, std::move(offer)); }
    void updateSecretShopGoodsInfo(ShopOffer offer) { update(ShopType_Secret, std::move(offer)); }
    void updateArenaShopGoodsInfo(ShopOffer offer) { update(ShopType_Arena, std::move(offer)); }
    void updateXianShopGoodsInfo(ShopOffer offer) { update(ShopType_Xian, std::move(offer)); }
    void setMysteryTimerCD(std::int64_t seconds) { shops[ShopType_Mystery].timerCD = seconds; }
    void setSecretTimerCD(std::int64_t seconds) { shops[ShopType_Secret].timerCD = seconds; }

    const std::vector<ShopGoods>* getShopGoodsInfo(int kind) const; // null: there is no such shop
    bool isHackerRefreshFree() const { return hackerRefreshFlag == 0; }
    std::int64_t getServerCurrentTime() const { return serverTime; }
    bool hasNeededLevel(int kind) const; // see Shop_OpenLevel()
    // The mystery and the secret shop also open for players of a lower level, for a limited time.
    bool isOpen(int kind) const { return hasNeededLevel(kind) || getLeftTime(kind) > 0; }
    std::int64_t getLeftTime(int kind) const { return offerOf(kind).leftTime; }
    std::int64_t getMysteryShopLeftTime() const { return getLeftTime(ShopType_Mystery); }
    std::int64_t getSecretShopLeftTime() const { return getLeftTime(ShopType_Secret); }
    int getRefreshCount(int kind) const { return offerOf(kind).refreshCount; }
    int getMysteryRefreshCount() const { return getRefreshCount(ShopType_Mystery); }
    int getSecretRefreshCount() const { return getRefreshCount(ShopType_Secret); }
    std::int64_t getTimerCD(int kind) const { return offerOf(kind).timerCD; }
    std::int64_t getMysteryTimerCD() const { return getTimerCD(ShopType_Mystery); }
    std::int64_t getSecretTimerCD() const { return getTimerCD(ShopType_Secret); }
    bool hasFreeRefresh(int kind) const;
    static int getRefreshPrice(int kind);

    // requestBuyGoods() buys an item, requestRefreshGoodsInfo() replaces the shop's goods by new ones. If the
    // player can't pay, both show a message and send nothing.
    void requestBuyGoods(int kind, std::int64_t index);
    void requestRefreshGoodsInfo(int kind);
    void requestRegainCD(int kind); // requests the time until the next free refresh
    void requestSellGoods();

    // The last purchase that was requested. When the server confirms it, it is reported to the analytics
    // service, unless it was paid with gold: then mGoodsId is 0.
    struct Purchase {
        int mGoodsId = 0, mGoodsNum = 0, mGoodsPrice = 0;
    };
    const Purchase& lastPurchase() const { return purchase; }

  private:
    void update(int kind, ShopOffer offer);
    const ShopOffer& offerOf(int kind) const;
    std::array<ShopOffer, ShopType_Xian + 1> shops; // by ShopType_*
    std::int64_t serverTime = 0;
    int hackerRefreshFlag = 0;
    Purchase purchase;
};
