// Measures a frame of the newcomers' guide over the home screen: a character who speaks, and a hand that points at a
// button.
// The next line tells CMake what to link:
// uses: client server
#include "Client.h"
#include "client/Prompt/GuideConfig.h"
#include "client/Session/UserInfo.h"
#include "Frames.h"
#include "ui/Global.h"

static void GuideFrame(benchmark::State& state) {
    Harness game;
    enterGame("new");
    Global.CloseGuide = false;
    UserInfo_Write({.UserName = "bench"});
    GuideConfig_Write({1, static_cast<int>(state.range(0))}); // the step with which the guide continues
    UIManager_Show("Home");
    game.run(2);
    runFrames(state, game);
    Nimbus_End();
}
BENCHMARK(GuideFrame)->Unit(benchmark::kMillisecond)->ArgName("step")->Arg(2)->Arg(9);

BENCHMARK_MAIN();
