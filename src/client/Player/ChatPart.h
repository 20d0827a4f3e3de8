// What was said: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class ChatPart : public PlayerPart<EntityPartType_Chat> {};
