// Small helpers for screens: they measure and break texts, and turn numbers and times into texts. Text widths
// are numbers of full-width characters, such as Chinese ones (3 or 4 bytes in UTF-8). Some functions count an
// ASCII character as half a character.
#pragma once
#include "core/Clock.h"
#include "engine/Node.h"
#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Returns the width of a text in full-width (Chinese) characters. A character of 1 or 2 bytes counts as half.
double utf8len2(std::string_view text);

// Remove a whole character, or a colour such as "(255/178/0)", from the front of the text and return it.
// takeColor() returns black if the text doesn't begin with "(", and nothing if the ")" is missing.
std::string_view takeCharacter(std::string_view& text);
std::optional<Color> takeColor(std::string_view& text);

struct ClippedText {
    std::string text;
    double width = 0; // of the whole text; 0 if utf8clip() returned a short text without measuring it
};
// Breaks a text into lines: inserts the separator each time a line has reached `width`. With halfAscii an
// ASCII character counts as half a character. Without `exact` the returned width is rounded up. A text with
// fewer bytes than `width` is returned as it is.
ClippedText utf8clip(std::string_view text, int width, std::string_view separator = "\n",
                     bool halfAscii = true, bool exact = false);
struct TextLines {
    std::vector<std::string> lines; // if the text ends with a full line, an empty one follows
    double width = 0;
};
// Breaks a text like utf8clip(), but returns the lines as a list. ASCII characters count as half a character,
// and the returned width is not rounded.
TextLines utf8clip_Table(std::string_view text, int width);
// Returns a part of a text: the characters that end at column `start` or later, but before `start + count`.
// An ASCII character is half a column wide. So utf8clipOne("一二三四", 0, 3, false) is "一二", because the
// third character ends at column 3. With `roundUp`, half columns are first rounded up.
std::string utf8clipOne(std::string_view text, double start, double count, bool roundUp);

struct ColoredText {
    std::string str;
    Color color;
};
// Splits a text such as "x#C(255/0/0)y" where its colour changes; "##" gives "#".
std::vector<ColoredText> utf8clipwithcolor_Table(std::string_view text);

// Returns the number with separators between groups of digits: "1,234,567".
std::string CreateCustomerNumber(std::int64_t value, int groupSize = 3, std::string_view separator = ",");

enum class TimePart { All, Hour, Minute, Second };
std::string timeConvert(std::int64_t seconds, TimePart part = TimePart::All);  // 01:02:05
std::string timeConvert1(std::int64_t seconds, TimePart part = TimePart::All); // 02:05, without the hours
std::string timeConvert2(std::int64_t seconds, TimePart part = TimePart::All); // 01:02, without the seconds
// Compares the local dates: 1 if a's is later, 0 if they are the same, -1 if a's is earlier.
int funcCompareTime(std::int64_t a, std::int64_t b);

inline Calendar funcTimeConvert(std::int64_t time) { return Calendar::of(time); }

// Calls the function once after this time. KillAllTimer() doesn't prevent that.
int scheduleOnce(double seconds, std::function<void()> function);
// Returns all nodes below `node` that are marked as sprites, by the tag 102.
std::vector<NodePtr> getAllSprites(Node& node);
