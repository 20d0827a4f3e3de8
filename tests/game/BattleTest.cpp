// Tests that several battles in one process don't influence each other, and that errors in the display of a
// battle don't change its course.
#include "game/Battle/Battle.h"
#include "core/Files.h"
#include "core/Log.h"
#include "game/Battle/BattleLineup.h"
#include "game/Scp/Scp.h"
#include <gtest/gtest.h>
#include <stdexcept>
#include <thread>

namespace {
struct BattleTest : testing::Test {
    BattleTest() {
        Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources"};
        initcfg();
    }
    // The handler of a test may refer to that test's local variables, so it must be removed before
    // they are used again. This also happens after a failed assertion.
    ~BattleTest() override {
        Log.toConsole = true;
        setErrorHandler(nullptr);
    }
};

// Everything in the recording follows from the seed, so equal seeds give equal battles: seed 1
// passes 10 and 15 to the line-ups. Each call makes a new object, which threads therefore don't
// share.
std::shared_ptr<BattleVideo> record(int seed) {
    const auto video = std::make_shared<BattleVideo>();
    video->Init(seed, BATTLE_TYPE::Area, BattleVideo_Mode::RandomSeed, 0, 0,
                BattleLineup_Dummy(1 + seed * 9, 1), BattleLineup_Dummy(6 + seed * 9, 10), {2901, 2905, 0},
                {2903, 2906, 0});
    video->SetRandomSeed(seed);
    return video;
}

// Two different battles can easily have the same winner, but hardly the same number of random
// draws as well.
struct DrawCounter : BattleViewHooks {
    int draws = 0;
    void onRandomNumber(std::int64_t, std::int64_t, std::int64_t) override { ++draws; }
};

struct Outcome {
    int ret = -1, draws = 0;
    bool operator==(const Outcome&) const = default;
};
// The scope makes the new battle the current one and, being declared later, ends before the battle
// is destroyed. If `hooks` is given, the local counter isn't installed and `draws` stays 0, so
// only `ret` can be compared.
Outcome fight(int seed, BattleViewHooks* hooks = nullptr) {
    Battle battle;
    const BattleScope scope(battle);
    DrawCounter counter;
    BattleLogic_SetViewHooks(hooks ? hooks : &counter);
    BattleLogic_SetVideo(record(seed));
    const BattleResult* result = BattleLogic_Start();
    EXPECT_TRUE(result->ret) << "the battle was broken off";
    return {result->ret.value_or(-1), counter.draws};
}
} // namespace

TEST_F(BattleTest, ABattleInsideAnotherDoesNotInfluenceIt) {
    const Outcome alone = fight(1);
    Battle shown;
    const BattleScope scope(shown);
    struct Interrupted : DrawCounter {
        void onRandomNumber(std::int64_t a, std::int64_t b, std::int64_t value) override {
            DrawCounter::onRandomNumber(a, b, value);
            // Runs a whole second battle in the middle of a step of the first. It has its own
            // counter, so this one passes 50 only once and the call doesn't repeat itself.
            if (draws == 50) fight(2);
        }
    } hooks;
    BattleLogic_SetViewHooks(&hooks);
    BattleLogic_SetVideo(record(1));
    const int ret = BattleLogic_Start()->ret.value_or(-1);
    EXPECT_EQ((Outcome{ret, hooks.draws}), alone);
}

TEST_F(BattleTest, BattlesInSeveralThreadsDoNotInfluenceEachOther) {
    Outcome alone[4], together[4];
    for (int i = 0; i < 4; ++i) alone[i] = fight(i);
    std::vector<std::jthread> threads;
    for (int i = 0; i < 4; ++i) threads.emplace_back([&together, i] { together[i] = fight(i); });
    // Destroying a jthread joins it, so all results are written before they are read. Each thread
    // writes only its own element and needs no lock.
    threads.clear();
    for (int i = 0; i < 4; ++i) EXPECT_EQ(together[i], alone[i]) << i;
}

TEST_F(BattleTest, ADisplayThatThrowsDoesNotChangeTheBattle) {
    struct Broken : BattleViewHooks {
        struct View : BattleHeroView {
            void ActionStateChange(HERO_ACTION_STATE::Kind, const HeroActionArg&) override {
                throw std::runtime_error("no pose");
            }
            void setCurHp(int) override { throw std::runtime_error("no bar"); }
        };
        // Counts on through all three battles, so a figure is missing only once; the other views
        // exist and throw later.
        int views = 0;
        std::shared_ptr<BattleHeroView> newHeroView(const std::shared_ptr<BattleHero>&) override {
            if (++views == 3) throw std::runtime_error("no figure");
            return std::make_shared<View>();
        }
        void BattleScene_SetTime(double) override { throw std::runtime_error("no clock"); }
    } broken;
    int errors = 0;
    setErrorHandler([&](const std::string&, const std::string&) { ++errors; });
    for (int seed = 0; seed < 3; ++seed) EXPECT_EQ(fight(seed, &broken).ret, fight(seed).ret) << seed;
    // Makes sure that the display really threw and the errors were reported; otherwise equal
    // results would prove nothing.
    EXPECT_GT(errors, 100);
}
