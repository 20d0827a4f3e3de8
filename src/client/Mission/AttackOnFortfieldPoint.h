// The raid boss of the day, as the server told it last.
#pragma once
#include "engine/Widget.h"
#include "ui/AccountState.h"
#include "ui/Global.h"

struct AttackOnFortfieldPointState {
    int bossIndex = 0; // the boss's first row of cfg_attackonfortfield; 0: the server hasn't told it
    int leftCnt = 0;   // challenges left today
    std::int64_t nowTime() const { return Global.nowTime(); }
};
extern AccountState<AttackOnFortfieldPointState> AttackOnFortfieldPoint;

void AttackOnFortfieldPoint_RequestBossInfo(); // shows him; asks first who it is, when that isn't known
void AttackOnFortfieldPoint_ShowName(const NodePtr& image, int firstRow);
