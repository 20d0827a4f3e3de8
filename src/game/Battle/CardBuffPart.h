// What ends buffs from outside: a death (also the auras that the dead card gave to the own side), a hit that
// cost hp, the end of a wave. The battle calls these at their points, with or without a picture.
#pragma once
#include "core/Value.h"
#include "game/Entity/Card.h"

void CardBuffPart_OnCardDead(Card& dead, const CardMap& ownCards);
void CardBuffPart_OnCardHit(Card& card);
void CardBuffPart_OnFightEnd(const CardMap& ownCards);

// The same as a handler of the client's events, for whoever fires them from outside a battle. The data is the
// card that died or was hit, and for the end of a fight a shared CardMap.
enum CardBuffPartEvent : int { CardBuffPart_CardDead = 5, CardBuffPart_CardHit, CardBuffPart_FightEnd };
void CardBuffPart_OnEvent(int event, const Value& data);
