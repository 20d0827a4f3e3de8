// The growth fund: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class GrowthPart : public PlayerPart<EntityPartType_Growth> {
  public:
    bool hasGetGrowth() const { return false; } // a tier that was bought can be taken at the player's level
};
