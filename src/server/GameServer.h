// Everything that the client speaks to, on free ports of loopback: updates, the check of a platform login, the game.
// It is polled by the thread that made it. Friendly by itself; tests change what it answers.
#pragma once
#include "core/HttpServer.h"
#include "server/LogicServer.h"
#include "server/UpdateServer.h"

class GameServer {
  public:
    GameServer();
    UpdateServer update;
    LogicServer logic;
    HttpServer http; // answers token.php: the session's id is the user's
    int updatePort = 0, logicPort = 0, httpPort = 0;
};
