// Sells stamina for diamonds: after a tap on the plus of the money bar, and when a stage costs more stamina
// than the player has.
#pragma once

// If stamina isn't full and the bag has stamina potions, shows these. Otherwise asks whether the player wants
// to buy stamina, or tells him why he can't.
void StaminaOffer_FromMoneyBar();
// Asks whether the player wants to buy stamina, without showing potions. Only after he has agreed, tells him
// if he lacks the diamonds. If he can't buy more today, only tells him that his stamina is too low.
void StaminaOffer_FromStage();
// Call it when the server has replied to a purchase. If the player got the stamina (`bought`), closes the box
// that offers him more, because it still shows the old price.
void StaminaOffer_Answered(bool bought);
