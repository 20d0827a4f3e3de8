#include "client/HeroUI/SoulGoal.h"
#include "game/Entity/Growth.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"

SoulGoal SoulGoal_Of(const Card& card) {
    const HeroRow* hero = card.getHeroEntry();
    const int souls = card.getInt(Card_SoulCount), topStar = Growth_LastStar();
    if (!card.isOwned()) return {souls, hero ? hero->HeroSoulCount : 0};
    const auto next = Growth_StarSouls(std::min(card.getInt(Card_StarLevel), topStar - 1));
    return {souls, next.value_or(0)};
}

BarrierEntryInfo SoulGoal_ForStage(int guid) {
    const CardPtr card = getHeroCard(guid);
    const HeroRow* hero = card ? card->getHeroEntry() : nullptr;
    if (!hero) return {};
    const SoulGoal goal = SoulGoal_Of(*card);
    return {.id = hero->HeroSoulId, .count = goal.souls, .need = goal.need};
}
