/*
 * Checks which buffs a card keeps when others are added and which of them end with a hit, a death
 * or a wave. No battle runs: each test sets its table rows, creates cards with cardOf, adds buffs
 * to a card's BuffPart and calls the functions for the events directly. The last digit of a buff's
 * Id acts as its level, and the digits before it tell which buffs compete for one place. The final
 * test covers the counters behind the statuses, which can differ from the buffs a card has.
 */
#include "game/Battle/BuffPart.h"
#include "Field.h"
#include "game/Battle/CardBuffPart.h"
#include <gtest/gtest.h>

namespace {
// Builds a card the way a replay does, with nothing but a hero and a slot. The tests call it after
// useTables, so that the rows are there.
CardPtr cardOf(int hero, int slot) {
    CardAttrs table;
    table.pos = slot;
    table[Card_Id] = hero;
    return BattleVideo::CrateCard(table);
}
} // namespace

TEST(BuffPartTest, BuffsReplaceStackOrExcludeEachOther) {
    // 100, 101 and 102 are three levels of one buff. 1010 and 1011 share a place too, but differ
    // in Helpful, which decides whether an immune card takes them. A length of -1 is valid and has
    // no end, while 0 and -2 keep a buff from being added.
    useTables({{"cfg_buff",
                {"Id=100 Bouts=3000", "Id=101 Bouts=3000", "Id=102 Bouts=-1",
                 "Id=110 Bouts=3000 Overlapped=1", "Id=120 Bouts=0", "Id=130 Bouts=-2",
                 "Id=1010 Type=101 Bouts=3000", "Id=1011 Type=101 Bouts=3000 Helpful=1",
                 "Id=1090 Type=109 Bouts=3000", "Id=1100 Type=110 Bouts=3000", "Id=1110 Type=111 Bouts=3000",
                 "Id=1160 Type=116 Bouts=3000 Helpful=1"}}});
    const struct {
        const char* what;
        std::vector<int> added, kept;
    } cases[] = {
        {"a higher level takes the place of a lower one", {101, 102}, {102}},
        {"an equal one too", {101, 101}, {101}},
        {"a lower one does not", {102, 100}, {102}},
        {"copies of a kind that stacks", {110, 110}, {110, 110}},
        {"no such row, no length", {999, 120, 130}, {}},
        {"immune to control: refuses harm", {1160, 1010}, {1160}},
        {"immune to control: takes help", {1160, 1011}, {1160, 1011}},
        {"frozen and stunned", {1100, 1010}, {1100, 1010}},
        {"stone does not freeze", {1110, 1100}, {1110}},
        {"neither stone nor ice floats", {1110, 1090}, {1110}},
        {"ice does not float", {1100, 1090}, {1100}},
        {"what floats can freeze and turn to stone", {1090, 1100, 1110}, {1090, 1100, 1110}},
    };
    for (const auto& it : cases) {
        const CardPtr card = cardOf(9, 1);
        BuffPart& buffs = *card->buffPart();
        for (const int id : it.added) buffs.add(id, cardOf(9, 2), nullptr); // it doesn't matter who adds it
        // The count is needed besides isExist, which can't tell one copy of 110 from two and
        // wouldn't notice a buff that should have gone.
        EXPECT_EQ(buffs.count(), it.kept.size()) << it.what;
        for (const int id : it.kept) EXPECT_TRUE(buffs.isExist(id)) << it.what << ": " << id;
    }
    const CardPtr card = cardOf(9, 1), first = cardOf(9, 2), second = cardOf(9, 3);
    // Both buffs have the same Id, so the card that added them is what tells them apart.
    for (const CardPtr& adder : {first, second}) card->buffPart()->add(101, adder, nullptr);
    EXPECT_TRUE(card->buffPart()->findBuff(101, second.get())) << "of two equal buffs, the later one stays";
}

