#include "ui/WrapText.h"
#include <cmath>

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

std::string wrapText(std::string_view text, int letters) {
    std::string lines = utf8clip(text, letters).text;
    if (lines.ends_with('\n')) lines.pop_back(); // utf8clip() also ends a full last line with a break
    constexpr std::string_view alone = "\n。";   // a full stop alone on the last line moves up
    if (lines.ends_with(alone)) lines.erase(lines.size() - alone.size(), 1);
    return lines;
}
