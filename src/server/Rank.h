// Who else lives in the game: the players whom boards, arena and gauntlet name.
#pragma once
#include <string>

std::string Rank_NameOf(int number);
std::string Rank_GuildOf(int number); // may be none
