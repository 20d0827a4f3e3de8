// The guilds of the local server, shared by all accounts.
#pragma once
#include "game/Corps.h"
#include "server/Feature.h"
#include "server/Rank.h"

struct GuildMember : Person {
    int position = 0;                   // 0 member, 1 vice leader, 2 leader
    int today = 0, week = 0, total = 0; // activity: today, in seven days, ever
    std::int64_t offlineSince = 0;      // when the member went or will go offline; 0: stays online
    std::int64_t secondsOffline = 0;    // seconds offline, as sent to the client; 0: online
};
struct GuildEvent {
    int actorId = 0, kind = 0;
    std::int64_t time = 0;
    std::string name;
};
struct Guild {
    std::string name;
    int icon = 1;                     // row of cfg_corpsicon
    int minLevel = Corps_OpenLevel(); // player level needed to join
    std::string declaration;
    std::vector<GuildMember> members;
    std::vector<GuildEvent> log = {};
    // True for a guild that a player has founded, until its screen is first opened: then a few computer
    // players join.
    bool isNew = false;
};
struct Guilds {
    std::map<int, Guild> all; // by id
    // The highest id so far. A new guild never gets the id of a disbanded one: clients would show the chat of
    // the old guild in it.
    int lastId = 0;
    bool filled = false;
};
struct Presence {                  // stored for each account, to show how long a guild member is away
    std::int64_t offlineSince = 0; // when the player last went offline; 0: never
};
std::map<int, Guild>& Corps_All(Caller& caller); // by id; the first call creates the initial guilds
// Returns the name of the guild to which this player or computer player belongs now; empty if he has none.
std::string Corps_NameOf(Caller& caller, std::int64_t actorId);

// Each function creates a message to the client: the list of all guilds, the player's own guild, or the log
// of its events.
CLgcOBuff Corps_List(const std::map<int, Guild>& guilds);
CLgcOBuff Corps_Own(int id, const Guild& guild);
CLgcOBuff Corps_Log(const Guild& guild);
