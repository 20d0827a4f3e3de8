/*
 * Derives an item's stats, power and prices from its table row, its level and the gold recorded on
 * it. Growth values are hundredths per level, and fractions are cut off only at the end of each
 * calculation. Without a table row, the functions return an empty result or 0.
 */
#include "game/Entity/Equip.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include <cmath>

thread_local EquipState Equip;

std::optional<EquipAttr> Equip_GetAttr(const EquipRecord& piece) {
    const auto* row = findRow<EquipmentRow>(piece.resId);
    if (!row) return std::nullopt;
    const auto statAtLevel = [&](int base, int grow) {
        // Base 50 with growth 250 gives 57 at level 3: 50 + 7.5, rounded down. Integer division is
        // avoided by computing in double.
        return static_cast<int>(std::floor(base + double(grow) * piece.level / 100));
    };
    return EquipAttr{statAtLevel(row->PhysicalAttack, row->GrowPhysicalAttack),
                     statAtLevel(row->SpellAttack, row->GrowSpellAttack),
                     statAtLevel(row->MaxHP, row->GrowMaxHP),
                     statAtLevel(row->PhysicalDefense, row->GrowPhysicalDefense),
                     statAtLevel(row->SpellDefense, row->GrowSpellDefense)};
}

int Equip_GetPower(const EquipAttr& attr) {
    // Five hp weigh as much as one point of another stat. Attack 10, both defences 5 and 12 hp
    // give 22.4, so 22.
    return static_cast<int>(std::floor(double(attr.phyAttack) + attr.spellAttack + attr.phyDefense +
                                       attr.spellDefense + attr.Hp / 5.0));
}

int EquipStat::at(int level) const { return base + gain(0, level); }
int EquipStat::gain(int from, int to) const {
    // Rounds the difference, not the two end values, so single steps can add up to less than one
    // big step: with growth 150, gain(0, 1) and gain(1, 2) are 1 each, but gain(0, 2) is 3.
    return static_cast<int>(std::floor(double(growth) * (to - from) / 100));
}

std::vector<EquipStat> Equip_GetStats(int resId) {
    const auto* row = findRow<EquipmentRow>(resId);
    if (!row) return {};
    std::vector<EquipStat> stats = {{4018, row->MaxHP, row->GrowMaxHP},
                                    {4173, row->PhysicalAttack, row->GrowPhysicalAttack},
                                    {4021, row->PhysicalDefense, row->GrowPhysicalDefense},
                                    {4022, row->SpellDefense, row->GrowSpellDefense}};
    // Only the base value counts here: a stat that starts at 0 is dropped even if it has growth.
    // erase_if keeps the order, on which the position of the main stat depends.
    std::erase_if(stats, [](const EquipStat& stat) { return stat.base <= 0; });
    return stats;
}

int Equip_GetCost(int quality, int level) {
    const CfgRow* row = GetEntry(cfg_smelt, level);
    const auto costs = row ? row->getList("NeedGold") : std::span<const int>();
    // Qualities count from 1, list entries from 0. A missing row leaves the list empty, so each
    // quality then costs 0.
    return quality >= 1 && quality <= static_cast<int>(costs.size()) ? costs[quality - 1] : 0;
}

std::int64_t Equip_SellPrice(const EquipRecord& piece) {
    const auto* row = findRow<EquipmentRow>(piece.resId);
    return row ? row->Money + piece.strengthGold : 0;
}

int Equip_LastLevel() { return GetConfig("EquipMaxLevel", 60); }
int Equip_LevelCap(int playerLevel) { return std::min(Equip_LastLevel(), playerLevel); }
