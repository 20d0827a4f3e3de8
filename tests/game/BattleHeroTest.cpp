// Tests in which order a fighter uses his skills, and how that order changes when he is stunned or silenced,
// or uses his ultimate. Each skill is recognized by its damage: skill 11 takes 11 hp, and so on.
#include "game/Battle/BattleHero.h"
#include "Field.h"
#include "game/Battle/BuffPart.h"
#include "game/Battle/HeroController.h"
#include <gtest/gtest.h>

namespace {
std::string skill(int id, int damage, const std::string& more = "") {
    return "Id=" + std::to_string(id) + " Type=1 Target=202 Damage=" + std::to_string(damage) +
           " AttackK=100 CountAttack=1 IntervalAttack=0| IntervalTime=100 " + more;
}

// Takes a battle's events as text (see Field::fight). Returns only those in which the fighter on `slot` loses
// hp, such as "t2-11": 11 hp in step 2.
std::string blows(const std::string& events, const std::string& slot = "10") {
    std::string kept;
    std::string step;
    for (std::size_t at = 0; at < events.size();) {
        const std::size_t end = std::min(events.find(' ', at), events.size());
        const std::string word = events.substr(at, end - at);
        at = end + 1;
        if (word[0] == 't') step = word;
        if (word.starts_with(slot + "-")) kept += step + word.substr(slot.size()) + " ";
    }
    if (!kept.empty()) kept.pop_back();
    return kept;
}

class BattleHeroTest : public testing::Test {
  protected:
    // Returns a callback for Field::tap. After the given step it puts a permanent status, such as stunned, on
    // the fighter in slot 2, whose skills are tested.
    static std::function<void()> after(int step, int status) {
        return [=] {
            if (BattleLogic->bout == step)
                HeroController_Get(2)->card->buffPart()->add(status * 10, nullptr, nullptr);
        };
    }
    static Rows statuses() {
        Rows rows;
        for (int type = BuffType_BuffStatusXY; type <= BuffType_BuffStatusMFMY; ++type)
            rows.push_back("Id=" + std::to_string(type * 10) + " Type=" + std::to_string(type) + " Bouts=-1");
        return rows;
    }
};
} // namespace

TEST_F(BattleHeroTest, PlaysItsFirstSkillsOnceThenRepeatsItsCycle) {
    useTables(
        {{"cfg_skill", {skill(11, 11), skill(12, 12), skill(13, 13), skill(14, 14)}},
         {"cfg_herocrack", {"Id=101 FirstSkillId=11|12 CycleSkill=13|14", "Id=901 BeginAtkTime=1000000"}}});
    Field field("2:present=200 v 10");
    field.steps = 23;
    // A skill starts every four steps: the pause of 100 ms takes three steps, and queueing the next skill
    // takes one. Only between the first two skills it's five steps. Each skill hits in the step after its
    // start.
    EXPECT_EQ(blows(field.fight()), "t2-11 t7-12 t11-13 t15-14 t19-13 t23-14");
}

TEST_F(BattleHeroTest, StatusesCutASkillShort) {
    const struct {
        const char* what;
        std::string row;
        int step, status;
        const char* blows;
    } cases[] = {
        {"stunned while it winds up", "AccumulateTime=500", 5, BuffType_BuffStatusXY, ""},
        {"stunned before the second hit is due", "CountAttack=2 IntervalAttack=0|700", 5,
         BuffType_BuffStatusXY, "t2-5"},
        {"stunned when the last hit is under way", "FlyTime=300", 5, BuffType_BuffStatusXY, "t11-11"},
        {"stunned when the first of two is under way", "CountAttack=2 FlyTime=300", 5, BuffType_BuffStatusXY,
         "t11-5"},
        {"charmed while it winds up", "AccumulateTime=500", 5, BuffType_BuffStatusMH, ""},
        {"silenced before the second hit: it lands", "CountAttack=2 IntervalAttack=0|700", 5,
         BuffType_BuffStatusJM, "t2-5 t24-5"},
        {"immune to control", "AccumulateTime=500", 5, BuffType_BuffStatusMYKZ, "t17-11"},
    };
    for (const auto& it : cases) {
        SCOPED_TRACE(it.what);
        useTables({{"cfg_skill", {skill(11, 11, "IntervalTime=100000 " + it.row)}},
                   {"cfg_buff", statuses()},
                   {"cfg_herocrack", {"Id=101 CycleSkill=11|", "Id=901 BeginAtkTime=1000000"}}});
        Field field("2:present=200 v 10");
        field.steps = 40;
        field.tap = after(it.step, it.status);
        EXPECT_EQ(blows(field.fight()), it.blows);
    }
}

