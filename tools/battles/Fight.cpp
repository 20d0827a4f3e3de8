/*
 * Sets up a battle from a layout, runs it to its end on the calling thread and sums it up in an
 * outcome. While it runs, the battle reports to a recorder through its view hooks, which counts
 * and hashes what happens. A headless battle takes one call; the other runs go step by step, and
 * may tap buttons or start waves between the steps.
 */
#include "Fight.h"
#include "game/Battle/Battle.h"
#include <stdexcept>

namespace {
constexpr int TickLimit = 100'000;

struct Recorder : BattleViewHooks {
    Outcome outcome;
    void add(std::int64_t number) {
        // The multiplication makes the order count: from 0, the numbers 1, 0 give the factor
        // squared, but 0, 1 give the factor itself. Overflow just wraps.
        outcome.digest = (outcome.digest ^ static_cast<std::uint64_t>(number)) * 0x100000001B3u;
    }
    void onRandomNumber(std::int64_t a, std::int64_t b, std::int64_t value) override {
        ++outcome.draws;
        for (std::int64_t number : {a, b, value}) add(number);
    }
    void onHpChanged(int slot, int change, int hp) override {
        for (int number : {BattleLogic->bout, slot, change, hp}) add(number);
    }
    // Called at the end of each combat step. Stops a battle that doesn't end by itself.
    void BattleScene_SetTime(double) override {
        // Step 100,001 ends the battle. The count then stays above the limit, by which fight()
        // knows that it must throw.
        if (++outcome.ticks > TickLimit) BattleLogic->mainState = BATTLE_PROGRESS_STATE::AllOver;
    }
};

// One random number decides everything, so a low slot can trigger both kinds of skill in the same
// tap.
void tap(LgcRandom& random) {
    const int slot = static_cast<int>(random.rand(1, 40));
    if (slot <= HeroController->skillNum)
        HeroController_AddMySkill(HeroController_GetProtagonistHero(), slot, true);
    if (slot <= HeroController->CardIndex.selfMax) HeroController_AddHeroSkill(slot, true);
    if (slot == 40) HeroController_AutoMySkill(!HeroController_GetAutoMySkill());
    BattleLogic->nextBattle = true;
}

void play(Run run, int seed) {
    // Separate from the battle's own generator, so taps are repeatable and take no numbers from
    // it.
    LgcRandom random;
    random.srand(seed);
    while (BattleLogic->mainState != BATTLE_PROGRESS_STATE::AllOver) {
        if (run == Run::Tapped && BattleLogic->mainState != BATTLE_PROGRESS_STATE::Init) tap(random);
        if (run == Run::Idle) BattleLogic->nextBattle = true;
        // Runs the next step directly. The client would use its timer, but that works on one thread only, and
        // this function can run on any thread.
        BattleLogic_MainProgress();
    }
}
} // namespace

Outcome fight(const Layout& layout, Run run) {
    // Declared first and so destroyed last, because the battle reports to it through a pointer.
    Recorder recorder;
    Battle battle;
    const BattleScope scope(battle, run == Run::Headless);
    BattleLogic_ClearAll();
    BattleLogic->lgcRandom.srand(layout.seed);
    BattleLogic_SetBattleLayout(layout.own, layout.waves, layout.ownSkills, layout.enemySkills,
                                static_cast<int>(layout.waves.size()), layout.type);
    HeroController_AutoMySkill(run != Run::Idle);
    HeroController_SetStarIndex(1);
    BattleLogic_SetViewHooks(&recorder);
    if (run == Run::Headless)
        BattleLogic_Start();
    else
        play(run, layout.seed);
    recorder.outcome.result = BattleLogic->battleResult;
    recorder.outcome.fallen = HeroController_GetDeadFriendNum();
    if (recorder.outcome.ticks > TickLimit) throw std::runtime_error("the battle does not end");
    return recorder.outcome;
}
