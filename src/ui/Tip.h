// Tooltips. A tooltip opens beside the finger when the player touches a cell; a tap anywhere closes it. Its
// layout has Panel_tip, the tooltip itself, and Panel_close, which covers the whole screen.
#pragma once
#include "engine/Widget.h"

// `finger`: the position of the touch on the screen (Widget::touchBeganAt). `tip` may be in a squeezed layer.
void Tip_PutBeside(Node& tip, Vec2 finger);
void Tip_OpensOn(const WidgetPtr& cell, std::function<void(Vec2 finger)> open); // for widgets of any type
