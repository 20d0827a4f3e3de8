// The program that ./play starts: runs the game and a local server together. At the end it removes the files
// that the game has saved. While it runs, the screen in front is reloaded within a second after a layout file
// was edited.
#include "client/Client.h"
#include "client/Session/Settings.h"
#include "client/Session/ThirdPartSDK.h"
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

// Rebuilds the screen in front if a layout file was saved.
static void reloadIfSaved() {
    static fs::file_time_type shownVersion = lastSaved();
    static std::int64_t lastCheckAt = 0;
    constexpr std::int64_t interval = 500'000;
    if (quillo_tick() - lastCheckAt < interval) return;
    lastCheckAt = quillo_tick();
    if (const auto savedVersion = lastSaved(); std::exchange(shownVersion, savedVersion) == savedVersion)
        return;
    Files_Patched();
    const auto front = UIManager_GetCurrentShowLayer();
    if (!front) return;
    UIManager_UnLoad(*front);
    UIManager_Show(*front);
}

int main(int count, char** words) {
    fs::current_path(NIMBUS_SOURCE_DIR); // for the files in Resources
    GameServer server;
    server.logic.random.source.srand(static_cast<int>(server.logic.clock()));
    Settings.platform = Platform_USECHANNELSDK; // the stub of an app store, which accepts every payment
    if (count > 1) Settings.account = words[1];
    const auto folder = fs::temp_directory_path() / ("nimbus-play." + std::to_string(getpid()));
    fs::remove_all(folder);
    Settings.writablePath = folder;
    Settings.UpdateServer.Port = server.updatePort;
    Settings.LogicServer[0].Port = server.logicPort;
    Settings.tokenUrl = "http://127.0.0.1:" + std::to_string(server.httpPort) + "/token.php";
    setenv("no_proxy", "127.0.0.1", 1);
    Director::get().frameCallback = [] {
        pollLocalServers();
        guarded([] { reloadIfSaved(); });
    };
    const int result = Client_Run();
    std::error_code left;
    fs::remove_all(folder, left);
    return result;
}
