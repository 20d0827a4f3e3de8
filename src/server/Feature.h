// The server's side of a feature is a file of its own, which ends in its record and is named in FeatureList.cpp.
// Lineup.cpp is a whole one.
#pragma once
#include "game/LgcOBuff.h"
#include "server/Account.h"
#include <span>

class LogicServer;

// Who asks for something: the account, and the client that is told. An account that is not in the game has no client
// (0), and what is sent to it goes nowhere.
struct Caller {
    LogicServer& server;
    Account& account;
    int client = 0;

    void send(const CLgcOBuff& message) const;
    // Floats the text of cfg_string, with the value in it, over the client's screen, which then stops waiting.
    void refuse(int stringId, std::string_view value = "") const;
    // Everything that has changed in the account since the client was last told. What the client must know before it
    // reads a reply is told before it; what it works out from the reply by itself is changed and told after it.
    void tell() const;
    std::int64_t now() const;       // seconds since 1970
    int random(int a, int b) const; // both ends included
};

enum class AccountKind { New, Friendly, Strong, Full };

struct ServerFeature {
    // Reads its message to the end and looks at reader.failed() before it changes anything.
    using Request = void (*)(Caller& caller, CLgcIBuff& reader);
    struct Entry {
        int id;
        Request request;
    };
    std::vector<Entry> requests{};           // by their numbers inside the envelope (LgcMsgId)
    std::vector<Entry> outer{};              // by those outside (NetMsgId)
    void (*enter)(Caller& caller) = nullptr; // sends what a client gets when its player enters the game
    void (*tell)(Caller& caller, const Account& told) = nullptr;     // sends what is no longer as it was told
    bool (*give)(Account& account, int itemId, int count) = nullptr; // true for items that this feature keeps
    void (*eachSecond)(Caller& caller) = nullptr;                    // for everybody in the game
    void (*newDay)(Caller& caller) = nullptr;                        // for every account, at midnight
    void (*fill)(Account& account, AccountKind kind) = nullptr;      // what an account begins with
};
std::span<const ServerFeature* const> serverFeatures();
