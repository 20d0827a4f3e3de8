/*
 * Turns hero records, monster ids and arena rows into cards that are ready for a slot. Copied and
 * newly built heroes are filled from a record and then go through BattleLineup_PrepareCard(),
 * while monsters get their slot, hp and anger directly. An arena opponent is a built hero whose
 * bonus attributes are scaled afterwards. The functions for whole groups return maps with the slot
 * as key, in which empty places have no entry.
 */
#include "game/Battle/BattleLineup.h"
#include "game/Battle/BuffPart.h"
#include "game/Entity/Equip.h"
#include "game/Scp/Scp.h"
#include <utility>

void BattleLineup_PrepareCard(Card& card, int slot) {
    card.setPos(slot);
    card.resetMaxHp();
    card.setAnger(0);
    card.buffPart()->initBuffEffectState();
}

CardPtr BattleLineup_Copy(const Card& hero, int slot) {
    Card::Record record;
    for (int attr = 0; attr < Card_AttrCount; ++attr)
        record.values.emplace_back(attr, attr == Entity_Uid ? hero.getInt64(attr) : hero.getInt(attr));
    auto card = std::make_shared<Card>();
    card->initForRecord(record, hero.getPlayer());
    BattleLineup_PrepareCard(*card, slot);
    return card;
}

namespace {
// While this object exists, new cards get no equipment. Needed for cards that don't belong to the player:
// otherwise they would wear the equipment of the player's hero with the same guid.
struct WearsNothing {
    // Empties the worn equipment when the object is created. The destructor puts it back, so it
    // also returns if creating the card throws.
    decltype(EquipState::worn) saved = std::exchange(Equip.worn, {});
    ~WearsNothing() { Equip.worn = std::move(saved); }
};
} // namespace

CardPtr BattleLineup_Hero(int slot, int heroId, int level, int star, int advance, int skillLevel) {
    Card::Record record{{{Card_Id, heroId},
                         {Card_Guid, heroId},
                         {Card_StarLevel, star},
                         {Card_Level, level},
                         {Card_AdvanceLevel, advance}}};
    for (int skill = Card_Skill1; skill <= Card_Skill6; ++skill)
        record.values.emplace_back(skill, skillLevel);
    // Must exist before initForRecord() runs: the guid set above is just the hero id, so it can
    // match a hero of the player.
    const WearsNothing withoutEquipment;
    auto card = std::make_shared<Card>();
    card->initForRecord(record);
    BattleLineup_PrepareCard(*card, slot);
    return card;
}

CardMap BattleLineup_Monsters(const std::vector<int>& group, int firstSlot) {
    CardMap side;
    for (int slot = firstSlot; const int monster : group) {
        if (const auto* row = findRow<MonsterRow>(monster); row && slot <= HeroController->CardIndex.allMax) {
            const auto card = side[slot] = std::make_shared<Card>();
            card->initForMonster(monster);
            card->setPos(slot);
            card->resetMaxHp();
            card->setAnger(row->CreatePower);
        }
        // Also counts empty and unknown entries, so a monster's slot depends only on its place in
        // the group: {7, 0, 9} from slot 10 fills slots 10 and 12.
        ++slot;
    }
    return side;
}

CardMap BattleLineup_Dummy(int arenaDummy, int firstSlot) {
    CardMap side;
    const CfgRow* row = GetEntry(cfg_arenadummy, arenaDummy);
    if (!row) return side;
    // Gives 0 where a list is too short, so a short Lineup leaves the last slots empty.
    const auto valueAt = [row](const char* column, std::size_t place) {
        const auto list = row->getList(column);
        return place < list.size() ? list[place] : 0;
    };
    constexpr const char* factors[] = {"HpK", "AttackK", "SuperAttackK", "DefendK", "SuperDefendK"};
    for (std::size_t place = 0; place < 9; ++place)
        if (const int heroId = valueAt("Lineup", place); heroId != 0) {
            const int slot = firstSlot + static_cast<int>(place);
            side[slot] =
                BattleLineup_Hero(slot, heroId, row->getInt("Level"), valueAt("LineupHeroStarLevel", place),
                                  valueAt("LineupHeroCrack", place) - 1, // the table counts from 1
                                  valueAt("LineupHeroSkill", place));
            // The factors in the table are percentages, where 100 changes nothing. The bonus attributes of a
            // card are in 1/10000, where 0 changes nothing.
            for (int bonusAttr = Card_MaxHP_Plus_P; const char* factor : factors) {
                // HpK 120 adds (120 - 100) * 100 = 2000, or 20 percent; 80 subtracts as much.
                // `factors` must keep the order of the attribute numbers, which go up by one per
                // factor.
                side[slot]->setInt(bonusAttr,
                                   side[slot]->getInt(bonusAttr) + (row->getInt(factor) - 100) * 100);
                ++bonusAttr;
            }
            // BattleLineup_Hero() filled the hp before the factors were added, so it has to be
            // filled again.
            side[slot]->endCalc();
            side[slot]->resetMaxHp();
        }
    return side;
}
