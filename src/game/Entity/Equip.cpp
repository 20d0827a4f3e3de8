#include "game/Entity/Equip.h"
#include "game/Scp/Rows.h"
#include <cmath>

EquipState Equip;

std::optional<EquipAttr> Equip_GetAttr(const EquipRecord& piece) {
    const auto* row = findRow<EquipmentRow>(piece.resId);
    if (!row) return std::nullopt;
    const auto at = [&](int base, int grow) {
        return static_cast<int>(std::floor(base + double(grow) * piece.level / 100));
    };
    return EquipAttr{at(row->PhysicalAttack, row->GrowPhysicalAttack),
                     at(row->SpellAttack, row->GrowSpellAttack), at(row->MaxHP, row->GrowMaxHP),
                     at(row->PhysicalDefense, row->GrowPhysicalDefense),
                     at(row->SpellDefense, row->GrowSpellDefense)};
}

int Equip_GetPower(const EquipAttr& attr) {
    return static_cast<int>(std::floor(double(attr.phyAttack) + attr.spellAttack + attr.phyDefense +
                                       attr.spellDefense + attr.Hp / 5.0));
}
