// The trials: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class VirtrialPart : public PlayerPart<EntityPartType_Virtrial> {};
