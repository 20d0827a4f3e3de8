#include "ui/Functions.h"
#include "core/Scheduler.h"
#include "core/Text.h"
#include "engine/Node.h"
#include <algorithm>
#include <cmath>
#include <iterator>

// Removes the first character from the text and returns it. If the text ends in the middle of this character,
// returns only the bytes that are there.
std::string_view takeCharacter(std::string_view& text) {
    const auto lead = static_cast<unsigned char>(text.front());
    const std::size_t length = lead >= 240 ? 4 : lead >= 224 ? 3 : lead >= 192 ? 2 : 1;
    const std::string_view character = text.substr(0, length);
    text.remove_prefix(character.size());
    return character;
}

static double widthOf(std::string_view character, bool halfAscii = true) {
    const auto lead = static_cast<unsigned char>(character.front());
    return halfAscii && lead < 128 ? 0.5 : 1;
}

double utf8len2(std::string_view text) {
    double width = 0;
    while (!text.empty()) {
        const auto lead = static_cast<unsigned char>(text.front());
        takeCharacter(text);
        width += lead >= 224 ? 1 : 0.5;
    }
    return width;
}

ClippedText utf8clip(std::string_view text, int width, std::string_view separator, bool halfAscii,
                     bool exact) {
    if (static_cast<int>(text.size()) < width) return {std::string(text), 0};
    ClippedText clipped;
    double line = 0;
    while (!text.empty()) {
        const std::string_view character = takeCharacter(text);
        clipped.text += character;
        clipped.width += widthOf(character, halfAscii);
        line += widthOf(character, halfAscii);
        if (line < width) continue;
        clipped.text += separator;
        line = 0;
    }
    if (!exact) clipped.width = std::ceil(clipped.width);
    return clipped;
}

TextLines utf8clip_Table(std::string_view text, int width) {
    TextLines clipped{{""}, 0};
    double line = 0;
    while (!text.empty()) {
        const std::string_view character = takeCharacter(text);
        clipped.lines.back() += character;
        clipped.width += widthOf(character);
        line += widthOf(character);
        if (line < width) continue;
        clipped.lines.emplace_back();
        line = 0;
    }
    return clipped;
}

std::string utf8clipOne(std::string_view text, double start, double count, bool roundUp) {
    std::string clipped;
    double width = 0;
    while (!text.empty() && width <= start + count) {
        const std::string_view character = takeCharacter(text);
        width += widthOf(character);
        const double place = roundUp ? std::ceil(width) : width;
        if (place >= start && place < start + count) clipped += character;
    }
    return clipped;
}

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

std::string CreateCustomerNumber(std::int64_t value, int groupSize, std::string_view separator) {
    std::string text = std::to_string(value);
    const int first = value < 0 ? 1 : 0; // no separator after the sign
    for (int at = static_cast<int>(text.size()) - groupSize; groupSize > 0 && at > first; at -= groupSize)
        text.insert(static_cast<std::size_t>(at), separator);
    return text;
}

static std::string twoDigits(std::int64_t number) {
    return (number < 10 ? "0" : "") + std::to_string(number);
}

static std::string timeFields(std::int64_t seconds, TimePart part, TimePart first, TimePart last) {
    seconds = std::max<std::int64_t>(seconds, 0);
    const std::string fields[] = {twoDigits(seconds / 3600), twoDigits(seconds / 60 % 60),
                                  twoDigits(seconds % 60)};
    if (part != TimePart::All) first = last = part;
    std::string text;
    for (int i = static_cast<int>(first); i <= static_cast<int>(last); ++i)
        text += (text.empty() ? "" : ":") + fields[i - static_cast<int>(TimePart::Hour)];
    return text;
}

std::string timeConvert(std::int64_t seconds, TimePart part) {
    return timeFields(seconds, part, TimePart::Hour, TimePart::Second);
}
std::string timeConvert1(std::int64_t seconds, TimePart part) {
    return timeFields(seconds, part, TimePart::Minute, TimePart::Second);
}
std::string timeConvert2(std::int64_t seconds, TimePart part) {
    return timeFields(seconds, part, TimePart::Hour, TimePart::Minute);
}

int funcCompareTime(std::int64_t a, std::int64_t b) {
    const std::int64_t dayA = startOfDay(a), dayB = startOfDay(b);
    return dayA > dayB ? 1 : dayA < dayB ? -1 : 0;
}

int scheduleOnce(double seconds, std::function<void()> function) {
    return TimerHandler.scheduler ? TimerHandler.scheduler->scheduleOnce(seconds, std::move(function)) : 0;
}

std::vector<NodePtr> getAllSprites(Node& node) {
    constexpr int spriteTag = 102;
    std::vector<NodePtr> found;
    node.visit([&](Node& below) {
        if (&below != &node && below.tag == spriteTag) found.push_back(below.self());
    });
    return found;
}
