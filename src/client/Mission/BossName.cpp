#include "client/Mission/BossName.h"
#include "engine/Widgets.h"
#include "game/Boss.h"

void showBossName(const NodePtr& image, int firstRow) {
    std::dynamic_pointer_cast<Image>(image)->setPicture("Mission/text_attack_" +
                                                        std::to_string(firstRow / Boss_Difficulties + 1));
}
