// How the stamina grows back, in a tip under the money bar: the time, what was bought today, when the next point comes
// and when all is there.
#pragma once
#include "engine/Types.h"
#include <cstdint>

void HomeStaminaTip_Open(Vec2 place);    // points up at it, as soon as the server has told its time
std::int64_t HomeStaminaTip_NextPoint(); // comes in so many seconds; 0: nothing is missing
