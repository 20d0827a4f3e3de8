// What the server knows of a player, until it ends. Everything that a client learns about its player starts here.
#pragma once
#include "core/Packet.h"
#include "game/GameDef.h"
#include <map>
#include <string>

struct Account {
    int actorId = 0;
    std::string name; // empty: no actor has been created yet
    std::map<int, int> attrs = {{Player_God_Level, 1}, {Player_God_Stamina, 60}, {Player_God_PortraitId, 1}};

    void writePlayer(CLgcOBuff& message) const; // the player record
};
Account friendlyAccount(); // one that has seen something of the game
