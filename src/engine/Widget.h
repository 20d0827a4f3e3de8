// What the player taps. Every widget is a node with one touch handler and three independent switches: `touch`
// and `enabled` must both be on for touches, the look follows `bright` alone. Setting a handler does not
// switch `touch` on.
#pragma once
#include "engine/Label.h"
#include "engine/Node.h"
#include "engine/Picture.h"
#include "engine/Touch.h"
#include <functional>

class Widget : public Node, public TouchTarget {
  public:
    using Handler = std::function<void(Widget&, TouchPhase)>;
    void onTouch(Handler function) { handler = std::move(function); }
    void onTap(std::function<void()> function); // the handler for the usual case: acts on "ended" only
    // Calls the handler as a real touch would, whatever the switches say: for the guide and for tests.
    void callHandler(TouchPhase phase);
    bool hasHandler() const { return static_cast<bool>(handler); }

    void setTouch(bool on) { touchOn = on; }
    bool touch() const { return touchOn; }
    void setEnabled(bool on) { enabledOn = on; }
    bool enabled() const { return enabledOn; }
    virtual void setBright(bool on);
    bool bright() const { return brightOn; }
    Vec2 touchBeganAt() const { return lastTouch.start; } // design units
    Vec2 touchNowAt() const { return lastTouch.now; }

    // Under the finger this node grows a little: the widget itself, or the cell that it lies on.
    void setSwelling(const NodePtr& node) { swelling = node; }
    bool swells() const { return !swelling.expired(); }

    void setSize(Size size) override;
    bool takesTouch() const override { return touchOn && enabledOn; }
    bool acts() const override { return takesTouch() && hasHandler(); }
    void touched(TouchPhase phase, const Touch& touch) override;

  protected:
    virtual void pressedChanged(bool pressed);
    void swell(Node& node, double to);     // quickly, but not with a jerk
    void copyWidgetTo(Widget& copy) const; // switches, not handlers
    void fitTo(const PicturePtr& picture); // takes its size, unless it was given one
    // Into the own box or a part of it; grey, unless bright.
    void drawPicture(Painter& painter, const PicturePtr& picture) const;
    void drawPicture(Painter& painter, const PicturePtr& picture, Rect place) const;
    void drawPart(Painter& painter, Node& part) const; // a node that belongs to the widget, not to the tree

  private:
    Handler handler;
    std::weak_ptr<Node> swelling;
    struct Swell;
    std::shared_ptr<Swell> growth;
    Touch lastTouch{};
    bool isPressed = false;
    bool touchOn = false, enabledOn = true, brightOn = true, ownSize = false;
};
using WidgetPtr = std::shared_ptr<Widget>;
