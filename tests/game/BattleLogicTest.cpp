// Tests the course of a battle: its waves of enemies, its result, who acts when, and how fighters gain anger,
// the energy that they spend on ultimates.
#include "game/Battle/BattleLogic.h"
#include "Field.h"
#include "game/Battle/BuffPart.h"
#include "game/Battle/HeroController.h"
#include <gtest/gtest.h>

namespace {
using namespace BATTLE_PROGRESS_STATE;
// The trailing space lets a test append keys of its own, which win over the same keys here:
// `Damage=37` after `Damage=100` gives 37. The long IntervalTime keeps a second cast out of the
// short tests.
const std::string skill =
    "Id=7 Type=1 Target=202 Damage=100 AttackK=100 CountAttack=1 IntervalAttack=0| IntervalTime=100000 ";

// Takes no step if the battle is already in this state, so a test that wants the next wave's
// Combat must wait for Interlude first. After 5000 steps it gives up without a failure; the caller
// has to check what it needs.
void stepUntil(BATTLE_PROGRESS_STATE::Kind state) {
    for (int steps = 0; BattleLogic->mainState != state && steps < 5000; ++steps) BattleLogic_MainProgress();
}
// Takes far more HP than the fighters here have. It works between the battle's steps, so several
// calls in a row make fighters fall at the same moment.
void kill(int slot) { HeroController_Get(slot)->AddHp({-1e6, EAttackResultType_Damage}, false, true); }
} // namespace

TEST(BattleLogicTest, SurvivorsGoOnFromWaveToWave) {
    useTables({{"cfg_skill", {skill}}});
    // The player's slots stand left of the `v`, the enemies' right of it, with a slash between
    // waves: three waves here, the last with two enemies.
    Field field("2 3 v 10 / 10 / 10 11");
    field.type = BATTLE_TYPE::Normal;
    field.start();
    std::vector<std::pair<int, int>> calls; // the result's `ret`, and how many waves are left
    BattleLogic_SetCallBackFun(
        [&](const BattleResult& result, int left) { calls.emplace_back(*result.ret, left); });
    stepUntil(Combat);
    HeroController_Get(2)->updateCurHp(-300, nullptr);
    HeroController_Get(2)->setAnger(40);
    kill(3);
    kill(10);
    stepUntil(Interlude);
    stepUntil(Combat);
    EXPECT_EQ(calls, (std::vector<std::pair<int, int>>{{0, 2}}));
    EXPECT_EQ(HeroController_Get(2)->getCurHp(), 700);
    EXPECT_EQ(HeroController_Get(2)->getAnger(), 40);
    EXPECT_FALSE(HeroController_Get(3)) << "a fallen hero is missing in the next wave";
    EXPECT_EQ(HeroController_Get(2)->frameRate, 100.0 / 3);
    EXPECT_EQ(HeroController_Get(10)->frameRate, 33.3);

    BattleLogic_SetTimeState(Battle_Time_State::Pause);
    const double clock = BattleLogic->curBattleTime;
    BattleLogic_MainProgress();
    EXPECT_EQ(BattleLogic->curBattleTime, clock);
    BattleLogic_SetTimeState(Battle_Time_State::Resume);

    kill(10);
    stepUntil(Interlude);
    stepUntil(Combat);
    EXPECT_EQ(HeroController->allEnemyBattleCard.back().size(), 2u)
        << "the enemies in the statistics at the end";
    // Hero 3 fell in the first wave, so now nobody is left on the player's side and the last wave
    // is lost.
    kill(2);
    stepUntil(AllOver);
    EXPECT_EQ(calls, (std::vector<std::pair<int, int>>{{0, 2}, {0, 1}, {1, 0}}));
    BattleLogic_MainProgress();
    EXPECT_EQ(BattleLogic->RunTimeHandler, 0);
}

