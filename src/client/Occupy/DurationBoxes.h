// Three check boxes, CheckBox_1 to CheckBox_3, with which the player chooses for how long his heroes occupy a
// place. At most one is ticked.
#pragma once
#include "engine/Widgets.h"
#include <array>

struct DurationBoxes {
    std::array<std::shared_ptr<CheckBox>, 3> boxes;

    // Finds the check boxes in the layout. Each tap on one calls `chosen` with its number, 1 to 3, or with 0
    // if the tap has removed the tick.
    void bind(const NodePtr& root, std::function<void(int type)> chosen);
    void show(int type); // ticks only this box; 0: none
};
