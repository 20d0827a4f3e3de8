// The box that shows the stamina potions in the bag; a tap on a potion uses it.
#pragma once

void StaminaPotions_Used(); // updates the box, or closes it without potions; call when the bag has changed
