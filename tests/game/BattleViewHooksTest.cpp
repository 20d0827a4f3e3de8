// Tests which functions a battle calls to show what happens on screen, and in which order.
#include "game/Battle/BattleViewHooks.h"
#include "Field.h"
#include "game/Battle/BuffPart.h"
#include "game/Battle/HeroController.h"
#include <fmt/format.h>
#include <gtest/gtest.h>

namespace {
// Declared early because the two types need each other: a View writes into a Screen, and a Screen
// creates the Views.
struct Screen;

// Turns each call for a hero into a word that begins with the hero's slot, such as "10.hp(50)".
struct View : BattleHeroView {
    Screen& screen;
    int slot;
    View(Screen& itsScreen, int itsSlot) : screen(itsScreen), slot(itsSlot) {}
    void say(const std::string& text) const;

    void ActionStateChange(HERO_ACTION_STATE::Kind state, const HeroActionArg& arg) override {
        // The value of the state is the index into this list, so the names must stay in the order
        // of the enumeration. An attack shows its skill action, any other state its hit type.
        static const char* const names[] = {"", "idle", "appear", "move", "atk", "hit", "dead", "exit"};
        say(fmt::format("{}({})", names[state],
                        state == HERO_ACTION_STATE::Atk ? arg.skillAction : arg.hittype));
    }
    void starTime() override { say("go"); }
    void stopTime() override { say("hold"); }
    void resetZOrder() override { say("z"); }
    void resetPos() override { say("resetPos"); }
    void StopAnimation() override { say("stop"); }
    void setTimeScale(double factor) override { say(fmt::format("scale({})", factor)); }
    void HitTargetAnimation() override { say("effects"); }
    void Shake() override { say("shake"); }
    void PlaySound(const std::string& name) override { say("sound(" + name + ")"); }
    void setCurHp(int hp) override { say(fmt::format("hp({})", hp)); }
    void ShowDamge(const DamageResult& result, int percent, double) override {
        say(fmt::format("damage({},{}%)", result.damage, percent));
    }
    void ShowTotalDamage(double total) override { say(fmt::format("total({})", total)); }
    void ShowText(ShowTextType::Kind type) override { say(fmt::format("text({})", int{type})); }
    void Frozen(bool begins) override { say(fmt::format("frozen({})", begins)); }
    void setTurn(bool begins) override { say(fmt::format("turn({})", begins)); }
    void addBuffAnimation(const BuffRow&) override { say("buff"); }
    void removeBuffAnimation(const BuffRow&) override { say("noBuff"); }
};

// Collects the calls for the whole scene and those for single heroes in one string. That way a
// test can check the order between the two kinds, not just within each.
struct Screen : BattleViewHooks {
    std::string said;
    // The view keeps a reference to this screen, so the screen must live longer than the battle's
    // heroes.
    std::shared_ptr<BattleHeroView> newHeroView(const std::shared_ptr<BattleHero>& hero) override {
        return std::make_shared<View>(*this, hero->getPos());
    }
    void BattleScene_StopTime(bool overlay) override { said += overlay ? "dark " : "still "; }
    void BattleScene_StarTime() override { said += "light "; }
    void BattleScene_SetAnger(int slot, int anger, int direction) override {
        said += fmt::format("{}.anger({},{}) ", slot, anger, direction);
    }
    void BattleScene_SetHeroHp(int slot, int percent) override {
        said += fmt::format("{}.bar({}%) ", slot, percent);
    }
    void BattleScene_SetAngerAnimation(int slot, bool on) override {
        said += fmt::format("{}.flames({}) ", slot, on);
    }
    void BattleScene_SetBuffState(int slot, const char* icon, bool on) override {
        said += fmt::format("{}.{}({}) ", slot, icon, on);
    }
    void BattleScene_Chest(BattleHeroView&) override { said += "chest "; }
    void BattleScene_LastAttack(BattleHero&, BattleHero&, const AnimationRow&) override {
        said += "lastAttack ";
    }
};
// Defined down here because it uses a member of Screen, which is incomplete where View is
// declared.
void View::say(const std::string& text) const { screen.said += fmt::format("{}.{} ", slot, text); }

class BattleViewHooksTest : public testing::Test {
  protected:
    // Runs before the member screen is destroyed. The battle goes first, since its views still
    // refer to the screen, then the hooks, so that no later test calls a screen that is gone.
    ~BattleViewHooksTest() override {
        BattleLogic_ClearAll();
        BattleLogic_SetViewHooks(nullptr);
    }
    // Starts a battle and runs it up to the fighting, so that the first step() of a test is the
    // first step of combat. The given text comes after the default values and replaces those with
    // the same key: "CountAttack=2" turns one hit into two.
    void begin(const std::string& fighters, const std::string& skill) {
        useTables({{"cfg_skill",
                    {"Id=7 Type=1 Target=202 Damage=100 AttackK=100 CountAttack=1 IntervalAttack=0| "
                     "IntervalTime=100000 SkillAction=3 Effect=5 " +
                     skill}},
                   {"cfg_animation", {"Id=0", "Id=5 HitAction=2|4 soundNum=1 HurtNum=1"}},
                   {"cfg_buff", {"Id=1100 Type=110 Bouts=-1", "Id=1140 Type=114 Bouts=-1"}}});
        BattleLogic_SetViewHooks(&screen);
        Field(fighters).start();
        while (BattleLogic->mainState != BATTLE_PROGRESS_STATE::Combat) BattleLogic_MainProgress();
    }
    // Returns what was called during this one step; words from earlier steps are dropped.
    std::string step() {
        screen.said.clear();
        BattleLogic_MainProgress();
        return screen.said;
    }
    Screen screen;
};
} // namespace

