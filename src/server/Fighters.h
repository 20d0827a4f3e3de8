// An account's heroes as they fight, with all that makes them strong.
#pragma once
#include "game/Entity/Card.h"
#include "server/Account.h"

CardMap Fighters_Of(const Account& account, int lineup, int firstSlot = 1); // on their slots, with full hp
CardPtr Fighters_One(const Account& account, int hero);                     // null: not the account's
int Fighters_Power(const CardMap& side);
void Fighters_BringTo(CardMap& side, int power); // with the same share more of all their stats, or less
int Fighters_Power(const Account& account);      // of its main line-up, as others see it
