/*
 * Prepares the stamina tip and the quest prize, here for id 2013.
 */
#include "client/Home/HomeStaminaTip.h"
#include "client/Quest/QuestPrize.h"
#include "Samples.h"

static const Sample stamina("HomeStaminaTip", HomeStaminaTip_TimeIsKnown);
static const Sample prize("QuestPrize", [] { QuestPrize_InitData(2013); });
