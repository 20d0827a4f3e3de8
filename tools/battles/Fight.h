// Battles from the design tables, fought headless in one call, on any thread.
#pragma once
#include "game/Battle/BattleLineup.h"
#include "game/Battle/BattleLogic.h"

struct Layout {
    CardMap own;
    std::vector<CardMap> waves;
    std::array<int, 3> ownSkills{}, enemySkills{}; // the protagonists'
    int type = BATTLE_TYPE::Area;
    int seed = 1;
};

struct Outcome {
    BattleResult result;
    int ticks = 0, draws = 0;
    std::uint64_t digest = 0; // of every number drawn and every change of hp
    int fallen = 0;           // own fighters
};

enum class Run {
    Headless, // as a server fights it
    Client,   // step by step, as the client does: the same battle
    Tapped,   // with a player who taps on everything
    Idle      // with one who casts nothing and only goes on to the next wave
};
// Throws when it is not over within 100,000 combat steps.
Outcome fight(const Layout& layout, Run run = Run::Headless);
