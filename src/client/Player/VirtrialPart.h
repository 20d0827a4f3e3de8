// The trials: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class VirtrialPart : public PlayerPart<EntityPartType_Virtrial> {
  public:
    int getTrialLeftTimesOne() const { return 0; }
    int getTrialLeftTimesTwo() const { return 0; }
    int getTrialLeftTimesThree() const { return 0; }
    int getTrialFlagOne(int) const { return 0; }
    int getTrialFlagTwo(int) const { return 0; }
    int getTrialFlagThree(int) const { return 0; }
};
