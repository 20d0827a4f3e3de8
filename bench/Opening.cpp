// What a player feels when a screen opens for the first time: each is opened in processes of its own, and its longest
// frame counts, without the graphics driver's drawing. First stands how long it took, the best of three, since other
// programs make it longer; then the work of the main thread alone, which they hardly change.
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
    // The next two seconds; what opens the screen is part of the first frame.
    double took = 0, worked = 0;
    const auto measure = [&](const auto& opens) {
        took = worked = 0;
        for (int frame = 0; frame < 60; ++frame) {
            const double began = milliseconds(CLOCK_MONOTONIC), idle = milliseconds(CLOCK_THREAD_CPUTIME_ID);
            if (frame == 0) opens();
            Director::get().step(Harness::Frame);
            app->drawFrame();
            took = std::max(took, milliseconds(CLOCK_MONOTONIC) - began);
            worked = std::max(worked, milliseconds(CLOCK_THREAD_CPUTIME_ID) - idle);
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
        const Account player = accountOf(account);
        measure([&] {
            enterAs(player);
            UIManager_Show("Home");
        });
    }
    if (screen == "Battle") {
        measure(startFight);
    } else if (screen != "LogoTW" && screen != "Login" && screen != "Home") {
        giveSample(screen); // with a server's work, which is no part of a frame
        measure([&] {
            UIManager_Show(screen);
            UIManager_UnLoad("Loading"); // nobody answers here
        });
    }
    fmt::print("{:5.1f} ms {:5.1f} ms  {}\n", took, worked, screen);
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
