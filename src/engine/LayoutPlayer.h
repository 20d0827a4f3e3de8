// Plays the keyed frames of a layout file on one tree. Several LayoutPlayers may run on the same tree: each
// animates only the properties that change within the range it plays, and if two change the same property,
// the one started later wins. When a LayoutPlayer starts, it also sets the file's other properties once, as
// in the first frame of that range, except those that another LayoutPlayer is animating.
#pragma once
#include "engine/Node.h"
#include <functional>
#include <memory>
#include <string>

struct Timeline;

class LayoutPlayer {
  public:
    LayoutPlayer(std::shared_ptr<const Timeline> timeline, const NodePtr& root);
    // Shows the layout's frame `from` immediately, and advances from the next frame of the game on. If `to`
    // is beyond the last frame, plays to the last one. Ends a run in progress without calling onLastFrame.
    void play(int from, int to, bool loop = false);
    void play(int from, bool loop = false);                  // to the last frame
    bool play(std::string_view sequence, bool loop = false); // a named range; false if there is none
    void showFrame(int frame);                               // shows only this frame, without events
    void pause();
    void resume();
    void stop();
    void setSpeed(double factor);
    bool playing() const;
    int frame() const;
    int lastFrame() const;

    // Called for each event that a step passes, in the order of frames. If the function pauses the
    // LayoutPlayer, the remaining events follow after resume(); if it stops or restarts the LayoutPlayer,
    // they are skipped.
    void onEvent(std::function<void(const std::string& name)> function);
    void onLastFrame(std::function<void()> function); // after that frame's events; in every round of a loop

    const std::shared_ptr<const Timeline>& timeline() const;

  private:
    struct State;
    std::shared_ptr<State> state;
};
using LayoutPlayerPtr = std::shared_ptr<LayoutPlayer>;
