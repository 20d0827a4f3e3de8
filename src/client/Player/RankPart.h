// The rankings: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class RankPart : public PlayerPart<EntityPartType_Rank> {};
