// Plays the keyed frames of a layout file on one tree. Several players may run on one tree: each moves what its range
// changes, and where two change the same property the one started later wins. At its start a player puts everything else
// as its first frame has it, but for what another one is moving.
#pragma once
#include "engine/Node.h"
#include <functional>
#include <memory>
#include <string>

struct Timeline;

class LayoutPlayer {
  public:
    LayoutPlayer(std::shared_ptr<const Timeline> timeline, const NodePtr& root);
    // The look of the first frame is applied inside the call, the first step comes in the next frame. A last
    // frame past the end means the end. A run that still goes on is dropped without its last-frame callback.
    void play(int from, int to, bool loop = false);
    void play(int from, bool loop = false);                  // to the file's end
    bool play(std::string_view sequence, bool loop = false); // a named range
    void hold(int frame);                                    // its look, without events
    void pause();
    void resume();
    void stop();
    void setSpeed(double factor);
    bool playing() const;
    int frame() const;
    int lastFrame() const;

    // Events crossed in a step come one by one in frame order. A handler that pauses, stops or replays ends
    // the reporting.
    void onEvent(std::function<void(const std::string& name)> function);
    void onLastFrame(std::function<void()> function); // after that frame's events; once a round when looping

    const std::shared_ptr<const Timeline>& timeline() const;

  private:
    struct State;
    std::shared_ptr<State> state;
};
using LayoutPlayerPtr = std::shared_ptr<LayoutPlayer>;
