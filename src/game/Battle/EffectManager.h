#pragma once
#include "game/Battle/Effect.h"

// Creates the effect that a row of cfg_effect describes. Null if the row is missing, its type is unknown, or
// its parameters are invalid.
std::unique_ptr<Effect> EffectManager_CreateEffect(int effectId);
