// Writes long texts with markup, such as bulletins, rules and letters.
//   "灯油不多了，#TC(255/178/0)]省着用#T]！"
// A tag begins with "#T" and ends with "]". It sets the look of the text after it: C colour, S outline, L
// underline, each with (red/green/blue), and B(Y) for bold or B(N) for not bold. What a tag doesn't mention
// returns to the default, except bold. "##" stands for a "#".
#pragma once
#include "engine/Label.h"
#include <optional>
#include <string>
#include <string_view>
#include <vector>

struct RichSegment {
    std::string str = {};
    // Colours of text, outline and underline. Empty: the label's colour, no outline, no underline.
    std::optional<Color> color = {}, stroke = {}, line = {};
    bool bold = false;
};
// Splits a text with markup at its tags. Each piece has the look that the tag before it sets.
std::vector<RichSegment> utf8clipwithType_Table(std::string_view text);

struct ColoredText {
    std::string str;
    Color color;
};
// Splits a text such as "x#C(255/0/0)y" where its colour changes; "##" gives "#".
std::vector<ColoredText> utf8clipwithcolor_Table(std::string_view text);

// Returns the width of the text without its tags, in full-width characters; an ASCII character counts as
// half.
double utf8RichLen(std::string_view text);

// Make a label bold, outlined or underlined, by adding copies of it to its parent. The label must have a
// parent.
void AutoBoldTTF(const Label& piece);
void AutoStrokeTTF(const Label& piece, Color color);
void AutoUnderlineTTF(const Label& piece, Color color);

struct RichLines {
    int width = 0; // full-width characters per line; 0: one line of any length, on the parent's lower edge
    int first = 0; // number of the first line; line 0 is at the parent's upper edge
    double gap = 0;
};
// Writes a text with markup, using copies of the label `pattern`, and hides `pattern` itself. An empty text
// takes up one line. Returns the number of the next free line, so that the next text can begin there:
//   for (const CfgRow& row : rules) line = BuildRichTTF(*pattern, row.getText("content"), *page, {30, line});
int BuildRichTTF(Label& pattern, std::string_view text, Node& parent, const RichLines& lines = {});
