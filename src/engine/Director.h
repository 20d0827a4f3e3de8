// Runs the frames of the main loop, and holds the stack of scenes and the clocks. Needs no window: tests call
// step() themselves. Order within a frame: touches and keys, messages from the server, HTTP results, timers,
// animations in the order of AnimationPhase (Node.h), destruction of removed objects, drawing.
#pragma once
#include "core/Scheduler.h"
#include "engine/Node.h"
#include <memory>
#include <vector>

// The size of the screen for which layouts are made. It defines the design unit, in which all positions and
// sizes of nodes are given, whatever the real screen's size.
constexpr double DesignWidth = 1136, DesignHeight = 640;

class TouchDispatcher;
class Motions;
class Painter;

class Director {
  public:
    Director();
    ~Director();
    static Director& get();                       // the instance that the whole program uses
    void reset(Clocks clocks = Clocks::system()); // for tests: removes all scenes, timers and listeners

    // --- scenes. These functions change the running scene immediately. A scene that another one covers keeps
    // its state, but its animations stand still.
    void runScene(const ScenePtr& scene); // replaces the running scene, if any; no effect if it already runs
    void pushScene(const ScenePtr& scene);
    void popScene();
    ScenePtr runningScene() const;
    const std::vector<ScenePtr>& scenes() const; // bottom first
    bool isInScene(const Node& node) const;      // is the node in one of the scenes, covered or not?

    // --- time
    Scheduler& scheduler();
    // Stops timers and animations. Touches, keys, scrolling, drawing, sound, messages and HTTP go on.
    void setPaused(bool paused);
    bool paused() const;
    void setTimeScale(double scale);
    double timeScale() const;
    void setFrameInterval(double seconds); // 1/30 s by default
    double frameInterval() const;

    // Runs one frame. `seconds` is the real time since the last frame; timers and animations get at most
    // Scene::longestFrame of it.
    void step(double seconds);
    void draw(Painter& painter); // draws the running scene
    void end();                  // the application ends after the current frame
    bool ended() const;
    // Keeps an object alive until the end of the frame: a callback may remove the object that called it.
    void keepUntilFrameEnd(std::shared_ptr<void> object);
    // A function that a program or a test can set to run its own code in every frame: after the messages and
    // HTTP results, before the timers.
    std::function<void()> frameCallback;

    // --- the screen. The 1136 x 640 design units are scaled until they cover the whole screen; what then
    // lies outside the screen is cut off.
    void setScreenSize(int pixelWidth, int pixelHeight);
    Size screenPixels() const;
    double pixelsPerUnit() const;
    Rect visibleArea() const;           // the part of the 1136 x 640 design units that is on screen
    Vec2 fromPixels(Vec2 pixels) const; // from window pixels, y down, to design units

    TouchDispatcher& touches();

    struct Counts {
        int nodes, runningNodes, animated, timers, connections, textures;
    };
    // Numbers of living objects, with which tests check that a closed screen leaves nothing behind.
    Counts counts() const;

  private:
    friend class Node;
    Motions& motions();
    void leave(const ScenePtr& scene);
    void destroyKept();
    struct State;
    std::unique_ptr<State> state;
};
