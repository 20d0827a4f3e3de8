// The line-ups of an account, one for each kind of battle.
#pragma once
#include "server/Account.h"

struct AccountLineup {
    std::array<int, LineupCells> heroes = {0, 0, 0, 0, 1}; // by cell; the leading hero is in the middle
    std::array<int, LineupSkills> skills{}; // two of the leading hero's skills, in the order chosen
    bool operator==(const AccountLineup&) const = default;
};
using Lineups = std::array<AccountLineup, LineupType::LINEUPMAX>; // by LineupType

CLgcOBuff lineupList(const Account& account);
