// All servers that the client connects to, on free ports of loopback: for updates, for checking the login,
// and for the game. They are polled in the thread that created them. By default they accept everything; tests
// change their replies.
#pragma once
#include "core/HttpServer.h"
#include "server/LogicServer.h"
#include "server/UpdateServer.h"

class GameServer {
  public:
    GameServer();
    UpdateServer update;
    LogicServer logic;
    // Checks a platform's login (token.php): accepts any session id and returns it as the user id.
    HttpServer http;
    int updatePort = 0, logicPort = 0, httpPort = 0;
};
