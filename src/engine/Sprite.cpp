#include "engine/Sprite.h"
#include "engine/Painter.h"
#include <cmath>

void PictureNode::setSize(Size size) {
    Node::setSize(size);
    hasCustomSize = true;
}

// Gives the node the size of its picture, unless setSize() was called. If the picture's file is missing, the
// node keeps the size that it already has.
void PictureNode::fitTo(const Picture& picture) {
    if (!hasCustomSize && (!picture.missing || size() == Size{})) Node::setSize(picture.size);
}

void PictureNode::copyTo(PictureNode& copy) const {
    copyPropertiesTo(copy);
    copy.hasCustomSize = hasCustomSize;
}

std::shared_ptr<Sprite> Sprite::create(std::string_view picture, ResType type) {
    auto sprite = std::make_shared<Sprite>();
    if (!picture.empty()) sprite->setPicture(picture, type);
    return sprite;
}

void Sprite::setPicture(std::string_view file, ResType type) { setPicture(Pictures_Get(file, type)); }

void Sprite::setPicture(PicturePtr picture) {
    shownPicture = std::move(picture);
    if (shownPicture) fitTo(*shownPicture);
}

void Sprite::setFlip(bool x, bool y) {
    flipX = x;
    flipY = y;
}

void Sprite::setLight(bool on) { isLight = on; }

void Sprite::draw(Painter& painter) {
    if (!shownPicture) return;
    if (isLight) painter.look.destination = BlendFactor::One;
    painter.drawPicture(*shownPicture, box(), flipX, flipY);
}

NodePtr Sprite::cloneSelf() const {
    auto copy = create();
    copy->shownPicture = shownPicture;
    copy->setFlip(flipX, flipY);
    copy->setLight(isLight);
    copyTo(*copy);
    return copy;
}

std::shared_ptr<ColorLayer> ColorLayer::create(Color color, Size size) {
    auto layer = std::make_shared<ColorLayer>();
    layer->setColor(color);
    layer->setSize(size);
    return layer;
}

void ColorLayer::draw(Painter& painter) { painter.fill(box(), color()); }

NodePtr ColorLayer::cloneSelf() const {
    auto copy = create(color(), size());
    copyPropertiesTo(*copy);
    return copy;
}

std::shared_ptr<Indicator> Indicator::create(std::string_view picture, Kind kind, ResType type) {
    auto indicator = std::make_shared<Indicator>();
    indicator->shownKind = kind;
    if (!picture.empty()) indicator->setPicture(picture, type);
    return indicator;
}

void Indicator::setPicture(std::string_view file, ResType type) {
    shownPicture = Pictures_Get(file, type);
    fitTo(*shownPicture);
}

void Indicator::setPercent(double percent) {
    if (!std::isnan(percent)) shownPercent = std::clamp(percent, 0.0, 100.0);
}

void Indicator::draw(Painter& painter) {
    if (!shownPicture || shownPercent <= 0) return;
    Rect whole = box();
    if (shownKind == Kind::FromLeft || shownKind == Kind::FromRight) {
        double width = whole.width * shownPercent / 100;
        painter.pushClip({shownKind == Kind::FromLeft ? 0 : whole.width - width, 0, width, whole.height});
        painter.drawPicture(*shownPicture, whole);
        painter.popClip();
    } else
        painter.drawSector(*shownPicture, whole, shownPercent / 100, shownKind == Kind::Clockwise);
}

NodePtr Indicator::cloneSelf() const {
    auto copy = create("", shownKind);
    copy->shownPicture = shownPicture;
    copy->shownPercent = shownPercent;
    copyTo(*copy);
    return copy;
}

std::vector<NodePtr> getAllSprites(Node& node) {
    constexpr int spriteTag = 102;
    std::vector<NodePtr> found;
    node.visit([&](Node& below) {
        if (&below != &node && below.tag == spriteTag) found.push_back(below.self());
    });
    return found;
}
