/*
 * Checks how a card gets its values: from a record or a monster's row, through the tables, to the
 * stats used in battle. The stats are calculated while the card is initialized, so each test sets
 * its tables, and any worn equipment, before it creates one. The helper hero() makes a card with
 * level 1 and one star, and the tests vary its attributes. The rest covers the layer below, where
 * Entity stores attributes and reports changes, and the reading of a card from bytes.
 */
#include "game/Entity/Card.h"
#include "Field.h"
#include "game/Battle/BuffPart.h"
#include "game/Entity/EntityManager.h"
#include "game/Entity/Equip.h"
#include <gtest/gtest.h>

namespace {
// Notes each reported change as attribute, old value and new value.
struct Watched : Entity {
    std::vector<std::array<std::int64_t, 3>> calls;
    void onIntAttrChanged(int id, std::int64_t old, std::int64_t current) override {
        calls.push_back({id, old, current});
    }
};

// The lists with two values are indexed by the stars: the first is for one star, the second for
// two. HpK and AttackK are percentages of the values in the level's row.
const Rows heroes = {
    "Id=1 Vocation=2 SkillGiftId=1|2001|1001|1041|3000 HeroCrackId=101|102 ConnectId=1|2 HpK=100|200 "
    "AttackK=29|29 "
    "SuperAttackK=0|0 DefendK=0|0 SuperDefendK=0|0 Present=130|140 Hedge=130|130 Fatal=30|30 Tough=30|30"};
const Rows levels = {"Id=1 Hp=100 Attack=100 SuperAttack=100 Defend=100 SuperDefend=100",
                     "Id=2 Hp=200 Attack=200"};

// The extra attributes are put behind the basic ones, and the later of two values for the same
// attribute counts. So {Card_Level, 2} gives a card of level 2.
CardPtr hero(std::vector<std::pair<int, std::int64_t>> more = {}) {
    Card::Record record{
        {{Entity_Uid, 77}, {Card_Id, 1}, {Card_Guid, 1}, {Card_StarLevel, 1}, {Card_Level, 1}}};
    record.values.insert(record.values.end(), more.begin(), more.end());
    auto card = std::make_shared<Card>();
    card->initForRecord(record);
    return card;
}
} // namespace

TEST(EntityTest, StoresAttributesAndReportsChanges) {
    Watched entity;
    entity.setInt(Card_Level, 3);
    entity.setInt(Card_Level, 3);
    EXPECT_TRUE(entity.calls.empty()) << "neither the first value nor an equal one is reported as a change";
    // setInt replaces a value, while updateInt adds to it. Both stop at 0: -5 is stored as 0, then
    // 0 + 2 gives 2, and 2 - 9 gives 0 again. The reports contain the stored values, not the
    // requested ones.
    entity.setInt(Card_Level, -5);
    entity.updateInt(Card_Level, 2);
    entity.updateInt(Card_Level, -9);
    EXPECT_EQ(entity.calls, (std::vector<std::array<std::int64_t, 3>>{
                                {Card_Level, 3, 0}, {Card_Level, 0, 2}, {Card_Level, 2, 0}}));
    entity.updateInt(Card_Exp, -4);
    EXPECT_EQ(entity.getInt(Card_Exp), 0);
    entity.setUid(-7);
    entity.setInt(Player_God_Money, -3);
    EXPECT_EQ(entity.getUid(), -7);
    EXPECT_EQ(entity.getInt(Player_God_Money), -3) << "only the values of a card can't be negative";
    // setInt64Src expects a value that is already encoded, and getInt64 decodes it. The number is
    // too large for 32 bits, so a cut would show.
    entity.setInt64Src(Entity_Uid, encodeInt64Value(1ll << 40, Entity_AttrKey));
    EXPECT_EQ(entity.getInt64(Entity_Uid), 1ll << 40);
}

