// For how long a place is held: three boxes, CheckBox_1 to CheckBox_3, of which at most one is ticked.
#pragma once
#include "engine/Widgets.h"
#include <array>

struct DurationBoxes {
    std::array<std::shared_ptr<CheckBox>, 3> boxes;

    void bind(const NodePtr& root, std::function<void(int type)> chosen); // after a tap; 0: none
    void show(int type);
};
