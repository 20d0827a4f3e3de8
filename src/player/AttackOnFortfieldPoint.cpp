#include "player/AttackOnFortfieldPoint.h"
#include "player/Net.h"
#include "ui/Screen.h"

AccountState<AttackOnFortfieldPointState> AttackOnFortfieldPoint;

void AttackOnFortfieldPoint_RequestBossInfo() {
    if (AttackOnFortfieldPoint->bossIndex != 0) return UIManager_Show("FortfieldPointBossInfo");
    Net_Ask(LgcOBuff_New(MsgId_Lgc_FortFieldPoint_RequestBossInfo));
}