TEST_F(BattleHeroTest, ADisabledFighterBeginsNoSkill) {
    for (int status = BuffType_BuffStatusXY; status <= BuffType_BuffStatusBY; ++status) {
        useTables(
            {{"cfg_skill", {skill(11, 22, "CountAttack=2 IntervalAttack=0|200"), skill(2001, 21)}},
             {"cfg_buff", statuses()},
             {"cfg_hero", {"Id=1 energy=1 SkillGiftId=11|2001 HeroCrackId=101|", "Id=9 HeroCrackId=901|"}},
             {"cfg_herocrack", {"Id=101 CycleSkill=11|", "Id=901 BeginAtkTime=1000000"}}});
        Field field("2:present=200 v 10");
        field.steps = 25;
        field.tap = [=] {
            BattleHero& hero = *HeroController_Get(2);
            if (BattleLogic->bout == 3) hero.card->buffPart()->add(status * 10, nullptr, nullptr);
            if (BattleLogic->bout == 10) hero.setAnger(100);
            if (BattleLogic->bout == 20) hero.card->buffPart()->removeBuffByType(status);
        };
        // The status cancels the second hit. As soon as it ends, the fighter uses the ultimate for which he has
        // had the anger since step 10.
        EXPECT_EQ(blows(field.fight()), "t2-11 t22-21") << status;
    }
}

TEST_F(BattleHeroTest, AnInvisibleFighterIsNoSingleTarget) {
    useTables({{"cfg_skill", {skill(11, 11, "Target=105")}},
               {"cfg_buff", statuses()},
               {"cfg_herocrack", {"Id=101 CycleSkill=11|", "Id=901 BeginAtkTime=1000000"}}});
    Field field("2:present=200 v 10");
    field.steps = 15;
    field.tap = [] {
        BuffPart& buffs = *HeroController_Get(10)->card->buffPart();
        if (BattleLogic->bout == 3) buffs.add(BuffType_BuffStatusYS * 10, nullptr, nullptr);
        if (BattleLogic->bout == 10) buffs.removeBuffByType(BuffType_BuffStatusYS);
    };
    EXPECT_EQ(blows(field.fight()), "t2-11 t15-11");
}

// A hit with a HitDelay of 480 ms, which are 15 steps, lands in step 2. The fighter whom it hits begins no skill
// before step 19, whether it is his first one or a later one. A first skill that is due later isn't delayed.
TEST_F(BattleHeroTest, AHitDelaysTheNextSkillOfItsTarget) {
    const std::pair<int, const char*> cases[] = {{0, "t2-11 t20-11"}, {200, "t20-11"}, {700, "t23-11"}};
    for (const auto& [beginsAt, course] : cases) {
        useTables(
            {{"cfg_skill", {skill(11, 11), skill(12, 12, "IntervalTime=100000 HitDelay=480|")}},
             {"cfg_hero", {"Id=1 HeroCrackId=101|", "Id=4 HeroCrackId=401|"}},
             {"cfg_herocrack",
              {"Id=101 CycleSkill=12|", "Id=401 CycleSkill=11| BeginAtkTime=" + std::to_string(beginsAt)}}});
        Field field("1:present=200 v 10:present=200,id=4");
        field.enemiesFirst = true;
        field.steps = 23;
        EXPECT_EQ(blows(field.fight(), "1"), course) << beginsAt;
    }
}

