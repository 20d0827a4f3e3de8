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
    across = align;
    changed();
}

void RichText::setLineHeight(double fontSizes) {
    lineHeight = fontSizes;
    changed();
}

double RichText::measuredHeight() const { return runs ? runs->block.size.height : 0; }

// "<font color=00e520>" at the start of a text: how long the tag is, and its colour; 0 when it is none.
static std::size_t colorTag(std::string_view text, Color& color) {
    std::size_t end = text.find('>');
    if (!text.starts_with("<font ") || end == std::string_view::npos) return 0;
    std::size_t digits = text.find("color=");
    if (digits == std::string_view::npos || digits > end) return end + 1;
    digits = text.find_first_not_of("\"'#", digits + 6);
    unsigned value = 0;
    auto read = std::from_chars(text.data() + digits, text.data() + std::min(end, digits + 6), value, 16);
    if (read.ec == std::errc())
        color = {std::uint8_t(value >> 16), std::uint8_t(value >> 8), std::uint8_t(value), color.a};
    return end + 1;
}

// Cuts a text at its markup and hands on each part with its colour.
template <class F>
static void splitMarkup(std::string text, Color plain, const F& each) {
    text = replaceText(std::move(text), "\\n", "\n");
    std::vector<Color> colors{plain};
    std::string part;
    for (std::size_t i = 0; i < text.size();) {
        std::string_view rest = std::string_view(text).substr(i);
        Color color = colors.back();
        std::size_t tag = colorTag(rest, color);
        bool closing = !tag && rest.starts_with("</font>");
        if (!tag && !closing) {
            part += text[i++];
            continue;
        }
        if (!part.empty()) each(std::exchange(part, {}), colors.back());
        if (tag) colors.push_back(color);
        if (closing && colors.size() > 1) colors.pop_back();
        i += tag ? tag : 7;
    }
    if (!part.empty()) each(std::move(part), colors.back());
}

void RichText::changed() {
    auto made = std::make_shared<Runs>();
    for (const Element& part : parts) {
        TextStyle style;
        style.lineHeight = lineHeight;
        style.font = part.font;
        style.size = part.size;
        Color color = part.color;
        color.a = static_cast<std::uint8_t>(color.a * std::clamp(part.opacity, 0, 255) / 255);
        auto add = [&](std::string text, Color in) {
            style.color = in;
            made->pieces.push_back({made->texts.emplace_back(std::move(text)), style, {}});
        };
        if (!part.picture.empty())
            made->pieces.push_back({{}, style, Pictures_Get(part.picture)});
        else if (part.markup)
            splitMarkup(part.text, color, add);
        else
            add(part.text, color);
    }
    made->block = layOutText(made->pieces, wrapWidth * widened());
    made->block.align(across, wrapWidth > 0 ? wrapWidth * widened() : made->block.size.width);
    if (runs) made->scale = runs->scale;
    runs = made;
    setSize({wrapWidth > 0 ? wrapWidth : made->block.size.width, made->block.size.height});
}

void RichText::draw(Painter& painter) {
    if (!runs) return;
    painter.look.toScreen =
        painter.look.toScreen.after({1, 0, 0, 1, wrapWidth * (1 - widened()) * anchor().x, 0});
    drawText(painter, runs->block, runs->pieces, size().height, size().height, runs->scale);
}

NodePtr RichText::cloneSelf() const {
    auto copy = create(wrapWidth);
    copy->parts = parts;
    copy->across = across;
    copy->lineHeight = lineHeight;
    copy->changed();
    copyPropertiesTo(*copy);
    return copy;
}
