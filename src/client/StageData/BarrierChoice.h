// The stage (a fight of the campaign) that the player has chosen, and the damage dealt in his last battle.
// Kept until logout.
#pragma once
#include "game/GameDef.h"
#include "ui/AccountState.h"
#include <optional>
#include <vector>

// Which stage to open, and which item the player wants to win there.
struct BarrierEntryInfo {
    int barrierid = 0; // number of the stage; each battle type numbers its stages separately (game/Stage.h)
    int type = BATTLE_TYPE::Normal;
    int id = 0;              // the item that the player wants, 0: none
    int count = 0, need = 0; // how many of it he has, and how many he needs
    // Why he wants it. 1: for itself, 2: as a material of another item, 3: as a material of such a material.
    int pos = 1;
};

struct BattleDamage {
    int id = 0;      // of a hero or a monster
    double data = 0; // damage that this fighter has dealt
};

struct BarrierState {
    int curBarrierid = 0, curtype = BATTLE_TYPE::Normal;
    int id = 0, count = 0, need = 0, pos = 1;                   // from BarrierEntryInfo, which explains them
    std::vector<BattleDamage> tabMyBattleData, tabEnBattleData; // damage in the last battle, by side
    struct Sweep { // a request to sweep: to repeat a stage for its rewards, without fighting
        BarrierEntryInfo stage;
        int left = 0; // attempts left after the sweep
    };
    // The request to repeat a stage without fighting, until the server replies. It contains the stage,
    // because the player may open another one before the reply arrives.
    std::optional<Sweep> swept;
};
extern AccountState<BarrierState> Barrier;

// Chooses the stage that the stage screen shows. Call it before showing that screen.
void Barrier_SetData(const BarrierEntryInfo& entry);
BarrierEntryInfo Barrier_GetData(); // returns what Barrier_SetData() has set last
// Keeps the damage that each fighter has dealt in a battle, for the screen that lists it.
void Barrier_BattleData(std::vector<BattleDamage> mine, std::vector<BattleDamage> theirs);
