#include "engine/Widget.h"
#include "core/Callback.h"
#include "engine/Painter.h"
#include <cmath>
#include <utility>

void Widget::onTap(std::function<void()> function) {
    if (!function) return onTouch({});
    onTouch([function = std::move(function)](Widget&, TouchPhase phase) {
        if (phase == TouchPhase::Ended) function();
    });
}

void Widget::callHandler(TouchPhase phase) {
    const NodePtr keepAlive = self(); // the handler may remove the widget
    guardedCopy(handler, *this, phase);
}

void Widget::setBright(bool on) { brightOn = on; }

void Widget::setSize(Size size) {
    Node::setSize(size);
    hasCustomSize = true;
}

void Widget::fitTo(const PicturePtr& picture) {
    if (!picture || hasCustomSize) return;
    setSize(picture->size);
    hasCustomSize = false;
}

struct Widget::ZoomAnimation final : Animated {
    double target = 1;
    bool advance(Node& node, double seconds) override {
        const double difference = target - node.zoom();
        const bool hasArrived = std::abs(difference) < 0.002;
        node.setZoom(hasArrived ? target : node.zoom() + difference * std::min(1.0, seconds * 20));
        return !hasArrived;
    }
};

void Widget::animateZoom(Node& node, double to) {
    if (!zoomAnimation) zoomAnimation = std::make_shared<ZoomAnimation>();
    zoomAnimation->target = to;
    node.animate(AnimationPhase::RealTime, zoomAnimation);
}

void Widget::pressedChanged(bool pressed) {
    constexpr double pressedZoom = 1.04;
    if (const NodePtr node = pressZoomNode.lock(); node && std::exchange(isPressed, pressed) != pressed)
        animateZoom(*node, pressed ? pressedZoom : 1);
}

void Widget::touched(TouchPhase phase, const Touch& touch) {
    lastTouch = touch;
    const bool isDown = phase == TouchPhase::Began || phase == TouchPhase::Moved;
    pressedChanged(isDown && box().contains(fromWorld(touch.current)));
    callHandler(phase);
}

void Widget::drawPicture(Painter& painter, const PicturePtr& picture) const {
    drawPicture(painter, picture, box());
}

void Widget::drawPicture(Painter& painter, const PicturePtr& picture, Rect place) const {
    if (!picture) return;
    if (brightOn) return painter.drawPicture(*picture, place);
    const Painter::Look before = painter.look;
    painter.look.program = ProgramType::Gray;
    // Darkens the picture, because grey looks lighter than colours.
    for (std::uint8_t* part : {&painter.look.tint.r, &painter.look.tint.g, &painter.look.tint.b})
        *part = static_cast<std::uint8_t>(*part * 0.75);
    painter.drawPicture(*picture, place);
    painter.look = before;
}

void Widget::drawPart(Painter& painter, Node& part) const {
    if (!part.visible()) return;
    const Painter::Look before = painter.look;
    painter.look.toScreen = before.toScreen.after(part.toParent());
    painter.look.opacity = before.opacity * before.ownOpacity;
    painter.look.ownOpacity = part.opacity() / 255.0;
    painter.look.tint = part.color();
    painter.look.program = brightOn ? part.program() : ProgramType::Gray;
    part.draw(painter);
    painter.look = before;
}

void Widget::copyWidgetTo(Widget& copy) const {
    copyPropertiesTo(copy);
    copy.touchOn = touchOn;
    copy.enabledOn = enabledOn;
    copy.setBright(brightOn);
    copy.hasCustomSize = hasCustomSize;
}
