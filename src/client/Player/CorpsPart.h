// The guild: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class CorpsPart : public PlayerPart<EntityPartType_Corps> {};
