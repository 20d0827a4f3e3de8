// uses: engine
// A frame's own work, without the driver's time, and what it takes to build a screen.
#include "engine/Action.h"
#include "engine/Figure.h"
#include "engine/Harness.h"
#include "engine/Layout.h"
#include "engine/LayoutPlan.h"
#include "engine/Painter.h"
#include "engine/Sprite.h"
#include "engine/Theme.h"
#include "Frames.h"
#include <benchmark/benchmark.h>

namespace {
const char* const pictures[] = {"Image/common/icon_diamond", "Image/common/frame_a",
                                "Interface/common/card",     "Interface/common/bar_hp",
                                "Interface/common/up",       "Image/SmallCard/card_small_0004"};
} // namespace

// The budget: 2,000 nodes, 200 running actions, 100 labels in under 2 ms and under 20 draw calls.
static void FullScreen(benchmark::State& state) {
    Harness game;
    Harness::findProjectFiles();
    for (int panel = 0; panel < 100; ++panel) {
        const auto box = std::make_shared<Node>();
        const int row = panel / 10;
        box->setPosition(panel % 10 * 113, row * 64);
        game.scene().add(box);
        for (int i = 0; i < 18; ++i) {
            const auto sprite = Sprite::create(pictures[(panel + i) % std::size(pictures)]);
            sprite->setPosition(i * 5, i * 3);
            sprite->setScale(0.3);
            box->add(sprite);
            if (i == 0) sprite->run(act::forever(act::rotateBy(2, 360)));
            if (i == 1)
                sprite->run(act::forever(act::sequence({act::moveBy(1, {9, 0}), act::moveBy(1, {-9, 0})})));
        }
        box->add(Label::create("第" + std::to_string(panel) + "关 云海灯塔", Theme_Text("name")));
    }
    runFrames(state, game);
}
BENCHMARK(FullScreen)->Unit(benchmark::kMillisecond);

// Twelve fighters of 15 to 25 parts, all in motion.
static void Figures(benchmark::State& state) {
    Harness game;
    Harness::findProjectFiles();
    for (int i = 0; i < 12; ++i) {
        const FigurePtr figure = Figure::create(i % 2 ? "hero_01" : "hero_04");
        if (!figure) return state.SkipWithError("the figures are not drawn yet");
        figure->setPosition(90 * i, 100 + i % 3 * 120);
        figure->setAnimation(0, i % 3 ? "idle" : "atk2", true);
        game.scene().add(figure);
    }
    runFrames(state, game);
}
BENCHMARK(Figures)->Unit(benchmark::kMicrosecond);

static void BuildScreen(benchmark::State& state) {
    Harness game;
    Harness::findProjectFiles();
    for (auto _ : state) benchmark::DoNotOptimize(loadLayout("Common/Gallery"));
}
BENCHMARK(BuildScreen)->Unit(benchmark::kMicrosecond);

// From its file, as when it is shown for the first time.
static void ReadScreen(benchmark::State& state) {
    Harness game;
    Harness::findProjectFiles();
    loadLayout("Common/Gallery");
    for (auto _ : state) {
        std::swap(Files.searchPaths[0], Files.searchPaths[1]); // forgets what was read
        benchmark::DoNotOptimize(layoutData("Common/Gallery"));
    }
}
BENCHMARK(ReadScreen)->Unit(benchmark::kMicrosecond);

static void ReadFigure(benchmark::State& state) {
    Harness game;
    Harness::findProjectFiles();
    for (auto _ : state) benchmark::DoNotOptimize(Figure::create("hero_01"));
}
BENCHMARK(ReadFigure)->Unit(benchmark::kMicrosecond);

BENCHMARK_MAIN();
