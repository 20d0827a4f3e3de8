// The game against a server of its own, in one program: when the window closes, both have ended.
#include "client/Client.h"
#include "client/Common/Settings.h"
#include "engine/Director.h"
#include "server/GameServer.h"
#include <cstdlib>

int main() {
    GameServer server;
    Settings.UpdateServer.Port = server.updatePort;
    Settings.LogicServer[0].Port = server.logicPort;
    Settings.tokenUrl = "http://127.0.0.1:" + std::to_string(server.httpPort) + "/token.php";
    setenv("no_proxy", "127.0.0.1", 1);
    Director::get().report = pollLocalServers;
    return Client_Run();
}
