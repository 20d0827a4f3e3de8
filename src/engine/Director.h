// The main loop's one frame, the stack of scenes, and the clocks. It needs no window: tests call step()
// themselves. A frame: touches and keys, messages, HTTP results, timers, actions, layout players, figures,
// gliding lists, destruction, drawing.
#pragma once
#include "core/Scheduler.h"
#include "engine/Node.h"
#include <memory>
#include <vector>

constexpr double DesignWidth = 1136, DesignHeight = 640;

class TouchDispatcher;
class Motions;
class Painter;

class Director {
  public:
    Director();
    ~Director();
    static Director& get();                       // the one of this run
    void reset(Clocks clocks = Clocks::system()); // a fresh run: no scene, no timer, no listener; for tests

    // --- scenes. The running scene changes inside the call; a scene that is covered keeps everything and
    // stands still.
    void runScene(const ScenePtr& scene); // starts with it, or replaces the running one; by itself: nothing
    void pushScene(const ScenePtr& scene);
    void popScene();
    ScenePtr runningScene() const;
    const std::vector<ScenePtr>& scenes() const; // bottom first
    bool holds(const Node& node) const;          // it hangs in one of them, which may be covered

    // --- time
    Scheduler& scheduler();
    void setPaused(bool paused); // touches, keys, drawing, sound, messages and HTTP go on
    bool paused() const;
    void setTimeScale(double scale);
    double timeScale() const;
    void setFrameInterval(double seconds); // 1/30 s
    double frameInterval() const;

    // Runs one frame of so many seconds of real time; the running scene says how much of it reaches what moves.
    void step(double seconds);
    void draw(Painter& painter); // the running scene as it stands
    void end();                  // the application ends after the current frame
    bool ended() const;
    // Keeps something alive until the end of the frame: whoever calls back may have been removed by the call.
    void keepUntilFrameEnd(std::shared_ptr<void> it);
    // Called in every frame after the messages and HTTP results, before the timers.
    std::function<void()> report;

    // --- the screen: the larger of the two screen/design ratios scales everything, what overflows is cut
    void setScreenSize(int pixelWidth, int pixelHeight);
    Size screenPixels() const;
    double pixelsPerUnit() const;
    Rect visibleArea() const;           // in design units
    Vec2 fromPixels(Vec2 pixels) const; // window pixels, y down, to design units

    TouchDispatcher& touches();

    struct Counts {
        int nodes, runningNodes, animated, timers, connections, textures;
    };
    // What is alive, so that a test can show that a closed screen leaves nothing behind.
    Counts counts() const;

  private:
    friend class Node;
    Motions& motions();
    void leave(const ScenePtr& scene);
    void destroyKept();
    struct State;
    std::unique_ptr<State> state;
};
