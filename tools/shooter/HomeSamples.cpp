#include "client/Home/HomeStaminaTip.h"
#include "client/Quest/QuestPrize.h"
#include "Samples.h"
#include "ui/Screen.h"

static const Sample stamina("HomeStaminaTip", [] {
    const Rect bar = find(UIManager_LoadLayer("Home"), "Image_staminaBg")->worldRect();
    HomeStaminaTip_Open({bar.x + bar.width / 2, bar.y});
});
static const Sample prize("QuestPrize", [] { QuestPrize_InitData(2013); });
