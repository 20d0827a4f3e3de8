#include "client/Mission/AttackOnFortfieldPoint.h"

AccountState<AttackOnFortfieldPointState> AttackOnFortfieldPoint;
