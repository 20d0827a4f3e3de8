#pragma once
#include "game/Battle/Effect.h"

// Null if the row is missing, its type has no class, or the class refuses the row.
std::unique_ptr<Effect> EffectManager_CreateEffect(int effectId);
