// The base class of everything that the player can tap: a node with one touch handler and three independent
// switches. The widget gets touches only while `touch` and `enabled` are both on. It looks grey only while
// `bright` is off. Setting a handler does not switch `touch` on.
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
    void onTap(std::function<void()> function); // sets a handler that ignores all phases but Ended
    // Calls the handler as a real touch would, even if setTouch() or setEnabled() has switched touches off.
    // For tests, and for the tutorial (NewbieGuide), which presses buttons for the player.
    void callHandler(TouchPhase phase);
    bool hasHandler() const { return static_cast<bool>(handler); }

    void setTouch(bool on) { touchOn = on; }
    bool touch() const { return touchOn; }
    void setEnabled(bool on) { enabledOn = on; }
    bool enabled() const { return enabledOn; }
    virtual void setBright(bool on);
    bool bright() const { return brightOn; }
    Vec2 touchStart() const { return lastTouch.start; } // on the screen, in design units
    Vec2 touchPosition() const { return lastTouch.current; }

    // Sets the node that grows a little while the widget is pressed. Usually this is the widget itself; in a
    // grid, the widget only takes the taps on a cell, and the cell grows.
    void setPressZoomNode(const NodePtr& node) { pressZoomNode = node; }
    bool hasPressZoomNode() const { return !pressZoomNode.expired(); }

    void setSize(Size size) override;
    bool takesTouch() const override { return touchOn && enabledOn; }
    bool hasTapEffect() const override { return takesTouch() && hasHandler(); }
    void touched(TouchPhase phase, const Touch& touch) override;

  protected:
    virtual void pressedChanged(bool pressed);
    void animateZoom(Node& node, double to);
    void copyWidgetTo(Widget& copy) const; // copies `touch`, `enabled` and `bright`, but not the handler
    void fitTo(const PicturePtr& picture); // takes the picture's size, unless setSize() was called
    // Draws a picture into the widget's box or into another rectangle. Draws it grey while `bright` is off.
    void drawPicture(Painter& painter, const PicturePtr& picture) const;
    void drawPicture(Painter& painter, const PicturePtr& picture, Rect place) const;
    // Draws a node that has no parent, such as a button's label.
    void drawPart(Painter& painter, Node& part) const;

  private:
    Handler handler;
    std::weak_ptr<Node> pressZoomNode;
    struct ZoomAnimation;
    std::shared_ptr<ZoomAnimation> zoomAnimation;
    Touch lastTouch{};
    bool isPressed = false;
    bool touchOn = false, enabledOn = true, brightOn = true, hasCustomSize = false;
};
using WidgetPtr = std::shared_ptr<Widget>;
