/*
 * Stores what each shop offers and checks purchases and refreshes before they are sent, so that
 * requests that are sure to fail stay on the client. The update functions fill one slot for each
 * shop, and the queries read it through offerOf(). A purchase is looked up in the stored goods,
 * checked against the player's money, sent, and then remembered for lastPurchase().
 */
#include "player/ShopPart.h"
#include "core/Log.h"
#include "game/Shop.h"
#include "player/Net.h"
#include "player/Player.h"
#include "ui/StringEffect.h"
#include "ui/UIManager.h"

// The kinds must stay one unbroken range, because they also index the array of shops.
static bool isShop(int kind) { return kind >= ShopType_Hacker && kind <= ShopType_Xian; }

const ShopOffer& ShopPart::offerOf(int kind) const {
    static const ShopOffer none;
    // An unknown kind gets a shared empty offer, so queries return no goods and 0 instead of
    // reading outside the array.
    return isShop(kind) ? shops[kind] : none;
}

void ShopPart::update(int kind, ShopOffer offer) {
    if (!offer.goods.empty()) shops[kind] = std::move(offer);
}

void ShopPart::updateHackerShopGoodsInfo(std::int64_t now, int refreshFlag, ShopOffer offer) {
    // update() ignores an empty offer too, but the time and the flag must then also stay as they
    // were.
    if (offer.goods.empty()) return;
    update(ShopType_Hacker, std::move(offer));
    serverTime = now;
    hackerRefreshFlag = refreshFlag;
}

const std::vector<ShopGoods>* ShopPart::getShopGoodsInfo(int kind) const {
    return isShop(kind) ? &offerOf(kind).goods : nullptr;
}

bool ShopPart::hasFreeRefresh(int kind) const {
    // The hacker shop tells by a flag whether a refresh is free; the others need a count of at
    // least 1.
    return kind == ShopType_Hacker ? isHackerRefreshFree() : getRefreshCount(kind) > 0;
}

int ShopPart::getRefreshPrice(int kind) { return isShop(kind) ? Shop_RefreshPrice(kind) : 0; }

void ShopPart::requestBuyGoods(int kind, std::int64_t index) {
    if (!isShop(kind)) return UIManager_UnLoad("Loading");
    // Null if the client doesn't know the goods. The checks below are then left to the server.
    const ShopGoods* wantedGoods = nullptr;
    for (const ShopGoods& goods : offerOf(kind).goods)
        if (goods.index == index) wantedGoods = &goods;
    if (wantedGoods) {
        struct Currency {
            int payType;
            std::int64_t owned;
            int refusal;
        };
        // Indexed by payType, so the rows must keep the order of ShopPay: payType 1 picks gold.
        const Currency currencies[] = {{ShopPay_Diamonds, player().getDiamonds(), 4010},
                                       {ShopPay_Gold, player().getInt64(Player_God_Gold), 4008},
                                       {ShopPay_Honour, player().getInt64(Player_God_Honour), 5063},
                                       {ShopPay_SuperCoins, player().getInt64(Player_God_SuperCoin), 5064}};
        // The arena shop takes only honour and the Xian shop only super coins; the others take
        // diamonds or gold.
        const bool accepted = kind == ShopType_Arena  ? wantedGoods->payType == ShopPay_Honour
                              : kind == ShopType_Xian ? wantedGoods->payType == ShopPay_SuperCoins
                                                      : wantedGoods->payType <= ShopPay_Gold;
        if (!accepted) {
            Log_PrintEmphasis("ShopPart:requestBuyGoods(shopType, index) error shopType, payType", kind,
                              wantedGoods->payType);
            // With the wrong currency, goods that have a price are not requested; those with price
            // 0 go on to the server.
            if (wantedGoods->price > 0) return UIManager_UnLoad("Loading");
        } else if (const Currency& currency = currencies[wantedGoods->payType];
                   wantedGoods->price > currency.owned) {
            return StringEffecf_FloatWord(currency.refusal);
        }
    }
    Net_Ask(LgcOBuff_New(MsgId_RequestBuyGoods).outputByte(kind).outputUInt(index));
    UIManager_Hide("BuyPanel");
    // Cleared first, so goods unknown to the client leave zeros and not the values of the purchase
    // before.
    purchase = {};
    if (!wantedGoods) return;
    purchase.mGoodsPrice = static_cast<int>(wantedGoods->price);
    if (wantedGoods->payType == ShopPay_Gold) return;
    purchase.mGoodsId = wantedGoods->itemId;
    purchase.mGoodsNum = wantedGoods->num;
}

bool ShopPart::hasNeededLevel(int kind) const {
    // The secret shop is measured by VIP level, the others by the player's own level.
    const int level = player().getInt(kind == ShopType_Secret ? Player_God_VipLevel : Player_God_Level);
    return level >= Shop_OpenLevel(kind);
}

void ShopPart::requestRefreshGoodsInfo(int kind) {
    // A free refresh skips the price check. An unknown kind gets the same message as missing
    // diamonds.
    if (!isShop(kind) || (!hasFreeRefresh(kind) && !player().isMoneyEnough(getRefreshPrice(kind))))
        return StringEffecf_FloatWord(4010);
    Net_Ask(LgcOBuff_New(MsgId_RequestRefreshStore).outputByte(kind));
}

void ShopPart::requestRegainCD(int kind) { Net_Send(LgcOBuff_New(MsgId_RequestRegainCD).outputByte(kind)); }
void ShopPart::requestSellGoods() { Net_Ask(LgcOBuff_New(MsgId_RequestSellGoods)); }
