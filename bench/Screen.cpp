// Measures any screen: the CPU work of a frame, and how much more memory it needs than an empty window.
//   bench-Screen [SCREEN [ACCOUNT]]    for example HeroList full; default: the home screen of account 1001
//   bench-Screen MapMain,Lineup full   opens both in turn: their memory together, and a frame of the last one
//   bench-Screen Home 1001 2272x1280   on a larger display
// The next line tells CMake what to link:
// uses: client server
#include "Client.h"
#include "core/Text.h"
#include "engine/App.h"
#include "engine/Painter.h"
#include "engine/Texture.h"
#include "Frames.h"
#include "Samples.h"
#include <benchmark/benchmark.h>
#include <malloc.h>

static std::vector<std::string> screens = {"Home"};
static std::string account = "1001";
static AppOptions window{.sound = false};

// Opens a screen. Gives it sample data first if it normally gets its data from the code that opens it.
static void open(const std::string& screen) {
    giveSample(screen);
    UIManager_Show(screen);
    UIManager_UnLoad("Loading"); // there is no server whose reply would close it
}

// Measures how much more memory the client needs after opening `screens` than with an empty window. Draws in
// software, so that textures and the driver's buffers count as memory of the process. Must be the first
// benchmark: otherwise it would reuse memory that another one has freed, and measure too little.
static void ScreenMemory(benchmark::State& state) {
    Harness game;
    std::string why;
    const auto app = App::open(window, why);
    if (!app) return state.SkipWithError(why.c_str());
    const double before = megabytesOfEmptyWindow(*app);
    enterGame(account);
    for (auto _ : state)
        for (const std::string& screen : screens) {
            open(screen);
            for (int frame = 0; frame < 60; ++frame) {
                game.step();
                app->drawFrame();
                readScreen(1, 1); // waits until the frame is drawn
            }
            if (&screen != &screens.back()) UIManager_Hide(screen);
        }
    // Returns unused memory to the system, so that it isn't measured. The graphics driver needed it to
    // compile shaders, which it does whenever it draws something new.
    malloc_trim(0);
    state.counters["MB"] = megabytes() - before;
    Nimbus_End();
}
BENCHMARK(ScreenMemory)->Unit(benchmark::kMillisecond)->Iterations(1);

static void ScreenFrame(benchmark::State& state) {
    Harness game;
    enterGame(account);
    for (const std::string& screen : screens) open(screen);
    game.run(2);
    runFrames(state, game);
    Nimbus_End();
}
BENCHMARK(ScreenFrame)->Unit(benchmark::kMillisecond);

// Measures a frame while a touch drags the screen back and forth: lists scroll and create their cells, and
// carousels go on moving after the touch has ended.
static void ScreenPulled(benchmark::State& state) {
    Harness game;
    enterGame(account);
    for (const std::string& screen : screens) open(screen);
    game.run(2);
    const bool sideways = state.range(0) == 1;
    int frame = 0;
    runFrames(state, game, [&] {
        constexpr int pull = 10; // frames of a drag, followed by as many without a touch
        constexpr double start = 150, step = 35;
        const int at = frame++ % (2 * pull);
        const bool back = frame / (2 * pull) % 4 == 3;
        const double way = start + step * (back ? pull - at : at);
        if (at <= pull)
            Director::get().touches().putTouch(at == 0      ? TouchPhase::Began
                                               : at == pull ? TouchPhase::Ended
                                                            : TouchPhase::Moved,
                                               sideways ? Vec2{way + 250, 300} : Vec2{568, way});
    });
    Nimbus_End();
}
BENCHMARK(ScreenPulled)->Unit(benchmark::kMillisecond)->ArgName("sideways")->Arg(0)->Arg(1);

int main(int count, char** words) {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);
    benchmark::Initialize(&count, words);
    if (count > 1) screens = splitText(words[1], ",");
    if (count > 2) account = words[2];
    if (count > 3) std::sscanf(words[3], "%dx%d", &window.width, &window.height);
    benchmark::RunSpecifiedBenchmarks();
}
