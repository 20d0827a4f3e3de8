// Replaces forbidden words in the texts that players write.
#pragma once
#include <string>
#include <string_view>

struct CheckedText {
    std::string text; // forbidden words replaced by "***"
    bool changed = false;
};
CheckedText String_Check(std::string text); // for guild names, declarations and mails
// Replaces forbidden words in a chat line. Leaves some that are forbidden only in names, such as "GM".
std::string String_CheckChat(std::string text);
int String_SubStrNum(std::string_view text, std::string_view what); // counts `what`, without overlaps
