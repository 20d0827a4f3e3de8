// Measures a frame of the recharge, VIP, growth fund and sign-in screens while their lists scroll.
// The next line tells CMake what to link:
// uses: client server
#include "Client.h"
#include "Frames.h"
#include "ui/Screen.h"
#include <benchmark/benchmark.h>

static void ListWhileItScrolls(benchmark::State& state, const char* screen, const char* list) {
    Harness game;
    enterGame("1001");
    UIManager_Show(screen);
    game.run(2);
    keepScrolling(*find<ScrollView>(UIManager_LoadLayer(screen), list));
    runFrames(state, game);
    Nimbus_End();
}
BENCHMARK_CAPTURE(ListWhileItScrolls, products, "ChargeMain", "list_products")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(ListWhileItScrolls, privileges, "VipMain", "pages_vip")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(ListWhileItScrolls, fund, "Growth", "list_tiers")->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(ListWhileItScrolls, calendar, "SignIn", "ScrollView_daySign")
    ->Unit(benchmark::kMillisecond);

BENCHMARK_MAIN();
