// Sells stamina for diamonds: at the plus of the money bar, and when a stage costs more than the player has.
#pragma once

void StaminaOffer_FromMoneyBar(); // offers potions from the bag first; says what is missing for a purchase
void StaminaOffer_FromStage();
void StaminaOffer_Answered(bool bought); // after a purchase closes the box, which shows the old price
