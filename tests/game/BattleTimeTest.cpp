// Tests how many steps each duration in a battle takes. A battle adds up the length of its steps: 33.3 ms, or
// 33.333... ms for some timers of the first wave. With another step length, or one multiplication in place of
// the sum, some durations would end a step earlier or later, and recorded battles would change.
#include "Field.h"
#include "game/Battle/HeroController.h"
#include <gtest/gtest.h>

namespace {
using namespace BATTLE_PROGRESS_STATE;

template <class Condition>
int stepsUntil(Condition condition) {
    int steps = 0;
    for (; !condition() && steps < 5000; ++steps) BattleLogic_MainProgress();
    return steps;
}
int stepsUntil(BATTLE_PROGRESS_STATE::Kind state) {
    return stepsUntil([state] { return BattleLogic->mainState == state; });
}
void kill(int slot) { HeroController_Get(slot)->AddHp({-1e6, EAttackResultType_Damage}, false, true); }

const char* const skill =
    "Id=7 Type=1 Target=202 Damage=100 AttackK=100 CountAttack=1 IntervalAttack=0| IntervalTime=100000 ";
} // namespace

TEST(BattleTimeTest, AWindUpTakesTheExpectedSteps) {
    const std::pair<int, int> cases[] = {{500, 16},  {1000, 30}, {1500, 46},  {2000, 61},
                                         {2500, 75}, {3000, 90}, {5000, 151}, {6000, 181}};
    for (const auto& [milliseconds, steps] : cases) {
        useTables({{"cfg_skill", {skill + ("AccumulateTime=" + std::to_string(milliseconds))}}});
        const std::string course = "t1 r1 r10000 t" + std::to_string(steps + 1) + " 10-100";
        EXPECT_EQ(Field("2 v 10").fight(course), course) << milliseconds;
    }
}

TEST(BattleTimeTest, EachPhaseTakesTheExpectedSteps) {
    useTables({{"cfg_skill", {skill}}});
    Field field("5 2 v 10 / 10 11");
    field.type = BATTLE_TYPE::Normal;
    field.start();
    HeroController_SetWalkType(BATTLE_APPEAR_TYPE::SideStaticSreen);
    EXPECT_EQ(stepsUntil(Ready), 1);
    EXPECT_EQ(stepsUntil(Combat), 43);

    kill(2);
    const auto isPaid = [before = HeroController_Get(5)->getAnger()] {
        return HeroController_Get(5)->getAnger() >= before + 20;
    };
    EXPECT_EQ(stepsUntil(isPaid), 30) << "the leading hero gets anger for a fallen friend, in the first wave";

    kill(10);
    EXPECT_EQ(stepsUntil(Interlude), 1);
    EXPECT_EQ(stepsUntil([] { return BattleLogic->isInterlude; }), 31) << "the survivors walk out";
    EXPECT_EQ(stepsUntil(Init), 102 - 31);
    HeroController_SetWalkType(BATTLE_APPEAR_TYPE::DynamicSreen);
    EXPECT_EQ(stepsUntil(Combat), 1 + 90);

    HeroController_StopTimeWithOutPos(0);
    EXPECT_EQ(stepsUntil([] { return BattleLogic->battleTimeFrameRate != 0; }), 301)
        << "a freeze ends by itself";
    EXPECT_EQ(stepsUntil(Over), 2703) << "the battle's clock didn't run during the freeze";
    BattleLogic_ClearAll();
}

TEST(BattleTimeTest, EachWaveStartsAfterTheSamePause) {
    useTables({{"cfg_skill", {skill}}});
    Field("2 v 10 / 10 / 10").start();
    for (const int wave : {2, 3}) {
        stepsUntil(Combat);
        kill(10);
        stepsUntil(Interlude);
        EXPECT_EQ(stepsUntil(Init), 102) << "before wave " << wave;
    }
    BattleLogic_ClearAll();
}

TEST(BattleTimeTest, AngerForAFallenFriendComesAStepLaterInLaterWaves) {
    useTables({{"cfg_skill", {skill}}});
    Field field("5 2 v 10 / 10");
    field.start();
    stepsUntil(Combat);
    kill(10);
    stepsUntil(Interlude);
    stepsUntil(Combat);
    kill(2);
    const auto isPaid = [before = HeroController_Get(5)->getAnger()] {
        return HeroController_Get(5)->getAnger() >= before + 20;
    };
    EXPECT_EQ(stepsUntil(isPaid), 31);
    BattleLogic_ClearAll();
}

TEST(BattleTimeTest, ProtagonistSkillsShareACooldown) {
    // After one of the two skills, neither can be used for 3000 ms, or 91 steps. These begin in step 2,
    // because time stands still until the first skill hits. So the second one starts in step 93.
    const std::string cast =
        " Type=1 Target=202 Damage=100 AttackK=100 CountAttack=1 IntervalAttack=0| Power=10";
    useTables(
        {{"cfg_skill",
          {"Id=2901 CoolTime=12000" + cast, "Id=2902 CoolTime=12000" + cast,
           "Id=8 Type=6 Target=509 CountAttack=1 IntervalAttack=0| IntervalTime=100000"}},
         {"cfg_herocrack", {"Id=101 BeginAtkTime=1000000 CycleSkill=8|", "Id=901 BeginAtkTime=1000000"}}});
    Field field("5:anger=100 v 10:maxHp=5000");
    field.ownSkills = {2901, 2902, 0};
    const std::string course = "t1 r1 r10000 t2 10-100 t93 r1 r10000 t94 10-100";
    EXPECT_EQ(field.fight(course), course);
}
