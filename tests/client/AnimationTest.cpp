#include "EnterAs.h"
#include "ScreenStand.h"
#include "server/Lineup.h"
#include "ui/AnimationManager.h"
#include "ui/AnimeFunction.h"
#include "ui/SkeletonManager.h"
#include "ui/VectorAnimManager.h"
#include <gtest/gtest.h>

namespace {
struct Animations : ::testing::Test, ScreenStand {
    std::shared_ptr<Panel> panel = Panel::create({100, 40});
    int called = 0;
    std::function<void()> count = [this] { ++called; };
    Animations() {
        panel->setPosition(200, 300);
        game.scene().add(panel);
    }
};

TEST_F(Animations, EffectsReportTheirEndAndAreRemovedIfAsked) {
    const struct {
        bool isClean, loop;
        int called;
        bool stays;
    } cases[] = {
        {true, false, 1, false}, {false, false, 1, true}, {true, true, 1, false}, {false, true, 2, true}};
    for (const auto& it : cases) {
        called = 0;
        const std::weak_ptr<Node> effect = AnimationManager.playCSBAnimation({.animationName = "ui_float",
                                                                              .src = panel,
                                                                              .timeSpeed = 2,
                                                                              .loop = it.loop,
                                                                              .isClean = it.isClean,
                                                                              .onComplete = count});
        game.run(2.2);
        EXPECT_EQ(called, it.called);
        EXPECT_EQ(!effect.expired(), it.stays);
    }
    AnimationManager.playCSBAnimation({.animationName = "nothing", .src = panel, .onComplete = count});
    game.step();
    EXPECT_EQ(called, 3); // onComplete is called although the effect is missing
}

TEST_F(Animations, AStatusEffectLoopsUntilItIsRemoved) {
    const NodePtr state = AnimationManager.playCSBAnimation(
        {.animationName = "on_stun", .src = panel, .loop = true, .isClean = true, .onComplete = count});
    game.run(5);
    EXPECT_EQ(state->parent(), panel.get());
    EXPECT_EQ(called, 0);
}

TEST_F(Animations, AWindowOpensAndClosesOnce) {
    AnimationManager.openWindowAnimation(*panel, count);
    EXPECT_EQ(panel->scaleX(), 0.5);
    game.run(0.1);
    AnimationManager.closeWindowAnimation(*panel, count); // drops the callback of the opening animation
    AnimationManager.closeWindowAnimation(*panel, count); // a second call changes nothing
    game.run(0.3);
    EXPECT_EQ(called, 1);
    EXPECT_EQ(panel->scaleX(), 0.5);
    AnimationManager.closeWindowAnimation(*panel, count);
    AnimationManager.openWindowAnimation(*panel); // opened again while it closes
    game.run(0.3);
    EXPECT_EQ(called, 1);
    EXPECT_EQ(panel->scaleX(), 1);
}

TEST_F(Animations, AWindowOpensAndClosesInAPause) {
    Director::get().setPaused(true);
    AnimationManager.openWindowAnimation(*panel);
    EXPECT_EQ(panel->scaleX(), 1);
    AnimationManager.closeWindowAnimation(*panel, count);
    EXPECT_EQ(called, 0);
    game.step();
    EXPECT_EQ(called, 1);
}

TEST_F(Animations, PanelsAreBackInPlaceAfterEachSlide) {
    const struct {
        showMoveType way;
        Vec2 entersFrom, leavesTo;
    } cases[] = {{UPTODOWN, {0, 40}, {0, -40}},
                 {DOWNTOUP, {0, -40}, {0, 40}},
                 {LEFTTORIGHT, {-100, 0}, {100, 0}},
                 {RIGHTTOLEFT, {100, 0}, {-100, 0}}};
    const Vec2 home{200, 300};
    for (const auto& it : cases) {
        called = 0;
        AnimationManager.ShowEnterAnimation(*panel, it.way, count);
        EXPECT_EQ(panel->position(), home + it.entersFrom);
        game.run(0.1);
        AnimationManager.ShowOutAnimation(*panel, it.way, count); // interrupts the first animation
        EXPECT_EQ(panel->position(), home);
        game.run(0.1);
        EXPECT_NEAR(panel->position().x, home.x + it.leavesTo.x / 2, 0.01);
        EXPECT_NEAR(panel->position().y, home.y + it.leavesTo.y / 2, 0.01);
        game.run(0.2);
        EXPECT_EQ(panel->position(), home);
        EXPECT_EQ(called, 1);
        AnimationManager.ShowOutAndEnterAnimation(*panel, it.way, count);
        game.run(0.3);
        const Vec2 from = panel->position() - home;
        EXPECT_GT(from.x * it.leavesTo.x + from.y * it.leavesTo.y, 0)
            << "the panel comes back from the side where it left";
        EXPECT_EQ(called, 1);
        game.run(0.3);
        EXPECT_EQ(panel->position(), home);
        EXPECT_EQ(called, 2);
    }
}

// If another screen covers a panel, the panel's animations end, unless they loop. If a battle covers the
// panel, they only pause.
TEST_F(Animations, AnimationsEndUnderAScreenAndPauseUnderABattle) {
    const std::pair<const char*, std::function<void()>> cases[] = {
        {"an effect",
         [this] {
             AnimationManager.playCSBAnimation(
                 {.animationName = "ui_float", .src = panel, .isClean = true, .onComplete = count});
         }},
        {"a window", [this] { AnimationManager.closeWindowAnimation(*panel, count); }},
        {"a panel", [this] { AnimationManager.ShowOutAnimation(*panel, UPTODOWN, count); }},
        {"a number",
         [this] {
             const auto label = std::make_shared<Label>();
             panel->add(label);
             AnimeFunction_ScrollNumbers(*label, 1000, 20);
             label->onFrame([this, it = label.get()](double) { called = it->text() == "1000"; });
         }},
    };
    for (const auto& [what, play] : cases) {
        SCOPED_TRACE(what);
        UIManager_Show("Shop");
        UIManager_LoadLayer("Shop")->add(panel);
        called = 0;
        play();
        game.step();
        Director::get().pushScene(std::make_shared<Scene>());
        game.run(5);
        EXPECT_EQ(called, 0);
        Director::get().popScene();
        game.step();
        EXPECT_EQ(called, 0);
        UIManager_Show("SummonUI");
        game.run(1);
        UIManager_Hide("SummonUI");
        game.step();
        EXPECT_EQ(called, 1);
        game.run(5);
        EXPECT_EQ(called, 1);
        panel->removeAllChildren();
    }
}

TEST_F(Animations, RemovingAnEffectDoesNotCallOnComplete) {
    const NodePtr effect =
        AnimationManager.playCSBAnimation({.animationName = "ui_float", .src = panel, .onComplete = count});
    game.step();
    effect->remove();
    game.run(5);
    EXPECT_EQ(called, 0);
}

TEST_F(Animations, NumbersRollUp) {
    const auto rolling = std::make_shared<Label>(), other = std::make_shared<Label>();
    panel->add(rolling);
    panel->add(other);
    AnimeFunction_ScrollNumbers(*rolling, 1000, 20);
    AnimeFunction_ScrollNumbers(*other, 50, 2);
    game.step(0.0251);
    EXPECT_EQ(rolling->text(), "240");
    game.run(0.4);
    EXPECT_LT(rolling->text(), "620");
    EXPECT_EQ(other->text(), "50");
    game.run(0.1);
    EXPECT_EQ(rolling->text(), "1000");
    game.step();
    EXPECT_EQ(rolling->actionCount(), 0);
}

TEST_F(Animations, PowerCountsUpFromTheValueLastShown) {
    const auto label = std::make_shared<Label>();
    panel->add(label);
    const auto shown = [&](int power, int whose) {
        AnimeFunction_ShowPower(label, power, whose);
        return label->text();
    };
    EXPECT_EQ(shown(100, 1), "100");
    EXPECT_EQ(shown(300, 1), "100");
    game.run(0.2);
    EXPECT_GT(label->text(), "100");
    EXPECT_LT(shown(300, 1), "300"); // the same value again: goes on counting up
    game.run(0.3);
    EXPECT_EQ(label->text(), "300");
    EXPECT_EQ(label->zoom(), 1);
    EXPECT_EQ(shown(200, 1), "200") << "a lower value is shown at once";
    EXPECT_EQ(shown(900, 2), "900") << "the power of another hero is shown at once";
    EXPECT_EQ(shown(950, 2), "900");
    game.run(0.1);
    panel->remove(); // as if another screen covered the panel
    EXPECT_EQ(label->text(), "950");
    EXPECT_EQ(shown(990, 2), "990");
    game.scene().add(panel);
    EXPECT_EQ(shown(990, 2), "950") << "starts from the value last shown, before the panel was covered";
    game.run(1);
    panel->remove();
    shown(0, 2);
    game.scene().add(panel);
    EXPECT_EQ(shown(990, 2), "990");
}

TEST_F(Animations, FrameSheetsNeedAParent) {
    EXPECT_FALSE(AnimeFunction_CreateAnim({.fileName = "jinbi", .parentNode = nullptr}));
    EXPECT_FALSE(AnimeFunction_CreateAnim({.fileName = "", .parentNode = panel}));
    const auto once =
        AnimeFunction_CreateAnim({.fileName = "none", .parentNode = panel, .callbackFun = count});
    EXPECT_EQ(once->parent(), panel.get());
    game.run(0.1);
    EXPECT_EQ(called, 1);
    EXPECT_FALSE(once->parent());
}

TEST_F(Animations, AMissingVectorAnimationStillCallsOnComplete) {
    const auto object = VectorAnimManager_Create(
        {.path = "none/none", .src = panel, .isLoop = false, .isRemove = true, .onComplete = count});
    EXPECT_EQ(object->parent(), panel.get());
    game.run(0.1);
    EXPECT_EQ(called, 1);
    EXPECT_FALSE(object->parent());
}

std::string kept() {
    std::string names;
    // Strips "hero_" from the names.
    for (const auto& entry : SkeletonManager.CacheList) names += entry.first.substr(5) + " ";
    return names;
}

TEST_F(Animations, CachesTenFiguresAndKeepsThoseOfTheLineup) {
    Nimbus_SetCallbacks();
    SkeletonManager.CacheList.clear();
    const auto name = [](int hero) { return (hero < 10 ? "hero_0" : "hero_") + std::to_string(hero); };
    // Before a login, the cache keeps the first ten figures. The eleventh is shown, but not cached.
    for (int hero = 1; hero <= 11; ++hero)
        EXPECT_TRUE(SkeletonManager_New({.name = name(hero), .src = panel})->hasAnimation("idle"));
    SkeletonManager_PreLoading(name(1));
    EXPECT_EQ(kept(), "01 02 03 04 05 06 07 08 09 10 ");
    Account account;
    account.heroes = {{1}, {2}, {4}, {11}};
    account.of<Lineups>()[LineupType::LEVEL].heroes = {1, 2, 4, 11};
    enterAs(account);
    SkeletonManager_PreLoading(name(11));
    SkeletonManager_PreLoading(name(12));
    EXPECT_EQ(kept(), "01 02 04 06 07 08 09 10 11 12 ");
    SkeletonManager = {};
}

TEST_F(Animations, FiguresReportTheirEndAndRemoveThemselves) {
    const auto figure = SkeletonManager_New({.name = "hero_01",
                                             .src = panel,
                                             .loop = false,
                                             .isClean = true,
                                             .completeFunc = [this](const FigureEvent& event) {
                                                 EXPECT_EQ(event.animation, "idle");
                                                 ++called;
                                             }});
    const auto still = SkeletonManager_New({.name = "hero_01", .src = panel, .showAnimation = false});
    game.run(figure->length("idle") + 0.1);
    EXPECT_EQ(called, 1);
    EXPECT_FALSE(figure->parent());
    EXPECT_TRUE(still->parent());
    EXPECT_TRUE(SkeletonManager_New({.name = "nobody", .src = panel}));
}
} // namespace
