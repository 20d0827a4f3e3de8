// What the server knows of a player, until it ends. Everything that a client learns about its player starts here.
#pragma once
#include "core/Packet.h"
#include "game/GameDef.h"
#include <array>
#include <map>
#include <set>
#include <string>
#include <vector>

struct AccountHero {
    int id, star = 1, level = 1, stage = 0;
    int souls = 0;
    bool owned = true;
};

struct AccountLineup {
    std::array<int, LineupCells> heroes{}; // by cell; the leading one stands in the middle
    std::array<int, LineupSkills> skills{};
};

struct Account {
    int actorId = 0;
    std::string name; // empty: no actor has been created yet
    std::map<int, int> attrs = {{Player_God_Level, 1}, {Player_God_Stamina, 50}, {Player_God_PortraitId, 1}};
    std::vector<AccountHero> heroes = {{1}};
    std::array<AccountLineup, LineupType::LINEUPMAX> lineups = {{{{0, 0, 0, 0, 1}}}};
    std::map<int, int> items; // how many of each

    // The messages that tell a client of it; the first are what it gets when it enters.
    std::vector<CLgcOBuff> everything() const { return {player(), heroList(), lineupList(), itemList()}; }
    CLgcOBuff player() const;
    CLgcOBuff playerUpdate(const std::set<int>& changed) const; // these attributes only
    CLgcOBuff heroList() const;
    CLgcOBuff lineupList() const;
    CLgcOBuff itemList() const;
};
Account friendlyAccount(); // one that has seen something of the game
