#include "engine/Figure.h"
#include "core/Log.h"
#include "engine/Layout.h"
#include "StageWithFiles.h"

class FigureTest : public StageWithFiles {
  protected:
    FigureTest() {
        write("Skeleton/walker/walker.json", R"({ "fps": 30, "root": { "children": [
            { "name": "body", "pos": [0, 50], "children": [
                { "type": "sprite", "name": "head", "picture": "none", "size": [20, 20], "anchor": [0.5, 0], "pos": [0, 30] } ] },
            { "type": "sprite", "name": "foot", "picture": "none", "size": [10, 10], "pos": [0, 5] } ] },
          "animations": {
            "idle": { "length": 30, "tracks": [ { "node": "body", "key": "y", "frames": [[0, 50], [15, 60], [30, 50]] } ] },
            "hit": { "length": 10, "tracks": [ { "node": "head", "key": "x", "frames": [[0, 0], [10, -20]] } ] },
            "atk1": { "length": 20, "tracks": [], "events": [ [5, "moveTarget"], [8, "hitTarget"], [15, "moveBackTarget"] ] } } })");
        figure = Figure::create("walker");
        listen(*figure);
    }
    void listen(Figure& to) {
        to.onComplete = to.onEvent = [this](const FigureEvent& event) {
            log += (event.type == "event" ? event.name : event.animation + "!") + " ";
        };
    }
    // Returns the upper edge of the figure, which is the upper edge of its head.
    double top() const { return figure->boundingBox().y + figure->boundingBox().height; }
    double left() const { return figure->boundingBox().x; }
    std::string logged() { return std::exchange(log, ""); }
    FigurePtr figure;
    std::string log;
};

TEST_F(FigureTest, StandsStillInItsSetupPoseUntilAnAnimationIsSet) {
    game.scene().add(figure);
    EXPECT_EQ(figure->boundingBox(), (Rect{-10, 0, 20, 100}));
    step(5);
    EXPECT_EQ(top(), 100);
    figure->setAnimation(0, "idle", true);
    EXPECT_EQ(top(), 100);
    step(15);
    EXPECT_NEAR(top(), 110, 1e-3);
    figure->setScale(-1, 2);
    EXPECT_EQ(figure->scaleX(), -1);
    EXPECT_NEAR(top(), 220, 1e-3);
    EXPECT_DOUBLE_EQ(figure->length("idle"), 1);
    EXPECT_FALSE(Figure::create("nobody"));
}

TEST_F(FigureTest, AHiddenPartStaysHiddenInEveryPose) {
    game.scene().add(figure);
    figure->hide("head");
    figure->hide("nothing");
    EXPECT_EQ(top(), 10);
    figure->setAnimation(0, "hit", true);
    step(5);
    EXPECT_EQ(figure->boundingBox(), (Rect{-5, 0, 10, 10}));
    figure->setFigure("walker");
    EXPECT_EQ(top(), 100);
}

TEST_F(FigureTest, ReportsEventsAndTheEndOfEachRepetition) {
    game.scene().add(figure);
    figure->setAnimation(0, "atk1", false);
    EXPECT_EQ(logged(), "");
    step(10);
    EXPECT_EQ(logged(), "moveTarget hitTarget ");
    step(10);
    EXPECT_EQ(logged(), "moveBackTarget atk1! ");
    step(30);
    EXPECT_EQ(logged(), "");
    figure->setAnimation(0, "hit", true);
    figure->setTimeScale(4);
    game.step(0.25); // 30 frames of an animation that has 10
    EXPECT_EQ(logged(), "hit! hit! hit! ");
    step(1);
    EXPECT_NEAR(left(), -10 - 20 * 0.4, 1e-3);
}

TEST_F(FigureTest, StartingInTheMiddleReportsOnlyLaterEvents) {
    game.scene().add(figure);
    figure->setAnimation(0, "atk1", false, 0.3);
    EXPECT_EQ(logged(), "");
    step(11);
    EXPECT_EQ(logged(), "moveBackTarget atk1! ");
    figure->setAnimation(0, "hit", true, 0.1);
    EXPECT_NEAR(left(), -10 - 20 * 0.3, 1e-3);
}

TEST_F(FigureTest, AnUpdateOfZeroSecondsOnlyAppliesThePose) {
    game.scene().add(figure);
    figure->setAnimation(0, "nothing", false);
    figure->update(0);
    EXPECT_EQ(logged(), "") << "the end is reported in the next frame, not inside this call";
    step(1);
    EXPECT_EQ(logged(), "nothing! ");
}

