// The gifts for all, by the number of buyers: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class PeopleGift : public PlayerPart<EntityPartType_PeopleGift> {};
