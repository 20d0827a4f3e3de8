// Plays the keyframe animation of a layout file on one tree of nodes. It can play a range of frames, and
// animates only the properties that change within this range. So several LayoutPlayers may run on the same
// tree; if two change the same property, the one started later wins. At its start, a LayoutPlayer also sets
// the file's other animated properties to their values in the first frame of the range, except those that
// another LayoutPlayer is changing.
#pragma once
#include "engine/Node.h"
#include <functional>
#include <memory>
#include <string>

struct Timeline;

class LayoutPlayer {
  public:
    LayoutPlayer(std::shared_ptr<const Timeline> timeline, const NodePtr& root);
    // Plays the layout's frames `from` to `to`, or to the last one if `to` is beyond it. Shows the first at
    // once, and moves on when the game's next frame begins. If a range is still playing, stops it first,
    // without calling onLastFrame.
    void play(int from, int to, bool loop = false);
    void play(int from, bool loop = false);                  // to the last frame
    bool play(std::string_view sequence, bool loop = false); // a named range; false if there is none
    void showFrame(int frame);                               // shows only this frame; no event callbacks
    void pause();
    void resume();
    void stop();
    void setSpeed(double factor);
    bool playing() const;
    int frame() const;
    int lastFrame() const;

    // Sets the function that is called for each event of the layout when its frame is reached. If several
    // events are due at once and the function pauses the LayoutPlayer, the others follow after resume(); if
    // the function stops or restarts the LayoutPlayer, they are skipped.
    void onEvent(std::function<void(const std::string& name)> function);
    // Sets the function that is called after the last frame and its events, in every round of a loop.
    void onLastFrame(std::function<void()> function);

    const std::shared_ptr<const Timeline>& timeline() const;

  private:
    struct State;
    std::shared_ptr<State> state;
};
using LayoutPlayerPtr = std::shared_ptr<LayoutPlayer>;
