// Breaks a text from the design tables into lines of `letters` characters, for a label. An ASCII character
// counts as half.
#pragma once
#include "ui/Functions.h"

inline std::string wrapText(std::string_view text, int letters) {
    std::string lines = utf8clip(text, letters).text;
    if (lines.ends_with('\n')) lines.pop_back(); // utf8clip() also ends a full last line with a break
    constexpr std::string_view alone = "\n。";   // a full stop alone on the last line moves up
    if (lines.ends_with(alone)) lines.erase(lines.size() - alone.size(), 1);
    return lines;
}
