#include "core/Text.h"
#include "engine/Label.h"
#include "engine/Painter.h"
#include "engine/Text.h"
#include <charconv>
#include <deque>
#include <utility>

struct RichText::Runs {
    std::deque<std::string> texts;
    std::vector<TextPiece> pieces;
    TextBlock block;
    mutable LetterScale scale;
};

std::shared_ptr<RichText> RichText::create(double width) {
    auto rich = std::make_shared<RichText>();
    rich->squeeze = Squeeze::Evenly;
    rich->setWidth(width);
    return rich;
}

void RichText::append(Element element) {
    parts.push_back(std::move(element));
    changed();
}

void RichText::removeAll() {
    parts.clear();
    changed();
}

void RichText::setWidth(double width) {
    wrapWidth = width;
    changed();
}

void RichText::setAlign(Align align) {
    horizontalAlignment = align;
    changed();
}

void RichText::setLineHeight(double fontSizes) {
    lineHeight = fontSizes;
    changed();
}

double RichText::measuredHeight() const { return runs ? runs->block.size.height : 0; }

// Reads a colour tag such as "<font color=00e520>" at the start of a text. Returns the tag's length, or 0 if
// the text doesn't begin with one.
static std::size_t readColorTag(std::string_view text, Color& color) {
    std::size_t end = text.find('>');
    if (!text.starts_with("<font ") || end == std::string_view::npos) return 0;
    std::size_t digitsStart = text.find("color=");
    if (digitsStart == std::string_view::npos || digitsStart > end) return end + 1;
    digitsStart = text.find_first_not_of("\"'#", digitsStart + 6);
    unsigned value = 0;
    auto read =
        std::from_chars(text.data() + digitsStart, text.data() + std::min(end, digitsStart + 6), value, 16);
    if (read.ec == std::errc())
        color = {std::uint8_t(value >> 16), std::uint8_t(value >> 8), std::uint8_t(value), color.a};
    return end + 1;
}

// Splits a text at its colour tags and calls `each` with every part and its colour.
template <class F>
static void splitMarkup(std::string text, Color plain, const F& each) {
    text = replaceText(std::move(text), "\\n", "\n");
    std::vector<Color> colors{plain};
    std::string part;
    for (std::size_t i = 0; i < text.size();) {
        std::string_view rest = std::string_view(text).substr(i);
        Color color = colors.back();
        std::size_t tagLength = readColorTag(rest, color);
        bool isClosing = !tagLength && rest.starts_with("</font>");
        if (!tagLength && !isClosing) {
            part += text[i++];
            continue;
        }
        if (!part.empty()) each(std::exchange(part, {}), colors.back());
        if (tagLength) colors.push_back(color);
        if (isClosing && colors.size() > 1) colors.pop_back();
        i += tagLength ? tagLength : 7;
    }
    if (!part.empty()) each(std::move(part), colors.back());
}

void RichText::changed() {
    auto newRuns = std::make_shared<Runs>();
    for (const Element& part : parts) {
        TextStyle style;
        style.lineHeight = lineHeight;
        style.font = part.font;
        style.size = part.size;
        Color color = part.color;
        color.a = static_cast<std::uint8_t>(color.a * std::clamp(part.opacity, 0, 255) / 255);
        auto add = [&](std::string text, Color textColor) {
            style.color = textColor;
            newRuns->pieces.push_back({newRuns->texts.emplace_back(std::move(text)), style, {}});
        };
        if (!part.picture.empty())
            newRuns->pieces.push_back({{}, style, Pictures_Get(part.picture)});
        else if (part.markup)
            splitMarkup(part.text, color, add);
        else
            add(part.text, color);
    }
    newRuns->block = layOutText(newRuns->pieces, wrapWidth * possibleWidthFactor());
    newRuns->block.align(horizontalAlignment,
                         wrapWidth > 0 ? wrapWidth * possibleWidthFactor() : newRuns->block.size.width);
    if (runs) newRuns->scale = runs->scale;
    runs = newRuns;
    setSize({wrapWidth > 0 ? wrapWidth : newRuns->block.size.width, newRuns->block.size.height});
}

void RichText::draw(Painter& painter) {
    if (!runs) return;
    painter.look.toScreen =
        painter.look.toScreen.after({1, 0, 0, 1, wrapWidth * (1 - possibleWidthFactor()) * anchor().x, 0});
    drawText(painter, runs->block, runs->pieces, size().height, size().height, runs->scale);
}

NodePtr RichText::cloneSelf() const {
    auto copy = create(wrapWidth);
    copy->parts = parts;
    copy->horizontalAlignment = horizontalAlignment;
    copy->lineHeight = lineHeight;
    copy->changed();
    copyPropertiesTo(*copy);
    return copy;
}
