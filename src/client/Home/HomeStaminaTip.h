// A tooltip about stamina: the time, today's purchases, when the next point comes and when it is full.
#pragma once
#include "engine/Types.h"
#include <cstdint>

void HomeStaminaTip_Open(Vec2 finger);   // beside the touch; the first call asks for the server's time
void HomeStaminaTip_TimeIsKnown();       // the server has replied: opens the tip
std::int64_t HomeStaminaTip_NextPoint(); // seconds until the next point; 0: now, or stamina is full