// The wind-up and the flight take 190 ms each, which are 6 steps, the pause between the two hits a step longer. The
// next skill begins 32 steps after the first one.
TEST_F(BattleHeroTest, SpeedChangesEveryTimeOfAFighter) {
    const std::pair<double, const char*> cases[] = {
        {1, "t15-5 t22-5 t47-5"}, {0.5, "t27-5 t40-5"}, {2, "t9-5 t13-5 t26-5 t30-5 t42-5 t46-5"}};
    useTables(
        {{"cfg_skill",
          {skill(11, 11,
                 "AccumulateTime=190 FlyTime=190 CountAttack=2 IntervalAttack=0|190 IntervalTime=990")}},
         {"cfg_herocrack", {"Id=101 CycleSkill=11| BeginAtkTime=40", "Id=901 BeginAtkTime=1000000"}}});
    for (const auto& [speed, course] : cases) {
        Field field("2:present=200 v 10");
        field.steps = 50;
        field.tap = [speed = speed] { HeroController_Get(2)->SetAccelerate(speed); };
        EXPECT_EQ(blows(field.fight()), course) << speed;
    }
}

// Whatever a fighter was doing at the end of a wave, he begins the next one like the first: after the same delay,
// with his first skill, and at normal speed.
TEST_F(BattleHeroTest, ASurvivorBeginsEachWaveAnew) {
    useTables(
        {{"cfg_skill", {skill(11, 11), skill(12, 12), skill(13, 13)}},
         {"cfg_herocrack",
          {"Id=101 FirstSkillId=11| CycleSkill=12|13 BeginAtkTime=190", "Id=901 BeginAtkTime=1000000"}}});
    Field field("2:present=200 v 10:maxHp=30 / 10:maxHp=30 / 10:maxHp=30");
    field.tap = [] {
        if (!HeroController_Get(10)) HeroController_Get(2)->SetAccelerate(0.5);
    };
    EXPECT_EQ(blows(field.fight()), "t8-11 t13-12 t17-7 t8-11 t13-12 t17-7 t8-11 t13-12 t17-7");
}

TEST_F(BattleHeroTest, ASilencedFighterHasOnlyItsBasicSkill) {
    useTables({{"cfg_skill", {skill(11, 11), skill(12, 12), skill(13, 13)}},
               {"cfg_buff", statuses()},
               {"cfg_hero", {"Id=1 SkillGiftId=11|2 HeroCrackId=101|", "Id=9 HeroCrackId=901|"}},
               {"cfg_herocrack", {"Id=101 CycleSkill=12|13", "Id=901 BeginAtkTime=1000000"}}});
    Field field("2:present=200 v 10");
    field.steps = 23;
    // Silences the fighter while the second skill of his cycle (13) is due. He uses his basic skill 11 in its
    // place, and then the cycle continues with the next skill.
    field.tap = [] {
        BuffPart& buffs = *HeroController_Get(2)->card->buffPart();
        if (BattleLogic->bout == 3) buffs.add(BuffType_BuffStatusJM * 10, nullptr, nullptr);
        if (BattleLogic->bout == 6) buffs.removeBuffByType(BuffType_BuffStatusJM);
    };
    EXPECT_EQ(blows(field.fight()), "t2-12 t7-11 t11-12 t15-13 t19-12 t23-13");
}

