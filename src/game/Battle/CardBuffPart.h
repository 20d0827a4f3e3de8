// Ends the buffs that last only until the fighter dies, loses hp by a hit, or has finished a wave. The death
// of a fighter of the own side (slots 1 to 9) also ends the auras that it gave this side; the auras of a dead
// enemy go on. All battles call these functions, also those that are not displayed.
#pragma once
#include "core/Value.h"
#include "game/Entity/Card.h"

void CardBuffPart_OnCardDead(Card& dead, const CardMap& ownCards);
void CardBuffPart_OnCardHit(Card& card);
void CardBuffPart_OnFightEnd(const CardMap& ownCards);

// Event handler that calls the function above for the event. Needed when the player leaves a battle early:
// then the client fires CardBuffPart_FightEnd. `data` is the card that died or was hit, or for
// CardBuffPart_FightEnd a shared CardMap.
enum CardBuffPartEvent : int { CardBuffPart_CardDead = 5, CardBuffPart_CardHit, CardBuffPart_FightEnd };
void CardBuffPart_OnEvent(int event, const Value& data);