// An attack of 120, split over two hits, does 60 each time. The first leaves 110 - 60 = 50 hp, or
// 45% rounded down. The second shows the full 60 although 50 were left, so the total is 120. The
// two values of HitAction appear in turn as hit(2) and hit(4).
TEST_F(BattleViewHooksTest, HitsAndDeathsCallTheDisplayInOrder) {
    begin("2:present=200,attack=120 v 10:maxHp=110,tough=0", "Damage=100 CountAttack=2");
    EXPECT_EQ(step(), "2.atk(3) ");
    EXPECT_EQ(step(), "10.hp(50) 10.anger(54,1) 10.hit(2) 10.damage(-60,45%) 10.bar(45%) "
                      "2.shake 2.sound() 2.effects 2.anger(10,1) ");
    EXPECT_EQ(step(), "10.hp(0) 10.anger(100,1) 10.hit(4) 10.damage(-60,0%) 10.bar(0%) 10.anger(0,-1) "
                      "10.stop 10.dead(0) chest "
                      "2.anger(30,1) 2.text(13) lastAttack 10.total(-120) 2.shake 2.sound() 2.effects ");
}

// Freezes are counted. The first spares the hero in slot 2 and darkens the scene; the second holds
// him too, without darkening. Each needs its own call to end it, and until the last one nothing
// moves again.
TEST_F(BattleViewHooksTest, AnUltimateDarkensTheField) {
    begin("2 v 10", "");
    screen.said.clear();
    HeroController_StopTimeWithOutPos(2);
    HeroController_StopTimeWithOutPos(0, false);
    EXPECT_EQ(screen.said, "10.hold dark 2.hold 10.hold still ");
    screen.said.clear();
    HeroController_StarTimeWithOutPos();
    EXPECT_EQ(screen.said, "") << "the second freeze isn't over yet";
    HeroController_StarTimeWithOutPos();
    EXPECT_EQ(screen.said, "2.go 10.go light 2.z 10.z ");
}

// Three freezes would need three calls to end them. When the last enemy falls, a single step has
// to undo them together, or the battle's clock would stand still in what follows.
TEST_F(BattleViewHooksTest, TheEndOfAWaveEndsEveryFreeze) {
    begin("2 v 10", "");
    for (int ultimates = 0; ultimates < 3; ++ultimates) HeroController_StopTimeWithOutPos(0);
    HeroController_Get(10)->Dead();
    EXPECT_NE(step().find("2.go light"), std::string::npos) << screen.said;
    EXPECT_GT(BattleLogic->battleTimeFrameRate, 0);
}

TEST_F(BattleViewHooksTest, StatusesAreShownWhileTheyLast) {
    begin("2 v 10", "");
    BattleHero& hero = *HeroController_Get(10);
    // Returns the words of one action. Calls made between two uses, such as the one for setAnger
    // below, are wiped by the clearing at the start.
    const auto said = [&](auto action) {
        screen.said.clear();
        action();
        return screen.said;
    };
    BuffPart& buffs = *hero.card->buffPart();
    EXPECT_EQ(said([&] { buffs.add(1100, nullptr, nullptr); }),
              "10.frozen(true) 10.flames(false) 10.war_frezening(true) 10.buff ");
    // With full anger, the flames come back when the ice ends. While a status holds the hero they
    // are off, whatever his anger is.
    hero.card->setAnger(100);
    EXPECT_EQ(said([&] { buffs.removeBuffByType(110); }),
              "10.frozen(false) 10.flames(true) 10.war_frezening(false) 10.resetPos 10.noBuff ");
    // The status of type 114 also stops the running animation and shows a text, which the ice
    // doesn't do. The animation of the buff itself comes last, both when it starts and when it
    // ends.
    EXPECT_EQ(said([&] { buffs.add(1140, nullptr, nullptr); }),
              "10.stop 10.turn(true) 10.text(11) 10.flames(false) 10.fly_confuse_2(true) 10.buff ");
    EXPECT_EQ(said([&] { buffs.removeBuffByType(114); }),
              "10.turn(false) 10.flames(true) 10.fly_confuse_2(false) 10.noBuff ");
}
