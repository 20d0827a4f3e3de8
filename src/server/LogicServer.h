// The game's own server, as far as running and testing the client needs it: it leads each client through login and
// the creation of an actor into play, and gives its requests to the features (Feature.h). It keeps nothing when it
// ends.
#pragma once
#include "core/MessageServer.h"
#include "core/Random.h"
#include "server/Feature.h"
#include <deque>
#include <vector>

// The one source of chance. What tests put into `next` comes first, as it stands.
struct ServerRandom {
    LgcRandom source;
    std::deque<int> next;
    int operator()(int a, int b); // both ends included
};

// Records that belong to no single account, as those of guilds do, lie here: server.of<Guilds>().
class LogicServer : public States {
  public:
    LogicServer();
    Account& account(const std::string& user);       // accountOf(user) when it is not there yet
    bool knowsName(const std::string& actor);        // somebody is called so
    std::vector<Caller> online();                    // those in the game, for what concerns all of them
    std::vector<Caller> everybody();                 // also who is not there now
    void enter(int client, const std::string& user); // tells a client all about its player, and lets it play

    std::function<std::int64_t()> clock; // seconds since 1970
    ServerRandom random;
    std::vector<int> waitingStates; // shown between login and play, as when many want to enter
    bool refusesNames = false;      // of new actors
    MessageServer net;
    // Over the net, where nobody says otherwise.
    std::function<void(int client, const CLgcOBuff& message)> deliver;

    void switchState(int client, int state); // ConnectStateType
    int lastClient = 0;                      // the connection made last

  private:
    friend struct Caller;
    struct Client {
        std::string user;
        bool inGame = false;
        Account told; // as the client knows it
    };
    void receive(int client, int id, CLgcIBuff& reader);
    void login(int client, CLgcIBuff& reader);
    void createActor(int client, CLgcIBuff& reader);
    void passTime();

    std::map<std::string, Account> accounts; // by user
    std::map<int, Client> clients;           // that have logged in
    std::map<int, ServerFeature::Request> requests, outer;
    std::int64_t today = 0, second = 0;
};

// All that a client is told of this player when it enters, made without a connection.
std::vector<CLgcOBuff> entryOf(Account account);
