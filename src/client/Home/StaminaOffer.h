// More stamina for diamonds: from the plus of the money bar, and where a stage asks for more than there is.
#pragma once

void StaminaOffer_FromMoneyBar(); // first looks for potions in the bag, and tells before the box what is missing
void StaminaOffer_FromStage();
void StaminaOffer_Answered(bool bought); // then the box closes if it still names the old price
