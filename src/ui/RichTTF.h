// The "#" markup of long texts: bulletins, rules, letters.
//   "灯油不多了，#TC(255/178/0)]省着用#T]！"
// A tag sets the look of the text behind it: C colour of the text, S outline, L underline, each with
// (red/green/blue), and B(Y) or B(N) for bold. What a tag does not name returns to the default, except
// bold. "##" is a "#".
#pragma once
#include "engine/Label.h"
#include <optional>
#include <string>
#include <string_view>
#include <vector>

struct RichSegment {
    std::string str = {};
    std::optional<Color> color = {}, stroke = {}, line = {}; // empty: the label's colour, no outline, no line
    bool bold = false;
};
std::vector<RichSegment> utf8clipwithType_Table(std::string_view text); // each tag begins a new segment

// Width of the text without its markup, in full-width characters; an ASCII character counts half.
double utf8RichLen(std::string_view text);

// Make a label bold, outlined or underlined, by adding copies of it to its parent. It must have a parent.
void AutoBoldTTF(const Label& piece);
void AutoStrokeTTF(const Label& piece, Color color);
void AutoUnderlineTTF(const Label& piece, Color color);

struct RichLines {
    int width = 0; // full-width characters per line; 0: one line of any length, on the parent's lower edge
    int first = 0; // number of the first line; line 0 is at the parent's upper edge
    double gap = 0;
};
// Writes the text with copies of the label `like`, which is hidden. Returns the number of the next free line.
// An empty text gives an empty line:
//   for (const CfgRow& row : rules) line = BuildRichTTF(*like, row.getText("content"), *page, {30, line});
int BuildRichTTF(Label& like, std::string_view text, Node& parent, const RichLines& lines = {});
