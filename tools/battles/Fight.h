// Battles from the design tables, fought headless in one call.
#pragma once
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

// A hero as a player may have it, with all its skills at that level.
CardPtr heroCard(int slot, int hero, int level, int star, int advance, int skillLevel);
CardPtr monsterCard(int slot, int monster);
CardMap monsterWave(const std::vector<int>& monsters); // nine, 0 an empty place

enum class Run {
    Headless, // as a server fights it
    Client,   // step by step, as the client does: the same battle
    Tapped    // with a player who taps on everything
};
// Throws when it is not over within 100,000 combat steps.
Outcome fight(const Layout& layout, Run run = Run::Headless);
