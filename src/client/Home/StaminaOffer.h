// Sells stamina for diamonds: after a tap on the plus of the money bar, and when a stage costs more stamina
// than the player has.
#pragma once

void StaminaOffer_FromMoneyBar(); // offers potions from the bag first; says what is missing for a purchase
void StaminaOffer_FromStage();
// Call when the server has replied. After a purchase, closes the box, because it shows the old price.
void StaminaOffer_Answered(bool bought);
