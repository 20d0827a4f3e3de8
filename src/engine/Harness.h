// Runs the whole engine in a test, without a window, a graphics context or a sound device. It starts with a
// fresh Director and an empty running scene. The clocks advance only with step(), so the same steps always
// give the same result.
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
    ~Harness(); // from then on none of the test's callbacks is called
    Harness(const Harness&) = delete;
    Harness& operator=(const Harness&) = delete;

    // Runs one frame of `seconds`, after client and server have read what the other side sent.
    void step(double seconds = Frame);
    void run(double seconds); // runs frames for this long

    // These functions simulate the player's input. Each touch or key takes one frame, a tap two.
    void touch(TouchPhase phase, Vec2 point);
    void tap(Vec2 point);
    // Taps the middle of the node, or of the front-most node with that name. If a screen has just opened,
    // first waits until it accepts taps. Returns false, without a touch, if the node would not get the touch,
    // because it is covered, hidden, disabled, clipped or not there.
    bool tap(Node& node);
    bool tap(std::string_view name);
    void drag(Vec2 from, Vec2 to, double seconds = 0.2); // ends with lifting the finger
    void key(Key key);
    void type(std::string text); // enters the whole text at once into the text field that has the focus

    Node* targetAt(Vec2 point) { return Director::get().touches().targetAt(point); }
    Node& scene() { return *Director::get().runningScene(); }
    Director::Counts counts() { return Director::get().counts(); }

    // The engine has three clocks: real time (monotonic), the wall clock and processor time. Each of these
    // functions sets one of them; step() still advances all. At first the wall clock shows a fixed day, the
    // others 0.
    void setTick(double seconds) {
        wallStart += elapsed - seconds;
        processorStart += elapsed - seconds;
        elapsed = seconds;
    }
    void setWallClock(std::int64_t unixTime) { wallStart = static_cast<double>(unixTime) - elapsed; }

#ifdef NIMBUS_SOURCE_DIR
    // Makes the project's own resources available: those in the source tree, then those that the build makes.
    static void findProjectFiles() {
        Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources/Interface", NIMBUS_SOURCE_DIR "/Resources",
                             NIMBUS_BUILD_DIR "/Resources/Interface", NIMBUS_BUILD_DIR "/Resources"};
    }
#endif

  private:
    void waitUntilTappable(Vec2 point);
    double elapsed = 0; // seconds; what the simulated monotonic clock shows
    // What the other two clocks show when `elapsed` is 0.
    double wallStart = 1'700'000'000, processorStart = 0;
};
