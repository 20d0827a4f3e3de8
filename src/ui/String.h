// What players write is checked before others see it.
#pragma once
#include <string>
#include <string_view>

struct CheckedText {
    std::string text; // forbidden words replaced by "***"
    bool changed = false;
};
CheckedText String_Check(std::string text);
std::string String_CheckChat(std::string text); // names may say less: "GM" is only forbidden there
int String_SubStrNum(std::string_view text, std::string_view what); // without overlaps
