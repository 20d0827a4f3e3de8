// Equipment: one piece, and what it adds to the hero who wears it.
#pragma once
#include <cstdint>
#include <functional>
#include <optional>
#include <vector>

struct EquipRecord {
    struct Attr {
        std::int64_t index = 0; // effect that the wearer gains; 0: none
        std::int64_t star = 0;
    };
    std::int64_t guid = 0;
    int resId = 0; // its row in cfg_equipment
    int level = 0;
    std::int64_t belongTo = 0; // guid of the card that wears it; 0: none
    std::vector<Attr> attrs = {};
    std::int64_t strengthGold = 0;
};

struct EquipAttr {
    int phyAttack, spellAttack, Hp, phyDefense, spellDefense;
};
std::optional<EquipAttr> Equip_GetAttr(const EquipRecord& piece); // nothing for a piece without a row
int Equip_GetPower(const EquipAttr& attr);

// One stat of a piece of equipment, from its table row.
struct EquipStat {
    int strId;                        // name of the stat in cfg_string
    int base, growth;                 // growth per level, in hundredths
    int at(int level) const;          // value at this level, rounded down
    int gain(int from, int to) const; // increase between two levels
};
// Only stats above 0, in the order of display. The last one is the main stat.
std::vector<EquipStat> Equip_GetStats(int resId);
int Equip_GetCost(int quality, int level); // gold for raising a piece to this level; 0: no such level

// Callback that returns the pieces a card wears, in slot order. The client sets it at start; without it no
// card wears anything. Each thread has its own.
struct EquipState {
    std::function<std::vector<const EquipRecord*>(int cardGuid)> worn;
};
extern thread_local EquipState Equip;
