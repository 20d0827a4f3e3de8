#include "engine/Layout.h"
#include "StageWithFiles.h"

class LayoutPlayerTest : public StageWithFiles {
  protected:
    LayoutPlayerTest() {
        write("Show.json",
              R"({ "fps": 30, "root": { "name": "root", "children": [ { "name": "a" }, { "name": "b" } ] },
            "tracks": [ { "node": "a", "key": "x", "frames": [[0, 0], [60, 60]] },
                        { "node": "b", "key": "visible", "frames": [[0, true], [10, false], [20, true]] },
                        { "node": "b", "key": "scale", "frames": [[0, 1], [10, 3, "quadIn"], [20, 5, "hold"]] } ],
            "events": [ [20, "c"], [0, "a"], [10, "b"], [10, "b2"], [60, "end"] ],
            "sequences": [ ["open", 0, 10], ["loop", 20, 40] ] })");
        layout = loadLayout("Show");
        player = layout.player;
        a = ui(layout.root, "a");
        listen(player);
    }
    void listen(const LayoutPlayerPtr& to, const std::string& mark = "") {
        to->onEvent([this, mark](const std::string& name) { log += mark + name + " "; });
        to->onLastFrame([this, mark] { log += mark + "| "; });
    }
    std::string logged() { return std::exchange(log, ""); }
    Layout layout;
    LayoutPlayerPtr player;
    NodePtr a;
    std::string log;
};

TEST_F(LayoutPlayerTest, ShowsTheFirstFrameAtOnceAndStaysOnTheLast) {
    game.scene().add(layout.root);
    player->play(5, 300); // frame 300 is past the end, so it means the last frame
    EXPECT_EQ(a->position().x, 5);
    step();
    EXPECT_NEAR(a->position().x, 6, 1e-9);
    step(100);
    EXPECT_EQ(a->position().x, 60);
    EXPECT_FALSE(player->playing());
    EXPECT_EQ(logged(), "b b2 c end | ");

    const NodePtr b = ui(layout.root, "b");
    player->showFrame(5);
    EXPECT_EQ(a->position().x, 5);
    EXPECT_DOUBLE_EQ(b->scaleX(), 1.5); // frame 5 of 10: "quadIn" is a quarter of the way from 1 to 3
    player->showFrame(15);
    EXPECT_FALSE(b->visible());
    EXPECT_EQ(b->scaleX(), 3); // "hold" keeps the value until frame 20
    step(5);
    EXPECT_EQ(logged(), "");
    EXPECT_EQ(player->frame(), 15);
}

TEST_F(LayoutPlayerTest, WaitsUntilItsTreeRuns) {
    player->play(0);
    step(30);
    EXPECT_EQ(player->frame(), 0);
    game.scene().add(layout.root);
    step(10);
    EXPECT_EQ(player->frame(), 10);
    Director::get().pushScene(std::make_shared<Scene>());
    step(10);
    EXPECT_EQ(player->frame(), 10);
    Director::get().popScene();
    layout.root->setPaused(true);
    step(10);
    layout.root->setPaused(false);
    layout.root->remove(false);
    game.scene().add(layout.root);
    step();
    EXPECT_EQ(player->frame(), 11);
    logged();
    layout.root->remove(); // unlike remove(false), this stops the animation for good
    game.scene().add(layout.root);
    step(100);
    EXPECT_EQ(player->frame(), 11);
    EXPECT_EQ(logged(), "");
    player->play(58);
    step(2);
    EXPECT_EQ(logged(), "end | ");
}

TEST_F(LayoutPlayerTest, ReportsEveryEventOfALongStep) {
    game.scene().add(layout.root);
    Director::get().setTimeScale(200);
    player->play(0);
    EXPECT_EQ(logged(), ""); // events of the first frame are reported with the first step
    step();
    EXPECT_EQ(logged(), "a b b2 c end | ");

    Director::get().setTimeScale(1);
    player->play("loop", true);
    step(20);
    EXPECT_EQ(logged(), "c | ");
    game.step(0.25);
    player->setSpeed(10); // the next step of 0.2 s plays the whole loop three times
    game.step(0.2);
    EXPECT_EQ(logged(), "c | c | c | c ");
    EXPECT_EQ(player->frame(), 27);
}

