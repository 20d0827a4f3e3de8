// The game against a server of its own, in one program: when the window closes, both have ended, and nothing is left of
// them. See play. A layout that is saved meanwhile shows in the window within a second.
#include "client/Client.h"
#include "client/Platform/ThirdPartSDK.h"
#include "client/Settings.h"
#include "core/Callback.h"
#include "core/Files.h"
#include "core/Scheduler.h"
#include "engine/Director.h"
#include "server/GameServer.h"
#include "ui/UIManager.h"
#include <cstdlib>
#include <filesystem>
#include <unistd.h>
#include <utility>

namespace fs = std::filesystem;

static fs::file_time_type lastSaved() {
    auto last = fs::file_time_type::min();
    for (const auto& file : fs::recursive_directory_iterator(NIMBUS_SOURCE_DIR "/Resources/Interface"))
        last = std::max(last, file.last_write_time());
    return last;
}

// The screen in front is built anew.
static void showWhatWasSaved() {
    static fs::file_time_type shown = lastSaved();
    static std::int64_t lookedAt = 0;
    constexpr std::int64_t interval = 500'000;
    if (quillo_tick() - lookedAt < interval) return;
    lookedAt = quillo_tick();
    if (const auto saved = lastSaved(); std::exchange(shown, saved) == saved) return;
    Files_Patched();
    const auto front = UIManager_GetCurrentShowLayer();
    if (!front) return;
    UIManager_UnLoad(*front);
    UIManager_Show(*front);
}

int main(int count, char** words) {
    fs::current_path(NIMBUS_SOURCE_DIR); // the resources that nobody draws lie there
    GameServer server;
    server.logic.random.source.srand(static_cast<int>(server.logic.clock()));
    Settings.platform = Platform_USECHANNELSDK; // whose stand-in takes every payment
    if (count > 1) Settings.account = words[1];
    const auto folder = fs::temp_directory_path() / ("nimbus-play." + std::to_string(getpid()));
    fs::remove_all(folder);
    Settings.writablePath = folder;
    Settings.UpdateServer.Port = server.updatePort;
    Settings.LogicServer[0].Port = server.logicPort;
    Settings.tokenUrl = "http://127.0.0.1:" + std::to_string(server.httpPort) + "/token.php";
    setenv("no_proxy", "127.0.0.1", 1);
    Director::get().report = [] {
        pollLocalServers();
        guarded([] { showWhatWasSaved(); });
    };
    const int result = Client_Run();
    std::error_code left;
    fs::remove_all(folder, left);
    return result;
}
