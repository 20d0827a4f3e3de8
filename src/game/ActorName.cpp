#include "game/ActorName.h"
#include "core/Text.h"
#include "game/Scp/Scp.h"
#include <algorithm>

bool isNameReadable(const std::string& name) {
    constexpr std::pair<char32_t, char32_t> invisibleRanges[] = {
        {0, 0x1F},        {0x7F, 0x9F},       {0xAD, 0xAD},      {0x34F, 0x34F},   {0x115F, 0x1160},
        {0x17B4, 0x17B5}, {0x180B, 0x180F},   {0x200B, 0x200F},  {0x2028, 0x202E}, {0x2060, 0x206F},
        {0x2800, 0x2800}, {0x3164, 0x3164},   {0xFE00, 0xFE0F},  {0xFEFF, 0xFEFF}, {0xFFA0, 0xFFA0},
        {0xFFF0, 0xFFFB}, {0x1D173, 0x1D17A}, {0xE0000, 0xE0FFF}};
    constexpr std::u32string_view blanks =
        U" \u00A0\u1680\u2000\u2001\u2002\u2003\u2004\u2005\u2006\u2007\u2008"
        U"\u2009\u200A\u202F\u205F\u3000";
    const std::u32string characters = toCodepoints(name);
    return characters.find_first_not_of(blanks) != characters.npos &&
           std::ranges::none_of(characters, [&](char32_t character) {
               return std::ranges::any_of(invisibleRanges, [=](const auto& range) {
                   return character >= range.first && character <= range.second;
               });
           });
}

NameFault ActorName_Check(const std::string& name) {
    // Lengths in bytes, which allow two to six Chinese characters, or 6 to 18 letters.
    constexpr std::size_t shortest = 6, longest = 18;
    if (name.size() < shortest || name.size() > longest) return NameFault::Length;
    if (!regularCheck("^\\D.+", name)) return NameFault::Sign;
    if (!regularCheck("[^'\"`*?<>\\[\\]|,.;%:/(){}~!@#$^&+=]*", name)) return NameFault::Sign;
    if (!isNameReadable(name)) return NameFault::Sign;
    const auto containsWord = [&](const CfgRow& row) {
        const std::string& word = row.getText("InvalidString");
        return !word.empty() && name.find(word) != name.npos;
    };
    return std::ranges::any_of(GetCfg(cfg_invalidnamestring)->rows(), containsWord) ? NameFault::Word
                                                                                    : NameFault::None;
}

int ActorName_Price() { return GetConfig("RenameCost", 100); }
