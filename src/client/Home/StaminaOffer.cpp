#include "client/Home/StaminaOffer.h"
#include "core/Log.h"
#include "game/Stamina.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "player/SkepPart.h"
#include "ui/MsgBox.h"
#include "ui/StringEffect.h"
#include "ui/UIManager.h"
#include <algorithm>

namespace {
constexpr int question = 3001;
// Sends no second request before the reply to the first: a player who taps twice would buy twice, and the
// second purchase may cost more than the price that he saw.
AccountState<AskOnce> purchase;

struct Offer {
    int bought = 0;                       // how often the player has bought stamina today
    int allowed = 0, allowedAtTopVip = 0; // purchases a day at his VIP level, and at the highest one
    int price = 0, stamina = 0;           // what the next purchase costs (diamonds), and what it brings
};

Offer offerTo(const Player& player) {
    const int bought = player.getInt(Player_God_BuyStaminaNum);
    return {.bought = bought,
            .allowed = Stamina_PurchasesPerDay(player.getInt(Player_God_VipLevel)),
            .allowedAtTopVip = Stamina_PurchasesPerDay(GetConfig("MaxVipLevel", 12)),
            .price = Stamina_Price(bought),
            .stamina = Stamina_PerPurchase()};
}

void ask(const Offer& offer, std::function<void()> buy) {
    if (offer.price == 0) return Log_PrintError("There is no price for stamina after", offer.bought);
    MsgBox_SetData(
        {.tabMsgInfo = {{question, {offer.price, offer.stamina, offer.bought}}}, .funOk = std::move(buy)});
    UIManager_Show("MsgBox");
}

void buy() {
    purchase->ask([] { getHero()->lgcRequestBuyStamina(); });
}

bool hasPotions(const SkepPart& bag) {
    return std::ranges::any_of(bag.getTabPotionId(), [&](int id) { return bag.getItemCount(id) > 0; });
}
} // namespace

void StaminaOffer_FromMoneyBar() {
    const auto player = getHero();
    const int stamina = player->getInt(Player_God_Stamina);
    if (stamina < Stamina_Full(player->getInt(Player_God_Level)) && hasPotions(*player->getSkepPart()))
        return UIManager_Show("StaminaPotions");
    const Offer offer = offerTo(*player);
    constexpr const char* notOpenText = "该功能暂未开放！";
    if (offer.allowedAtTopVip <= offer.bought) {
        const bool isMaxVip = player->getInt(Player_God_VipLevel) >= GetConfig("MaxVipLevel", 12);
        return isMaxVip ? StringEffecf_FloatWord(3031) : StringEffecf_FloatWord4String(notOpenText);
    }
    if (!player->isMoneyEnough(offer.price)) return StringEffecf_FloatWord(2014);
    if (offer.allowed <= offer.bought) return StringEffecf_FloatWord4String(notOpenText);
    if (stamina + offer.stamina > Stamina_Max()) return StringEffecf_FloatWord(3033);
    ask(offer, buy);
}

void StaminaOffer_FromStage() {
    const auto player = getHero();
    const Offer offer = offerTo(*player);
    if (offer.allowed <= offer.bought) return StringEffecf_FloatWord(1023);
    const bool enough = player->isMoneyEnough(offer.price);
    ask(
        offer, enough ? buy : [] { StringEffecf_FloatWord(1027); });
}

void StaminaOffer_Answered(bool bought) {
    purchase->answered();
    if (bought) MsgBox_Withdraw(question);
}
