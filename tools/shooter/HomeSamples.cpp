#include "client/Quest/QuestPrize.h"
#include "Samples.h"

static const Sample prize("QuestPrize", [] { QuestPrize_InitData(2013); });
