#include "ui/RichTTF.h"
#include "core/Text.h"
#include "engine/Sprite.h"
#include "ui/WrapText.h"
#include <algorithm>
#include <utility>

namespace {
bool takePrefix(std::string_view& text, std::string_view prefix) {
    if (!text.starts_with(prefix)) return false;
    text.remove_prefix(prefix.size());
    return true;
}

// Removes a colour such as "(255/178/0)" from the front of the text and returns it. Returns black if the text
// doesn't begin with "(", and nothing if the ")" is missing.
std::optional<Color> takeColor(std::string_view& text) {
    if (!text.starts_with("(")) return Color{0, 0, 0};
    const std::size_t end = text.find(')');
    if (end == std::string_view::npos) return std::nullopt;
    const auto parts = splitText(text.substr(1, end - 1), "/");
    text.remove_prefix(end + 1);
    const auto part = [&](std::size_t i) {
        return static_cast<std::uint8_t>(
            std::clamp<std::int64_t>(i < parts.size() ? parseInt(parts[i]).value_or(0) : 0, 0, 255));
    };
    return Color{part(0), part(1), part(2)};
}

// Reads the properties of a tag, up to its "]".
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

void copyBehind(const Label& piece, Vec2 aside, Color color, int z, std::string_view text) {
    const auto copy = std::static_pointer_cast<Label>(piece.cloneSelf());
    copy->setText(text);
    copy->setColor(color);
    copy->setPosition(piece.position() + aside);
    piece.parent()->add(copy, z);
}

void copyAround(const Label& piece, Color color, int z) {
    for (const Vec2 aside : {Vec2{1, 0}, Vec2{-1, 0}, Vec2{0, 1}, Vec2{0, -1}})
        copyBehind(piece, aside, color, z, piece.text());
}

// Writes a piece of text and returns its width. `letters` is the space that it may take up, in full-width
// characters; 0: any. A piece that is wider is made narrower, or the next piece would overlap it.
double write(const Label& pattern, const RichSegment& segment, std::string_view text, Node& parent, Vec2 at,
             double letters = 0) {
    if (text.empty()) return 0;
    const auto piece = Label::create(text, pattern.style());
    // If the whole screen is stretched to other proportions, stretches the piece, too, or gaps would appear
    // between the pieces.
    piece->squeeze = Node::Squeeze::Both;
    if (segment.color) piece->setColor(*segment.color);
    piece->setAnchor({0, 0});
    piece->setPosition(at);
    const double letter = pattern.style().size, width = piece->size().width;
    if (letters > 0 && width > (letters + 0.5) * letter) piece->setScale(letters * letter / width, 1);
    parent.add(piece, pattern.z());
    if (segment.bold) AutoBoldTTF(*piece);
    if (segment.stroke) AutoStrokeTTF(*piece, *segment.stroke);
    if (segment.line) AutoUnderlineTTF(*piece, *segment.line);
    return piece->size().width;
}
} // namespace

void AutoBoldTTF(const Label& piece) { copyAround(piece, piece.color(), piece.z()); }
void AutoStrokeTTF(const Label& piece, Color color) { copyAround(piece, color, piece.z() - 1); }
void AutoUnderlineTTF(const Label& piece, Color color) {
    const std::string line(static_cast<std::size_t>(2 * utf8RichLen(piece.text())) + 1, '_');
    for (const double lower : {0.0, 1.0}) copyBehind(piece, {0, -lower}, color, piece.z() - 1, line);
}

std::vector<RichSegment> utf8clipwithType_Table(std::string_view text) {
    std::vector<RichSegment> segments(1);
    while (!text.empty()) {
        if (takePrefix(text, "##")) {
            segments.back().str += '#';
        } else if (takePrefix(text, "#")) {
            text.remove_prefix(text.empty() ? 0 : 1); // a tag begins with "#T": skips the "T"
            segments.push_back({.bold = segments.back().bold});
            takeLook(text, segments.back());
        } else {
            segments.back().str += takeCharacter(text);
        }
    }
    return segments;
}

std::vector<ColoredText> utf8clipwithcolor_Table(std::string_view text) {
    std::vector<ColoredText> segments{{"", Color{}}};
    while (!text.empty()) {
        if (text.front() != '#') {
            segments.back().str += takeCharacter(text);
        } else if (text.starts_with("##")) {
            segments.back().str += '#';
            text.remove_prefix(2);
        } else {
            segments.push_back({"", segments.back().color});
            text.remove_prefix(1);
            if (!text.starts_with("C") && !text.starts_with("c")) continue;
            text.remove_prefix(1);
            const auto color = takeColor(text);
            if (!color) break;
            segments.back().color = *color;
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

int BuildRichTTF(Label& pattern, std::string_view text, Node& parent, const RichLines& lines) {
    pattern.setVisible(false);
    const std::vector<RichSegment> segments = utf8clipwithType_Table(text);
    if (lines.width <= 0) {
        double x = 0;
        for (const RichSegment& segment : segments)
            x += write(pattern, segment, replaceText(segment.str, "\n", " "), parent, {x, 0});
        return lines.first + 1;
    }
    const double letter = pattern.style().size;
    int line = lines.first;
    double column = 0;
    bool wasFilled = false; // true: a full line has just ended, so a "\n" that follows is ignored
    const auto place = [&](const RichSegment& segment, std::string_view piece) {
        if (piece.empty()) return;
        const Vec2 at{column * letter, parent.size().height - (line + 1) * letter - line * lines.gap};
        const double letters = utf8len2(piece);
        write(pattern, segment, piece, parent, at, letters);
        column += letters;
        wasFilled = false;
    };
    const auto nextLine = [&] {
        ++line;
        column = 0;
    };
    const auto wrap = [&](const RichSegment& segment, std::string_view part) {
        for (const std::string& chunk : utf8clip_Table(part, lines.width).lines) {
            const double columnsLeft = lines.width - column;
            const bool fits = utf8len2(chunk) <= columnsLeft;
            // If the chunk is too long, writes its beginning here and the rest on the next line. The
            // beginning may stick out of the line by half a character.
            place(segment, fits ? chunk : utf8clipOne(chunk, 0, columnsLeft + 1, false));
            if (fits && column < lines.width) continue;
            nextLine();
            wasFilled = true;
            if (!fits) place(segment, utf8clipOne(chunk, columnsLeft + 1, lines.width - columnsLeft, false));
        }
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
