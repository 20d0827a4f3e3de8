// Fights a battle without graphics, in one call, on any thread.
#pragma once
#include "game/Battle/BattleLineup.h"
#include "game/Battle/BattleLogic.h"

struct Layout {
    CardMap own;
    std::vector<CardMap> waves;
    std::array<int, 3> ownSkills{}, enemySkills{}; // skills of the leading hero on each side
    int type = BATTLE_TYPE::Area;
    int seed = 1;
};

struct Outcome {
    BattleResult result;
    int ticks = 0, draws = 0; // number of combat steps, and of random numbers used
    std::uint64_t digest = 0; // hash of all random numbers and changes of hp
    int fallen = 0;           // number of own fighters who died
};

enum class Run {
    Headless, // the whole battle in one call, like the server
    Client,   // step by step, like the client; the result must be the same as for Headless
    Tapped,   // like Client, with a player who taps random buttons
    Idle      // like Client, with a player who casts no skill and only starts the next wave
};
// Fights a battle and returns its outcome. Throws if it takes more than 100,000 combat steps.
Outcome fight(const Layout& layout, Run run = Run::Headless);
