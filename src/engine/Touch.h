// Dispatches touches, one finger at a time. A new touch is offered to the listeners and widgets of the
// running scene, from front to back, children before their parent. The one that claims the touch gets all its
// later phases, even if the finger leaves it or something opens above it.
#pragma once
#include "engine/Node.h"
#include <string>

constexpr double DragThreshold = 10; // design units; a finger that moves less is tapping, not dragging

enum class TouchPhase { Began, Moved, Ended, Cancelled };

struct Touch {
    Vec2 start, previous, current; // positions in design units (the screen is 1136 x 640)
    Vec2 delta() const { return current - previous; }
};

// Callbacks for the touches of a node. Each may be empty; without `began` the listener claims no touches. If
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
    bool wantsTouchAt(Vec2 point) const { return enabled && began && (!covers || covers(point)); }
};
using TouchListenerPtr = std::shared_ptr<TouchListener>;
// Adds a listener to the node. It gets touches everywhere, not only in the node's box. Returns null if the
// listener has no callbacks.
TouchListenerPtr addTouchListener(Node& node, TouchListener listener);
void removeTouchListener(Node& node, const TouchListenerPtr& listener);

enum class Key { Back, Menu, Enter, Backspace, Delete, Left, Right, Home, End };
// Calls the function when a key is released, even while the scene of the node is covered or paused. Doesn't
// call it while a text field has the focus, or while the node is in no scene of the Director's stack.
void addKeyListener(Node& node, std::function<void(Key)> released);

// The interface of widgets: nodes that take the touches inside their own box. A widget derives from Node and
// from this class.
class TouchTarget {
  public:
    virtual ~TouchTarget() = default;
    // Does the widget react to touches at the moment? The dispatcher itself tests whether the widget is
    // visible, under the finger and not clipped there.
    virtual bool takesTouch() const = 0;
    // Does a tap have an effect? If so, a touch on the background that just misses this widget counts as a
    // touch on the widget.
    virtual bool hasTapEffect() const { return false; }
    // Handles a touch that the widget has claimed. The last phase is Ended only if the finger was lifted
    // inside the box, else Cancelled. The widget may remove itself here, because the caller holds a reference
    // to it.
    virtual void touched(TouchPhase phase, const Touch& touch) = 0;
    // Can this view scroll in the direction of this drag? If so, it takes the touch over from the widget
    // under the finger at the DragThreshold.
    virtual bool takesDrag(Vec2 /*sinceStart*/) const { return false; }
    // Is the view scrolling fast? Then a touch stops it, and the widget under the finger gets no touch.
    virtual bool isStoppedByTouch() const { return false; }

    // Input for the text field that has the focus (TouchDispatcher::setFocus): typed() gets finished text;
    // composing() gets text that the player is still composing with an input method, each time in full; key()
    // gets keys.
    virtual void typed(std::string_view /*text*/) {}
    virtual void composing(std::string_view /*text*/) {}
    virtual void key(Key) {}
    // Ends the input into this text field, which must also give up the focus if it still has it. Called when
    // another field gets the focus, when the player taps elsewhere, and when this field was hidden or
    // removed.
    virtual void closeKeyboard() {}
};

class TouchDispatcher {
  public:
    // The put functions receive input from the window or from tests, with positions in design units. The next
    // call of handle() processes it.
    void putTouch(TouchPhase phase, Vec2 point);
    void putKey(Key releasedKey);
    void putText(std::string typed);     // finished text, typed or from an input method
    void putComposing(std::string text); // text that the player is still composing with an input method
    // Processes the input. Called at the start of each frame, with the seconds since the last frame.
    void handle(double seconds);
    // Ignores the taps of a player who keeps tapping quickly in the same place, because they are still meant
    // for what was there before. Touches elsewhere or after a pause count as soon as the new content is
    // drawn. Call it when something else appears under the finger, such as a new screen or the next item.
    void ignoreQuickTaps();
    // Like ignoreQuickTaps(), but for a shorter time. For full-screen pages, through which players leaf
    // quickly.
    void ignoreQuickTapsOnPage();
    // Like ignoreQuickTaps(), but the player must pause longer before a tap counts. For new content where a
    // tap spends or gives up something.
    void ignoreQuickTapsThatCost();
    bool acceptsTouchAt(Vec2 point) const; // false while taps at this point are ignored
    // Has the finger that is down not moved for a second? Then another finger may replace it: the first one
    // may just hold the device, or its release event was lost.
    bool isFingerResting() const;
    // Makes isFingerResting() return false for another second. Call it when a button that is held down
    // repeats its action.
    void keepFingerActive();
    // For tests: returns the node that would get a touch at this point. Doesn't call TouchListener::began,
    // but assumes that it would claim the touch. Ignores listeners without `swallow`, because they leave the
    // touch to other nodes, too.
    Node* targetAt(Vec2 point);
    // Ends the current touch for all nodes of this tree, without calling their touch callbacks. For a screen
    // that is closed while the finger is down.
    void forget(const Node& tree);

    // Gives the focus to a text field, which gets all text and keys from then on, and ends the input into the
    // field that had it before. The keyboard is shown while a field has the focus.
    void setFocus(const NodePtr& field);
    void dropFocus(const Node& field); // takes the focus from this field; does nothing if another one has it
    NodePtr focus() const;
    void addKeyListener(Node& node, std::function<void(Key)> released);

    TouchDispatcher();
    ~TouchDispatcher();

  private:
    struct State;
    std::unique_ptr<State> state;
};
