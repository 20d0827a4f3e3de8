// The game against a server of its own, in one program: when the window closes, both have ended, and nothing is left of
// them. See play.
#include "client/Client.h"
#include "client/Platform/ThirdPartSDK.h"
#include "client/Settings.h"
#include "engine/Director.h"
#include "server/GameServer.h"
#include <cstdlib>
#include <filesystem>
#include <unistd.h>

int main(int count, char** words) {
    GameServer server;
    server.logic.random.source.srand(static_cast<int>(server.logic.clock()));
    Settings.platform = Platform_USECHANNELSDK; // whose stand-in takes every payment
    if (count > 1) Settings.account = words[1];
    const auto folder = std::filesystem::temp_directory_path() / ("nimbus-play." + std::to_string(getpid()));
    std::filesystem::remove_all(folder);
    Settings.writablePath = folder;
    Settings.UpdateServer.Port = server.updatePort;
    Settings.LogicServer[0].Port = server.logicPort;
    Settings.tokenUrl = "http://127.0.0.1:" + std::to_string(server.httpPort) + "/token.php";
    setenv("no_proxy", "127.0.0.1", 1);
    Director::get().report = pollLocalServers;
    const int result = Client_Run();
    std::error_code left;
    std::filesystem::remove_all(folder, left);
    return result;
}
