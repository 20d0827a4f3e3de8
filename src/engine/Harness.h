// Drives the whole engine in a test: no window, no graphics context, no sound device. It starts with a fresh
// Director and an empty running scene; the clocks move with step(), so the same steps give the same result.
//
//     Harness game;
//     game.scene().add(button);
//     EXPECT_TRUE(game.tap("button_ok"));
#pragma once
#include "core/Files.h"
#include "engine/Director.h"
#include "engine/Touch.h"
#include <string>
#include <string_view>

class Harness {
  public:
    static constexpr double Frame = 1.0 / 30;
    Harness();
    ~Harness(); // nothing that the test made is called after it
    Harness(const Harness&) = delete;
    Harness& operator=(const Harness&) = delete;

    // One frame of so many seconds. First the sockets settle: each side has read what the other wrote.
    void step(double seconds = Frame);
    void run(double seconds); // as many frames as it takes

    // What a player does. Each input takes one frame, a tap two.
    void touch(TouchPhase phase, Vec2 point);
    void tap(Vec2 point);
    // In the middle of the node, or of the front-most one with that name. False, and nothing is touched, when
    // it would not get the touch: covered, hidden, switched off, cut away or not there. What has only just opened is
    // looked at first.
    bool tap(Node& node);
    bool tap(std::string_view name);
    void drag(Vec2 from, Vec2 to, double seconds = 0.2); // lifted where it ends
    void key(Key key);
    void type(std::string text); // as an input method commits it

    Node* targetAt(Vec2 point) { return Director::get().touches().targetAt(point); }
    Node& scene() { return *Director::get().runningScene(); }
    Director::Counts counts() { return Director::get().counts(); }

    // The clocks start at 0, at a fixed day and at 0. They move with the steps, also after they were set.
    void setTick(double seconds) {
        wallStart += passed - seconds;
        processorStart += passed - seconds;
        passed = seconds;
    }
    void setWall(std::int64_t unixTime) { wallStart = static_cast<double>(unixTime) - passed; }

#ifdef NIMBUS_SOURCE_DIR
    // Finds the project's own resources, as a build finds them.
    static void findProjectFiles() {
        Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources/Interface", NIMBUS_SOURCE_DIR "/Resources",
                             NIMBUS_BUILD_DIR "/Resources/Interface", NIMBUS_BUILD_DIR "/Resources"};
    }
#endif

  private:
    void look(Vec2 point);
    double passed = 0; // real time, in seconds
    double wallStart = 1'700'000'000, processorStart = 0;
};
