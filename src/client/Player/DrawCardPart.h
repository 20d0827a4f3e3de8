// The summons that are free: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class DrawCardPart : public PlayerPart<EntityPartType_DrawCard> {};
