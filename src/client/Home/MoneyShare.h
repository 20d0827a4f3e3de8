// The money bar at the top of a screen: gold, stamina and diamonds. A screen creates its bar when it is built
// and fills it when it is shown. When the player's values change, all visible bars are updated.
#pragma once
#include "engine/Node.h"
#include "ui/UINames.h"

void MoneyShare_Create(ScreenName screen, const NodePtr& layer);
void MoneyShare_SetData(ScreenName screen);
void MoneyShare_PlayerInfoChanged();
NodePtr MoneyShare_GetMoneyShareCsbNode(ScreenName screen); // the screen's money bar; null if it has none

// The screen manager causes these calls:
void MoneyShare_StopAnimations(ScreenName screen); // when the screen is hidden
void MoneyShare_Remove(ScreenName screen);         // when the screen is unloaded
void MoneyShare_ClearAll();                        // when all screens have been removed
