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
    // `advanceLevel` is the hero's rank, shown by the colour of his frame.
    int id, star = 1, level = 1, advanceLevel = 0;
    int souls = 0; // soul crystals: they pay for this hero and his stars; the client shows them in the bag
    bool owned = true;
    int exp = 0; // experience towards the next level
    // Skill levels. Each skill is locked until the hero's `advanceLevel` is high enough.
    std::array<int, 6> skills = {1, 1, 1, 1, 1, 1};
    // 1: the hero has this seal, an upgrade. He needs all five to reach the next advance level, and each
    // costs a material.
    std::array<int, 5> seals{};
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
    std::map<int, int> items; // counts by item id; soul crystals are in AccountHero::souls
    std::vector<int> gained;  // ids of the items received so far, the latest last

    int attr(int id) const;    // 0 if the account doesn't have the attribute
    AccountHero& hero(int id); // adds a missing hero to `heroes`, with `owned` false
    bool owns(int heroId) const;
    int count(int itemId) const; // how many the account has; gold and heroes have item ids, too (Goods.h)
    // Adds anything that has an item id. Experience raises levels; a hero that the player already owns is
    // converted into soul crystals.
    void give(int itemId, int count);
    void give(const std::vector<ItemCount>& goods);
    bool take(int itemId, int count); // returns false and takes nothing if the account has less
    void giveHeroExp(int heroId, int exp);

    // Each function creates a message that sends the account's current values to its client.
    CLgcOBuff playerData() const;
    CLgcOBuff playerUpdate(const std::set<int>& changed) const; // only the attributes in `changed`
    CLgcOBuff heroList() const;             // all heroes; the client creates their cards anew
    CLgcOBuff heroUpdate(int heroId) const; // the attributes of one hero
    CLgcOBuff itemList() const;
};

// Returns how many soul crystals a player gets in place of a hero whom he already owns.
int soulsForDuplicate(int heroId);

// Creates the initial account for a user name: "1001" is a player in the middle of the game, "1002" a strong
// one, "full" has everything in the game, and any other name is a new player.
Account createAccount(std::string_view user);
