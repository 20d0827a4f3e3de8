// The arena: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class ArenaPart : public PlayerPart<EntityPartType_Arena> {};
