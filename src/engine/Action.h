// Actions animate a node over time: node->run(act::sequence({act::moveTo(0.2, {10, 20}), act::call(done)})).
// An action belongs to one node and takes its first step in the frame after its start. Each part of a
// sequence reads its start values from the node when the part begins. If a part ends within a frame, the rest
// of the frame's time goes to the next part. The last step of an action sets its end value exactly.
#pragma once
#include "engine/Node.h"
#include <vector>

enum class Ease { Linear, BackIn, BackOut, ElasticOut, CubicOut, SineInOut, QuadIn, QuadOut };
double eased(Ease ease, double share);

class Action : public Animated {
  public:
    virtual double duration() const { return 0; }
    virtual void begin(Node&) {}
    // Sets the animated properties of the node. `share` is the elapsed part of the duration, from 0 to 1;
    // easing may take it beyond this range, but the last call gets exactly 1.
    virtual void progress(Node&, double /*share*/) {}
    // Advances the action by `seconds`. Returns a negative number while the action goes on and, when it ends,
    // how many of these seconds were left over.
    virtual double step(Node& node, double seconds);
    virtual void rewind(); // resets the action, so that it can run again
    virtual void setEase(Ease ease) { easing = ease; }

    bool advance(Node& node, double seconds) override { return step(node, seconds) < 0 && !stopped; }
    void dropped(Node&) override { stopped = true; }

  protected:
    double elapsed = 0;
    Ease easing = Ease::Linear;
    bool begun = false;
    bool stopped = false; // the action was removed from the node, perhaps by its own callback
};

namespace act {
ActionPtr moveTo(double seconds, Vec2 to);
ActionPtr moveBy(double seconds, Vec2 by);                              // simultaneous moves add up
ActionPtr curve(double seconds, Vec2 control1, Vec2 control2, Vec2 to); // cubic Bezier in the parent's space
ActionPtr jumpTo(double seconds, Vec2 to, double height, int hops);
ActionPtr scaleTo(double seconds, double both);
ActionPtr scaleTo(double seconds, double x, double y);
ActionPtr rotateBy(double seconds, double degrees);
ActionPtr fadeTo(double seconds, int opacity);
ActionPtr fadeIn(double seconds);
ActionPtr fadeOut(double seconds);
ActionPtr lightUp(double seconds);          // from a dark silhouette to the node's own colours
ActionPtr blink(double seconds, int times); // restores the visibility at its end or when stopped
ActionPtr show();
ActionPtr hide();
ActionPtr remove();                                  // removes the node and stops its actions
ActionPtr percentTo(double seconds, double percent); // changes what an Indicator or ProgressBar shows
ActionPtr delay(double seconds);
ActionPtr call(std::function<void()> function);
ActionPtr sequence(std::vector<ActionPtr> parts);
ActionPtr together(std::vector<ActionPtr> parts);
ActionPtr repeat(int times, ActionPtr part);
// Repeats the part endlessly: several times a frame if it is short, once a frame if it has no duration.
ActionPtr forever(ActionPtr part);
ActionPtr ease(Ease ease, ActionPtr timed); // if `timed` is a sequence, eases each of its parts
} // namespace act
