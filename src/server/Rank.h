// Who else lives in the game: the fighters of cfg_arenadummy, the strongest first. Boards, arena, gauntlet, guilds and
// chat tell the same of each.
#pragma once
#include <string>

std::string Rank_NameOf(int person); // nobody has another one's
int Rank_LevelOf(int person);        // of his team
int Rank_PowerOf(int person);
int Rank_FaceOf(int person); // a hero
