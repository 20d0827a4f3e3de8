// Replaces the placeholders ("%d", "%s") in the game's texts by values. Unlike printf, it ignores the locale
// and is safe for any text and values.
#include "core/Text.h"
#include <algorithm>
#include <cmath>
#include <fmt/format.h>

namespace {
// A placeholder: "%", flags, width, precision and kind, such as "%d", "%02d" or "%.2f".
struct Slot {
    bool zeros = false, left = false, sign = false;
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

Slot readSlot(std::string_view text) {
    Slot slot;
    std::size_t at = 1;
    for (; at < text.size(); ++at) {
        if (text[at] == '0')
            slot.zeros = true;
        else if (text[at] == '-')
            slot.left = true;
        else if (text[at] == '+')
            slot.sign = true;
        else
            break;
    }
    slot.width = readNumber(text, at);
    if (at < text.size() && text[at] == '.') slot.precision = readNumber(text, ++at);
    if (at < text.size() && std::string_view("diusfg%").find(text[at]) != std::string_view::npos)
        slot.kind = text[at];
    slot.length = at + 1;
    return slot;
}

std::string valueText(const Slot& slot, const Value& value) {
    std::string text;
    if (value.isNumber() && slot.kind == 'f')
        text = fmt::format("{:.{}f}", value.toDouble(), slot.precision < 0 ? 6 : slot.precision);
    else
        text = value.toText();
    if (slot.kind == 's' && slot.precision >= 0)
        text = fromCodepoints(toCodepoints(text).substr(0, slot.precision));
    if (slot.sign && value.isNumber() && text[0] != '-') text.insert(0, "+");
    const std::size_t length = textLength(text), width = slot.width;
    if (length >= width) return text;
    if (slot.left) return text + std::string(width - length, ' ');
    const bool zeros = slot.zeros && value.isNumber();
    const std::size_t place = zeros && (text[0] == '-' || text[0] == '+') ? 1 : 0;
    return text.insert(place, width - length, zeros ? '0' : ' ');
}
} // namespace

std::string formatText(std::string_view pattern, std::span<const Value> values) {
    if (values.empty()) return std::string(pattern);
    std::string text;
    std::size_t next = 0;
    for (std::size_t at; (at = pattern.find('%')) != pattern.npos;) {
        text += pattern.substr(0, at);
        pattern.remove_prefix(at);
        Slot slot = readSlot(pattern);
        if (slot.kind == '%') {
            text += '%';
        } else if (slot.kind && next < values.size()) {
            const Value& value = values[next++];
            text += value.isNothing() ? std::string(pattern.substr(0, slot.length)) : valueText(slot, value);
        } else {
            slot.length = 1; // no placeholder, or no value left for it: keeps the text
            text += '%';
        }
        pattern.remove_prefix(std::min(slot.length, pattern.size()));
    }
    return text.append(pattern);
}
