// Ends the buffs that last only until the fighter dies, loses hp by a hit, or has finished a wave. The death
// of a fighter of the own side (slots 1 to 9) also ends the auras that it gave this side; the auras of a dead
// enemy go on. All battles call these functions, also those that are not displayed.
#pragma once
#include "core/Value.h"
#include "game/Entity/Card.h"

void CardBuffPart_OnCardDead(Card& dead, const CardMap& ownCards);
void CardBuffPart_OnCardHit(Card& card);
void CardBuffPart_OnFightEnd(const CardMap& ownCards);

// Events for CardBuffPart_OnEvent(). The client fires only CardBuffPart_FightEnd, when the player leaves a
// battle early.
enum CardBuffPartEvent : int { CardBuffPart_CardDead = 5, CardBuffPart_CardHit, CardBuffPart_FightEnd };
// Ends the buffs that don't outlast the event. `data` is the card that died or was hit, or for
// CardBuffPart_FightEnd the cards of the own side, a shared CardMap.
void CardBuffPart_OnEvent(int event, const Value& data);