TEST(BattleLogicTest, AHitAndTheEndOfAWaveEndTheirBuffs) {
    useTables(
        {{"cfg_skill", {skill}}, {"cfg_buff", {"Id=100 Bouts=-1 EndType=8", "Id=110 Bouts=-1 EndType=2"}}});
    Field("2:present=200 v 10 / 10").start();
    stepUntil(Combat);
    // Both fighters get both buffs, which differ only in EndType. A count of 1 therefore means
    // that one ending has taken effect and the other hasn't.
    for (const int slot : {2, 10})
        for (const int buff : {100, 110})
            HeroController_Get(slot)->card->buffPart()->add(buff, nullptr, nullptr);
    for (int step = 0; step < 2; ++step) BattleLogic_MainProgress();
    EXPECT_EQ(HeroController_Get(2)->card->buffPart()->count(), 2u);
    EXPECT_EQ(HeroController_Get(10)->card->buffPart()->count(), 1u) << "slot 10 was hit";
    kill(10);
    stepUntil(Interlude);
    EXPECT_EQ(HeroController_Get(2)->card->buffPart()->count(), 1u);
    // The battle is still running and has outlived its temporary Field, so it must be cleared
    // before another test starts one.
    BattleLogic_ClearAll();
}

// Records the course of a battle, breaks off another one in the middle of a cast, with its time
// stopped and paused, and then repeats the first. State left over from the broken battle would
// show as a different course.
TEST(BattleLogicTest, ABattleThatIsLeftEarlyDoesNotInfluenceTheNext) {
    useTables({{"cfg_skill", {skill, "Id=2901 Power=40 Type=1 Target=202 CountAttack=1 IntervalAttack=0|"}}});
    Field field("5:anger=50 2 v 10:maxHp=500");
    field.ownSkills = {2901, 0, 0};
    field.showAnger = true;
    const std::string course = field.fight();

    field.start();
    stepUntil(Combat);
    HeroController_Get(5)->setAnger(100);
    kill(2);                    // soon gives the leading hero anger
    BattleLogic_MainProgress(); // he casts his skill, which stops the time
    EXPECT_EQ(BattleLogic->battleTimeFrameRate, 0);
    BattleLogic_SetTimeState(Battle_Time_State::Pause);
    BattleLogic_ClearAll();
    field.start();
    ASSERT_EQ(BattleLogic_GetTimeState(), Battle_Time_State::Resume);
    BattleLogic_ClearAll();
    EXPECT_EQ(field.fight(), course);
}

TEST(BattleLogicTest, WithoutAutomaticCastingEachWaveWaitsForATap) {
    useTables({{"cfg_skill", {skill}}});
    Field("2 v 10 / 10 / 10").start();
    HeroController_AutoMySkill(false);
    for (int wave = 1; wave <= 2; ++wave) {
        stepUntil(Combat);
        kill(10);
        // This wait is meant to run out: without a tap, 5000 steps pass and the battle is still in
        // Interlude. Once `nextBattle` is set, the same call reaches Init. The second pass shows
        // that one tap doesn't open both gaps.
        stepUntil(Init);
        EXPECT_EQ(BattleLogic->mainState, Interlude) << "after wave " << wave;
        BattleLogic->nextBattle = true;
        stepUntil(Init);
        EXPECT_EQ(BattleLogic->mainState, Init) << "after wave " << wave;
    }
    BattleLogic_ClearAll();
}

// Between two waves of the campaign, all survivors gain some anger.
TEST(BattleLogicTest, AWonWaveGivesAnger) {
    useTables({{"cfg_skill", {skill}}});
    // Starting from 40, Normal adds NormalBarrierPower (40 + 5 = 45), Elite adds EliteBarrierPower
    // (40 + 7 = 47) and Area adds nothing.
    for (const auto& [type, anger] :
         {std::pair(BATTLE_TYPE::Normal, 45), {BATTLE_TYPE::Elite, 47}, {BATTLE_TYPE::Area, 40}}) {
        Field field("2:anger=40 v 10 / 10");
        field.type = type;
        field.start();
        BattleLogic->config.NormalBarrierPower = 5;
        BattleLogic->config.EliteBarrierPower = 7;
        stepUntil(Combat);
        HeroController_Get(2)->setAnger(40);
        kill(10);
        stepUntil(Interlude);
        stepUntil(Combat);
        EXPECT_EQ(HeroController_Get(2)->getAnger(), anger) << type;
        BattleLogic_ClearAll();
    }
}

