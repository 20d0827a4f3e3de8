#include "game/ActorName.h"
#include "core/Text.h"
#include "game/Scp/Scp.h"
#include <algorithm>

NameFault ActorName_Check(const std::string& name) {
    constexpr std::size_t shortest = 6, longest = 18; // bytes: two to six characters, or so many letters
    if (name.size() < shortest || name.size() > longest) return NameFault::Length;
    if (!regularCheck("^\\D.+", name)) return NameFault::Sign;
    if (!regularCheck("[^'\"`*?<>\\[\\]|,.;%:/(){}~!@#$^&+=]*", name)) return NameFault::Sign;
    const auto holds = [&](const CfgRow& row) {
        const std::string& word = row.getText("InvalidString");
        return !word.empty() && name.find(word) != name.npos;
    };
    return std::ranges::any_of(GetCfg(cfg_invalidnamestring)->rows(), holds) ? NameFault::Word
                                                                             : NameFault::None;
}
