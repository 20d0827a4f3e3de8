// Measures the CPU work of a frame without the graphics driver, and the time to build a screen.
// The next line tells CMake what to link:
// uses: engine
#include "core/Text.h"
#include "engine/Action.h"
#include "engine/App.h"
#include "engine/Figure.h"
#include "engine/Harness.h"
#include "engine/Layout.h"
#include "engine/LayoutPlan.h"
#include "engine/Painter.h"
#include "engine/Sprite.h"
#include "engine/Theme.h"
#include "engine/Views.h"
#include "Frames.h"
#include <benchmark/benchmark.h>

namespace {
const char* const pictures[] = {"Image/common/icon_diamond", "Image/common/frame_a",
                                "Interface/common/card",     "Interface/common/bar_hp",
                                "Interface/common/up",       "Image/SmallCard/card_small_0004"};
} // namespace

// A frame with 2,000 nodes, 200 running actions and 100 labels. Should take less than 2 ms and under 20 draw calls.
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

// Twelve animated figures of 15 to 25 parts each, as in a battle.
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

// A list of a hundred cells with three outlined names each, on a large display. Cells outside the visible area
// should cost no time.
static void LongList(benchmark::State& state) {
    Harness game;
    Harness::findProjectFiles();
    Director::get().setScreenSize(3840, 2160);
    const auto view = ScrollView::create({800, 500});
    view->setPosition(568, 320);
    view->setInnerSize({800, 100 * 100});
    for (int i = 0; i < 300; ++i) {
        std::string name; // five characters that no other name contains
        for (int k = 0; k < 5; ++k)
            name += fromCodepoints(std::u32string(1, static_cast<char32_t>(0x4E00 + i * 5 + k)));
        const auto label = Label::create(name, Theme_Text("title"));
        label->setPosition(150 + i % 3 * 250, i / 3 * 100 + 50);
        view->add(label);
    }
    game.scene().add(view);
    view->jumpToTop();
    runFrames(state, game);
}
BENCHMARK(LongList)->Unit(benchmark::kMicrosecond);

// Measures the frame in which a battle shows its first effects, including the loading of their files.
static void FirstEffect(benchmark::State& state) {
    Harness game;
    Harness::findProjectFiles();
    std::string why;
    const auto app = App::open({.width = 1136, .height = 640, .visible = false, .sound = false}, why);
    if (!app) return state.SkipWithError(why.c_str());
    const char* const effects[] = {"Effect/aid_fire", "Effect/hit_fire", "Effect/area_fire"};
    for (auto _ : state) {
        state.PauseTiming();
        Pictures_DropUnused();
        state.ResumeTiming();
        for (const char* effect : effects) {
            const Layout made = loadLayout(effect);
            if (made) game.scene().add(made.root);
            if (made) made.player->play(0);
        }
        game.step();
        app->drawFrame();
        state.PauseTiming();
        game.scene().removeAllChildren();
        state.ResumeTiming();
    }
}
BENCHMARK(FirstEffect)->Unit(benchmark::kMillisecond)->Iterations(5);

static void BuildScreen(benchmark::State& state) {
    Harness game;
    Harness::findProjectFiles();
    for (auto _ : state) benchmark::DoNotOptimize(loadLayout("Common/Gallery"));
}
BENCHMARK(BuildScreen)->Unit(benchmark::kMicrosecond);

// Reads the layout from its file, as when the screen is shown for the first time.
static void ReadScreen(benchmark::State& state) {
    Harness game;
    Harness::findProjectFiles();
    loadLayout("Common/Gallery");
    for (auto _ : state) {
        // Changes the search paths, because this makes layoutData() clear its cache.
        std::swap(Files.searchPaths[0], Files.searchPaths[1]);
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
