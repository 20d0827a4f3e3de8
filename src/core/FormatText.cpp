// Replaces the placeholders ("%d", "%s") in the game's texts by values. Unlike printf, it ignores the locale
// and is safe for any text and values.
#include "core/Text.h"
#include <algorithm>
#include <cmath>
#include <fmt/format.h>

namespace {
// A placeholder: "%", flags, width, precision and kind, such as "%d", "%02d" or "%.2f".
struct Placeholder {
    bool padsWithZeros = false, alignsLeft = false, showsPlus = false;
    int width = 0, precision = -1;
    char kind = 0; // the last letter, such as 'd' in "%02d"; 0 if the text is no placeholder
    std::size_t length = 0;
};

int readNumber(std::string_view text, std::size_t& at) {
    int number = 0;
    for (; at < text.size() && text[at] >= '0' && text[at] <= '9'; ++at)
        number = std::min(number * 10 + (text[at] - '0'), 99);
    return number;
}

Placeholder readPlaceholder(std::string_view text) {
    Placeholder placeholder;
    std::size_t at = 1;
    for (; at < text.size(); ++at) {
        if (text[at] == '0')
            placeholder.padsWithZeros = true;
        else if (text[at] == '-')
            placeholder.alignsLeft = true;
        else if (text[at] == '+')
            placeholder.showsPlus = true;
        else
            break;
    }
    placeholder.width = readNumber(text, at);
    if (at < text.size() && text[at] == '.') placeholder.precision = readNumber(text, ++at);
    if (at < text.size() && std::string_view("diusfg%").find(text[at]) != std::string_view::npos)
        placeholder.kind = text[at];
    placeholder.length = at + 1;
    return placeholder;
}

std::string valueText(const Placeholder& placeholder, const Value& value) {
    std::string text;
    if (value.isNumber() && placeholder.kind == 'f')
        text =
            fmt::format("{:.{}f}", value.toDouble(), placeholder.precision < 0 ? 6 : placeholder.precision);
    else
        text = value.toText();
    if (placeholder.kind == 's' && placeholder.precision >= 0)
        text = fromCodepoints(toCodepoints(text).substr(0, placeholder.precision));
    if (placeholder.showsPlus && value.isNumber() && text[0] != '-') text.insert(0, "+");
    const std::size_t length = textLength(text), width = placeholder.width;
    if (length >= width) return text;
    if (placeholder.alignsLeft) return text + std::string(width - length, ' ');
    const bool padsWithZeros = placeholder.padsWithZeros && value.isNumber();
    const std::size_t place = padsWithZeros && (text[0] == '-' || text[0] == '+') ? 1 : 0;
    return text.insert(place, width - length, padsWithZeros ? '0' : ' ');
}
} // namespace

std::string formatText(std::string_view pattern, std::span<const Value> values) {
    if (values.empty()) return std::string(pattern);
    std::string text;
    std::size_t next = 0;
    for (std::size_t at; (at = pattern.find('%')) != pattern.npos;) {
        text += pattern.substr(0, at);
        pattern.remove_prefix(at);
        Placeholder placeholder = readPlaceholder(pattern);
        if (placeholder.kind == '%') {
            text += '%';
        } else if (placeholder.kind && next < values.size()) {
            const Value& value = values[next++];
            text += value.isNothing() ? std::string(pattern.substr(0, placeholder.length))
                                      : valueText(placeholder, value);
        } else {
            // No placeholder begins here, or no value is left for it: the text stays as it is.
            placeholder.length = 1;
            text += '%';
        }
        pattern.remove_prefix(std::min(placeholder.length, pattern.size()));
    }
    return text.append(pattern);
}
