/*
 * Supplies fixed ids and positions to the stage, tip, lineup and reward screens, mostly through
 * the setters that those screens offer.
 */
#include "client/Barrier/Reward.h"
#include "client/Home/LevelUp.h"
#include "client/Lineup/Lineup.h"
#include "client/StageData/BarrierChoice.h"
#include "client/Tips/BarrierItemTips.h"
#include "client/Tips/BarrierMonsterTips.h"
#include "client/Tips/SkillTip.h"
#include "Samples.h"

static const Sample stage("Barrier", [] { Barrier_SetData({.barrierid = 36}); });
static const Sample item("BarrierItemTips", [] { BarrierItemTips_SetData({300, 250}, 5001); });
static const Sample monster("BarrierMonsterTips", [] { BarrierMonsterTips_SetData({300, 250}, 100369); });
static const Sample skill("SkillTip", [] {
    SkillTip_SetTouchPoint({300, 250});
    SkillTip_SetCardGuidAndSkillIndex(1, 1, SkillTipCaller_Lineup);
});
static const Sample team("Lineup", [] { Lineup_SetData({.barrierId = 36}); });

static const Sample sweep("Reward", [] {
    // The stage is set first, with item 5006 as the one needed; the first round below then yields
    // it twice.
    Barrier_SetData({.barrierid = 20, .id = 5006, .need = 30});
    // The rounds differ in length, and the third is empty, so a round without items is shown too.
    Reward_SetData({.rounds = {{5006, 5006, 1012}, {5001}, {}, {5001, 5005, 10203}}, .extras = {2004}});
});
static const Sample rise("LevelUp", [] { LevelUp->captainLvOldVal = 14; });
