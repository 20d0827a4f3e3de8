// Three check boxes, CheckBox_1 to CheckBox_3, to choose for how long to hold a place. At most one is ticked.
#pragma once
#include "engine/Widgets.h"
#include <array>

struct DurationBoxes {
    std::array<std::shared_ptr<CheckBox>, 3> boxes;

    // `chosen` is called after each tap, with type 0 if no box is ticked.
    void bind(const NodePtr& root, std::function<void(int type)> chosen);
    void show(int type);
};
