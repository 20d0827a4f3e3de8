#include "engine/Widgets.h"
#include "core/Callback.h"
#include "engine/Painter.h"
#include "engine/Text.h"
#include <cmath>

// --- Button

Button::Button() : label(Label::create()) { setTouch(true); }
std::shared_ptr<Button> Button::create() { return std::make_shared<Button>(); }

void Button::setPicture(Look look, std::string_view file, ResType type) {
    auto& picture = pictures[static_cast<int>(look)];
    picture = file.empty() ? nullptr : Pictures_Get(file, type);
    if (look == Look::Normal) fitTo(picture);
}

void Button::setPictures(std::string_view normal, std::string_view down, std::string_view disabled,
                         ResType type) {
    setPicture(Look::Normal, normal, type);
    setPicture(Look::Pressed, down, type);
    setPicture(Look::Disabled, disabled, type);
}

void Button::setZoomWhenPressed(bool on) { zooms = on; }
void Button::setText(std::string_view text) { label->setText(text); }
const std::string& Button::text() const { return label->text(); }
Label& Button::title() { return *label; }

// Keeps the title in the same place relative to the button's centre.
void Button::setSize(Size newSize) {
    const Size oldSize = size();
    label->setPosition(label->position() +
                       Vec2{newSize.width - oldSize.width, newSize.height - oldSize.height} * 0.5);
    Widget::setSize(newSize);
}

void Button::pressedChanged(bool isDown) {
    if (isDown == pressed) return;
    pressed = isDown;
    constexpr double pressedZoom = 1.08; // larger, because a shrinking button could slip away from the finger
    if (zooms) animateZoom(*this, pressed ? pressedZoom : 1);
}

void Button::draw(Painter& painter) {
    const auto& [normal, down, disabled] = pictures;
    const Vec2 place = label->position();
    if (!bright() && disabled) {
        painter.drawPicture(*disabled, box());
    } else if (pressed && (!down || down == normal)) {
        const Color before = painter.look.tint; // no picture for this state: draws the normal one darker
        for (std::uint8_t Color::*part : {&Color::r, &Color::g, &Color::b})
            painter.look.tint.*part = static_cast<std::uint8_t>(before.*part * 4 / 5);
        drawPicture(painter, normal);
        painter.look.tint = before;
    } else {
        drawPicture(painter, pressed ? down : normal);
        if (pressed) label->setPosition(place - Vec2{0, 2}); // the title moves down with the pressed picture
    }
    const Affine view = painter.look.toScreen;
    painter.look.toScreen = keepShape(view, label->position());
    drawPart(painter, *label);
    painter.look.toScreen = view;
    label->setPosition(place);
}

NodePtr Button::cloneSelf() const {
    auto copy = create();
    copyWidgetTo(*copy);
    for (int i = 0; i < 3; ++i) copy->pictures[i] = pictures[i];
    copy->label = std::static_pointer_cast<Label>(label->cloneSelf());
    copy->zooms = zooms;
    return copy;
}

// --- Image

std::shared_ptr<Image> Image::create(std::string_view picture, ResType type) {
    auto image = std::make_shared<Image>();
    if (!picture.empty()) image->setPicture(picture, type);
    return image;
}

void Image::setPicture(std::string_view file, ResType type) {
    shownPicture = file.empty() ? nullptr : Pictures_Get(file, type);
    fitTo(shownPicture);
}

// If the width and height of the layer around the image are scaled differently to fit the screen
// (Node::squeeze), small pictures such as icons keep their shape. Large pictures and nine-patches are
// distorted like the layer, but not the corners of nine-patches.
void Image::draw(Painter& painter) {
    constexpr double largestMark = 200;
    const bool isFrame = shownPicture && shownPicture->fixedEdges.left + shownPicture->fixedEdges.bottom > 0;
    if (!isFrame && size().width <= largestMark && size().height <= largestMark)
        painter.look.toScreen = keepShape(painter.look.toScreen, box().middle());
    drawPicture(painter, shownPicture);
}

NodePtr Image::cloneSelf() const {
    auto copy = create();
    copyWidgetTo(*copy);
    copy->shownPicture = shownPicture;
    return copy;
}

// --- Panel

std::shared_ptr<Panel> Panel::create(Size size) {
    auto panel = std::make_shared<Panel>();
    panel->setSize(size);
    return panel;
}

void Panel::setBackground(std::string_view picture, ResType type) {
    background = picture.empty() ? nullptr : Pictures_Get(picture, type);
}

void Panel::setBackgroundColor(std::optional<Color> color) { fillColor = color; }

void Panel::setPattern(std::string_view picture) {
    pattern = picture.empty() ? nullptr : Pictures_Get(picture);
}

