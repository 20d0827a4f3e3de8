// The days of the sign-in: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class SignPart : public PlayerPart<EntityPartType_Sign> {};
