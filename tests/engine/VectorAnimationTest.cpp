#include "engine/VectorAnimation.h"
#include "engine/Layout.h"
#include "engine/Texture.h"
#include "StageWithFiles.h"

class VectorAnimationTest : public StageWithFiles {
  protected:
    VectorAnimationTest() {
        write("VectorAnimation/frame/frame.json",
              R"({ "size": [40, 20], "root": { "children": [ { "name": "hand" } ] },
            "tracks": [ { "node": "hand", "key": "x", "frames": [[0, 0], [48, 48]] } ],
            "sequences": [ ["step1", 0, 12], ["step2", 24, 36] ] })");
        animation = VectorAnimation::create(loadVectorAsset("frame"));
        animation->onSequence = [this](VectorAnimation&, const std::string& name) { log += name + " "; };
        animation->onFinished = [this] { log += "finished "; };
        hand = ui(animation, "hand");
    }
    void frames(double count) { game.run(count / 24); } // an animation has 24 frames a second
    std::string logged() { return std::exchange(log, ""); }
    std::shared_ptr<VectorAnimation> animation;
    NodePtr hand;
    std::string log;
};

TEST_F(VectorAnimationTest, PlaysItsSequencesOneAfterAnother) {
    EXPECT_TRUE(loadVectorAsset("VectorAnimation/frame/frame"));
    EXPECT_FALSE(loadVectorAsset("nothing"));
    EXPECT_EQ(animation->size(), (Size{40, 20}));
    game.scene().add(animation);
    animation->start(false);
    frames(6);
    EXPECT_NEAR(hand->position().x, 6, 1e-6); // in this animation, x is the number of the frame
    frames(12);
    EXPECT_NEAR(hand->position().x, 30, 1e-6); // 24 + 6: after 12 frames of "step1", "step2" began at 24
    EXPECT_EQ(logged(), "step1 ");
    EXPECT_TRUE(animation->playing());
    frames(20);
    EXPECT_EQ(logged(), "step2 finished ");
    EXPECT_NEAR(hand->position().x, 36, 1e-6);
    EXPECT_FALSE(animation->playing());

    animation->setFps(48);
    animation->start(true);
    game.run(1);
    EXPECT_EQ(logged(), "step1 step2 step1 step2 ");
}

TEST_F(VectorAnimationTest, TheCallerMaySwitchToALoopInsideTheCallback) {
    game.scene().add(animation);
    animation->onSequence = [this](VectorAnimation& it, const std::string& name) {
        log += name + " ";
        it.onSequence = nullptr;
        it.play("step2", true);
    };
    animation->start(false);
    frames(12);
    EXPECT_EQ(hand->position().x, 24);
    frames(60);
    EXPECT_EQ(logged(), "step1 ");
    EXPECT_TRUE(animation->playing());
    animation->pause();
    const double before = hand->position().x;
    frames(5);
    EXPECT_EQ(hand->position().x, before);
    animation->remove(); // cancels the node's actions, but not the animation
    game.scene().add(animation);
    animation->resume();
    frames(5);
    EXPECT_NE(hand->position().x, before);
    EXPECT_FALSE(animation->play("step3", true));
}

TEST_F(VectorAnimationTest, MayRemoveItselfAtItsEnd) {
    game.scene().add(animation);
    animation->onFinished = [this] {
        log += "finished ";
        animation->onFinished = nullptr;
        animation->remove();
        animation = nullptr;
    };
    std::weak_ptr<VectorAnimation> gone = animation;
    animation->start(false);
    frames(60);
    EXPECT_EQ(logged(), "step1 step2 finished ");
    EXPECT_TRUE(gone.expired());
}

TEST_F(VectorAnimationTest, PicturesPlayOneAfterAnotherUpToTheFirstGap) {
    std::filesystem::create_directories(folder + "/Coin");
    for (const char* number : {"0001", "0002", "0004"})
        savePixels({2, 2}, folder + "/Coin/coin" + number + ".png");
    auto play = [this](const char* name, bool loop) {
        auto sprite = frameAnimation("Coin/coin", name, 0.1, loop, [this] { log += "end "; });
        game.scene().add(sprite);
        return sprite;
    };
    const auto coin = play("coin", false);
    EXPECT_EQ(coin->picture()->name, "Coin/coin0001");
    game.run(0.1);
    EXPECT_EQ(coin->picture()->name, "Coin/coin0002");
    EXPECT_EQ(logged(), "");
    game.run(0.1);
    EXPECT_EQ(logged(), "end ");
    EXPECT_FALSE(coin->parent());
    EXPECT_EQ(coin->picture()->name, "Coin/coin0001"); // the first frame is shown again

    const auto round = play("coin", true);
    game.run(1.1);
    EXPECT_EQ(round->picture()->name, "Coin/coin0002");
    play("none", false);
    const auto nothing = play("none", true);
    EXPECT_EQ(logged(), "");
    step();
    EXPECT_EQ(logged(), "end ");
    EXPECT_TRUE(nothing->parent());
}

TEST_F(VectorAnimationTest, AnAnimationWithoutTracksCompletesOnceAndMayLoop) {
    write("VectorAnimation/still/still.json",
          R"({ "size": [40, 20], "root": { "children": [ { "name": "hand" } ] } })");
    animation->setAsset(loadVectorAsset("still"));
    game.scene().add(animation);
    animation->start(false);
    frames(10);
    EXPECT_EQ(logged(), " finished ");
    animation->start(true);
    frames(3);
    EXPECT_TRUE(animation->playing());
}
