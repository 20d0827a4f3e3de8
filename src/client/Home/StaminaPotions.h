// Shows the stamina potions in the bag; a tap uses one.
#pragma once

void StaminaPotions_Used(); // call when the bag has changed: shows the potions left, or closes
