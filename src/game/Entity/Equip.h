// A piece of equipment and what it is worth to the hero who wears it.
#pragma once
#include <cstdint>
#include <functional>
#include <optional>
#include <vector>

struct EquipRecord {
    struct Attr {
        std::int64_t index = 0; // an effect that the wearer gains, 0 none
        std::int64_t star = 0;
    };
    std::int64_t guid = 0;
    int resId = 0; // its row in cfg_equipment
    int level = 0;
    std::int64_t belongTo = 0; // the wearing card's guid, 0 nobody
    std::vector<Attr> attrs = {};
    std::int64_t strengthGold = 0;
};

struct EquipAttr {
    int phyAttack, spellAttack, Hp, phyDefense, spellDefense;
};
std::optional<EquipAttr> Equip_GetAttr(const EquipRecord& piece); // nothing for a piece without a row
int Equip_GetPower(const EquipAttr& attr);

// What its row promises, in the order in which it is shown: only what is above 0. The last one is its main stat.
struct EquipStat {
    int strId;                        // its name in cfg_string
    int base, growth;                 // growth in hundredths a level
    int at(int level) const;          // as it is shown, rounded down
    int gain(int from, int to) const; // between two levels
};
std::vector<EquipStat> Equip_GetStats(int resId);
int Equip_GetCost(int quality, int level); // gold, to reach that level; 0: there is no such level

// Who knows what a card wears says so here, at start: card guid to the worn pieces in slot order. Unset means
// that nobody wears anything. Each thread has its own.
struct EquipState {
    std::function<std::vector<const EquipRecord*>(int cardGuid)> worn;
};
extern thread_local EquipState Equip;
