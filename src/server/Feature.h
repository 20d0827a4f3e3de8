// What the local server needs to know of each feature. A feature has a file of its own that ends with its
// ServerFeature record and is registered in FeatureList.cpp. Lineup.cpp is a complete, small example.
#pragma once
#include "game/LgcOBuff.h"
#include "server/Account.h"
#include <span>

class LogicServer;

// The account that a request or an event is about, and the connection to its client. `client` is 0 for an
// account that is offline; messages to it are dropped.
struct Caller {
    LogicServer& server;
    Account& account;
    int client = 0;

    void send(const CLgcOBuff& message) const;
    // Refuses a request: the client shows a text of cfg_string, with `value` filled in, as a floating text,
    // and stops waiting for a reply.
    void refuse(int stringId, std::string_view value = "") const;
    // Sends everything in the account that has changed since the last call. Usually called before a reply,
    // because the client needs the new values to handle it. But some replies make the client itself raise a
    // value, such as a skill's level. Raise it in the account only after this call, or the client raises it
    // twice; then send the reply and call sendChanges() again.
    void sendChanges() const;
    std::int64_t now() const;       // seconds since 1970
    int random(int a, int b) const; // a random number from a to b, both included
};

enum class AccountKind { New, Played, Strong, Full }; // a new player, and the three sample accounts

struct ServerFeature {
    // Handles a request. It must read the whole message and check reader.failed() before it changes anything.
    using Request = void (*)(Caller& caller, CLgcIBuff& reader);
    struct Entry {
        int id;
        Request request;
    };
    std::vector<Entry> requests{};           // requests that arrive inside an envelope message, by LgcMsgId
    std::vector<Entry> outer{};              // requests that are messages of their own, by NetMsgId
    void (*enter)(Caller& caller) = nullptr; // sends the feature's data when a player enters the game
    // Sends what has changed since `lastSent`, the account as the client knows it.
    void (*sendChanges)(Caller& caller, const Account& lastSent) = nullptr;
    // Stores an item that belongs to this feature; returns false for all other items.
    bool (*give)(Account& account, int itemId, int count) = nullptr;
    void (*eachSecond)(Caller& caller) = nullptr; // called for each player who is online
    void (*newDay)(Caller& caller) = nullptr; // called at midnight for every account, also if it is offline
    void (*fill)(Account& account, AccountKind kind) = nullptr; // sets the initial data of an account
};
std::span<const ServerFeature* const> serverFeatures();
