// The money bar at the top of a screen: gold, stamina and diamonds. The screen creates it under its own name when
// it is built and fills it when it is shown; a change of the player fills those that can be seen.
#pragma once
#include "engine/Node.h"
#include "ui/UINames.h"

void MoneyShare_Create(ScreenName screen, const NodePtr& layer);
void MoneyShare_SetData(ScreenName screen);
void MoneyShare_PlayerInfoChanged();
NodePtr MoneyShare_GetMoneyShareCsbNode(ScreenName screen); // null when the screen has no bar

// What the screen manager calls.
void MoneyShare_StopAnimations(ScreenName screen);
void MoneyShare_Remove(ScreenName screen);
void MoneyShare_ClearAll();
