// The local game server, for ./play and the tests. Leads each client through login and the creation of a
// character into the game, and passes its requests to the features (Feature.h). Nothing is saved when the
// server ends.
#pragma once
#include "core/MessageServer.h"
#include "core/Random.h"
#include "server/Feature.h"
#include <deque>
#include <vector>

// The server's only source of random numbers. Values that a test puts into `next` are returned first.
struct ServerRandom {
    LgcRandom source;
    std::deque<int> next;
    int operator()(int a, int b); // both ends included
};

// Handles the connections and requests of all clients. Also stores what belongs to no single account, such as
// the guilds: server.of<Guilds>().
class LogicServer : public States {
  public:
    LogicServer();
    Account& account(const std::string& user);       // creates it with createAccount(user) if it is missing
    bool knowsName(const std::string& actor);        // whether a player has this name
    std::vector<Caller> online();                    // only players in the game, not those who still log in
    std::vector<Caller> allAccounts();               // all accounts, also those that are offline
    void enter(int client, const std::string& user); // sends a client its player's data and starts the game

    std::function<std::int64_t()> clock; // seconds since 1970
    ServerRandom random;
    // For tests: the states (ConnectStateType) into which the server puts a client between the login and the
    // game, such as waiting in a queue.
    std::vector<int> waitingStates;
    bool refusesNames = false; // rejects the name of every new character
    MessageServer net;
    // Sends a message to a client. Uses `net` by default; messagesOnEnter() collects the messages instead.
    std::function<void(int client, const CLgcOBuff& message)> deliver;

    void switchState(int client, int state); // tells a client to change to a ConnectStateType
    int lastClient = 0;                      // the newest connection

  private:
    friend struct Caller;
    struct Client {
        std::string user;
        bool inGame = false;
        Account lastSent; // the account as the client knows it
    };
    void receive(int client, int id, CLgcIBuff& reader);
    void login(int client, CLgcIBuff& reader);
    void createActor(int client, CLgcIBuff& reader);
    void passTime();

    std::map<std::string, Account> accounts; // by user name
    int lastActorId = 100;                   // of the newest player; the sample accounts have 1 to 3
    std::map<int, Client> clients;           // by connection; added at the login
    std::map<int, ServerFeature::Request> requests, outer;
    // In seconds since 1970: `lastPassTime` is when passTime() last ran, `lastDay` the start of that day.
    std::int64_t lastDay = 0, lastPassTime = 0;
};

// Returns all messages that a client gets when this player enters the game. Needs no connection.
std::vector<CLgcOBuff> messagesOnEnter(Account account);