// Hero 4 has a skill that may revive him. If he falls together with the last enemy of a wave, he has no time
// left to use it. So he uses it in the next wave: he revives, or dies for good.
TEST(BattleLogicTest, AHeroWhoFellLastRevivesInTheNextWave) {
    // The huge BeginAtkTime keeps heroes 1 and 9 from striking during the test. Hero 4's skill
    // 3004 applies buff 100, which brings effect 5; its Param3 of 300 is the HP expected after the
    // revival.
    useTables(
        {{"cfg_hero",
          {"Id=1 HeroCrackId=101|", "Id=9 HeroCrackId=901|", "Id=4 SkillGiftId=1|2|3004 HeroCrackId=401|"}},
         {"cfg_herocrack",
          {"Id=101 BeginAtkTime=1000000", "Id=901 BeginAtkTime=1000000", "Id=401 CycleSkill=8|"}},
         {"cfg_skill",
          {"Id=8 Type=6 Target=509 CountAttack=1 IntervalAttack=0| IntervalTime=100000",
           "Id=3004 Type=5 Target=509 CountAttack=1 IntervalAttack=0| IntervalTime=100000 Buff=100| "
           "BuffProb=10000"}},
         {"cfg_buff", {"Id=100 Bouts=3000 EffectList=5|"}},
         {"cfg_effect", {"Id=5 Type=11 Param3=300"}}});
    Field("2 3:id=4,skill2lv=1 v 10 / 10").start();
    stepUntil(Combat);
    for (int step = 0; step < 5; ++step) BattleLogic_MainProgress();
    // No step runs between these two kills, so the wave is over before hero 3 gets a turn to
    // revive.
    kill(3);
    kill(10);
    stepUntil(Interlude);
    // A hero who is dead for good is missing in the next wave, and the checks below would then go
    // through a null pointer. Hence ASSERT.
    ASSERT_EQ(HeroController_Get(3)->getSurvivalState(), HERO_SURVIVAL_STATE::Ghost);
    stepUntil(Combat);
    for (int step = 0; step < 5; ++step) BattleLogic_MainProgress();
    EXPECT_EQ(HeroController_Get(3)->getSurvivalState(), HERO_SURVIVAL_STATE::Live);
    EXPECT_EQ(HeroController_Get(3)->getCurHp(), 300);
    BattleLogic_ClearAll();
}

TEST(BattleLogicTest, ResultsAndStars) {
    // `ret` is 0 for a win and 1 for a loss. `rate` depends on the player's losses alone: none
    // gives 3, one gives 2, more give 1, so even a battle lost on time has 3. If both sides fall
    // together, the player loses, although the enemy is killed first here.
    const struct {
        const char* what;
        std::vector<int> fallen;
        int type, ret, rate, hp; // `hp`: what the player's fighter in slot 6 has at the end
    } cases[] = {
        {"nobody lost", {10}, BATTLE_TYPE::Area, 0, 3, 1000},
        {"one lost", {2, 10}, BATTLE_TYPE::Area, 0, 2, 1000},
        {"two lost", {2, 3, 10}, BATTLE_TYPE::Area, 0, 1, 1000},
        {"four lost", {2, 3, 4, 5, 10}, BATTLE_TYPE::Area, 0, 1, 1000},
        {"both sides at once", {10, 2, 3, 4, 5, 6}, BATTLE_TYPE::Area, 1, 1, 0},
        {"no time left", {}, BATTLE_TYPE::Area, 1, 3, 1000},
        {"no time left in the gauntlet", {}, BATTLE_TYPE::ProtectXian, 0, 3, 0},
    };
    useTables({{"cfg_skill", {skill}},
               {"cfg_herocrack", {"Id=101 BeginAtkTime=1000000", "Id=901 BeginAtkTime=1000000"}}});
    for (const auto& it : cases) {
        SCOPED_TRACE(it.what);
        Field field("2 3 4 5 6 v 10");
        field.type = it.type;
        field.start();
        int reports = 0;
        BattleLogic_SetCallBackFun([&](const BattleResult&, int) { ++reports; });
        stepUntil(Combat);
        for (const int slot : it.fallen) kill(slot);
        // Where `fallen` is empty, nobody attacks either, so only the battle's time limit can end
        // it, and that has to come within the 5000 steps.
        stepUntil(AllOver);
        EXPECT_EQ(reports, 1);
        EXPECT_EQ(BattleLogic->battleResult.ret, it.ret);
        EXPECT_EQ(BattleLogic->battleResult.rate, it.rate);
        EXPECT_EQ(HeroController->myBattleCard.at(6)->getCurHp(), it.hp);
        BattleLogic_ClearAll();
    }
}

