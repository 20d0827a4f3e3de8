// Shows a whole battle, six against six, and measures the CPU time of its frames, the longest frame, and how much
// more memory the home screen and the battle need than an empty window.
//   bench-Fight 2272x1280   measures the memory on a larger display
// The next line tells CMake what to link:
// uses: client server
#include "Client.h"
#include "client/Battle/BattleScene.h"
#include "engine/App.h"
#include "engine/Painter.h"
#include "engine/Texture.h"
#include "game/Battle/BattleLineup.h"
#include <benchmark/benchmark.h>
#include <cstdio>
#include <ctime>

static AppOptions window{.sound = false};

// Returns the CPU time of this thread in milliseconds, which doesn't depend on other programs.
static double cpuMilliseconds() {
    timespec now{};
    clock_gettime(CLOCK_THREAD_CPUTIME_ID, &now);
    return static_cast<double>(now.tv_sec) * 1e3 + static_cast<double>(now.tv_nsec) / 1e6;
}

static void startFight(int number) {
    const auto video = std::make_shared<BattleVideo>();
    video->Init(1, BATTLE_TYPE::Area, BattleVideo_Mode::RandomSeed, 1, 2, BattleLineup_Dummy(40 + number, 1),
                BattleLineup_Dummy(60 + number, 10), {2901, 2902}, {2901, 2902});
    video->SetRandomSeed(number);
    BattleScene_PushSceneWithVideo(video, BATTLEVIDEO_TYPE::OnlyShow);
}

static void FightFrames(benchmark::State& state) {
    Harness game;
    enterGame("1001");
    game.run(1);
    const auto painter = makeCountingPainter();
    const auto drawFrame = [&] {
        Director::get().step(Harness::Frame);
        beginFrame(*painter, {});
        Director::get().draw(*painter);
        return endFrame(*painter).drawCalls;
    };
    drawFrame(); // loads the home screen first, so that the loading isn't measured
    double longest = 0, total = 0;
    int frames = 0, drawCalls = 0, number = 0;
    for (auto _ : state) {
        double began = cpuMilliseconds();
        startFight(++number);
        state.counters["start ms"] = cpuMilliseconds() - began;
        while (BattleScene_isStart()) {
            began = cpuMilliseconds();
            drawCalls = std::max(drawCalls, drawFrame());
            const double took = cpuMilliseconds() - began;
            longest = std::max(longest, took);
            total += took;
            ++frames;
        }
    }
    state.counters["frame ms"] = total / frames;
    state.counters["longest ms"] = longest;
    state.counters["draw calls"] = drawCalls;
    Nimbus_End();
}
BENCHMARK(FightFrames)->Unit(benchmark::kMillisecond)->Iterations(5);

static void FightMemory(benchmark::State& state) {
    Harness game;
    std::string why;
    const auto app = App::open(window, why);
    if (!app) return state.SkipWithError(why.c_str());
    const double before = megabytesOfEmptyWindow(*app);
    enterGame("1001");
    for (auto _ : state) {
        const auto run = [&](int frames) {
            for (int frame = 0; frame < frames; ++frame) {
                game.step();
                app->drawFrame();
                readScreen(1, 1); // waits until the frame is drawn
            }
        };
        run(60);
        startFight(1);
        run(600);
    }
    state.counters["MB"] = megabytes() - before;
    Nimbus_End();
}
BENCHMARK(FightMemory)->Unit(benchmark::kMillisecond)->Iterations(1);

int main(int count, char** words) {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    benchmark::Initialize(&count, words);
    if (count > 1) std::sscanf(words[1], "%dx%d", &window.width, &window.height);
    benchmark::RunSpecifiedBenchmarks();
}
