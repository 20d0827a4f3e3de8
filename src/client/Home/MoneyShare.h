// The money bar at the top of a screen: gold, stamina and diamonds. A screen creates its bar when it is built
// and fills it when it is shown. When the player's values change, all visible bars are updated.
#pragma once
#include "engine/Node.h"
#include "ui/ScreenName.h"

void MoneyShare_Create(ScreenName screen, const NodePtr& layer);
void MoneyShare_SetData(ScreenName screen);
void MoneyShare_PlayerInfoChanged();
NodePtr MoneyShare_GetMoneyShareCsbNode(ScreenName screen); // the screen's money bar; null if it has none

// EventEngineHandlers.cpp calls these functions when screens are hidden or unloaded.
void MoneyShare_StopAnimations(ScreenName screen); // removes the sparkles of the screen's money bar
void MoneyShare_Remove(ScreenName screen);         // removes the screen's money bar
void MoneyShare_ClearAll();                        // forgets all money bars; their screens have been removed
