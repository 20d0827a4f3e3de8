// What the server knows of a player, until it ends: here what every feature gives and takes. What belongs to one
// feature lies in a record of its own: account.of<Lineups>().
#pragma once
#include "core/Packet.h"
#include "game/GameDef.h"
#include "game/Goods.h"
#include "server/States.h"
#include <array>
#include <map>
#include <set>
#include <string>
#include <string_view>
#include <vector>

struct AccountHero {
    int id, star = 1, level = 1, stage = 0;
    int souls = 0; // the soul crystals of the bag
    bool owned = true;
    int exp = 0; // towards the next level
    std::array<int, 6> skills = {1, 1, 1,
                                 1, 1, 1}; // their levels, of which those count that its stage has opened
    std::array<int, 5> seals{};            // 1 once it is set
    bool operator==(const AccountHero&) const = default;
};

struct Account : States {
    int actorId = 0;
    std::string name; // empty: no actor has been created yet
    std::map<int, int> attrs = {{Player_God_Level, 1},
                                {Player_God_Stamina, 50},
                                {Player_God_PortraitId, 1},
                                {Player_God_ExpPool, 100}};
    std::vector<AccountHero> heroes = {{1}, {8}}; // also those that the player may yet win
    std::map<int, int> items;                     // how many of each in the bag; souls lie with their heroes
    std::vector<int> gained;                      // what came into the bag since the start, the latest last

    int attr(int id) const;    // 0 when it never had it
    AccountHero& hero(int id); // a new one is not owned
    bool owns(int heroId) const;
    int count(int itemId) const; // how much it has of anything that has an item id (Goods.h)
    // Gives anything by its item id. Experience raises levels, a hero who is there already comes as souls.
    void give(int itemId, int count);
    void give(const std::vector<ItemCount>& goods);
    bool take(int itemId, int count); // false, and nothing happens, when it has less
    void giveHeroExp(int heroId, int exp);

    // The messages that tell a client of it.
    CLgcOBuff player() const;
    CLgcOBuff playerUpdate(const std::set<int>& changed) const; // these attributes only
    CLgcOBuff heroList() const;                                 // the client makes all its cards anew
    CLgcOBuff heroUpdate(int heroId) const;                     // one card
    CLgcOBuff itemList() const;
};

// As the local server begins with it: "1001" has seen something of the game, "1002" is strong, "full" has everything
// there is, and anybody else is new.
Account accountOf(std::string_view user);
