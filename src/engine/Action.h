// What a node does over time: node->run(act::sequence({act::moveTo(0.2, {10, 20}), act::call(done)})).
// An action belongs to one node and takes its first step in the frame after its start. A part of a sequence
// takes its start values when it begins; the time it leaves over goes to the next part. End values are set
// exactly.
#pragma once
#include "engine/Node.h"
#include <vector>

enum class Ease { Linear, BackIn, BackOut, ElasticOut, CubicOut, SineInOut, QuadIn, QuadOut };
double eased(Ease ease, double share);

class Action : public Animated {
  public:
    virtual double duration() const { return 0; }
    virtual void begin(Node&) {}
    // `share` from 0 to 1 of its duration, eased; easing may leave that range. The last one is exactly 1.
    virtual void progress(Node&, double /*share*/) {}
    // Moves on by so much and answers the time left over, or a negative number while it is not finished.
    virtual double step(Node& node, double seconds);
    virtual void rewind(); // to be run once more
    virtual void setEase(Ease ease) { easing = ease; }

    bool advance(Node& node, double seconds) override { return step(node, seconds) < 0 && !stopped; }
    void dropped(Node&) override { stopped = true; }

  protected:
    double elapsed = 0;
    Ease easing = Ease::Linear;
    bool begun = false;
    bool stopped = false; // perhaps by what it called itself
};

namespace act {
ActionPtr moveTo(double seconds, Vec2 to);
ActionPtr moveBy(double seconds, Vec2 by); // adds its share in each step, so overlapping ones sum up
ActionPtr curve(double seconds, Vec2 control1, Vec2 control2, Vec2 to); // cubic Bezier in the parent's space
ActionPtr jumpTo(double seconds, Vec2 to, double height, int hops);
ActionPtr scaleTo(double seconds, double both);
ActionPtr scaleTo(double seconds, double x, double y);
ActionPtr rotateBy(double seconds, double degrees);
ActionPtr fadeTo(double seconds, int opacity);
ActionPtr fadeIn(double seconds);
ActionPtr fadeOut(double seconds);
ActionPtr lightUp(double seconds);          // from a dark shape to its own colours
ActionPtr blink(double seconds, int times); // ends, or is stopped, with the visibility it began with
ActionPtr show();
ActionPtr hide();
ActionPtr remove();                                  // with clean-up
ActionPtr percentTo(double seconds, double percent); // of a linear or radial indicator
ActionPtr delay(double seconds);
ActionPtr call(std::function<void()> function);
ActionPtr sequence(std::vector<ActionPtr> parts);
ActionPtr together(std::vector<ActionPtr> parts);
ActionPtr repeat(int times, ActionPtr part);
// Several rounds may fit into one frame; one without length runs once a frame.
ActionPtr forever(ActionPtr part);
ActionPtr ease(Ease ease, ActionPtr timed); // of a sequence: each of its parts
} // namespace act
