#include "client/TreasureOccupy/TreasureMonster.h"
#include "client/TreasureOccupy/TreasureOccupy.h"
#include "client/Virtrial/Virtrial.h"
#include "Samples.h"

static const Sample trial("VirtrialMain", [] { Virtrial->current = VIRTRIAL_LIMITS; });
static const Sample today("VirtrialOne", [] { Virtrial->today = VIRTRIAL_STRONG; });
static const Sample week("VirtrialPlan", [] { Virtrial->today = VIRTRIAL_LIMITS; });
static const Sample guardians("TreasureMonster", [] { TreasureMonster_SetCurIndex(1); });
static const Sample duration("TreasureOccupy", [] { TreasureOccupy_SetCurNodeIndex(1); });
