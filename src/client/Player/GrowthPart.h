// The growth fund: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class GrowthPart : public PlayerPart<EntityPartType_Growth> {};
