#include "engine/Label.h"
#include "engine/Painter.h"
#include "engine/Text.h"

struct Label::Lines {
    TextPiece piece;
    TextBlock block;
    mutable LetterScale scale;
};

std::shared_ptr<Label> Label::create(std::string_view text, const TextStyle& style) {
    auto label = std::make_shared<Label>();
    // Keeps the letters' proportions on screens where a layer's width and height are scaled differently.
    label->squeeze = Squeeze::Evenly;
    label->content = text;
    label->setStyle(style);
    return label;
}

void Label::setText(std::string_view text) {
    if (text == content && lines) return;
    content = text;
    changed();
}

void Label::setStyle(const TextStyle& style) {
    textStyle = style;
    Node::setColor(style.color);
    changed();
}

void Label::setFont(std::string_view file) {
    textStyle.font = file;
    changed();
}

void Label::setFontSize(double size) {
    textStyle.size = size;
    changed();
}

void Label::setTextColor(Color color) { setColor(color); }

void Label::setColor(Color color) {
    textStyle.color = color;
    Node::setColor(color);
}

void Label::setOutline(std::optional<Outline> outline) { textStyle.outline = outline; }

void Label::setShadow(std::optional<Shadow> shadow) { textStyle.shadow = shadow; }

void Label::setAlign(Align align, VerticalAlign vertical) {
    horizontalAlignment = align;
    verticalAlignment = vertical;
    changed();
}

void Label::setArea(Size area) {
    fixedSize = area;
    changed();
}

void Label::changed() {
    auto made = std::make_shared<Lines>();
    made->piece = {content, textStyle, {}};
    made->block = layOutText({&made->piece, 1}, fixedSize.width * possibleWidthFactor());
    Size size = made->block.size;
    if (fixedSize.width > 0) size.width = fixedSize.width;
    if (fixedSize.height > 0) size.height = fixedSize.height;
    made->block.align(horizontalAlignment,
                      fixedSize.width > 0 ? fixedSize.width * possibleWidthFactor() : size.width);
    if (lines) made->scale = lines->scale;
    lines = made;
    Node::setSize(size);
}

void Label::draw(Painter& painter) {
    if (!lines || lines->block.letters.empty()) return;
    TextPiece piece{content, textStyle, {}};
    double freeHeight = size().height - lines->block.size.height;
    painter.look.toScreen = painter.look.toScreen.after(
        {1, 0, 0, 1, fixedSize.width * (1 - possibleWidthFactor()) * anchor().x, 0});
    double share = verticalAlignment == VerticalAlign::Top      ? 0
                   : verticalAlignment == VerticalAlign::Center ? 0.5
                                                                : 1;
    drawText(painter, lines->block, {&piece, 1}, size().height - std::max(freeHeight, 0.0) * share,
             size().height, lines->scale);
}

NodePtr Label::cloneSelf() const {
    auto copy = create(content, textStyle);
    copy->horizontalAlignment = horizontalAlignment;
    copy->verticalAlignment = verticalAlignment;
    copy->setArea(fixedSize);
    copyPropertiesTo(*copy);
    return copy;
}
