// What the player has reached in the campaign: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class BarrierPart : public PlayerPart<EntityPartType_Barrier> {};
