// Calls a function when the player taps a widget, like onClick() (Screen.h), but without the sound of a
// button.
#pragma once
#include "engine/Widget.h"

inline void onQuietTap(const WidgetPtr& widget, std::function<void()> act) {
    if (!widget->hasPressZoomNode()) widget->setPressZoomNode(widget);
    widget->onTap(std::move(act));
}
