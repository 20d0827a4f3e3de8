// Measures how fast a server simulates arena battles, without graphics: computer players against each other,
// with six heroes on each side.
// The next line tells CMake what to link; "fights" optimizes the program for fast battles:
// uses: game fights
#include "core/Files.h"
#include "core/Log.h"
#include "game/Battle/BattleLineup.h"
#include "game/Battle/BattleLogic.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Scp.h"
#include <benchmark/benchmark.h>

namespace {
std::vector<std::shared_ptr<BattleVideo>> records() {
    Global_IsServer = true;
    Log.toConsole = false;
    Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources"};
    initcfg();
    std::vector<std::shared_ptr<BattleVideo>> all;
    for (int i = 0; i < 100; ++i) {
        auto& video = *all.emplace_back(std::make_shared<BattleVideo>());
        video.Init(i, BATTLE_TYPE::Area, BattleVideo_Mode::RandomSeed, 0, 0, BattleLineup_Dummy(1 + i * 9, 1),
                   BattleLineup_Dummy(6 + i * 9, 10), {2901, 2905, 0}, {2903, 2906, 0});
        video.SetRandomSeed(i);
    }
    return all;
}

struct TurnCounter : BattleViewHooks {
    double steps = 0, turns = 0;
    void BattleScene_SetTime(double) override {
        const auto [own, enemies] = HeroController_GetOnBattleNum();
        ++steps;
        turns += own + enemies;
    }
};
} // namespace

static void SixAgainstSix(benchmark::State& state) {
    const auto videos = records();
    TurnCounter counter;
    BattleLogic_SetViewHooks(&counter);
    std::size_t next = 0;
    for (auto _ : state) {
        BattleLogic_SetVideo(videos[next++ % videos.size()]);
        benchmark::DoNotOptimize(BattleLogic_Start());
    }
    BattleLogic_SetViewHooks(nullptr);
    using benchmark::Counter;
    state.counters["battles"] = Counter(static_cast<double>(state.iterations()), Counter::kIsRate);
    state.counters["steps"] = Counter(counter.steps, Counter::kAvgIterations);
    state.counters["turn"] = Counter(counter.turns, Counter::kIsRate | Counter::kInvert);
}
BENCHMARK(SixAgainstSix)->Unit(benchmark::kMicrosecond);

BENCHMARK_MAIN();
