// What the screens about heroes cost: a frame of each while something goes on, and all hints for the hub's red dot.
// uses: client server
#include "Client.h"
#include "client/Common/Screen.h"
#include "client/HeroUI/HeroUI.h"
#include "client/SummonUI/SummonRS.h"
#include "Frames.h"
#include <benchmark/benchmark.h>

static void ListWhileItScrolls(benchmark::State& state) {
    Harness game;
    enterGame("1001");
    UIManager_Show("HeroList");
    game.run(2);
    const auto list = find<ScrollView>(UIManager_LoadLayer("HeroList"), "scv_heroes");
    bool down = false;
    const auto turn = [&] { list->scrollToPercent((down = !down) ? 100 : 0, 2); };
    list->onFrame([&, passed = 2.0](double seconds) mutable {
        if ((passed += seconds) < 2) return;
        passed = 0;
        turn();
    });
    runFrames(state, game);
    Nimbus_End();
}
BENCHMARK(ListWhileItScrolls)->Unit(benchmark::kMillisecond);

static void OneHero(benchmark::State& state) {
    Harness game;
    enterGame("1001");
    HeroUI_SetHeroGuidAndIndex(15, 1, HeroUIPanel_Hero);
    UIManager_Show("HeroUI");
    game.run(2);
    runFrames(state, game);
    Nimbus_End();
}
BENCHMARK(OneHero)->Unit(benchmark::kMillisecond);

static void TenResults(benchmark::State& state) {
    Harness game;
    enterGame("1001");
    SummonRS_SetSummonResult({.type = 2, .ten = true, .items = std::vector<ItemCount>(10, {5201, 2})});
    game.run(5);
    runFrames(state, game);
    Nimbus_End();
}
BENCHMARK(TenResults)->Unit(benchmark::kMillisecond);

static void HintsOfAllHeroes(benchmark::State& state) {
    Harness game;
    enterGame("full"); // nothing is left to do: every one of them is looked at
    const auto reminds = screenCode("HeroList")->reminds;
    for (auto _ : state) benchmark::DoNotOptimize(reminds());
    Nimbus_End();
}
BENCHMARK(HintsOfAllHeroes)->Unit(benchmark::kMicrosecond);

BENCHMARK_MAIN();