TEST_F(BattleHeroTest, AnUltimateReplacesTheQueuedSkill) {
    useTables({{"cfg_skill",
                {skill(11, 11, "AccumulateTime=300"), skill(12, 12), skill(13, 13),
                 skill(2001, 21, "IntervalTime=200")}},
               {"cfg_hero", {"Id=1 energy=1 SkillGiftId=11|2001 HeroCrackId=101|", "Id=9 HeroCrackId=901|"}},
               {"cfg_herocrack", {"Id=101 CycleSkill=11|12|13", "Id=901 BeginAtkTime=1000000"}}});
    Field field("2:present=200 v 10");
    field.type = BATTLE_TYPE::Normal;
    field.steps = 20;
    // Uses the ultimate while skill 11 winds up and skill 12 is already queued. Skill 11 is cancelled, and
    // skill 12 comes after the ultimate.
    field.tap = [] {
        if (BattleLogic->bout == 3) HeroController_Get(2)->setAnger(100);
        if (BattleLogic->bout != 6) return;
        EXPECT_EQ(HeroController_Get(2)->getAnger(), 100)
            << "automatic casting waits for the end of the skill";
        HeroController_Get(2)->setAnger(99);
        HeroController_AddHeroSkill(2, true);
        EXPECT_EQ(HeroController_Get(2)->curSkill->skillcfg->Id, 11)
            << "without enough anger the ultimate isn't used";
        HeroController_Get(2)->setAnger(100);
        HeroController_AddHeroSkill(2, true);
        EXPECT_EQ(HeroController_Get(2)->getAnger(), 0);
    };
    EXPECT_EQ(blows(field.fight()), "t8-21 t15-12 t19-13");
}

// A fighter with full anger uses his ultimate (21 hp) by himself: on the own side if automatic casting is on, as
// here, among the enemies at once in the arena, otherwise when his next skill is due. Then his anger is used up.
TEST_F(BattleHeroTest, FullAngerBringsTheUltimate) {
    const struct {
        const char *what, *fighters;
        int type;
        const char* course;
        bool stopsTime;
    } cases[] = {
        {"own side, arena", "2:anger=100", BATTLE_TYPE::Area, "t4-21 t6-11 t10-11 t14-11", true},
        {"own side, campaign", "2:anger=100", BATTLE_TYPE::Normal, "t4-21 t6-11 t10-11 t14-11", true},
        {"enemy, arena", "11:anger=100", BATTLE_TYPE::Area, "t4-21 t6-11 t10-11 t14-11", true},
        {"enemy, campaign", "11:anger=100", BATTLE_TYPE::Normal, "t2-11 t8-21 t11-11", false},
        {"only after a first blow", "2:anger=99", BATTLE_TYPE::Area, "t2-11 t6-21 t8-11 t12-11", true},
        {"own leading hero", "5:anger=100", BATTLE_TYPE::Area, "t2-11 t7-11 t11-11", false},
        {"enemy leading hero, arena", "14:anger=100", BATTLE_TYPE::Area, "t2-11 t7-11 t11-11", false},
        {"the same slot in the campaign", "14:anger=100", BATTLE_TYPE::Normal, "t2-11 t8-21 t11-11", false},
        {"a hero without an ultimate", "2:id=4,anger=100", BATTLE_TYPE::Area, "t2-11 t7-11 t11-11", false},
    };
    useTables({{"cfg_skill", {skill(11, 11), skill(2001, 21, "AccumulateTime=90")}},
               {"cfg_hero",
                {"Id=1 energy=1 SkillGiftId=11|2001 HeroCrackId=101|",
                 "Id=4 SkillGiftId=11|2001 HeroCrackId=101|", "Id=9 HeroCrackId=901|"}},
               {"cfg_herocrack", {"Id=101 CycleSkill=11|", "Id=901 BeginAtkTime=1000000"}}});
    for (const auto& it : cases) {
        SCOPED_TRACE(it.what);
        const std::string target = it.fighters[0] == '1' ? "1" : "10";
        Field field(it.fighters + (",present=200 v " + target));
        field.type = it.type;
        field.steps = 14;
        bool stopped = false;
        field.tap = [&] { stopped |= BattleLogic->battleTimeFrameRate == 0; };
        EXPECT_EQ(blows(field.fight(), target), it.course);
        EXPECT_EQ(stopped, it.stopsTime);
    }
}

