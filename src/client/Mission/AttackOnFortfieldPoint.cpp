#include "client/Mission/AttackOnFortfieldPoint.h"

AccountState<AttackOnFortfieldPointState> AttackOnFortfieldPoint;

void AttackOnFortfieldPoint_Clean() { *AttackOnFortfieldPoint = {}; }
