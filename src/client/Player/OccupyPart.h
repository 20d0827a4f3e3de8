// The territory: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class OccupyPart : public PlayerPart<EntityPartType_Occupy> {};
