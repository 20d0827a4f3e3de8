// Replaces forbidden words in the texts that players write.
#pragma once
#include <string>
#include <string_view>

struct CheckedText {
    std::string text; // forbidden words replaced by "***"
    bool changed = false;
};
// Replaces forbidden words in the name, declaration or mail of a guild.
CheckedText String_Check(std::string text);
// Replaces forbidden words in a chat line. Leaves some that are forbidden only in names, such as "GM".
std::string String_CheckChat(std::string text);
int String_SubStrNum(std::string_view text, std::string_view what); // counts `what`, without overlaps