TEST(CardTest, StatsFollowFromLevelStarsAndSeals) {
    useTables(
        {{"cfg_hero", heroes},
         {"cfg_herobaseprop", levels},
         {"cfg_herocrack",
          {"Id=101 CurEffect=5| SealEffect1=6| SealEffect2=5|6",
           "Id=102 CurEffect=6| SealEffect1=5| SealEffect3=5|"}},
         {"cfg_effect", {"Id=5 Type=3 Param2=1 Param3=50", "Id=6 Type=3 Param1=1 Param2=1 Param3=1500"}}});
    // Effect 5 adds 50 hp, and effect 6 adds 15% of the hero's own 100 hp. Stage 101 always has
    // effect 5, so the plain card has 150. The first seal adds 15, and the second 50 + 15, which
    // makes 230. In the next stage it is 100 + 15 + 50 = 165; the third seal would have made it
    // 215. An unknown star has no percentages, so just the 50 hp of the effect are left.
    const struct {
        const char* what;
        std::vector<std::pair<int, std::int64_t>> record;
        int maxHp, attack, present;
    } cases[] = {
        {"29 hundredths of 100 are 28", {}, 150, 28, 130},
        {"two stars", {{Card_StarLevel, 2}}, 250, 28, 140},
        {"level 2: just not 58", {{Card_Level, 2}}, 250, 57, 130},
        {"the first seal", {{Card_Seal1, 1}}, 165, 28, 130},
        {"both seals", {{Card_Seal1, 1}, {Card_Seal2, 1}}, 230, 28, 130},
        {"the next stage; its second seal has no list, so the third is not looked at",
         {{Card_AdvanceLevel, 1}, {Card_Seal1, 1}, {Card_Seal3, 1}},
         165,
         28,
         130},
        {"no such star", {{Card_StarLevel, 7}}, 50, 0, 0},
    };
    for (const auto& it : cases) {
        const CardPtr card = hero(it.record);
        EXPECT_EQ(card->getMaxHp(), it.maxHp) << it.what;
        EXPECT_EQ(card->getInt(Card_Attack), it.attack) << it.what;
        EXPECT_EQ(card->getInt(Card_Present), it.present) << it.what;
    }
    // Rounded down: attack 28 / 5 + hp 150 / 20 + accuracy 130 + dodge 130 + critical hit 30 + toughness 30
    EXPECT_EQ(hero()->getPower(), 333);

    const CardPtr card = hero();
    card->setInt(Card_Level, 2);
    EXPECT_EQ(card->getMaxHp(), 250) << "the stats change at once with a higher level";
    card->setInt(Card_Level, 1);
    EXPECT_EQ(card->getMaxHp(), 250) << "the stats don't change with a lower level";
}

// The worn pieces are found by the card's Card_Guid, which hero() sets to 1. The second set needs
// a piece that isn't worn, so it must add nothing, or the hp would be higher than 305.
TEST(CardTest, WornEquipmentAndSetsRaiseTheStats) {
    useTables({{"cfg_hero", heroes},
               {"cfg_herobaseprop", levels},
               {"cfg_equipment",
                {"Id=10001 PhysicalAttack=12 GrowPhysicalAttack=620 SpellAttack=12 GrowSpellAttack=620",
                 "Id=10002 MaxHP=5 PhysicalDefense=7 SpellDefense=9"}},
               {"cfg_assemble",
                {"Id=1 AssembleReq=10001|10002 EffectList=5|0", "Id=2 AssembleReq=10009| EffectList=5|"}},
               {"cfg_effect", {"Id=5 Type=3 Param2=1 Param3=100", "Id=6 Type=3 Param2=2 Param3=1"}}});
    const EquipRecord sword{1, 10001, 3, 1, {{6, 1}, {0, 0}}, 0}, ring{2, 10002, 1, 1, {}, 0};
    Equip.worn = [&](int guid) {
        return guid == 1 ? std::vector{&sword, &ring} : std::vector<const EquipRecord*>();
    };
    const CardPtr card = hero();
    // The function refers to local variables of this test, so it must not stay behind. The card
    // has taken over the bonuses by now and doesn't ask again.
    Equip.worn = nullptr;
    // The hero's own attack is 28. The sword adds 12 + 3 * 6.2, rounded down to 30, and its extra attribute
    // adds 1 more.
    EXPECT_EQ(card->getInt(Card_Attack), 28 + 30 + 1);
    EXPECT_EQ(card->getInt(Card_SuperAttack), 30);
    EXPECT_EQ(card->getInt(Card_Defend), 7);
    EXPECT_EQ(card->getInt(Card_SuperDefend), 9);
    EXPECT_EQ(card->getMaxHp(), 100 + 5 + 2 * 100)
        << "the set's bonus counts once for each of its two pieces";
    // Matches the 30 attack and 30 spell attack of the sword, without the 1 from its extra
    // attribute.
    EXPECT_EQ(Equip_GetPower(*Equip_GetAttr(sword)), 60);
}

