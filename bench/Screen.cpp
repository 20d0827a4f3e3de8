// A screen of a player: the work of a frame, and the memory above that of an empty window.
//   bench-Screen [SCREEN [ACCOUNT]]    the home hub of 1001, or bench-Screen HeroList full
//   bench-Screen MapMain,Lineup full   visits them one after the other: what they hold together, and a frame of the last
// uses: client server
#include "client/Common/Nimbus.h"
#include "client/Common/Settings.h"
#include "client/Common/StartScene.h"
#include "client/Common/UIManager.h"
#include "client/EnterAs.h"
#include "core/Log.h"
#include "core/Text.h"
#include "engine/App.h"
#include "engine/Harness.h"
#include "engine/Painter.h"
#include "engine/Texture.h"
#include "Frames.h"
#include <benchmark/benchmark.h>
#include <filesystem>
#include <fstream>
#include <unistd.h>

static std::vector<std::string> screens = {"Home"};
static std::string account = "1001";

static void openScreen() {
    Log.toConsole = false;
    Harness::findProjectFiles();
    Settings.writablePath = std::filesystem::temp_directory_path() / "nimbus-bench";
    Nimbus_Start();
    NimbusInit();
    StartScene_End();
    enterAs(accountOf(account));
    UIManager_Show("Home");
}

static void ScreenFrame(benchmark::State& state) {
    Harness game;
    openScreen();
    for (const std::string& screen : screens) UIManager_Show(screen);
    game.run(2);
    runFrames(state, game);
    Nimbus_End();
}
BENCHMARK(ScreenFrame)->Unit(benchmark::kMillisecond);

static double megabytes() {
    std::ifstream file("/proc/self/statm");
    double all = 0, resident = 0;
    file >> all >> resident;
    return resident * static_cast<double>(sysconf(_SC_PAGESIZE)) / (1 << 20);
}

// Drawn in software, so that textures count, and so does what the driver needs for its first picture.
static void ScreenMemory(benchmark::State& state) {
    Harness game;
    std::string why;
    const auto app = App::open({.sound = false}, why);
    if (!app) return state.SkipWithError(why.c_str());
    app->drawFrame();
    const double before = megabytes();
    openScreen();
    for (auto _ : state)
        for (const std::string& screen : screens) {
            UIManager_Show(screen);
            for (int frame = 0; frame < 60; ++frame) {
                game.step();
                app->drawFrame();
                readScreen(1, 1); // waits until it is drawn
            }
            if (&screen != &screens.back()) UIManager_Hide(screen);
        }
    state.counters["MB"] = megabytes() - before;
    Nimbus_End();
}
BENCHMARK(ScreenMemory)->Unit(benchmark::kMillisecond)->Iterations(1);

int main(int count, char** words) {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    benchmark::Initialize(&count, words);
    if (count > 1) screens = splitText(words[1], ",");
    if (count > 2) account = words[2];
    benchmark::RunSpecifiedBenchmarks();
}
