#include "core/Callback.h"
#include "core/Random.h"
#include "core/Scheduler.h"
#include "engine/Action.h"
#include "engine/Audio.h"
#include "engine/Harness.h"
#include <gtest/gtest.h>

namespace {
NodePtr makeNode(std::string name = "") {
    auto node = std::make_shared<Node>();
    node->name = std::move(name);
    return node;
}

// An animation of a node that only adds up the seconds for which it has run. The tests use it in place of
// real ones, such as those of layouts and figures.
struct Ticks : Animated {
    double seconds = 0;
    bool advance(Node&, double passed) override {
        seconds += passed;
        return true;
    }
};
std::shared_ptr<Ticks> startTicks(const NodePtr& node, AnimationPhase phase) {
    auto ticks = std::make_shared<Ticks>();
    node->animate(phase, ticks);
    return ticks;
}

std::string order(const Node& parent) {
    std::string names;
    for (const NodePtr& child : parent.children()) names += child->name;
    return names;
}
} // namespace

TEST(Scene, AnimationsOfADetachedNodeWaitUntilItIsAdded) {
    Harness game;
    auto node = makeNode();
    int calls = 0;
    node->run(act::moveTo(0.2, {10, 0}));
    node->delay(0, [&] { ++calls; });
    auto player = startTicks(node, AnimationPhase::Layouts);
    game.step(0.1);
    EXPECT_EQ(node->position(), Vec2(0, 0));
    EXPECT_EQ(calls, 0);
    EXPECT_EQ(player->seconds, 0);

    game.scene().add(node);
    game.step(0.1);
    EXPECT_EQ(node->position(), Vec2(5, 0));
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(player->seconds, 0.1);
    game.step(0.1);
    EXPECT_EQ(node->position(), Vec2(10, 0));
    EXPECT_EQ(node->actionCount(), 0);
}

TEST(Scene, ACoveredSceneStandsStillAndGoesOnAfterThePop) {
    Harness game;
    auto node = makeNode();
    game.scene().add(node);
    node->run(act::moveBy(0.2, {10, 0}));
    game.step(0.1);

    auto battle = std::make_shared<Scene>();
    Director::get().pushScene(battle);
    EXPECT_EQ(Director::get().runningScene(), battle); // pushScene() switches immediately
    EXPECT_FALSE(node->running());
    auto added = makeNode();
    node->add(added);
    int calls = 0;
    added->delay(0, [&] { ++calls; });
    game.run(1);
    EXPECT_EQ(node->position(), Vec2(5, 0));
    EXPECT_EQ(calls, 0);

    Director::get().popScene();
    EXPECT_TRUE(added->running());
    game.step(0.1);
    EXPECT_EQ(node->position(), Vec2(10, 0));
    EXPECT_EQ(calls, 1);
    EXPECT_EQ(battle.use_count(), 1); // released at the end of the frame: only this test still holds it
}

TEST(Scene, ReplacingChangesTheRunningSceneInsideTheCall) {
    Harness game;
    const ScenePtr first = Director::get().runningScene(), second = std::make_shared<Scene>();
    ScenePtr seen;
    int entered = 0;
    second->onEnter = [&] {
        seen = Director::get().runningScene();
        ++entered;
    };
    Director::get().runScene(second);
    Director::get().runScene(second); // replacing a scene by itself does nothing
    EXPECT_EQ(seen, second);
    EXPECT_EQ(entered, 1);
    EXPECT_FALSE(first->running());
    EXPECT_EQ(Director::get().scenes().size(), 1u);
}

TEST(Scene, HiddenNodesMoveAndAPauseStopsOneNodeOnly) {
    Harness game;
    auto parent = makeNode(), child = makeNode();
    parent->add(child);
    game.scene().add(parent);
    parent->run(act::moveBy(1, {100, 0}));
    child->run(act::moveBy(1, {100, 0}));
    parent->setVisible(false);
    game.step(0.1);
    EXPECT_DOUBLE_EQ(parent->position().x, 10);

    parent->setPaused(true);
    parent->setPaused(true); // changes nothing: a single setPaused(false) still ends the pause
    parent->run(act::moveBy(1, {0, 100}));
    parent->remove(false);
    game.scene().add(parent); // the pause survives the removal
    game.step(0.1);
    EXPECT_DOUBLE_EQ(parent->position().x, 10);
    EXPECT_DOUBLE_EQ(child->position().x, 20);
    parent->setPaused(false);
    game.step(0.1);
    EXPECT_DOUBLE_EQ(parent->position().x, 20);
    EXPECT_DOUBLE_EQ(parent->position().y, 10);
}

