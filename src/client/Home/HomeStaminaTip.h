// How the stamina grows back, in a tip under the money bar: the time, what was bought today, when the next point comes
// and when all is there.
#pragma once
#include "engine/Types.h"
#include <cstdint>

void HomeStaminaTip_Open(Vec2 finger);   // beside it; the first time the server is asked for its time
void HomeStaminaTip_TimeIsKnown();       // and its answer opens the tip
std::int64_t HomeStaminaTip_NextPoint(); // comes in so many seconds; 0: now, or nothing is missing