TEST_F(FigureTest, AMissingAnimationCompletesInTheNextFrame) {
    game.scene().add(figure);
    figure->setAnimation(0, "hit", false);
    step(20);
    logged();
    figure->delay(0, [&] { figure->setAnimation(0, "stun", true); });
    step();
    EXPECT_EQ(logged(), "");
    EXPECT_NE(Log_Recent().back().find("no animation stun"), std::string::npos);
    EXPECT_NEAR(left(), -30, 1e-3); // the figure keeps its pose
    step();
    EXPECT_EQ(logged(), "stun! ");
    step(20);
    EXPECT_EQ(logged(), "");
}

TEST_F(FigureTest, QueuesAnimationsBehindTheOnesThatPlay) {
    game.scene().add(figure);
    figure->setAnimation(0, "idle", true);
    figure->addAnimation(0, "hit", false);
    figure->addAnimation(0, "idle", false, 0.2);
    figure->setAnimation(1, "atk1", false); // another track plays at the same time
    step(30);
    EXPECT_EQ(logged(), "moveTarget hitTarget moveBackTarget atk1! idle! ");
    step(15);
    EXPECT_EQ(logged(), "hit! ");
    EXPECT_NEAR(left(), -30, 1e-3);
    step(16);
    EXPECT_NEAR(top(), 110, 1e-3);
    figure->addAnimation(0, "hit", false);
    figure->setAnimation(0, "idle", false); // drops the queued animations
    step(60);
    EXPECT_EQ(logged(), "idle! ");
}

TEST_F(FigureTest, FadesFromOnePoseToTheNext) {
    game.scene().add(figure);
    figure->setMix("hit", "idle", 0.2);
    figure->setAnimation(0, "hit", false);
    step(10);
    figure->setAnimation(0, "idle", true);
    EXPECT_NEAR(left(), -30, 1e-3);
    step(3);
    EXPECT_NEAR(left(), -20, 1e-3);
    step(3);
    EXPECT_NEAR(left(), -10, 1e-3);
    figure->setAnimation(0, "hit", false); // changes at once: only "hit" to "idle" has a fade
    EXPECT_NEAR(left(), -10, 1e-3);
    step(10);
    figure->setToSetupPose();
    EXPECT_NEAR(left(), -10, 1e-3);
}

TEST_F(FigureTest, MayBeRemovedInsideItsOwnCallback) {
    game.scene().add(figure);
    std::weak_ptr<Figure> gone = figure;
    figure->onEvent = [&](const FigureEvent&) {
        figure->remove();
        figure = nullptr;
    };
    figure->setAnimation(0, "atk1", false);
    game.step(0.25);
    EXPECT_TRUE(gone.expired());
    EXPECT_EQ(logged(), "");
}

TEST_F(FigureTest, ContinuesAfterItWasRemovedAndAddedAgain) {
    auto panel = std::make_shared<Node>();
    panel->add(figure);
    game.scene().add(panel);
    figure->setAnimation(0, "idle", true);
    step(5);
    panel->remove();
    step(5);
    game.scene().add(panel);
    step(10);
    EXPECT_NEAR(top(), 110, 1e-3);
    figure->setPaused(true);
    step(10);
    EXPECT_NEAR(top(), 110, 1e-3);
}

TEST_F(FigureTest, AFigureMayBeBasedOnAnother) {
    write("Skeleton/guard/guard.json",
          R"({ "base": "walker", "set": { "head": { "size": [40, 40], "color": "#ff0000" } },
        "animations": { "hit": { "length": 4, "tracks": [] }, "walk": { "length": 6, "tracks": [] } } })");
    const FigurePtr guard = Figure::create("guard");
    ASSERT_TRUE(guard);
    EXPECT_EQ(guard->boundingBox(), (Rect{-20, 0, 40, 120}));
    EXPECT_EQ(guard->animations(), (std::vector<std::string>{"atk1", "hit", "idle", "walk"}));
    EXPECT_DOUBLE_EQ(guard->length("hit"), 4 / 30.0);
}

TEST_F(FigureTest, LayoutsShowFiguresToo) {
    write("Hall.json", R"({ "root": { "children": [
        { "type": "figure", "name": "hero", "figure": "walker", "animation": "idle", "pos": [100, 0] } ] } })");
    const Layout hall = loadLayout("Hall");
    const NodePtr copy = cloneTree(*hall.root);
    game.scene().add(copy);
    step(15);
    const auto hero = ui<Figure>(copy, "hero");
    EXPECT_NEAR(hero->boundingBox().height, 110, 1e-3);
    EXPECT_NEAR(hero->boundingBox().x, 90, 1e-3);
    ui<Figure>(copy, "nobody")->setAnimation(0, "idle", true); // a missing figure gets a stand-in
}
