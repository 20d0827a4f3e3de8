#include "server/GameServer.h"
#include "core/Json.h"

GameServer::GameServer() {
    http.onGet = [](const std::string& path, const std::map<std::string, std::string>& query) {
        const auto session = query.find("sessionid");
        if (path != "/token.php" || session == query.end()) return HttpReply{404, ""};
        const Json reply = {{"ret", 1}, {"userid", session->second}, {"pid", 1}, {"t", 0}, {"hash", ""}};
        return HttpReply{200, "ok|" + writeJson(reply)};
    };
    updatePort = update.net.listen();
    logicPort = logic.net.listen();
    httpPort = http.listen();
}
