/*
 * Starts the game's run and ends it. The start sets up search paths, error reports, frame rate,
 * random numbers and log before it opens the start scene; the end releases the screen layers and
 * puts the shared records back to their defaults.
 */
#include "client/Common/Nimbus.h"
#include "client/Common/AccountState.h"
#include "client/Common/AudioManager.h"
#include "client/Common/EventEngine.h"
#include "client/Common/Global.h"
#include "client/Common/Screen.h"
#include "client/Common/StartScene.h"
#include "core/Callback.h"
#include "core/Files.h"
#include "core/Log.h"
#include "core/Random.h"
#include "engine/Director.h"
#include "game/Scp/Scp.h"

NimbusState Nimbus;

// What was downloaded shadows what was installed.
static void searchPatchesFirst() {
    Nimbus.writablePath = Files.writablePath;
    const std::string patches = Files.writablePath + "/Nimbus/ResourcesEncode";
    const std::vector<std::string> first = {patches + "/Interface", patches, Files.writablePath,
                                            "Resources/Interface", "Resources"};
    // Paths set earlier, such as those from Client_Run, stay behind these and are searched last.
    Files.searchPaths.insert(Files.searchPaths.begin(), first.begin(), first.end());
}

static void reportToLog(const std::string& message, const std::string& callStack) {
    const std::string line(40, '-');
    for (const std::string& record : {line, "LGC ERROR: " + message + "\n", callStack, line})
        Log_Print(LogLevel_Emphasis, record);
}

void Nimbus_Start() {
    // Clears what an earlier run left. It has to come before searchPatchesFirst, which fills in
    // Nimbus.writablePath, because Nimbus_End empties that record.
    Nimbus_End();
    searchPatchesFirst();
    setErrorHandler(reportToLog);
    Director::get().setFrameInterval(1.0 / 30);
    seedRandom(static_cast<std::uint64_t>(Director::get().scheduler().clocks().wall()));
    Log_Init(LogLevel_Info, false, Log.FileName);
    setCryptFlag(0);
    StartScene_Start();
}

void NimbusInit() { initcfg(); }

void Nimbus_End() {
    // Must come before UIManager is reset, which empties the list of layers to release.
    for (const auto& loaded : UIManager.LayerManager) releaseScreenLayer(loaded.second.layer);
    UIManager = {};
    EventEngine = {};
    AudioManager = {};
    Global = {};
    resetStates(Lifetime::Account);
    resetStates(Lifetime::Run);
    Nimbus = {};
}
