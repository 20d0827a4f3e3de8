// The "#" markup of long texts: bulletins, rules, letters.
//   "灯油不多了，#TC(255/178/0)]省着用#T]！"
// A tag sets the look of what follows it: C text, S outline, L underline, each with (red/green/blue), and B(Y)
// or B(N) for bold. What it does not name goes back to the default, only bold stays. "##" is a "#".
#pragma once
#include "engine/Label.h"
#include <optional>
#include <string>
#include <string_view>
#include <vector>

struct RichSegment {
    std::string str = {};
    std::optional<Color> color = {}, stroke = {}, line = {}; // without a colour of its own: that of the label
    bool bold = false;
};
std::vector<RichSegment> utf8clipwithType_Table(std::string_view text); // a tag closes one, also an empty one

// Without the markup, in units of a full-width character; ASCII counts half.
double utf8RichLen(std::string_view text);

// A label that stands in its parent gets copies beside and behind it.
void AutoBoldTTF(const Label& piece);
void AutoStrokeTTF(const Label& piece, Color color);
void AutoUnderlineTTF(const Label& piece, Color color);

struct RichLines {
    int width = 0; // units to a line; 0: one line on the parent's lower edge, as long as it gets
    int first = 0; // line 0 is the uppermost in the parent
    double gap = 0;
};
// Writes the text with labels like the given one, which is hidden. Answers the line that follows; an empty text
// is an empty line:
//   for (const CfgRow& row : rules) line = BuildRichTTF(*like, row.getText("content"), *page, {30, line});
int BuildRichTTF(Label& like, std::string_view text, Node& parent, const RichLines& lines = {});
