// The mailbox: not built yet, nothing was received.
#pragma once
#include "client/Player/PlayerPart.h"

class MailPart : public PlayerPart<EntityPartType_Mail> {};