TEST(BattleLogicTest, EnemiesOfTheSameKindStartOneAfterAnother) {
    // In Normal, an enemy waits 500 ms longer for each earlier enemy with its id: 100, 600, 1100.
    // Each of the player's fighters with that id adds 1000 ms, in Area too: two of them give 100 +
    // 2000 = 2100. In the last case, 2500 + 1000 = 3500 and 4000 are both lowered by 2000, to 1500
    // and 2000.
    const struct {
        const char* fighters;
        int type;
        std::vector<int> delays; // of the enemies' first attacks, in ms
    } cases[] = {
        {"2 v 10:id=21 12:id=21 14:id=22 15:id=21", BATTLE_TYPE::Normal, {100, 600, 300, 1100}},
        {"2 v 10:id=21 12:id=21 14:id=22 15:id=21", BATTLE_TYPE::Area, {100, 100, 300, 100}},
        {"2:id=21 v 10:id=21 12:id=22", BATTLE_TYPE::Area, {1100, 300}},
        {"2:id=21 3:id=21 v 10:id=21 12:id=22", BATTLE_TYPE::Area, {2100, 300}},
        // If all fighters would wait 2000 ms or longer before they attack, each of them waits 2000 ms less.
        {"2:id=23 v 10:id=23 12:id=23", BATTLE_TYPE::Normal, {1500, 2000}},
    };
    useTables({{"cfg_hero",
                {"Id=1 HeroCrackId=2101|", "Id=21 HeroCrackId=2101|", "Id=22 HeroCrackId=2201|",
                 "Id=23 HeroCrackId=2301|"}},
               {"cfg_herocrack",
                {"Id=2101 BeginAtkTime=100", "Id=2201 BeginAtkTime=300", "Id=2301 BeginAtkTime=2500"}}});
    // Reads the delays in Ready, before Combat begins. Empty slots are skipped, so the list has
    // the enemies in slot order without gaps.
    const auto firstDelays = [] {
        stepUntil(Ready);
        std::vector<int> delays;
        for (int slot = 10; slot <= 18; ++slot)
            if (const auto* hero = HeroController_Get(slot))
                delays.push_back(static_cast<int>(hero->beginAttack));
        return delays;
    };
    for (const auto& it : cases) {
        Field field(it.fighters);
        field.type = it.type;
        field.start();
        EXPECT_EQ(firstDelays(), it.delays) << it.fighters << " in " << it.type;
        BattleLogic_ClearAll();
    }
    Field waves("2 v 13 / 10:id=21 12:id=21");
    waves.type = BATTLE_TYPE::Normal;
    waves.start();
    stepUntil(Combat);
    kill(13);
    stepUntil(Init);
    EXPECT_EQ(firstDelays(), (std::vector<int>{100, 600})) << "in a later wave";
    BattleLogic_ClearAll();
}

