// Dispatches touches, one finger at a time. A new touch is offered to the listeners and widgets of the
// running scene, from front to back, children before their parent. The one that claims it gets all later
// phases, wherever the finger moves and whatever opens above.
#pragma once
#include "engine/Node.h"
#include <string>

enum class TouchPhase { Began, Moved, Ended, Cancelled };

struct Touch {
    Vec2 start, previous, now; // design units
    Vec2 delta() const { return now - previous; }
};

// Callbacks for the touches of a node. Each may be empty; without `began` the listener claims nothing. If
// `swallow` is off, a claimed touch is offered to the nodes behind this one, too.
class TouchListener {
  public:
    std::function<bool(const Touch&)> began = {}; // returns true to claim the touch
    std::function<void(const Touch&)> moved = {}, ended = {}, cancelled = {};
    bool swallow = true;
    bool enabled = true;
    // Returns whether `began` is called for a touch at this point. If empty, `began` is called for touches
    // everywhere. Must not have side effects, because it is also called without a touch.
    std::function<bool(Vec2)> covers = {};
    bool asksAt(Vec2 point) const { return enabled && began && (!covers || covers(point)); }
};
using TouchListenerPtr = std::shared_ptr<TouchListener>;
// The listener gets touches everywhere, not only in the node's box. Returns null if it has no callbacks.
TouchListenerPtr addTouchListener(Node& node, TouchListener listener);
void removeTouchListener(Node& node, const TouchListenerPtr& listener);

enum class Key { Back, Menu, Enter, Backspace, Delete, Left, Right, Home, End };
// Calls the function when a key is released, while the node is in any scene of the stack: covered and paused
// ones, too.
void addKeyListener(Node& node, std::function<void(Key)> released);

// Classes that take touches inside their own box (widgets) derive from Node and from this.
class TouchTarget {
  public:
    virtual ~TouchTarget() = default;
    // Is the widget switched on and enabled? Visibility, box and clips are tested by the dispatcher.
    virtual bool takesTouch() const = 0;
    // Does a tap have an effect? Then a touch on the background just beside the widget counts for it, too.
    virtual bool hasTapEffect() const { return false; }
    // Handles a touch that the widget has claimed. The last phase is Ended only if the finger was lifted
    // inside the box, else Cancelled. The caller holds a reference to the widget.
    virtual void touched(TouchPhase phase, const Touch& touch) = 0;
    // Can this view scroll in this direction? Then it takes over a touch that has moved 10 units.
    virtual bool takesDrag(Vec2 /*sinceStart*/) const { return false; }
    // Is the view scrolling fast? Then a touch stops it, and the widget under the finger gets no touch.
    virtual bool isStoppedByTouch() const { return false; }

    // For text fields, while they have the focus (TouchDispatcher::setFocus).
    virtual void typed(std::string_view /*text*/) {}
    virtual void composing(std::string_view /*text*/) {} // what an input method shows before it commits
    virtual void key(Key) {}
    // Must give up the focus. Called when another field got it, when the player tapped elsewhere, and when
    // this field was hidden or removed.
    virtual void closeKeyboard() {}
};

class TouchDispatcher {
  public:
    // Input from the window or from tests, in design units. The next call of handle() processes it.
    void put(TouchPhase phase, Vec2 point);
    void putKey(Key releasedKey);
    void putText(std::string typed); // what an input method committed
    void putComposing(std::string text);
    // Processes the input. Called at the start of each frame, with the seconds since the last frame.
    void handle(double seconds);
    // Call this when something else appears under the finger, such as a new screen or the next item. A player
    // who keeps tapping quickly in the same place still means the old content: these taps are ignored, as are
    // all touches before the new content is drawn. Touches elsewhere, or after a pause, count.
    void ignoreQuickTaps();
    // Like ignoreQuickTaps(), for a page that was turned, but without extra time to look at it: players leaf
    // through pages quickly.
    void ignoreQuickTapsOnPage();
    // Like ignoreQuickTaps(), for new content where a tap spends or gives up something: a tap counts only
    // after a longer pause.
    void ignoreQuickTapsThatCost();
    bool acceptsTouchAt(Vec2 point) const; // false while taps at this point are ignored
    // Has the finger not moved for a second? It may just hold the device, or its release was lost.
    bool isFingerResting() const;
    // Restarts the second of isFingerResting(). Call it when a button that is held down repeats its action.
    void keepFingerActive();
    // The node that would get a touch at this point, for tests and the guide. No callbacks but `covers` are
    // called: a listener that swallows counts as claiming all touches that it covers.
    Node* targetAt(Vec2 point);
    void forget(const Node& tree); // ends the current touch for a closed screen, without a callback

    // Sets the text field that gets text and keys, and closes the previous one. The keyboard is shown while
    // there is such a field.
    void setFocus(const NodePtr& field);
    void dropFocus(const Node& field); // does nothing if another field has the focus
    NodePtr focus() const;
    void addKeyListener(Node& node, std::function<void(Key)> released);

    TouchDispatcher();
    ~TouchDispatcher();

  private:
    struct State;
    std::unique_ptr<State> state;
};
