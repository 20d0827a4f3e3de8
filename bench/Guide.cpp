// A frame while somebody talks to a new player over the hub, and while a hand points at a button there.
// uses: client server
#include "Client.h"
#include "client/Guide/GuideConfig.h"
#include "client/Login/UserInfo.h"
#include "Frames.h"
#include "ui/Global.h"

static void GuideFrame(benchmark::State& state) {
    Harness game;
    enterGame("new");
    Global.CloseGuide = false;
    UserInfo_Write({.UserName = "bench"});
    GuideConfig_Write({1, static_cast<int>(state.range(0))}); // where he left
    UIManager_Show("Home");
    game.run(2);
    runFrames(state, game);
    Nimbus_End();
}
BENCHMARK(GuideFrame)->Unit(benchmark::kMillisecond)->ArgName("step")->Arg(2)->Arg(9);

BENCHMARK_MAIN();
