#include "BadNetwork.h"
#include "client/Battle/BattleScene.h"
#include "client/Session/AccountManage.h"
#include "client/Session/ChannelService.h"
#include "client/Session/ClientSession.h"
#include "client/Session/PlatformManager.h"
#include "client/Session/ThirdPartSDK.h"
#include "ClientStand.h"
#include "engine/Widget.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "ServerTargets.h"
#include "ui/StartScene.h"
#include "ui/UIManager.h"
#include <cstdlib>

namespace {
constexpr double Step = 0.1; // duration of a frame, in seconds

// Taps one of the visible widgets that have a handler.
void tapOne(Harness& game, std::size_t which) {
    std::vector<Node*> all;
    game.scene().visit([&](Node& node) {
        const auto* widget = dynamic_cast<Widget*>(&node);
        if (widget && widget->hasHandler() && node.visibleInTree()) all.push_back(&node);
    });
    if (!all.empty()) game.tap(*all[which % all.size()]);
}

bool tapLogin(Harness& game) { return game.tap("button_conncet") || game.tap("button_enter_game"); }

// True if the player is in the game and the server replies to his requests.
bool isPlaying(ClientStand& stand) {
    if (Net->gameNetClient->getFlag() < 2) return false;
    getHero()->lgcRequestNowTime(1);
    stand.run(5, Step);
    return ClientSession_GetStateId() == ConnectStateType_Play && !Net->gameNetClient->isWaitingForReply() &&
           !UIManager_IsLoaded("Loading") &&
           (BattleScene_isStart() || UIManager_GetCurrentShowLayer() != "Login");
}

// Taps the buttons that are visible, until the player is in the game.
bool getsIntoGame(ClientStand& stand) {
    for (int attempt = 0; attempt < 60; ++attempt) {
        if (Director::get().ended() || isPlaying(stand)) return true;
        const bool tapped =
            tapLogin(stand.game) || stand.game.tap("button_cancel") || stand.game.tap("button_ok");
        if (!tapped) stand.game.tap({20, 20}); // a tap beside some message boxes closes them
        stand.run(20, Step);
    }
    return false;
}
} // namespace

void network(std::span<const std::uint8_t> input) {
    if (input.size() < 2) return;
    const std::string accounts[] = {"1001", "1002", "new"};
    Settings.leadsNewcomers = input[0] % 2;
    Settings.platform = input[0] / 2 % 3;
    ClientStand stand;
    BadNetwork between(stand.server.logicPort);
    Settings.LogicServer[0].Port = between.port;
    NimbusInit();
    StartScene_End();
    UIManager_Show("Login");
    UIManager_UnLoad("Bulletin");
    const std::string account = accounts[input[1] % std::size(accounts)];
    AccountManage->strLoginName = PlatformManager->account = ChannelService->account = account;
    const auto taps = input.subspan(2, std::min<std::size_t>(input.size() - 2, 60));
    between.script = input.subspan(2 + taps.size());
    ThirdPartSDK_Login();
    for (const std::uint8_t tap : taps) {
        stand.run(1 + tap % 8, Step);
        if (tap % 3 != 0 || !tapLogin(stand.game)) tapOne(stand.game, tap / 3);
    }
    between.stopDisturbing();
    if (!getsIntoGame(stand)) std::abort();
}

// Returns the inputs from which the fuzzer starts. They disturb only every tenth message: a login alone takes
// some fifty messages, and would hardly succeed with more disturbances.
std::vector<std::vector<std::uint8_t>> networkSeeds() {
    std::vector<Bytes> seeds;
    for (int start = 0; start < 6; ++start) {
        Bytes seed = {static_cast<std::uint8_t>(start), static_cast<std::uint8_t>(start)};
        for (int tap = 0; tap < 60; ++tap)
            seed.push_back(static_cast<std::uint8_t>(tap * tap * 7 + start * 31));
        for (int message = 0; message < 400; ++message)
            seed.push_back(static_cast<std::uint8_t>(message % 10 == start ? message * 7 : 0));
        seeds.push_back(seed);
    }
    return seeds;
}
