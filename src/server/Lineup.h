// The line-ups of an account, one for each kind of battle.
#pragma once
#include "server/Account.h"

struct AccountLineup {
    // Hero ids by cell; 0: empty. Hero 1, who stands for the player, is always in the middle cell.
    std::array<int, LineupCells> heroes = {0, 0, 0, 0, 1};
    std::array<int, LineupSkills> skills{}; // two of the leading hero's skills, in the order chosen
    bool operator==(const AccountLineup&) const = default;
};
using Lineups = std::array<AccountLineup, LineupType::LINEUPMAX>; // by LineupType

CLgcOBuff lineupList(const Account& account);
