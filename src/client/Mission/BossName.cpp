#include "client/Mission/BossName.h"
#include "engine/Widgets.h"

void showBossName(const NodePtr& image, int firstRow) {
    constexpr int difficultyCount = 6;
    std::dynamic_pointer_cast<Image>(image)->setPicture("Mission/text_attack_" +
                                                        std::to_string(firstRow / difficultyCount + 1));
}