// Perseverance (here 30 hp of damage) comes before the queued skill 12, but doesn't replace it.
TEST_F(BattleHeroTest, PerseveranceDelaysTheQueuedSkill) {
    useTables(
        {{"cfg_skill", {skill(11, 11, "AccumulateTime=300"), skill(12, 12), skill(13, 13), skill(3000, 30)}},
         {"cfg_hero", {"Id=1 SkillGiftId=11|2|3|3000 HeroCrackId=101|", "Id=9 HeroCrackId=901|"}},
         {"cfg_herocrack", {"Id=101 CycleSkill=11|12|13", "Id=901 BeginAtkTime=1000000"}}});
    Field field("2:present=200,skill3lv=1 v 10");
    field.steps = 24;
    field.tap = [] {
        if (BattleLogic->bout == 6) HeroController_Get(2)->updateCurHp(-700, nullptr);
    };
    EXPECT_EQ(blows(field.fight()), "t10-11 t12-30 t16-12 t20-13");
}

// Ultimates and leading heroes' skills that begin together don't stop each other's wind-up. But after its first
// hit, the shortest one waits for the end of the longest wind-up.
TEST_F(BattleHeroTest, UltimatesAtTheSameTime) {
    useTables({{"cfg_skill",
                {skill(2001, 42, "CountAttack=2 AccumulateTime=90 IntervalTime=100000"),
                 skill(2002, 22, "AccumulateTime=290 IntervalTime=100000"),
                 skill(2901, 33, "AccumulateTime=190 IntervalTime=100000")}},
               {"cfg_hero",
                {"Id=1 energy=1 SkillGiftId=11|2001 HeroCrackId=901|",
                 "Id=2 energy=1 SkillGiftId=11|2002 HeroCrackId=901|", "Id=9 HeroCrackId=901|"}},
               {"cfg_herocrack", {"Id=901 BeginAtkTime=1000000"}}});
    Field field("2:anger=100,present=200 3:id=2,anger=100,present=200 5:anger=100,present=200 v 10");
    field.ownSkills = {2901, 0, 0};
    EXPECT_EQ(blows(field.fight()), "t4-21 t7-33 t10-22 t11-21");
}

TEST_F(BattleHeroTest, AFighterActsOnEverySlot) {
    useTables({{"cfg_skill", {skill(7, 7, "IntervalTime=100000")}}});
    for (int slot = 1; slot <= 18; ++slot) {
        const std::string enemy = slot <= 9 ? "10" : "1";
        EXPECT_EQ(blows(Field(std::to_string(slot) + ":present=200 v " + enemy).fight(), enemy), "t2-7")
            << slot;
    }
}

// While an ultimate winds up, here for 300 ms, time stands still for all other fighters. The enemy's poison
// shows this: it takes hp only after the ultimate has hit.
TEST_F(BattleHeroTest, AnUltimateFreezesTheFieldUntilItLands) {
    useTables(
        {{"cfg_skill",
          {skill(2001, 21, "AccumulateTime=300 IntervalTime=100000"), skill(7, 7, "IntervalTime=100000")}},
         {"cfg_hero", {"Id=1 HeroCrackId=101|", "Id=9 HeroCrackId=901|"}},
         {"cfg_herocrack", {"Id=101 CycleSkill=2001|", "Id=901 BeginAtkTime=1000000"}},
         {"cfg_buff", {"Id=100 Bouts=-1 EffectList=5|"}},
         {"cfg_effect", {"Id=5 Type=5 Param3=1"}}});
    Field field("2:present=200 1 v 10 18");
    field.steps = 12;
    field.tap = [] {
        for (const int slot : {1, 10, 18})
            if (BattleLogic->bout == 1)
                HeroController_Get(slot)->card->buffPart()->add(100, nullptr, nullptr);
        EXPECT_EQ(BattleLogic->battleTimeFrameRate == 0, BattleLogic->bout < 10) << BattleLogic->bout;
    };
    for (const int type : {BATTLE_TYPE::Area, BATTLE_TYPE::Normal}) {
        field.type = type;
        const std::string events = field.fight();
        EXPECT_EQ(blows(events, "1"), "t11-1 t12-1") << "his turn in step 10 comes before that of slot 2";
        for (const char* enemy : {"10", "18"}) EXPECT_EQ(blows(events, enemy), "t10-21 t10-1 t11-1 t12-1");
    }
}

