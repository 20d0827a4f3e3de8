// What a player feels when a screen opens for the first time: each is opened once in a process of its own, and its
// longest frame counts, in the thread's own milliseconds without the graphics driver's drawing.
//   bench-Opening [SCREEN [ACCOUNT]]    one of them; without a name all, the longest last
// LogoTW is the first picture of all, Login brings the framework and the tables, Battle is a fight.
// uses: client server
#include "Client.h"
#include "client/Battle/BattleScene.h"
#include "client/ScreenList.h"
#include "engine/App.h"
#include "game/Battle/BattleLineup.h"
#include "game/Scp/Scp.h"
#include "Samples.h"
#include <algorithm>
#include <cstdio>
#include <ctime>
#include <fmt/format.h>

static double worked() {
    timespec now{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return static_cast<double>(now.tv_sec) * 1e3 + static_cast<double>(now.tv_nsec) / 1e6;
}

static void startFight() {
    const auto video = std::make_shared<BattleVideo>();
    video->Init(1, BATTLE_TYPE::Area, BattleVideo_Mode::RandomSeed, 1, 2, BattleLineup_Dummy(41, 1),
                BattleLineup_Dummy(61, 10), {2901, 2902}, {2901, 2902});
    video->SetRandomSeed(1);
    BattleScene_PushSceneWithVideo(video, BATTLEVIDEO_TYPE::OnlyShow);
}

static int openOne(const std::string& screen, const std::string& account) {
    Harness game;
    std::string why;
    const auto app = App::open({.sound = false}, why);
    if (!app) {
        fmt::print(stderr, "{}\n", why);
        return 1;
    }
    // The longest frame of the next two seconds; what opens the screen is part of the first.
    const auto longestAfter = [&](const auto& opens) {
        double longest = 0;
        for (int frame = 0; frame < 60; ++frame) {
            const double began = worked();
            if (frame == 0) opens();
            Director::get().step(Harness::Frame);
            app->drawFrame();
            longest = std::max(longest, worked() - began);
        }
        return longest;
    };
    findProjectFiles();
    double longest = longestAfter(Nimbus_Start);
    if (screen != "LogoTW")
        longest = longestAfter([] {
            NimbusInit();
            StartScene_End();
            UIManager_Show("Login");
        });
    if (screen != "LogoTW" && screen != "Login")
        longest = longestAfter([&] {
            enterAs(accountOf(account));
            UIManager_Show("Home");
        });
    if (screen == "Battle")
        longest = longestAfter(startFight);
    else if (screen != "LogoTW" && screen != "Login" && screen != "Home")
        longest = longestAfter([&] {
            giveSample(screen);
            UIManager_Show(screen);
            UIManager_UnLoad("Loading"); // nobody answers here
        });
    fmt::print("{:5.1f} ms  {}\n", longest, screen);
    std::fflush(stdout);
    std::_Exit(0);
}

int main(int count, char** words) {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    setenv("GALLIUM_NOOP", "1", 0);
    if (count > 1) return openOne(words[1], count > 2 ? words[2] : "full");
    Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources"};
    initcfg();
    std::vector<std::string> lines, screens{"Battle"};
    for (const CfgRow& row : GetCfg(cfg_interface)->rows())
        if (findScreen(row.getText("Name"))) screens.push_back(row.getText("Name"));
    for (const std::string& screen : screens) {
        std::FILE* child = popen((words[0] + (" " + screen)).c_str(), "r");
        char line[100] = "";
        lines.push_back(child && std::fgets(line, sizeof line, child) ? line : "  ?    " + screen + "\n");
        if (child) pclose(child);
    }
    std::ranges::sort(lines);
    for (const std::string& line : lines) fmt::print("{}", line);
}
