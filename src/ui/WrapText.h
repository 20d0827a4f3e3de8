// Measures texts and breaks them into lines. Widths are numbers of full-width characters, such as Chinese ones
// (3 or 4 bytes in UTF-8). Some functions count an ASCII character as half a character.
#pragma once
#include <string>
#include <string_view>
#include <vector>

// Breaks a text from the design tables into lines of `letters` characters, for a label. An ASCII character
// counts as half.
std::string wrapText(std::string_view text, int letters);

// Returns the width of a text in full-width (Chinese) characters. A character of 1 or 2 bytes counts as half.
double utf8len2(std::string_view text);

// Removes the first character from the text and returns it. If the text ends in the middle of this character,
// returns only the bytes that are there.
std::string_view takeCharacter(std::string_view& text);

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
