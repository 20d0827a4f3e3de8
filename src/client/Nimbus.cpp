#include "client/Nimbus.h"
#include "client/Battle/BattleScene.h"
#include "client/EventEngineHandlers.h"
#include "client/ScreenList.h"
#include "client/Session/NetUpdate.h"
#include "client/Session/Patches.h"
#include "client/Session/Settings.h"
#include "client/Session/ThirdPartSDK.h"
#include "client/Session/UserInfo.h"
#include "core/Callback.h"
#include "core/Files.h"
#include "core/Log.h"
#include "core/Packet.h"
#include "core/Random.h"
#include "engine/Director.h"
#include "game/Battle/BattleLogic.h"
#include "game/Entity/EntityManager.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "ui/AccountState.h"
#include "ui/AudioManager.h"
#include "ui/EventEngine.h"
#include "ui/Global.h"
#include "ui/Screen.h"
#include "ui/SkeletonManager.h"
#include "ui/StartScene.h"
#include <cstdio>
#include <utility>

// Sets the search paths of the installed files. Patches_Use() later puts the paths of a downloaded patch
// before them, so that its files replace the installed ones.
static void findResources() {
    if (!Files_SetWritablePath(Settings.writablePath, {"SaveData", "Nimbus"}))
        Log_PrintError("Nothing can be saved: this folder is not writable:", Files.writablePath);
    Nimbus.writablePath = Files.writablePath;
    Nimbus.packagedPaths = Files.searchPaths;
    std::vector<std::string> folders = {Files.writablePath};
    folders.insert(folders.end(), Files.searchPaths.begin(), Files.searchPaths.end());
    // ./play starts the game in the project's folder, whose Resources aren't installed.
    for (const char* folder : {"Resources/Interface", "Resources"}) folders.emplace_back(folder);
    Files_SetSearchPaths(std::move(folders));
}

// Writes an error to the console, and to the log file if that is on, whatever the log level is.
static void reportToLog(const std::string& message, const std::string& callStack) {
    const std::string line(40, '-');
    const std::string records[] = {line, "LGC ERROR: " + message, callStack, line};
    for (const std::string& record : records)
        if (Log.toConsole) std::puts(record.c_str());
    for (const std::string& record : records) Log_WriteFile(record);
    ++Log.errors;
}

// Returns the path of a new log file. Its name contains the user who logged in last.
static std::string logFileName() {
    UserInfo_Read();
    const std::string user = userFileName(g_saveUserInfo.UserName);
    const std::int64_t now = Director::get().scheduler().clocks().wall();
    return Nimbus.writablePath + "SaveData/Nimbus_" + user + (user.empty() ? "" : "_") +
           timeText("%Y%m%d_%H%M%S", now) + ".html";
}

void Nimbus_Start() {
    Nimbus_End();
    Nimbus_SetCallbacks();
    Global.CloseGuide = !Settings.leadsNewcomers;
    findResources();
    setErrorHandler(reportToLog);
    seedRandom(static_cast<std::uint64_t>(Director::get().scheduler().clocks().wall()));
    Director::get().setFrameInterval(1.0 / 30);
    Log_Init(LogLevel_Info, false, logFileName()); // false: writes no log file
    CLgcOBuff::setDigestKey(Settings.loginKey);
    NetUpdate_MsgFunctionInit();
    Nimbus.gameVersion = Patches_Version();
    Patches_Unlock();
    ThirdPartSDK_Init(Settings.platform);
    setCryptFlag(0);
    StartScene_Start();
}

void Nimbus_SetCallbacks() {
    if (!screenCode) screenCode = findScreen; // a test may have set its own
    EventEngine_Default = EventEngine_OnEvent;
    ScreenMoment_Listener = EventEngine_OnScreen;
    SessionMoment_Listener = EventEngine_OnSession;
    SkeletonManager_Needed = [] {
        return hasPlayer() ? std::optional(getHero()->getLineupPart()->findLevelCardAllNames())
                           : std::nullopt;
    };
}

void Nimbus_End() {
    BattleScene_PopScene();
    KillAllTimer();
    StartScene_Clean();
    for (const auto& loaded : UIManager.LayerManager) releaseScreenLayer(loaded.second.layer);
    UIManager = {};
    EventEngine = {};
    EntityManager = {};
    AudioManager = {};
    Global = {};
    g_saveUserInfo = {};
    resetStates(Lifetime::Account);
    resetStates(Lifetime::Run);
    BattleLogic->ShowFlag = false;
    if (!Nimbus.packagedPaths.empty()) Files_SetSearchPaths(Nimbus.packagedPaths);
    Nimbus = {};
}
