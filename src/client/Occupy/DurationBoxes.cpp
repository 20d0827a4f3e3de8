#include "client/Occupy/DurationBoxes.h"
#include "ui/Screen.h"

void DurationBoxes::bind(const NodePtr& root, std::function<void(int type)> chosen) {
    for (std::size_t i = 0; i < boxes.size(); ++i) {
        const int type = static_cast<int>(i) + 1;
        boxes[i] = find<CheckBox>(root, "CheckBox_" + std::to_string(type));
        boxes[i]->onChange([chosen, type](bool selected) { chosen(selected ? type : 0); });
    }
}

void DurationBoxes::show(int type) {
    for (std::size_t i = 0; i < boxes.size(); ++i) boxes[i]->setSelected(static_cast<int>(i) + 1 == type);
}
