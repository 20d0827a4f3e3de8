// Equipment items, and how they improve the stats of the hero who wears them. Card::wearEquipment() adds
// their stats and the effects of equipment sets.
#pragma once
#include <cstdint>
#include <functional>
#include <optional>
#include <vector>

struct EquipRecord {
    struct Attr {
        std::int64_t index = 0; // row of cfg_effect that improves the wearer; 0: none
        std::int64_t star = 0;
    };
    std::int64_t guid = 0;
    int resId = 0; // key of its row in cfg_equipment
    int level = 0;
    std::int64_t belongTo = 0; // guid of the card that wears it; 0: none
    std::vector<Attr> attrs = {};
    std::int64_t strengthGold = 0;
};

struct EquipAttr {
    int phyAttack, spellAttack, Hp, phyDefense, spellDefense;
};
// Returns the item's stats at its current level. No value if cfg_equipment has no row for the item.
std::optional<EquipAttr> Equip_GetAttr(const EquipRecord& piece);
int Equip_GetPower(const EquipAttr& attr);

// One stat of an equipment item, from its table row.
struct EquipStat {
    int strId;                        // text id of the stat's name, in cfg_string
    int base,                         // value at level 0
        growth;                       // increase per level, in hundredths
    int at(int level) const;          // value at this level, rounded down
    int gain(int from, int to) const; // increase between two levels
};
// Returns the stats that an equipment item has (those above 0), in the order of display. The last one is the
// main stat.
std::vector<EquipStat> Equip_GetStats(int resId);
// Returns the gold for raising an item to `level` from the level before. 0 if there is no such level.
int Equip_GetCost(int quality, int level);
std::int64_t Equip_SellPrice(const EquipRecord& piece); // gold
int Equip_LastLevel();                                  // highest level that any item can reach
int Equip_LevelCap(int playerLevel);                    // highest level for a player of level `playerLevel`

// Callback that returns the equipment that a hero wears, in the order of the slots. The client sets it at
// startup. While it is not set, no hero wears anything. Each thread has its own callback.
struct EquipState {
    std::function<std::vector<const EquipRecord*>(int cardGuid)> worn;
};
extern thread_local EquipState Equip;