TEST(CardTest, HpStaysWithinItsLimits) {
    useTables({{"cfg_hero", heroes}, {"cfg_herobaseprop", levels}});
    const CardPtr card = hero(), enemy = hero();
    // Fills the hp up to the maximum of 100, from which the following lines count.
    card->resetMaxHp();
    EXPECT_EQ(card->addHp(-30, enemy.get()), 70);
    EXPECT_EQ(card->addHp(-500, enemy.get()), 0);
    // The first hit counts 30 and the second 70, not 500. Healing, which comes next, doesn't
    // change this sum.
    EXPECT_EQ(enemy->getBattleDamge(), 100) << "the damage counts only up to the hp that were left";
    EXPECT_EQ(card->addHp(500, enemy.get()), 100);
    EXPECT_EQ(enemy->getBattleDamge(), 100);
    EXPECT_EQ(card->addHp(-99.2), 0) << "0.8 hp left is none";
}

TEST(CardTest, MonstersHaveTheirSkillsAtTheirOwnLevel) {
    useTables({{"cfg_hero", heroes},
               {"cfg_monster", {"Id=5 Level=12 HeroId=1 HeroCrackId=102 Hp=900 Attack=80 Present=1"}},
               {"cfg_herocrack", {"Id=102 BeginAtkTime=5"}}});
    const auto monster = std::make_shared<Card>();
    // A monster takes hp and attack straight from its own row, without the percentages of the hero
    // it refers to. The hero supplies the list of skills, and the monster's HeroCrackId replaces
    // the hero's.
    monster->initForMonster(5);
    EXPECT_EQ(monster->getMaxHp(), 900);
    EXPECT_EQ(monster->getHeroCrackEntry()->BeginAtkTime, 5);
    EXPECT_EQ(monster->getSkillLevel4Id(1041), 12) << "a monster has its skills at its own level";
    EXPECT_EQ(monster->getSkillLevel4Id(9), 0);
    // Card_Skill1 is the level of the second skill in SkillGiftId, 2001, and Card_Skill4 that of
    // the fifth, 3000. The first skill has no value in this record and is at level 1.
    const CardPtr card = hero({{Card_Skill1, 4}, {Card_Skill4, 7}});
    EXPECT_EQ(card->getSkillLevel4Id(1), 1);
    EXPECT_EQ(card->getSkillLevel4Id(2001), 4);
    EXPECT_EQ(card->getSkillLevel4Id(3000), 7);
}

TEST(CardTest, ACardIsReadFromItsRecord) {
    useTables({{"cfg_hero", heroes}, {"cfg_herobaseprop", levels}});
    CLgcBitSet present;
    for (const int attr : {int{Entity_Uid}, int{Card_Id}, int{Card_StarLevel}, int{Card_Level}})
        present.set(attr, 1);
    CLgcOBuff writer;
    // The bit set tells which attributes follow, and their values come in the same order as in the
    // list above. The uid takes 64 bits, the others are written as int.
    writer.outputBitSet(present).outputInt(0).outputInt64(1ll << 33).outputInt(1).outputInt(2).outputInt(1);
    CLgcIBuff reader(writer.payload());
    const auto card = std::make_shared<Card>();
    card->initForRecord(Card::readRecord(reader));
    EXPECT_TRUE(!reader.failed() && reader.bytesLeft() == 0);
    EXPECT_EQ(card->getMaxHp(), 200);
    EntityManager_Add(card);
    EXPECT_EQ(EntityManager_Get(1ll << 33), card);
    // The manager is global and would otherwise keep the card beyond this test.
    EntityManager_RemoveEntity(1ll << 33);
    EXPECT_FALSE(EntityManager_Get(1ll << 33));
    // With the last byte missing, the error shows in the reader's state, so a caller has to check
    // failed() before using the record.
    CLgcIBuff broken(writer.payload().first(writer.payload().size() - 1));
    Card::readRecord(broken);
    EXPECT_TRUE(broken.failed());
}
