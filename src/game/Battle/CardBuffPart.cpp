#include "game/Battle/CardBuffPart.h"
#include "game/Battle/BuffPart.h"
#include "game/Battle/HeroController.h"

namespace {
enum { EndType_FightEnd = 2, EndType_Death = 4, EndType_Hit = 8 }; // bits of the column EndType in cfg_buff

void endBuffs(Card& card, int bit) {
    // Values of EndType from 1 to 15 combine the bits above. With any other value, no event ends the buff.
    card.buffPart()->removeIf([bit](const Buff& buff) {
        const int endType = buff.getEntry().EndType;
        return endType >= 1 && endType <= 15 && (endType & bit) != 0;
    });
}
} // namespace

void CardBuffPart_OnCardDead(Card& dead, const CardMap& ownCards) {
    endBuffs(dead, EndType_Death);
    const auto* hero = dead.getHeroEntry();
    if (!hero) return;
    for (int aura : hero->SkillGiftId) {
        if (aura < 3000 || aura >= 4000) continue;
        for (const auto& [slot, card] : ownCards)
            card->buffPart()->removeIf([&](const Buff& buff) {
                if (!buff.getSkillEntry() || buff.getSkillEntry()->Id != aura) return false;
                const CardPtr adder = buff.getAdder();
                return adder && adder->getPos() == dead.getPos();
            });
    }
}

void CardBuffPart_OnCardHit(Card& card) { endBuffs(card, EndType_Hit); }

void CardBuffPart_OnFightEnd(const CardMap& ownCards) {
    for (const auto& [slot, card] : ownCards) {
        // Sets all status counters to 0 before the buffs end, not afterwards. So ending a status buff can
        // leave a negative counter, and the next status of this type has no effect. Don't correct this order,
        // or battles would end differently than on the game server.
        card->buffPart()->initBuffEffectState();
        endBuffs(*card, EndType_FightEnd);
    }
}

void CardBuffPart_OnEvent(int event, const Value& data) {
    if (event == CardBuffPart_FightEnd) {
        if (const auto cards = data.as<CardMap>()) CardBuffPart_OnFightEnd(*cards);
    } else if (const auto card = data.as<Card>()) {
        if (event == CardBuffPart_CardDead) CardBuffPart_OnCardDead(*card, HeroController->myBattleCard);
        if (event == CardBuffPart_CardHit) CardBuffPart_OnCardHit(*card);
    }
}