TEST_F(BattleHeroTest, AFighterKilledByPoisonTakesNoTurn) {
    useTables({{"cfg_skill", {skill(7, 100)}},
               {"cfg_buff", {"Id=100 Bouts=-1 EffectList=5|"}},
               {"cfg_effect", {"Id=5 Type=5 Param3=10"}}});
    Field field("2:hp=5 v 10");
    field.tap = [] {
        if (BattleLogic->bout == 1) HeroController_Get(2)->card->buffPart()->add(100, nullptr, nullptr);
    };
    EXPECT_EQ(field.fight("t1 r1 r10000"), "t1 r1 r10000 t2 2-5 2.dead over");
}

// A fighter with a last skill stays on the field until he has cast it. He must do so even if the deadly hit has
// stunned him, whatever he was about to do: nobody can hit him any more, so the enemies couldn't win.
TEST_F(BattleHeroTest, AFighterStunnedByTheDeadlyHitDoesNotStay) {
    for (int windUp = 100; windUp <= 300; windUp += 33) { // each time the hit lands a step later
        SCOPED_TRACE(windUp);
        useTables(
            {{"cfg_skill",
              {skill(7, 1000,
                     "IntervalTime=100000 BuffProb=10000 Buff=" + std::to_string(BuffType_BuffStatusXY * 10) +
                         "| AccumulateTime=" + std::to_string(windUp)),
               skill(8, 1), skill(21202, 300)}},
             {"cfg_buff", statuses()},
             {"cfg_hero", {"Id=1 HeroCrackId=101|", "Id=4 SkillGiftId=8|2|21202 HeroCrackId=401|"}},
             {"cfg_herocrack", {"Id=101 CycleSkill=7|", "Id=401 CycleSkill=8|"}}});
        const std::string events = Field("2 v 10:id=4,skill2lv=1").fight();
        EXPECT_NE(events.find("10.dead over"), std::string::npos) << events;
    }
}

// In the arena both leading heroes use their skills without a tap. The enemy's leading hero uses the skill
// that the player has chosen for his own hero (here 2901). This looks like a mistake, but the game server
// does the same, and recorded battles rely on it.
TEST_F(BattleHeroTest, ArenaProtagonistsCastByThemselves) {
    useTables({{"cfg_skill",
                {skill(2901, 31, "Power=40"), skill(2902, 32, "Power=40"),
                 skill(8, 0, "Type=6 Target=509 IntervalTime=100000")}},
               {"cfg_herocrack",
                {"Id=101 BeginAtkTime=1000000 CycleSkill=8|", "Id=901 BeginAtkTime=1000000 CycleSkill=8|"}}});
    const std::pair<const char*, const char*> cases[] = {
        {"5:anger=40,present=200 v 14", "t1 r1 r10000 5.anger=0 t2 14-31 14.anger=3"}, // just enough anger
        {"5 v 14:anger=50,present=200", "t1 r1 r10000 14.anger=10 t2 5-31 5.anger=3"},
        {"5 v 14:anger=30", ""},             // not enough anger
        {"5:anger=100,status=101 v 14", ""}, // stunned
    };
    for (const auto& [fighters, course] : cases) {
        Field field(fighters);
        field.ownSkills = {2901, 0, 0};
        field.enemySkills = {2902, 0, 0};
        field.showAnger = true;
        field.steps = 5;
        EXPECT_EQ(field.fight(course), course);
    }
}
