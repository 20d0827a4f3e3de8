// The gifts for single recharges: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class SingleChargePart : public PlayerPart<EntityPartType_SingleCharge> {};
