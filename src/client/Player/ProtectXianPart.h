// The gauntlet: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class ProtectXianPart : public PlayerPart<EntityPartType_ProtectXian> {};