TEST(Scene, PausingTheEngineStopsAnimationsButNotTouchesOrMessages) {
    Harness game;
    auto node = makeNode();
    game.scene().add(node);
    auto player = startTicks(node, AnimationPhase::Layouts),
         figure = startTicks(node, AnimationPhase::Figures),
         list = startTicks(node, AnimationPhase::RealTime);
    int frames = 0, touches = 0, calls = 0;
    node->onFrame([&](double) { ++frames; });
    addTouchListener(*node, {.began = [&](const Touch&) { return ++touches > 0; }});
    Director::get().frameCallback = [&] { ++calls; };
    Director::get().setPaused(true);
    game.tap({10, 10});
    EXPECT_EQ(touches, 1);
    EXPECT_EQ(calls, 2);
    EXPECT_EQ(frames, 0);
    EXPECT_EQ(player->seconds + figure->seconds, 0);
    EXPECT_DOUBLE_EQ(list->seconds, 2 * Harness::Frame); // a list keeps scrolling during the pause
    Director::get().setPaused(false);
    Director::get().setTimeScale(200);
    game.step(3); // a long frame is cut to 0.25 s before it is scaled
    EXPECT_DOUBLE_EQ(player->seconds, 50);
}

TEST(Scene, RemovalWithCleanUpCancelsAnimationsWithoutCallbacks) {
    Harness game;
    auto panel = makeNode(), child = makeNode();
    panel->add(child);
    game.scene().add(panel);
    int calls = 0, exits = 0;
    child->delay(0.1, [&] { ++calls; });
    child->run(act::sequence({act::moveTo(0.1, {10, 0}), act::call([&] { ++calls; })}));
    child->onExit = [&] { ++exits; };
    auto player = startTicks(child, AnimationPhase::Layouts),
         figure = startTicks(child, AnimationPhase::Figures);
    panel->remove();
    EXPECT_EQ(exits, 1);
    game.run(0.2);

    game.scene().add(panel);
    game.run(0.2);
    EXPECT_EQ(calls, 0);
    EXPECT_EQ(child->position(), Vec2(0, 0));
    EXPECT_EQ(player->seconds, 0);
    EXPECT_FALSE(child->animates(*player));
    // Unlike other animations, that of a figure isn't cancelled: it paused while the node was removed, and
    // continued when the node was back.
    EXPECT_NEAR(figure->seconds, 0.2, 1e-9);
    child->delay(0, [&] { ++calls; });
    game.step();
    EXPECT_EQ(calls, 1);
}

TEST(Scene, RemovalWithoutCleanUpOnlyPausesAnimations) {
    Harness game;
    auto node = makeNode();
    game.scene().add(node);
    node->run(act::moveBy(0.2, {10, 0}));
    game.step(0.1);
    node->remove(false);
    node->remove(false); // does nothing without a parent
    game.run(1);
    game.scene().add(node);
    game.step(0.1);
    EXPECT_EQ(node->position(), Vec2(10, 0));
}

TEST(Scene, ParentsEnterFirstAndExitLast) {
    Harness game;
    std::string log;
    auto watched = [&](const std::string& name) {
        auto node = makeNode(name);
        node->onEnter = [&log, name] { log += "+" + name; };
        node->onEnterFinished = [&log] { log += "!"; };
        node->onExit = [&log, name] { log += "-" + name; };
        return node;
    };
    auto a = watched("a"), b = watched("b"), c = watched("c"), other = makeNode();
    a->add(b);
    b->add(c);
    game.scene().add(a);
    game.scene().add(other);
    EXPECT_EQ(log, "+a!+b!+c!");
    other->add(b); // both parents are on screen, so the node neither exits nor enters
    EXPECT_EQ(log, "+a!+b!+c!");
    a->add(b);
    log.clear();
    Director::get().pushScene(std::make_shared<Scene>());
    EXPECT_EQ(log, "-c-b-a");
}

TEST(Scene, SiblingsAreOrderedByZThenByTheTimeOfAdding) {
    Harness game;
    auto parent = makeNode(), a = makeNode("a"), b = makeNode("b"), c = makeNode("c"), d = makeNode("d");
    parent->add(a, 1);
    parent->add(b);
    parent->add(c, -1);
    parent->add(d);
    EXPECT_EQ(order(*parent), "cbda");
    a->setZ(0);
    EXPECT_EQ(order(*parent), "cabd");
    c->setZ(5);
    EXPECT_EQ(order(*parent), "abdc");
}

TEST(Scene, ChildrenMayBeAddedAndRemovedDuringAnIteration) {
    Harness game;
    auto parent = makeNode();
    for (int i = 0; i < 5; ++i) parent->add(makeNode(std::to_string(i)));
    std::string seen;
    for (const NodePtr& child : parent->children()) {
        seen += child->name;
        parent->removeAllChildren();
        parent->add(makeNode("new"));
    }
    EXPECT_EQ(seen, "01234");
    EXPECT_EQ(order(*parent), "new");
}

