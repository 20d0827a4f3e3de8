// What was paid, and what it brings: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class PayPart : public PlayerPart<EntityPartType_Pay> {};
