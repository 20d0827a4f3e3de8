// Who gets a touch. One finger at a time; a began touch is offered to listeners and widgets of the running
// scene from front to back as drawn, children before their parent. Who claims it gets the later phases,
// wherever the finger goes and whatever opens above it.
#pragma once
#include "engine/Node.h"
#include <string>

enum class TouchPhase { Began, Moved, Ended, Cancelled };

struct Touch {
    Vec2 start, previous, now; // design units
    Vec2 delta() const { return now - previous; }
};

// Asked by the dispatcher on the node it hangs on. Any function may be missing; without `began` it claims
// nothing. Claiming is not swallowing: a claim that does not swallow lets the nodes further back be asked
// too.
class TouchListener {
  public:
    std::function<bool(const Touch&)> began = {}; // true claims
    std::function<void(const Touch&)> moved = {}, ended = {}, cancelled = {};
    bool swallow = true;
    bool enabled = true;
    // Where it is asked, everywhere unless set. It changes nothing: somebody may only want to know.
    std::function<bool(Vec2)> covers = {};
    bool asksAt(Vec2 point) const { return enabled && began && (!covers || covers(point)); }
};
using TouchListenerPtr = std::shared_ptr<TouchListener>;
// Hears the touches of the node's whole surroundings, not only of its box. A listener without functions is
// not installed.
TouchListenerPtr addTouchListener(Node& node, TouchListener listener);
void removeTouchListener(Node& node, const TouchListenerPtr& listener);

enum class Key { Back, Menu, Enter, Backspace, Delete, Left, Right, Home, End };
// Hears the release of keys as long as the node hangs in any scene of the stack, covered or not, paused or
// not.
void addKeyListener(Node& node, std::function<void(Key)> released);

// Classes that take touches inside their own box (widgets) derive from Node and from this.
class TouchTarget {
  public:
    virtual ~TouchTarget() = default;
    // Switched on and enabled; visibility, box and clips are tested by the dispatcher.
    virtual bool takesTouch() const = 0;
    // Something happens when it is tapped: a finger on bare ground beside it means it.
    virtual bool acts() const { return false; }
    // "Ended" only when lifted inside the box. The caller holds a reference.
    virtual void touched(TouchPhase phase, const Touch& touch) = 0;
    // A view that can be dragged takes a touch over from what lies below the finger, once it has moved 10
    // units in a direction in which the view can move.
    virtual bool takesDrag(Vec2 /*sinceStart*/) const { return false; }
    // A view that glides fast is stopped by a finger; what passes below it at that moment gets no touch.
    virtual bool catchesTouch() const { return false; }

    // For a field to write in, from the moment it takes the focus (TouchDispatcher::setFocus).
    virtual void typed(std::string_view /*text*/) {}
    virtual void composing(std::string_view /*text*/) {} // what an input method shows before it commits
    virtual void key(Key) {}
    // Another field, a tap elsewhere, hidden or detached: it gives the focus back.
    virtual void closeKeyboard() {}
};

class TouchDispatcher {
  public:
    // Fed by the window and by tests, in design units; handled in the next frame's first step.
    void put(TouchPhase phase, Vec2 point);
    void putKey(Key releasedKey);
    void putText(std::string typed); // what an input method committed
    void putComposing(std::string text);
    void handle(double seconds); // the first step of a frame, so long after the last one
    // Something else stands before the player now. Who taps on in the same place without a pause still means what stood
    // there before, and so does everybody before its first picture: those taps reach nobody. All others count at once.
    void settle();
    void settlePage();      // the same without a moment after the first picture: who leafs on is not held up
    void settleWhatCosts(); // the same, where a tap pays or ends something: the first pause is longer
    bool hears(Vec2 point) const; // a finger that comes down there now
    bool rests() const;           // the finger that is down: it may hold the device, or its release was lost
    void fingerWorks();           // what it holds down has just counted on: it doesn't rest
    // Who would get a touch there: for tests and the guide. Nobody notices; a listener that swallows is taken to
    // claim whatever it covers.
    Node* targetAt(Vec2 point);
    void forget(const Node& tree); // nobody in it hears of the finger any more: what he would tell has gone

    // The field that gets text and keys; the window shows the keyboard while there is one. The field before
    // it is closed.
    void setFocus(const NodePtr& field);
    void dropFocus(const Node& field); // if it has it
    NodePtr focus() const;
    void addKeyListener(Node& node, std::function<void(Key)> released);

    TouchDispatcher();
    ~TouchDispatcher();

  private:
    struct State;
    std::unique_ptr<State> state;
};