void Panel::draw(Painter& painter) {
    if (!bright()) painter.look.program = ProgramType::Gray;
    if (fillColor) painter.fill(box(), *fillColor);
    drawPicture(painter, background);
    if (!pattern) return;
    constexpr double border = 24; // width of the panel's frame, which the pattern doesn't cover
    const Size area{size().width - 2 * border, size().height - 2 * border};
    // If the panel's width and height are scaled by different factors to fit the screen (Node::squeeze), the
    // tiles keep their shape: the direction with the larger factor gets more of them.
    const Vec2 factors = undistortingFactors(painter.look.toScreen);
    const int columns = static_cast<int>(std::round(area.width / (pattern->size.width * factors.x))),
              rows = static_cast<int>(std::round(area.height / (pattern->size.height * factors.y)));
    const double width = area.width / columns, height = area.height / rows;
    for (int row = 0; row < rows; ++row) // no tiles if the panel is too small
        for (int column = 0; column < columns; ++column)
            painter.drawPicture(*pattern, {border + column * width, border + row * height, width, height});
}

void Panel::copyPanelTo(Panel& copy) const {
    copyWidgetTo(copy);
    copy.background = background;
    copy.pattern = pattern;
    copy.fillColor = fillColor;
    copy.clipping = clipping;
}

NodePtr Panel::cloneSelf() const {
    auto copy = create();
    copyPanelTo(*copy);
    return copy;
}

// --- ProgressBar

std::shared_ptr<ProgressBar> ProgressBar::create(std::string_view picture, ResType type) {
    auto bar = std::make_shared<ProgressBar>();
    if (!picture.empty()) bar->setPicture(picture, type);
    return bar;
}

void ProgressBar::setPicture(std::string_view file, ResType type) {
    shownPicture = file.empty() ? nullptr : Pictures_Get(file, type);
    fitTo(shownPicture);
}

void ProgressBar::setPercent(double percent) {
    if (!std::isnan(percent)) shownPercent = std::clamp(percent, 0.0, 100.0);
}

void ProgressBar::draw(Painter& painter) {
    double filled = size().width * shownPercent / 100;
    if (!shownPicture || filled <= 0) return;
    const double endsWidth = shownPicture->fixedEdges.left + shownPicture->fixedEdges.right;
    if (endsWidth > 0) { // round ends keep their shape, whatever the bar's height and percentage
        const double scale = size().height / shownPicture->size.height;
        const double shortest = endsWidth * scale * undistortingFactors(painter.look.toScreen).x;
        filled = std::max(filled, std::min(shortest, size().width));
        painter.look.toScreen =
            painter.look.toScreen.after({scale, 0, 0, scale, fromRight ? size().width - filled : 0, 0});
        return drawPicture(painter, shownPicture, {0, 0, filled / scale, shownPicture->size.height});
    }
    const Rect part{fromRight ? size().width - filled : 0, 0, filled, size().height};
    painter.pushClip(part);
    drawPicture(painter, shownPicture);
    painter.popClip();
}

NodePtr ProgressBar::cloneSelf() const {
    auto copy = create();
    copyWidgetTo(*copy);
    copy->shownPicture = shownPicture;
    copy->shownPercent = shownPercent;
    copy->fromRight = fromRight;
    return copy;
}

// --- CheckBox

std::shared_ptr<CheckBox> CheckBox::create() {
    auto checkBox = std::make_shared<CheckBox>();
    checkBox->setTouch(true);
    return checkBox;
}

void CheckBox::setPictures(std::string_view boxName, std::string_view markName, ResType type) {
    setBox(boxName, type);
    setMark(markName, type);
}

void CheckBox::setBox(std::string_view file, ResType type) {
    box = file.empty() ? nullptr : Pictures_Get(file, type);
    fitTo(box);
}

void CheckBox::setMark(std::string_view file, ResType type) {
    mark = file.empty() ? nullptr : Pictures_Get(file, type);
}

void CheckBox::setSelected(bool on) { ticked = on; }

void CheckBox::touched(TouchPhase phase, const Touch& touch) {
    const bool tapped = phase == TouchPhase::Ended;
    if (tapped) ticked = !ticked;
    Widget::touched(phase, touch);
    if (!tapped) return;
    guardedCopy(changed, ticked);
}

void CheckBox::draw(Painter& painter) {
    drawPicture(painter, box);
    if (ticked) drawPicture(painter, mark);
}

NodePtr CheckBox::cloneSelf() const {
    auto copy = create();
    copyWidgetTo(*copy);
    copy->box = box;
    copy->mark = mark;
    copy->ticked = ticked;
    return copy;
}
