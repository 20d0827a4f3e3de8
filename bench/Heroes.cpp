// Measures a frame of each hero screen while something moves in it. Also measures the search for heroes who can be
// improved, on which the red dot on the home screen depends.
// The next line tells CMake what to link:
// uses: client server
#include "Client.h"
#include "client/HeroUI/HeroHints.h"
#include "client/HeroUI/HeroUI.h"
#include "client/SummonUI/SummonRS.h"
#include "Frames.h"
#include "game/Entity/Growth.h"
#include "game/Scp/Scp.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/SkepPart.h"
#include "ui/Screen.h"
#include <benchmark/benchmark.h>
#include <set>

static void ListWhileItScrolls(benchmark::State& state) {
    Harness game;
    enterGame("1001");
    UIManager_Show("HeroList");
    game.run(2);
    keepScrolling(*find<ScrollView>(UIManager_LoadLayer("HeroList"), "scv_heroes"));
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

// Finds out which heroes can be improved, in the slowest case: the bag has one of every item except the materials
// for the heroes' next advance level, so all recipes for these materials are searched.
static void HintsOfAllHeroes(benchmark::State& state) {
    constexpr int stage = 3;
    Harness game;
    enterGame("full");
    SkepPart& bag = *getHero()->getSkepPart();
    const auto& cards = getHero()->getCardPart()->getCards();
    std::set<int> wanted;
    for (const CardPtr& card : cards) {
        card->setInt(Card_AdvanceLevel, stage);
        for (int slot = 1; slot <= 5; ++slot)
            if (const auto seal = Growth_Seal(*card->getHeroEntry(), stage, slot))
                wanted.insert(seal->material);
    }
    bag.clearItemArray();
    for (const CfgRow& row : GetCfg(cfg_leechdom)->rows())
        if (const int id = row.getInt("Id"); !wanted.contains(id))
            bag.addToItemArray({.itemId = id, .num = 1});
    for (auto _ : state)
        for (const CardPtr& card : cards) benchmark::DoNotOptimize(HeroHints_Of(*card));
    Nimbus_End();
}
BENCHMARK(HintsOfAllHeroes)->Unit(benchmark::kMicrosecond);

BENCHMARK_MAIN();