TEST(Scene, ANodesAnchorLiesAtItsPositionInTheParentsBox) {
    Harness game;
    auto parent = makeNode(), child = makeNode();
    parent->setSize({100, 50});
    parent->setPosition(200, 100);
    parent->setScale(2);
    child->setSize({10, 20});
    child->setAnchor({0, 1}); // top left
    child->setPosition(0, 50);
    parent->add(child);
    EXPECT_EQ(child->worldPosition(), Vec2(100, 150));
    EXPECT_EQ(child->worldRect(), (Rect{100, 110, 20, 40}));
    EXPECT_EQ(child->fromWorld({100, 150}), Vec2(0, 20));

    child->setRotation(90); // clockwise: what pointed up points right
    const Vec2 top = child->toWorld().apply({0, 40});
    EXPECT_NEAR(top.x, 140, 1e-9);
    EXPECT_NEAR(top.y, 150, 1e-9);

    Layer layer; // fills the visible area, and its middle stays in place when it is scaled
    layer.setScale(0.5, 1);
    EXPECT_EQ(layer.worldRect(), (Rect{284, 0, 568, 640}));
}

TEST(Scene, SqueezeAmplyKeepsTheShapeAndTheShareOfTheArea) {
    Harness game;
    auto layer = makeNode(), child = makeNode();
    child->squeeze = Node::Squeeze::Amply;
    child->setSize({100, 200});
    layer->add(child);
    layer->squeezeTo({0.5, 2});
    EXPECT_EQ(child->worldRect().width, 100);
    layer->squeezeTo({1, 1.44});
    EXPECT_NEAR(child->worldRect().width, 120, 1e-9);
    EXPECT_NEAR(child->worldRect().height, 240, 1e-9);
}

TEST(Scene, TheLargerRatioScalesTheScreenAndTheRestIsCut) {
    Harness game;
    Director::get().setScreenSize(2272, 1704); // 4:3
    EXPECT_DOUBLE_EQ(Director::get().pixelsPerUnit(), 2.6625);
    const Rect area = Director::get().visibleArea();
    EXPECT_NEAR(area.width, 853.33, 0.01);
    EXPECT_DOUBLE_EQ(area.height, 640);
    EXPECT_NEAR(area.x, (1136 - area.width) / 2, 1e-9);
    const Vec2 corner = Director::get().fromPixels({0, 1704});
    EXPECT_NEAR(corner.x, area.x, 1e-9);
    EXPECT_NEAR(corner.y, 0, 1e-9);
}

TEST(Scene, ARemovedScreenIsReleased) {
    Harness game;
    const auto before = game.counts();
    auto screen = makeNode();
    for (int i = 0; i < 10; ++i) screen->add(makeNode());
    game.scene().add(screen);
    // A delayed callback that holds its own screen doesn't keep the screen alive.
    screen->delay(100, [screen] {});
    screen->remove();
    screen.reset();
    game.step();
    EXPECT_EQ(game.counts().nodes, before.nodes);
    EXPECT_EQ(game.counts().runningNodes, before.runningNodes);
    EXPECT_EQ(game.counts().animated, before.animated);
}

TEST(Scene, EachHarnessStartsWithFreshState) {
    const auto numbers = [] {
        const Harness game;
        EXPECT_FALSE(Audio_MusicPlaying());
        Files.searchPaths = {NIMBUS_BUILD_DIR "/Resources"};
        Audio_PlayMusic("Sound/bgm_main.mp3");
        EXPECT_TRUE(Audio_MusicPlaying());
        return std::pair(randomInt(0, 1'000'000), randomInt(0, 1'000'000));
    };
    EXPECT_EQ(numbers(), numbers());
    Harness game;
    const auto wall = TimerHandler.scheduler->clocks().wall();
    game.setTick(5000);
    EXPECT_EQ(TimerHandler.scheduler->clocks().wall(), wall);
}

TEST(Scene, AThrowingCallbackEndsOnlyItself) {
    Harness game;
    std::string errors;
    setErrorHandler([&](const std::string& message, const std::string&) { errors += message; });
    auto node = makeNode();
    game.scene().add(node);
    int calls = 0;
    node->onFrame([&](double) {
        ++calls;
        throw std::runtime_error("x");
    });
    node->delay(0, [] { throw std::runtime_error("y"); });
    game.step();
    game.step();
    EXPECT_EQ(calls, 2);
    EXPECT_EQ(errors, "xyx");
    setErrorHandler({});
}
