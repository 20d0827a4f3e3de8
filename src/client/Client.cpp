#include "client/Client.h"
#include "client/Nimbus.h"
#include "client/Session/Settings.h"
#include "core/Files.h"
#include "engine/App.h"
#include <cstdio>

int Client_Run() {
    // Writes each line of the log immediately, so that a log redirected to a file can be followed, and is
    // complete after a crash.
    std::setvbuf(stdout, nullptr, _IOLBF, BUFSIZ);
    const std::string mistakes = Settings_Read(App::programFolder() + "Settings.json");
    if (!mistakes.empty()) {
        std::fputs(mistakes.c_str(), stderr);
        return 1;
    }
    std::string error;
    const auto app = App::open({}, error);
    if (!app) {
        std::fprintf(stderr, "%s\n", error.c_str());
        return 1;
    }
    const std::string packaged = App::programFolder() + "Resources";
    Files.searchPaths = {packaged + "/Interface", packaged};
    if (Settings.writablePath.empty()) Settings.writablePath = App::writableFolder();
    Nimbus_Start();
    app->run();
    Nimbus_End();
    return 0;
}
