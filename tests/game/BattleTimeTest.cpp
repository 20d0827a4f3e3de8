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

// Measures the wind-up, the delay before the first skill, and the interval between two skills.
TEST(BattleTimeTest, EachWaitOfAFighterTakesTheExpectedSteps) {
    const std::pair<int, int> cases[] = {{0, 1},     {500, 16},  {1000, 30},  {1500, 46}, {2000, 61},
                                         {2500, 75}, {3000, 90}, {5000, 151}, {6000, 181}};
    for (const auto& [milliseconds, steps] : cases) {
        SCOPED_TRACE(milliseconds);
        const std::string time = std::to_string(milliseconds), begins = "r1 r10000 t", hits = " 10-100";
        const std::string cycle = "Id=101 CycleSkill=7| BeginAtkTime=",
                          passive = "Id=901 BeginAtkTime=1000000";
        useTables({{"cfg_skill", {skill + ("AccumulateTime=" + time)}}});
        std::string course = "t1 " + begins + std::to_string(steps + 1) + hits;
        EXPECT_EQ(Field("2 v 10").fight(course), course);

        useTables({{"cfg_skill", {skill + ("IntervalTime=" + time)}}});
        Field twice("2 v 10");
        twice.steps = steps + 4;
        course = "t1 " + begins + "2" + hits + " t" + std::to_string(steps + 3) + " " + begins +
                 std::to_string(steps + 4) + hits;
        EXPECT_EQ(twice.fight(course), course);

        // Without a delay, a fighter begins in the first step. If all fighters have a delay of 2000 ms or longer,
        // it is shortened.
        if (milliseconds == 0 || milliseconds >= 2000) continue;
        useTables({{"cfg_skill", {skill}}, {"cfg_herocrack", {cycle + time, passive}}});
        course = "t" + std::to_string(steps + 1) + " " + begins + std::to_string(steps + 2) + hits;
        EXPECT_EQ(Field("2 v 10").fight(course), course);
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

// After one of his two skills, a leading hero can use neither for 3000 ms, or 91 steps. These begin in step 3,
// because time stands still until the first skill hits. So the second one starts in step 93. The first skill is
// ready again after 7000 ms, or 211 steps, without the one in which the second skill stops the time.
TEST(BattleTimeTest, ProtagonistSkillsShareACooldown) {
    const struct {
        const char *what, *interval, *fighters, *course;
    } cases[] = {
        {"own side", "0", "5:anger=100 v 10:maxHp=5000",
         "t1 r1 r10000 t2 10-100 t93 r1 r10000 t94 10-200 t215 r1 r10000 t216 10-100"},
        // Until his next ordinary skill, here after 4000 ms, he counts as busy with the first one.
        {"busy", "4000", "5:anger=100 v 10:maxHp=5000", "t1 r1 r10000 t2 10-100 t122 r1 r10000 t123 10-200"},
        // The enemy's leading hero has only the shared cooldown, as on the game server.
        {"enemy", "0", "14:anger=100 v 1:maxHp=5000",
         "t1 r1 r10000 t2 1-100 t93 r1 r10000 t94 1-100 t185 r1 r10000 t186 1-100"},
    };
    for (const auto& it : cases) {
        SCOPED_TRACE(it.what);
        const std::string cast = " Type=1 Target=202 AttackK=100 CountAttack=1 IntervalAttack=0| Power=10 "
                                 "CoolTime=7000 IntervalTime=" +
                                 std::string(it.interval);
        useTables({{"cfg_skill",
                    {"Id=2901 Damage=100" + cast, "Id=2902 Damage=200" + cast,
                     "Id=8 Type=6 Target=509 CountAttack=1 IntervalAttack=0| IntervalTime=100000"}},
                   {"cfg_herocrack",
                    {"Id=101 BeginAtkTime=1000000 CycleSkill=8|", "Id=901 BeginAtkTime=1000000"}}});
        Field field(it.fighters);
        field.ownSkills = field.enemySkills = {2901, 2902, 0};
        field.steps = 220;
        EXPECT_EQ(field.fight(it.course), it.course);
    }
}
