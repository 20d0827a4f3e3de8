#include "client/HeroUI/HeroHints.h"
#include "client/Skep/ItemCompose.h"
#include "game/Entity/Growth.h"
#include "player/EntityClient.h"
#include "player/SkepPart.h"
#include "ui/PicturesAndColors.h"
#include <algorithm>

namespace {
constexpr int SealCount = 5;

// True if the item is in the bag, or can be made from items in the bag.
bool hasMaterial(int itemId) {
    return getHero()->getSkepPart()->getItemCount(itemId) > 0 || ItemCompose_IsMaterialEnouth(itemId, 1);
}

bool canAddStar(const Card& card) {
    const auto souls = Growth_StarSouls(card.getInt(Card_StarLevel));
    return souls && *souls <= card.getInt(Card_SoulCount);
}

bool anySealIsReady(const Card& card) {
    for (int slot = 1; slot <= SealCount; ++slot)
        if (HeroHints_Seal(card, slot) == SealState::Ready) return true;
    return false;
}

template <class Allowed>
bool anySkill(const Card& card, int slots, const Allowed& allowed) {
    const HeroRow* hero = card.getHeroEntry();
    for (int slot = 1; hero && slot <= slots; ++slot) {
        const SkillRow* skill = Growth_Skill(*hero, slot);
        const int level = card.getInt(r_skill(slot));
        if (skill && Growth_SkillUpgrade(*skill, level, card.getInt(Card_Level)) == SkillUpgrade::Ready &&
            allowed(*skill, level))
            return true;
    }
    return false;
}
} // namespace

SealState HeroHints_Seal(const Card& card, int slot) {
    const HeroRow* hero = card.getHeroEntry();
    if (card.getInt(r_seal(slot)) == 1) return SealState::Set;
    const auto seal = hero ? Growth_Seal(*hero, card.getInt(Card_AdvanceLevel), slot) : std::nullopt;
    if (!seal) return SealState::AtTop;
    if (!hasMaterial(seal->material))
        return ItemCompose_WhetherMaterialCanbeGain(seal->material) ? SealState::Gainable
                                                                    : SealState::Missing;
    return seal->level <= card.getInt(Card_Level) ? SealState::Ready : SealState::NeedsLevel;
}

bool HeroHints_AllSealsSet(const Card& card) {
    for (int slot = 1; slot <= SealCount; ++slot)
        if (card.getInt(r_seal(slot)) != 1) return false;
    return true;
}

HeroHints HeroHints_Of(const Card& card) {
    constexpr int ordinarySlots = 4; // ignores the two additional skills of the leading hero
    return {.star = canAddStar(card),
            .skill = anySkill(card, ordinarySlots, [](const SkillRow&, int) { return true; }),
            .seal = HeroHints_AllSealsSet(card) || anySealIsReady(card)};
}

bool HeroHints_CanBeSummoned(const Card& card) {
    const HeroRow* hero = card.getHeroEntry();
    return hero && !card.isOwned() && card.getInt(Card_SoulCount) >= hero->HeroSoulCount;
}

bool HeroUI_IsCanPromote(const Card& card) {
    if (canAddStar(card)) return true;
    const HeroRow* hero = card.getHeroEntry();
    if (!hero || card.getInt(Card_AdvanceLevel) >= Growth_TopAdvanceLevel(*hero)) return false;
    return HeroHints_AllSealsSet(card) || anySealIsReady(card);
}

bool HeroUI_IsSkillCanUpdate(const Card& card) {
    const HeroRow* hero = card.getHeroEntry();
    return hero && anySkill(card, Growth_SkillSlots(*hero), [&](const SkillRow& skill, int level) {
               return getHero()->isGoldEnough(Growth_SkillPrice(skill, level));
           });
}
