// Today's raid boss, as last reported by the server.
#pragma once
#include "engine/Widget.h"
#include "ui/AccountState.h"
#include "ui/Global.h"

struct AttackOnFortfieldPointState {
    int bossIndex = 0; // the boss's first row of cfg_attackonfortfield; 0: not known yet
    int leftCnt = 0;   // challenges left today
    std::int64_t nowTime() const { return Global.nowTime(); }
};
extern AccountState<AttackOnFortfieldPointState> AttackOnFortfieldPoint;

// Opens the boss's screen. If the boss isn't known yet, first asks the server, whose reply opens it.
void AttackOnFortfieldPoint_RequestBossInfo();
void AttackOnFortfieldPoint_ShowName(const NodePtr& image, int firstRow);
