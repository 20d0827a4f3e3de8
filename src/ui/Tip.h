// Tooltips, which explain an item, a monster or a skill. A tooltip opens beside the finger when the player
// touches the cell that shows the item, and a tap anywhere closes it. Its layout has Panel_tip, the tooltip
// itself, and Panel_close, which covers the whole screen.
#pragma once
#include "engine/Widget.h"

// Places the tooltip beside the finger, within the screen. `finger` is the position of the touch on the
// screen (Widget::touchStart). This also works in a layer that is scaled to the screen's proportions.
void Tip_PutBeside(Node& tip, Vec2 finger);
// Calls `open`, which shows the tooltip, when the player touches the cell.
void Tip_OpenOnTouch(const WidgetPtr& cell, std::function<void(Vec2 finger)> open);
