/*
 * Prepares the screens during and after a battle. setBattleData() supplies one fixed battle, which
 * the running and the lost battle use directly. setVictory() starts from the same battle, then
 * changes the heroes' experience and hands over the items and stars of the variant.
 */
#include "client/Battle/BattleWin.h"
#include "client/StageData/BarrierChoice.h"
#include "game/Entity/Card.h"
#include "player/EntityClient.h"
#include "Samples.h"
#include "ui/UIManager.h"

static void setBattleData() {
    Barrier_SetData({.barrierid = 36});
    Barrier_BattleData({{1, 48210}, {8, 3120}, {21, 30566}, {7, 51877}, {12, 22014}, {5, 1890}},
                       {{100361, 9120}, {100362, 18344}, {100363, 7025}, {100369, 40211}});
}

static const Sample data("BattleData", setBattleData), defeat("BattleFail", setBattleData);
static const Sample duel("BattleData:1", [] {
    Barrier_SetData({.barrierid = 1});
    Barrier_BattleData({{1, 820}}, {{1, 95}});
});

// Experience depends on the hero's number: hero 4 gets 20, hero 1 gets 400 + 890 = 1290, and hero
// 3 gets 400 + 2670 % 2100 = 970. Numbers without a card are skipped.
static void setVictory(std::vector<int> items, int stars) {
    setBattleData();
    // Gives the heroes different amounts of experience; some have just reached a new level.
    for (int hero = 1; hero < 35; ++hero)
        if (const CardPtr card = getHeroCard(hero))
            card->setInt(Card_Exp, hero % 4 == 0 ? 20 : 400 + hero * 890 % 2100);
    UIManager_LoadLayer("BattleWin");
    BattleWin_SetData({.starflag = stars, .fristflag = true, .item = std::move(items)});
}
static const Sample victory("BattleWin", [] {
    setVictory({2001, 2001, 1005, 11002, 5001, 5001, 5001, 2004}, 3);
});
// A victory without items, for the empty list.
static const Sample bare("BattleWin:0", [] { setVictory({}, 1); });
// Five entries but four different ids, since 2001 occurs twice.
static const Sample four("BattleWin:4", [] { setVictory({2001, 2001, 1005, 11002, 5001}, 2); });
// Twelve different ids, so none can be merged with another.
static const Sample twelve("BattleWin:12", [] {
    setVictory({2001, 2002, 2004, 1005, 11002, 5001, 5002, 5101, 5103, 5201, 10001, 2003}, 3);
});
