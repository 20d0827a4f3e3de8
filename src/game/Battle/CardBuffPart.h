// Ends buffs when a card dies, loses hp to a hit, or finishes a wave. A death also ends the auras that the
// dead card gave to its own side. The battle calls these functions, also when headless.
#pragma once
#include "core/Value.h"
#include "game/Entity/Card.h"

void CardBuffPart_OnCardDead(Card& dead, const CardMap& ownCards);
void CardBuffPart_OnCardHit(Card& card);
void CardBuffPart_OnFightEnd(const CardMap& ownCards);

// Calls the function above that belongs to the event, for events fired outside a battle. `data` is the card
// that died or was hit, or for CardBuffPart_FightEnd a shared CardMap.
enum CardBuffPartEvent : int { CardBuffPart_CardDead = 5, CardBuffPart_CardHit, CardBuffPart_FightEnd };
void CardBuffPart_OnEvent(int event, const Value& data);
