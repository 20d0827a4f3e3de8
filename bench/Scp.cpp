// Measures loading all design tables, and finding a table row by its key.
// The next line tells CMake what to link:
// uses: game
#include "game/Scp/Scp.h"
#include "core/Files.h"
#include "game/Scp/Rows.h"
#include <benchmark/benchmark.h>

static void LoadAllTables(benchmark::State& state) {
    Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources"};
    for (auto _ : state) benchmark::DoNotOptimize(initcfg());
}
BENCHMARK(LoadAllTables)->Unit(benchmark::kMillisecond);

static void FindASkill(benchmark::State& state) {
    Files.searchPaths = {NIMBUS_SOURCE_DIR "/Resources"};
    initcfg();
    int id = 1001;
    for (auto _ : state) benchmark::DoNotOptimize(findRow<SkillRow>(id = id < 1034 ? id + 1 : 1002));
}
BENCHMARK(FindASkill);

BENCHMARK_MAIN();
