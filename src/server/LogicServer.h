// The game's own server, as far as running and testing the client needs it: it leads each client through login and
// the creation of an actor into play. It keeps nothing when it ends.
#pragma once
#include "core/MessageServer.h"
#include "server/Account.h"
#include <vector>

class LogicServer {
  public:
    LogicServer();
    std::map<std::string, Account> accounts; // by user id; anybody else is a new player
    std::vector<int> waitingStates;          // shown between login and play, as when many want to enter
    bool refusesNames = false;               // of new actors
    MessageServer net;

    void switchState(int client, int state); // ConnectStateType
    int lastClient = 0;                      // the connection made last

  private:
    void login(int client, CLgcIBuff& reader);
    void createActor(int client, CLgcIBuff& reader);
    void saveLineup(int client, CLgcIBuff& reader);
    void enter(int client, const Account& account);
    std::map<int, std::string> userIds; // of the clients that have logged in
};
