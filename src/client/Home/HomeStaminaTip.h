// How the stamina grows back, in a tip under the money bar: the time, what was bought today, when the next point comes
// and when all is there.
#pragma once
#include "engine/Types.h"
#include <cstdint>

void HomeStaminaTip_Open(Vec2 finger);                // the first time the server is asked what time it is
void HomeStaminaTip_SetTime(std::int64_t serverTime); // its answer: then the tip opens
