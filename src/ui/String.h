// Replaces forbidden words in the texts that players write.
#pragma once
#include <string>
#include <string_view>

struct CheckedText {
    std::string text; // forbidden words replaced by "***"
    bool changed = false;
};
CheckedText String_Check(std::string text);
std::string String_CheckChat(std::string text); // allows some words that names can't have, such as "GM"
int String_SubStrNum(std::string_view text, std::string_view what); // counts `what`, without overlaps
