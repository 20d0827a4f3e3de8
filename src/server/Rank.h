// The computer players of the local server: the fighters of cfg_arenadummy, the strongest first. Rankings,
// arena, gauntlet, guilds and chat all show the same data for a player.
#pragma once
#include <string>

struct Account;

struct Person {
    int actorId = 0, level = 1, power = 0; // `power`: that of the whole team
    int face = 1;                          // id of the hero in the portrait
    std::string name = {};                 // unique
};
Person Rank_Person(int number);             // the computer player in this row of cfg_arenadummy
Person Rank_Person(const Account& account); // the same data for the player of an account
int Rank_PowerOf(int number);               // only the power of Rank_Person(number)