TEST_F(LayoutPlayerTest, AHandlerThatPausesHoldsThePlayerOnItsFrame) {
    game.scene().add(layout.root);
    player->onEvent([this](const std::string& name) {
        log += name + " ";
        if (name == "b") player->pause();
    });
    player->play(0);
    game.step(0.25);
    player->setSpeed(100);
    game.step(0.25);
    EXPECT_EQ(logged(), "a b ");
    EXPECT_EQ(player->frame(), 10);
    EXPECT_EQ(a->position().x, 10);
    EXPECT_FALSE(player->playing());
    step(3);
    EXPECT_EQ(logged(), "");
    player->resume();
    step();
    EXPECT_EQ(logged(), "b2 c end | ");
}

TEST_F(LayoutPlayerTest, AHandlerThatStopsOrReplaysEndsTheReporting) {
    game.scene().add(layout.root);
    player->setSpeed(10);
    player->onEvent([this](const std::string& name) {
        log += name + " ";
        if (name == "b") player->play(20);
        if (name == "end") player->stop();
    });
    player->play(0);
    game.step(0.2);
    EXPECT_EQ(logged(), "a b ");
    EXPECT_EQ(a->position().x, 20);
    game.step(0.2);
    EXPECT_EQ(logged(), "c end ");
    step(5);
    EXPECT_FALSE(player->playing());
    EXPECT_EQ(logged(), "");
}

TEST_F(LayoutPlayerTest, TwoPlayersOnOneTreeReportSeparately) {
    game.scene().add(layout.root);
    const LayoutPlayerPtr other = std::make_shared<LayoutPlayer>(player->timeline(), layout.root);
    listen(other, "2");
    other->play(0, 5);
    player->play(40, 45);
    step(3);
    EXPECT_NEAR(a->position().x, 43, 1e-9); // both players move `a`; the one started later wins
    player->onLastFrame([this] {
        log += "once ";
        player->onLastFrame([this] { log += "next "; });
        player->play(59);
    });
    other->onLastFrame([&, text = std::string("2once, and what it captured is still there ")] {
        other->onLastFrame({});
        log += text.substr(0, 5) + " ";
    });
    step(2);
    EXPECT_EQ(logged(), "2a 2once once ");
    step();
    EXPECT_EQ(logged(), "end next ");
    other->play(0, 1);
    step(2);
    EXPECT_EQ(logged(), "2a ");
}

TEST_F(LayoutPlayerTest, PlayingAgainDropsTheOldRunWithoutItsCallback) {
    game.scene().add(layout.root);
    player->play(0, 20);
    step(15);
    logged();
    player->play(0, 5);
    step(30);
    EXPECT_EQ(logged(), "a | ");
    game.scene().removeAllChildren();
    layout = {};
    a = nullptr;
    player->play(0); // must not crash, although the nodes that it would move are gone
    step(2);
}

// Frames 0 to 30 of this animation move a left pane, and frames 60 to 70 a right one. Two LayoutPlayers play
// the two ranges at the same time.
TEST_F(LayoutPlayerTest, TwoRangesCanPlayAtTheSameTime) {
    write("Two.json",
          R"({ "root": { "children": [ { "name": "left" }, { "name": "right" }, { "name": "mark" } ] },
        "tracks": [ { "node": "left", "key": "x", "frames": [[0, 0], [30, 30]] },
                    { "node": "right", "key": "x", "frames": [[60, 100], [70, 200]] },
                    { "node": "mark", "key": "visible", "frames": [[0, false], [60, true]] } ] })");
    const Layout two = loadLayout("Two");
    const LayoutPlayer second(two.player->timeline(), two.root);
    const NodePtr left = ui(two.root, "left"), right = ui(two.root, "right"), mark = ui(two.root, "mark");
    game.scene().add(two.root);
    two.player->play(0, 30);
    LayoutPlayer other = second;
    other.play(60, 70);
    EXPECT_EQ(left->position().x, 0) << "the first player moves this node, not the second";
    EXPECT_TRUE(mark->visible()) << "a node that no player moves is set as at the start of the new range";
    step(5);
    EXPECT_NEAR(left->position().x, 5, 1e-6);
    EXPECT_NEAR(right->position().x, 150, 1e-6);
    step(15);
    EXPECT_NEAR(left->position().x, 20, 1e-6);
    EXPECT_EQ(right->position().x, 200);
    mark->setVisible(false);
    step(20);
    EXPECT_FALSE(mark->visible()) << "no range changes this node, so it stays as the code has set it";
}