TEST(BattleLogicTest, SkillsWoundsAndKillsGiveAnger) {
    // In a course, `10-37` means that slot 10 loses 37 HP. An ordinary cast gives 10 anger. A
    // wound gives its percentage of the maximum HP, rounded down but at least 1: 37 of 1000 is 3.7
    // and gives 3. 29 of 100 gives 28 because 29 / 100.0 * 100 is slightly below 29 in floating
    // point. A kill adds 20, so the attacker has 10 + 20 = 30.
    const struct {
        const char *what, *skill, *fighters, *course;
    } cases[] = {
        {"a blow and a wound", "Damage=37", "2 v 10", "t1 r1 r10000 t2 10-37 2.anger=10 10.anger=3"},
        {"a small wound gives at least 1", "Damage=2", "2 v 10",
         "t1 r1 r10000 t2 10-2 2.anger=10 10.anger=1"},
        {"29 percent count as 28", "", "2:attack=29 v 10:maxHp=100",
         "t1 r1 r10000 t2 10-29 2.anger=10 10.anger=28"},
        {"two hits are one blow", "CountAttack=2", "2 v 10",
         "t1 r1 r10000 t2 10-50 2.anger=10 10.anger=5 t3 10-50 10.anger=10"},
        {"healing", "Type=3 Target=509", "2:hp=500 v 10", "t1 r10000 t2 2+100 2.anger=10"},
        {"a skill that hits nobody", "", "2 v 10", "t1 r10000 t2 2.anger=10"},
        {"the first of the ordinary skills", "Id=1", "2 v 10",
         "t1 r1 r10000 t2 10-100 2.anger=10 10.anger=10"},
        {"an ultimate", "Id=2000", "2 v 10", "t1 r1 r10000 t2 10-100 10.anger=10"},
        {"never above 100", "", "2:anger=95 v 10", "t1 r1 r10000 t2 10-100 2.anger=100 10.anger=10"},
        {"a kill; the fallen friend is paid to the protagonist", "Target=501", "2 3:hp=50 5 v 10",
         "t1 r1 r10000 t2 3-50 2.anger=30 3.dead t32 5.anger=20"},
        {"the protagonist's own death pays nobody", "Target=501", "2 3 5:hp=50 v 10",
         "t1 r1 r10000 t2 5-50 2.anger=30 5.dead"},
    };
    for (const auto& it : cases) {
        SCOPED_TRACE(it.what);
        const std::string row = skill + it.skill;
        // Everything after `Id=` becomes the id, so a case that sets Id can't set further keys.
        // The others keep the 7 from `skill`. CycleSkill needs this id to find the row.
        const std::string id = std::string(it.skill).starts_with("Id=") ? it.skill + 3 : "7";
        useTables({{"cfg_skill", {row}},
                   {"cfg_herocrack", {"Id=101 CycleSkill=" + id + "|", "Id=901 BeginAtkTime=1000000"}}});
        Field field(it.fighters);
        field.showAnger = true;
        EXPECT_EQ(field.fight(it.course), it.course);
    }
}

TEST(BattleLogicTest, BeginnersGainMoreAngerOutsideTheArena) {
    useTables({{"cfg_skill", {skill}}});
    // Level 20 is the last that gets the bonus. The result is 20, not the 30 that adding
    // ExtraPower to the usual 10 would give.
    for (const auto& [level, type, anger] : {std::tuple(20, BATTLE_TYPE::Normal, 20),
                                             {21, BATTLE_TYPE::Normal, 10},
                                             {20, BATTLE_TYPE::Area, 10}}) {
        // The init capture copies the level, as the stored function outlives this pass of the
        // loop.
        HeroController->playerLevel = [level = level] { return level; };
        Field field("2 v 10");
        field.type = type;
        field.start();
        BattleLogic->config.ExtraPower = 20;
        stepUntil(Combat);
        BattleLogic_MainProgress();
        BattleLogic_MainProgress();
        EXPECT_EQ(HeroController_Get(2)->getAnger(), anger) << level << " in " << type;
        BattleLogic_ClearAll();
    }
    HeroController->playerLevel = nullptr;
}
