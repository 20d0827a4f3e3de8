// Measures the longest frame while a screen opens for the first time, without the graphics driver's drawing.
// Prints two times: the elapsed time, which other programs can prolong, and the CPU time of the main thread,
// which they hardly change.
//   bench-Opening                     all screens, the slowest last; prints the best of three runs for each
//   bench-Opening SCREEN [ACCOUNT]    one screen, opened once; the default account is "full"
// SCREEN can also be Battle, for a fight. LogoTW, the first picture of all, includes the start of the client, and Login
// includes loading the framework and all tables.
// The next line tells CMake what to link:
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

static double milliseconds(clockid_t clock) {
    timespec now{};
    clock_gettime(clock, &now);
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
    // Finds the longest frame of the next two seconds. Calls `openScreen` within the first frame.
    double elapsed = 0, cpuTime = 0;
    const auto measure = [&](const auto& openScreen) {
        elapsed = cpuTime = 0;
        for (int frame = 0; frame < 60; ++frame) {
            const double began = milliseconds(CLOCK_MONOTONIC),
                         cpuBegan = milliseconds(CLOCK_THREAD_CPUTIME_ID);
            if (frame == 0) openScreen();
            Director::get().step(Harness::Frame);
            app->drawFrame();
            elapsed = std::max(elapsed, milliseconds(CLOCK_MONOTONIC) - began);
            cpuTime = std::max(cpuTime, milliseconds(CLOCK_THREAD_CPUTIME_ID) - cpuBegan);
        }
    };
    findProjectFiles();
    measure(Nimbus_Start);
    if (screen != "LogoTW")
        measure([] {
            NimbusInit();
            StartScene_End();
            UIManager_Show("Login");
        });
    if (screen != "LogoTW" && screen != "Login") {
        const Account player = createAccount(account);
        measure([&] {
            enterAs(player);
            UIManager_Show("Home");
        });
    }
    if (screen == "Battle") {
        measure(startFight);
    } else if (screen != "LogoTW" && screen != "Login" && screen != "Home") {
        giveSample(screen); // not measured, because a server would do part of this work
        measure([&] {
            UIManager_Show(screen);
            UIManager_UnLoad("Loading"); // there is no server whose reply would close it
        });
    }
    fmt::print("{:5.1f} ms {:5.1f} ms  {}\n", elapsed, cpuTime, screen);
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
        std::string best = "?                  " + screen + '\n';
        for (int run = 0; run < 3; ++run) {
            std::FILE* child = popen((words[0] + (" " + screen)).c_str(), "r");
            char line[100] = "";
            if (child && std::fgets(line, sizeof line, child)) best = std::min(best, std::string(line));
            if (child) pclose(child);
        }
        lines.push_back(best);
    }
    std::ranges::sort(lines);
    for (const std::string& line : lines) fmt::print("{}", line);
}
