// The treasure islands: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class TreasureOccupyPart : public PlayerPart<EntityPartType_TreasureOccupy> {};
