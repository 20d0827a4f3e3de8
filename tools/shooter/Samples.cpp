#include "Samples.h"
#include "client/Session/ClientSession.h"
#include "player/EntityClient.h"
#include "server/LogicServer.h"
#include <map>

static auto& samples() {
    static std::map<std::string_view, void (*)()> all;
    return all;
}

Sample::Sample(std::string_view screen, void (*give)()) { samples()[screen] = give; }

void giveSample(std::string_view screen) {
    if (const auto found = samples().find(screen); found != samples().end()) found->second();
}

void askServer(int request, const std::function<void(Caller& caller)>& before) {
    if (askRealServer) return askRealServer(request, before);
    const auto player = getHero();
    static constexpr const char* users[] = {"new", "1001", "1002", "full"};
    const int actor = player->getActorId();
    Account account = createAccount(users[actor <= 3 ? actor : 0]);
    account.actorId = actor;
    LogicServer server;
    server.deliver = [](int, const CLgcOBuff& message) {
        CLgcIBuff reader(message.payload());
        ClientSession_OnReceived(message.id(), reader, message.payload().size());
    };
    Caller caller{server, account, 1};
    if (before) before(caller);
    for (const ServerFeature* feature : serverFeatures())
        for (const auto& [id, serve] : feature->requests)
            if (CLgcIBuff nothing; id == request) serve(caller, nothing);
}
