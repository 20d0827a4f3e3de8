// Today's raid boss, as last reported by the server: a strong opponent whom the player can fight a few times
// a day.
#pragma once
#include "ui/AccountState.h"
#include "ui/Global.h"

struct AttackOnFortfieldPointState {
    // The raid boss's first row in cfg_attackonfortfield, which has one per difficulty. 0: not known yet.
    int bossIndex = 0;
    int leftCnt = 0; // challenges left today
    std::int64_t nowTime() const { return Global.nowTime(); }
};
extern AccountState<AttackOnFortfieldPointState> AttackOnFortfieldPoint;

// Opens the screen about the raid boss. If today's boss isn't known yet, only asks the server, whose reply
// opens the screen.
void AttackOnFortfieldPoint_RequestBossInfo();
