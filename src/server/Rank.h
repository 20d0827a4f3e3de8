// Who else lives in the game: the fighters of cfg_arenadummy, the strongest first. Boards, arena, gauntlet, guilds and
// chat tell the same of each.
#pragma once
#include <string>

struct Account;

struct Person {
    int actorId = 0, level = 1, power = 0; // of his team
    int face = 1;                          // a hero
    std::string name = {};                 // nobody has another one's
};
Person Rank_Person(int number);
Person Rank_Person(const Account& account); // a player
int Rank_PowerOf(int number);               // that alone
