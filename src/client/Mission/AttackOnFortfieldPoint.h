// The raid boss of the day, as the server told it last.
#pragma once
#include "client/Common/AccountState.h"
#include <cstdint>

struct AttackOnFortfieldPointState {
    int bossIndex = 0; // the boss's row of cfg_attackonfortfield; 0: not asked yet
    int leftCnt = 0;   // challenges left today
    std::int64_t nowTime = 0;
};
extern AccountState<AttackOnFortfieldPointState> AttackOnFortfieldPoint;
