#include "core/Text.h"
#include <algorithm>
#include <charconv>
#include <cmath>
#include <fmt/format.h>
#include <numeric>
#include <utf8.h>
#include <utility>

std::string numberText(double number) {
    if (std::abs(number) < 1e15 && number == std::trunc(number))
        return std::to_string(static_cast<std::int64_t>(number));
    return fmt::format("{:.14g}", number);
}

std::string CreateCustomerNumber(std::int64_t value, int groupSize, std::string_view separator) {
    std::string text = std::to_string(value);
    const int first = value < 0 ? 1 : 0; // no separator after the sign
    for (int at = static_cast<int>(text.size()) - groupSize; groupSize > 0 && at > first; at -= groupSize)
        text.insert(static_cast<std::size_t>(at), separator);
    return text;
}

std::optional<std::int64_t> parseInt(std::string_view text) {
    std::int64_t number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
    return number;
}

std::vector<std::string> splitText(std::string_view text, std::string_view separator) {
    std::vector<std::string> pieces;
    for (std::size_t end; !separator.empty() && (end = text.find(separator)) != text.npos;) {
        pieces.emplace_back(text.substr(0, end));
        text.remove_prefix(end + separator.size());
    }
    pieces.emplace_back(text);
    return pieces;
}

std::string trimText(std::string_view text) {
    const char* blanks = " \t\r\n";
    std::size_t first = text.find_first_not_of(blanks);
    if (first == text.npos) return "";
    return std::string(text.substr(first, text.find_last_not_of(blanks) - first + 1));
}

std::string lowerText(std::string_view text) {
    std::string lower(text);
    for (char& letter : lower)
        if (letter >= 'A' && letter <= 'Z') letter += 'a' - 'A';
    return lower;
}

std::string ReverseString(std::string_view text) { return {text.rbegin(), text.rend()}; }

std::string replaceText(std::string text, std::string_view what, std::string_view with) {
    for (std::size_t at = 0; !what.empty() && (at = text.find(what, at)) != text.npos; at += with.size())
        text.replace(at, what.size(), with);
    return text;
}

std::string validText(std::string_view bytes) {
    std::string valid;
    valid.reserve(bytes.size());
    for (auto start = bytes.begin();;) {
        auto broken = utf8::find_invalid(start, bytes.end());
        valid.append(start, broken);
        if (broken == bytes.end()) return valid;
        valid += "\uFFFD";
        start = broken + 1;
    }
}

std::u32string toCodepoints(std::string_view text) {
    std::string valid = validText(text);
    std::u32string codepoints;
    utf8::unchecked::utf8to32(valid.begin(), valid.end(), std::back_inserter(codepoints));
    return codepoints;
}

std::string fromCodepoints(std::u32string_view codepoints) {
    std::string text;
    for (char32_t codepoint : codepoints) {
        bool valid = codepoint <= 0x10FFFF && (codepoint < 0xD800 || codepoint > 0xDFFF);
        utf8::unchecked::append(valid ? codepoint : U'\uFFFD', std::back_inserter(text));
    }
    return text;
}

std::size_t textLength(std::string_view text) { return toCodepoints(text).size(); }

std::string cutText(std::string_view text, std::size_t bytes) {
    if (text.size() <= bytes) return std::string(text);
    const std::size_t shortest = bytes - std::min<std::size_t>(bytes, 3);
    while (bytes > shortest && utf8::internal::is_trail(text[bytes])) --bytes;
    return std::string(text.substr(0, bytes));
}

std::string percentEncode(std::string_view text) {
    std::string encoded;
    for (unsigned char byte : text) {
        bool plain = (byte >= '0' && byte <= '9') || (byte >= 'A' && byte <= 'Z') ||
                     (byte >= 'a' && byte <= 'z') ||
                     std::string_view("-._~").find(byte) != std::string_view::npos;
        encoded += plain ? std::string(1, byte) : fmt::format("%{:02X}", byte);
    }
    return encoded;
}

std::string escapeHtml(std::string_view text) {
    std::string escaped;
    for (char letter : text) {
        if (letter == '&')
            escaped += "&amp;";
        else if (letter == '<')
            escaped += "&lt;";
        else if (letter == '>')
            escaped += "&gt;";
        else
            escaped += letter;
    }
    return escaped;
}

// Returns how many letters must be added, removed, changed or swapped with their neighbour to turn `a` into
// `b`.
static std::size_t editDistance(std::string_view a, std::string_view b) {
    std::vector<std::size_t> older, old, row(b.size() + 1);
    std::iota(row.begin(), row.end(), std::size_t{0});
    for (std::size_t i = 1; i <= a.size(); ++i) {
        older = std::exchange(old, row);
        row[0] = i;
        for (std::size_t j = 1; j <= b.size(); ++j) {
            row[j] = std::min({old[j - 1] + (a[i - 1] != b[j - 1]), old[j] + 1, row[j - 1] + 1});
            if (i > 1 && j > 1 && a[i - 1] == b[j - 2] && a[i - 2] == b[j - 1])
                row[j] = std::min(row[j], older[j - 2] + 1);
        }
    }
    return row.back();
}

std::string nearestWord(std::string_view word, std::span<const std::string> words) {
    auto changes = [&](const std::string& other) { return editDistance(word, other); };
    const auto nearest = std::ranges::min_element(words, {}, changes);
    return nearest == words.end() ? "" : *nearest;
}