// EndType is a set of bits: 2 for the end of a wave, 4 for a death, 8 for a hit. A buff with
// EndType 6 = 2 + 4 ends at the first two events and outlasts a hit. The values 0 to 15 cover each
// combination of the lower bits.
TEST(BuffPartTest, EachEventEndsTheBuffsOfItsEndType) {
    Rows rows;
    // The Ids are 10 apart, so the buffs count as different kinds and can be on one card together.
    for (int ends = 0; ends <= 16; ++ends)
        rows.push_back("Id=" + std::to_string(1000 + 10 * ends) +
                       " Bouts=-1 EndType=" + std::to_string(ends));
    useTables({{"cfg_buff", rows}});
    const struct {
        int bit;
        std::function<void(const CardPtr&)> event;
    } cases[] = {{2,
                  [](const CardPtr& card) {
                      CardBuffPart_OnFightEnd({{1, card}});
                  }},
                 {4, [](const CardPtr& card) { CardBuffPart_OnCardDead(*card, {}); }},
                 {8, [](const CardPtr& card) { CardBuffPart_OnCardHit(*card); }}};
    for (const auto& it : cases) {
        const CardPtr card = cardOf(9, 1);
        for (int ends = 0; ends <= 16; ++ends) card->buffPart()->add(1000 + 10 * ends, card, nullptr);
        it.event(card);
        for (int ends = 0; ends <= 16; ++ends)
            EXPECT_EQ(card->buffPart()->isExist(1000 + 10 * ends), ends == 16 || (ends & it.bit) == 0)
                << ends << " at " << it.bit;
    }
}

// A buff goes with its giver if two things are true: the fallen hero added it, and it came from
// his aura, here skill 3004. The second and third buff each miss one of these. None has an
// EndType, so no other rule can remove it.
TEST(BuffPartTest, ADeathEndsTheAurasOfTheFallenHero) {
    useTables({{"cfg_hero", {"Id=4 SkillGiftId=4|2004|3004", "Id=9 SkillGiftId=9|"}},
               {"cfg_skill", {"Id=3004", "Id=4"}},
               {"cfg_buff", {"Id=100 Bouts=-1", "Id=110 Bouts=-1", "Id=120 Bouts=-1"}}});
    const CardPtr giver = cardOf(4, 2), friendly = cardOf(9, 3);
    friendly->buffPart()->add(100, giver, findRow<SkillRow>(3004));
    friendly->buffPart()->add(110, giver, findRow<SkillRow>(4));       // from an ordinary skill, not an aura
    friendly->buffPart()->add(120, friendly, findRow<SkillRow>(3004)); // an aura of a hero who is alive
    CardBuffPart_OnCardDead(*giver, {{2, giver}, {3, friendly}});
    EXPECT_FALSE(friendly->buffPart()->isExist(100));
    EXPECT_EQ(friendly->buffPart()->count(), 2u);
}

// The end of a wave sets the counters to 0, and removing 1020, which has EndType 2, then takes
// away one more. From there its counter goes from -1 to 0 with the new buff, back to -1 when that
// is removed, and to 1 after two additions. A status counts from 1 upwards, so a single addition
// wouldn't be enough.
TEST(BuffPartTest, StatusesAreCountedAnewInEachWave) {
    useTables({{"cfg_buff", {"Id=1010 Type=101 Bouts=-1", "Id=1020 Type=102 Bouts=-1 EndType=2"}}});
    const CardPtr card = cardOf(9, 1);
    BuffPart& buffs = *card->buffPart();
    buffs.add(1010, card, nullptr);
    buffs.add(1020, card, nullptr);
    CardBuffPart_OnFightEnd({{1, card}});
    EXPECT_TRUE(buffs.isExist(1010));
    EXPECT_FALSE(buffs.isExistBuffEffectState(BuffEffectState_BuffXY))
        << "the buff stays, but its status doesn't count in the next wave";
    buffs.add(1020, card, nullptr);
    EXPECT_FALSE(buffs.isExistBuffEffectState(BuffEffectState_BuffJG))
        << "the counter of the status was -1, so one buff only makes it 0";
    buffs.removebuffForBuffId(1020, nullptr);
    buffs.addBuffEffectState(BuffEffectState_BuffJG);
    buffs.addBuffEffectState(BuffEffectState_BuffJG);
    EXPECT_TRUE(buffs.isExistBuffEffectState(BuffEffectState_BuffJG));
}
