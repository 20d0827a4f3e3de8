// The gifts of the first days: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class FishGiftPart : public PlayerPart<EntityPartType_FishGift> {};
