#include "client/Barrier/Barrier.h"
#include "client/Battle/BattleWin.h"
#include "client/Common/UIManager.h"
#include "Samples.h"

static void fought() {
    Barrier_SetData({.barrierid = 36});
    Barrier_BattleData({{1, 48210}, {8, 3120}, {21, 30566}, {7, 51877}, {12, 22014}, {5, 1890}},
                       {{100361, 9120}, {100362, 18344}, {100363, 7025}, {100369, 40211}});
}

static const Sample data("BattleData", fought), defeat("BattleFail", fought);
static const Sample victory("BattleWin", [] {
    fought();
    UIManager_LoadLayer("BattleWin");
    BattleWin_SetData(
        {.starflag = 3, .fristflag = true, .item = {2001, 2001, 1005, 11002, 5001, 5001, 5001, 2004}});
});
