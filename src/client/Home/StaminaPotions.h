// What there is to eat and drink against tiredness: a tap uses one.
#pragma once

void StaminaPotions_Used(); // the bag has changed: shows what is left, or closes
