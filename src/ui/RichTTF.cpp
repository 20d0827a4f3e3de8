#include "ui/RichTTF.h"
#include "core/Text.h"
#include "engine/Sprite.h"
#include "ui/Functions.h"
#include <algorithm>
#include <utility>

namespace {
bool takePrefix(std::string_view& text, std::string_view prefix) {
    if (!text.starts_with(prefix)) return false;
    text.remove_prefix(prefix.size());
    return true;
}

bool beginsNoLine(std::string_view text) {
    static constexpr const char* marks[] = {"，", "。", "、", "；", "：", "？", "！", "》", "」", "』", "）"};
    return std::ranges::any_of(marks, [text](const char* mark) { return text.starts_with(mark); });
}

// The items of a tag, up to its "]".
void takeLook(std::string_view& text, RichSegment& segment) {
    const auto color = [&] { return takeColor(text).value_or(Color{0, 0, 0}); };
    while (!text.empty()) {
        const char item = text.front();
        text.remove_prefix(1);
        if (item == ']') return;
        if (item == 'C' || item == 'c') segment.color = color();
        if (item == 'S' || item == 's') segment.stroke = color();
        if (item == 'L' || item == 'l') segment.line = color();
        if (item == 'B' || item == 'b') {
            if (takePrefix(text, "(Y)") || takePrefix(text, "(y)")) segment.bold = true;
            if (takePrefix(text, "(N)") || takePrefix(text, "(n)")) segment.bold = false;
        }
    }
}

void decorate(const std::shared_ptr<Label>& piece, const RichSegment& segment) {
    Node& parent = *piece->parent();
    if (segment.stroke) {
        const auto behind = std::static_pointer_cast<Label>(piece->cloneSelf());
        behind->setColor(*segment.stroke);
        behind->setOutline(Outline{*segment.stroke, 1});
        parent.add(behind, piece->z() - 1);
    }
    if (segment.line) {
        const double size = piece->style().size;
        const auto line = ColorLayer::create(*segment.line, {piece->size().width, size / 12});
        line->setPosition(piece->position() + Vec2{0, size / 12});
        parent.add(line, piece->z() - 1);
    }
}

// Answers the width.
double write(const Label& like, const RichSegment& segment, std::string_view text, Node& parent, Vec2 at) {
    if (text.empty()) return 0;
    TextStyle style = like.style();
    style.bold = segment.bold;
    const auto piece = Label::create(text, style);
    piece->squeeze = Node::Squeeze::Both; // the next one begins where it ends
    if (segment.color) piece->setColor(*segment.color);
    piece->setAnchor({0, 0});
    piece->setPosition(at);
    parent.add(piece, like.z());
    decorate(piece, segment);
    return piece->size().width;
}
} // namespace

std::vector<RichSegment> utf8clipwithType_Table(std::string_view text) {
    std::vector<RichSegment> segments(1);
    while (!text.empty()) {
        if (takePrefix(text, "##")) {
            segments.back().str += '#';
        } else if (takePrefix(text, "#")) {
            text.remove_prefix(text.empty() ? 0 : 1); // the marker
            segments.push_back({.bold = segments.back().bold});
            takeLook(text, segments.back());
        } else {
            segments.back().str += takeCharacter(text);
        }
    }
    return segments;
}

double utf8RichLen(std::string_view text) {
    double width = 0;
    while (!text.empty()) {
        if (text.starts_with("#T") || text.starts_with("#t")) {
            const std::size_t end = text.find(']');
            text.remove_prefix(end == std::string_view::npos ? text.size() : end + 1);
        } else if (takePrefix(text, "##") || takePrefix(text, "#")) {
            width += 1;
        } else {
            width += takeCharacter(text).size() > 1 ? 1 : 0.5;
        }
    }
    return width;
}

int BuildRichTTF(Label& like, std::string_view text, Node& parent, const RichLines& lines) {
    const double letter = like.style().size;
    int line = lines.first;
    double column = 0;
    bool wasFilled = false; // the line before this one: its own break follows no second time
    const auto place = [&](const RichSegment& segment, std::string_view piece) {
        if (piece.empty()) return;
        const Vec2 at{column * letter, parent.size().height - (line + 1) * letter - line * lines.gap};
        write(like, segment, piece, parent, at);
        column += utf8len2(piece);
        wasFilled = false;
    };
    const auto nextLine = [&] {
        ++line;
        column = 0;
    };
    like.setVisible(false);
    const std::vector<RichSegment> segments = utf8clipwithType_Table(text);
    if (lines.width <= 0) {
        double x = 0;
        for (const RichSegment& segment : segments)
            x += write(like, segment, replaceText(segment.str, "\n", " "), parent, {x, 0});
        return line + 1;
    }
    const auto wrap = [&](const RichSegment& segment, std::string_view rest) {
        std::string piece;
        while (!rest.empty()) {
            const std::string sign(takeCharacter(rest));
            piece += sign; // half a letter may stand out
            if (column + utf8len2(piece) < lines.width) continue;
            // A comma begins no line: the letter before it comes along.
            const bool takesAlong = beginsNoLine(rest) && piece.size() > sign.size();
            if (takesAlong) piece.resize(piece.size() - sign.size());
            place(segment, std::exchange(piece, takesAlong ? sign : ""));
            nextLine();
            wasFilled = !takesAlong;
        }
        place(segment, piece);
    };
    for (const RichSegment& segment : segments) {
        const std::vector<std::string> parts = splitText(segment.str, "\n");
        for (std::size_t i = 0; i < parts.size(); ++i) {
            if (i > 0 && !std::exchange(wasFilled, false)) nextLine();
            wrap(segment, parts[i]);
        }
    }
    return column > 0 || line == lines.first ? line + 1 : line;
}
