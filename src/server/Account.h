// A player's account: everything that several features use. Data of a single feature is stored in a record of
// its own: account.of<Lineups>(). Accounts are lost when the server ends.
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
    int id, star = 1, level = 1, stage = 0; // stage: the advance level
    int souls = 0;                          // soul crystals of this hero; the client shows them in the bag
    bool owned = true;
    int exp = 0; // experience towards the next level
    // Skill levels. A skill is active once the hero has reached the advance level that unlocks it.
    std::array<int, 6> skills = {1, 1, 1, 1, 1, 1};
    std::array<int, 5> seals{}; // 1: the seal is set
    bool operator==(const AccountHero&) const = default;
};

struct Account : States {
    int actorId = 0;
    std::string name; // empty until the player has created a character
    std::map<int, int> attrs = {{Player_God_Level, 1},
                                {Player_God_Stamina, 50},
                                {Player_God_PortraitId, 1},
                                {Player_God_ExpPool, 100}};
    std::vector<AccountHero> heroes = {{1}, {8}}; // also heroes that the player doesn't own yet
    std::map<int, int> items;                     // counts by item id; soul crystals are in `heroes`
    std::vector<int> gained;                      // ids of the items received so far, the latest last

    int attr(int id) const;    // 0 if the account doesn't have the attribute
    AccountHero& hero(int id); // adds the hero, not owned, if it is missing
    bool owns(int heroId) const;
    int count(int itemId) const; // of anything with an item id, also gold or heroes (Goods.h)
    // Adds anything that has an item id. Experience raises levels; a hero that the player already owns is
    // converted into soul crystals.
    void give(int itemId, int count);
    void give(const std::vector<ItemCount>& goods);
    bool take(int itemId, int count); // returns false and takes nothing if the account has less
    void giveHeroExp(int heroId, int exp);

    // Messages that send the account to its client.
    CLgcOBuff player() const;
    CLgcOBuff playerUpdate(const std::set<int>& changed) const; // these attributes only
    CLgcOBuff heroList() const;                                 // the client recreates all hero cards from it
    CLgcOBuff heroUpdate(int heroId) const;                     // one card
    CLgcOBuff itemList() const;
};

// Creates the initial account for a user name: "1001" is a player in the middle of the game, "1002" a strong
// one, "full" has everything in the game, and any other name is a new player.
Account createAccount(std::string_view user);
