// A small box that explains what the finger lies on: it opens when the finger comes down, beside it, and a tap
// anywhere closes it. Its layout has a panel over the whole screen, Panel_close, and Panel_tip.
#pragma once
#include "engine/Widget.h"

// `finger` in units of the screen, as touches give it (Widget::touchBeganAt); it may lie in a squeezed layer.
void Tip_PutBeside(Node& tip, Vec2 finger);
void Tip_OpensOn(const WidgetPtr& cell, std::function<void(Vec2 finger)> open); // it need not be a button
