// The guilds of the local server. They belong to no account.
#pragma once
#include "server/Feature.h"
#include "server/Rank.h"

struct GuildMember : Person {
    int position = 0; // 2 leads, 1 helps him
    int today = 0, week = 0, total = 0;
    std::int64_t left = 0; // when he left the game; 0: he is there
    std::int64_t away = 0; // seconds, as they are told
};
struct GuildEvent {
    int actorId = 0, kind = 0;
    std::int64_t time = 0;
    std::string name;
};
struct Guild {
    std::string name;
    int icon = 1, demand = 20;
    std::string words;
    std::vector<GuildMember> members;
    std::vector<GuildEvent> log = {};
    bool isNew = false; // people join when its leader looks next
};
struct Guilds {
    std::map<int, Guild> all; // by id
    bool filled = false;
};
struct Presence {          // of an account
    std::int64_t left = 0; // when its player left the game
};
std::map<int, Guild>& Corps_All(Caller& caller); // with those that are there from the start
std::string Corps_NameOf(Caller& caller);        // of his own; empty: he has none
std::string Corps_FirstOf(int person);           // in which one of those in Rank.h has always been

// What a client is told of them.
CLgcOBuff Corps_List(const std::map<int, Guild>& guilds);
CLgcOBuff Corps_Own(int id, const Guild& guild);
CLgcOBuff Corps_Log(const Guild& guild);
