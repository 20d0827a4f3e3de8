// Functions for texts in UTF-8. They ignore the locale.
#pragma once
#include "core/Value.h"
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

// Replaces the placeholders in a text ("%d", "%s", "%02d", "%.2f") by the values, in order, and "%%" by "%".
// A placeholder without a value stays as it is. If there are no values at all, returns the text unchanged.
std::string formatText(std::string_view pattern, std::span<const Value> values);
inline std::string formatText(std::string_view pattern, const Value::List& values) {
    return formatText(pattern, std::span(values));
}
template <class... T>
std::string formatText(std::string_view pattern, const T&... values) {
    const Value list[] = {Value(values)..., Value()};
    return formatText(pattern, std::span<const Value>(list, sizeof...(values)));
}

// Returns a number as text: whole numbers without a decimal point, others in their shortest form with at most
// 14 digits.
std::string numberText(double number);
// Returns the number with separators between groups of digits: "1,234,567".
std::string CreateCustomerNumber(std::int64_t value, int groupSize = 3, std::string_view separator = ",");
std::optional<std::int64_t> parseInt(std::string_view text); // returns nothing if the text is no whole number

std::vector<std::string> splitText(std::string_view text, std::string_view separator);
std::string trimText(std::string_view text);      // removes blanks, tabs and line breaks at both ends
std::string lowerText(std::string_view text);     // changes only A to Z
std::string ReverseString(std::string_view text); // reverses the bytes, so only for ASCII
std::string replaceText(std::string text, std::string_view what, std::string_view with);

std::string validText(std::string_view bytes); // each invalid byte becomes one replacement character
std::u32string toCodepoints(std::string_view text);
std::string fromCodepoints(std::u32string_view codepoints);
std::size_t textLength(std::string_view text); // in characters
// Truncates the text to at most this many bytes, without splitting a character.
std::string cutText(std::string_view text, std::size_t bytes);

// Does the whole text match this regular expression? \d matches only 0 to 9. A text of more than 1000 bytes
// never matches.
bool regularCheck(const std::string& pattern, const std::string& text);

// Returns the one of `words` that differs from `word` in the fewest letters, or "" if there are none.
std::string nearestWord(std::string_view word, std::span<const std::string> words);

std::string percentEncode(std::string_view text); // encodes a value for the query of a URL
std::string escapeHtml(std::string_view text);
