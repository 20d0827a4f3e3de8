// Shows the stamina potions in the bag; a tap uses one.
#pragma once

void StaminaPotions_Used(); // the bag has changed: shows what is left, or closes
