// Measures frames of the bag, a recipe and a shop, for a player who owns every item, while the lists scroll.
// The next line tells CMake what to link:
// uses: client server
#include "Client.h"
#include "client/Shop/Shop.h"
#include "client/Skep/ItemCompose.h"
#include "client/Skep/Skep.h"
#include "Frames.h"
#include "ui/Screen.h"
#include <benchmark/benchmark.h>

static void BagWhileItScrolls(benchmark::State& state, int sortType) {
    Harness game;
    enterGame("full");
    UIManager_Show("Skep");
    Skep_InitCurItem(sortType);
    Skep_CerternItemShow();
    game.run(2);
    keepScrolling(*find<ScrollView>(UIManager_LoadLayer("Skep"), "scv_items"));
    runFrames(state, game);
    Nimbus_End();
}
BENCHMARK_CAPTURE(BagWhileItScrolls, items, SortType_All)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(BagWhileItScrolls, pieces, SortType_Equip)->Unit(benchmark::kMillisecond);

static void Recipe(benchmark::State& state) {
    Harness game;
    enterGame("full");
    UIManager_Show("Skep");
    ItemCompose_SetCurItem(5301, 0, 0);
    UIManager_Show("ItemCompose");
    game.tap("Button_ComposeFormula");
    game.run(2);
    runFrames(state, game);
    Nimbus_End();
}
BENCHMARK(Recipe)->Unit(benchmark::kMillisecond);

static void ShopWhileItScrolls(benchmark::State& state) {
    Harness game;
    enterGame("full");
    Shop_SetCurrentShop(ShopType_Mystery);
    UIManager_Show("Shop");
    game.run(1);
    UIManager_Hide("MsgBoxEx"); // the shop's offer to buy items from the player
    game.run(1);
    keepScrolling(*find<ScrollView>(UIManager_LoadLayer("Shop"), "scv_goods"));
    runFrames(state, game);
    Nimbus_End();
}
BENCHMARK(ShopWhileItScrolls)->Unit(benchmark::kMillisecond);

// Measures what the shop does after each reply of the server: it rebuilds the whole list of goods.
static void AnswerInTheShop(benchmark::State& state) {
    Harness game;
    enterGame("full");
    Shop_SetCurrentShop(ShopType_Mystery);
    UIManager_Show("Shop");
    game.run(2);
    for (auto _ : state) Shop_Refresh();
    Nimbus_End();
}
BENCHMARK(AnswerInTheShop)->Unit(benchmark::kMillisecond);

BENCHMARK_MAIN();
