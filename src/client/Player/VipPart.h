// The VIP privileges: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class VipPart : public PlayerPart<EntityPartType_VIP> {};
