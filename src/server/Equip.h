// The pieces of equipment that a player owns.
#pragma once
#include "game/Entity/Equip.h"
#include "server/Feature.h"

struct Equipment {
    std::vector<EquipRecord> pieces;
    std::int64_t lastGuid = 0;
    EquipRecord* find(std::int64_t guid);
    EquipRecord& add(int resId); // adds a new piece, with the effects in its row of cfg_equipment
};
