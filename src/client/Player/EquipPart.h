// The equipment that the player owns: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class EquipPart : public PlayerPart<EntityPartType_EquipPart> {};
