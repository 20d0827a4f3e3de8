// A text of the tables in lines of so many letters, for a label. An ASCII character is half a letter.
#pragma once
#include "ui/Functions.h"

inline std::string inLines(std::string_view text, int letters) {
    std::string lines = utf8clip(text, letters).text;
    if (lines.ends_with('\n')) lines.pop_back(); // nothing follows a last line that is full
    constexpr std::string_view alone = "\n。";   // a full stop has no line of its own
    if (lines.ends_with(alone)) lines.erase(lines.size() - alone.size(), 1);
    return lines;
}
