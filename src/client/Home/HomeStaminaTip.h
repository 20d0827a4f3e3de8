// A tooltip about stamina: the current time, how often the player has bought stamina today, when the next
// point comes and when stamina is full.
#pragma once
#include "engine/Types.h"
#include <cstdint>

// Opens the tooltip beside the touch. If the server's time isn't known yet, only asks for it; the tooltip
// opens when the reply arrives.
void HomeStaminaTip_Open(Vec2 touchedAt);
void HomeStaminaTip_TimeIsKnown();       // call when the server's time has arrived: opens the tooltip
std::int64_t HomeStaminaTip_NextPoint(); // seconds until the next point; 0: now, or stamina is full
