// The box that shows the stamina potions in the bag; a tap on a potion uses it.
#pragma once

void StaminaPotions_Used(); // updates the box, closes it if no potion is left; call when the bag has changed
