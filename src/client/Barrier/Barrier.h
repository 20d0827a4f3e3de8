// The stage that the player has chosen, and the screen that shows it before a fight. The screens that lead to
// a stage, the battle and its result screens share this state, which is kept until logout.
#pragma once
#include "game/GameDef.h"
#include "ui/AccountState.h"
#include <optional>
#include <vector>

// Which stage to open, and which item the player wants there.
struct BarrierEntryInfo {
    int barrierid = 0; // each battle type has its own numbers: see findStage() in game/Stage.h
    int type = BATTLE_TYPE::Normal;
    int id = 0;              // the item that the player wants, 0: none
    int count = 0, need = 0; // how many of it he has, and how many he needs
    int pos = 1;             // depth in the recipe that led here; 1: the wanted item itself
};

struct BattleDamage {
    int id = 0;      // of a hero or a monster
    double data = 0; // damage that this fighter has dealt
};

struct BarrierState {
    int curBarrierid = 0, curtype = BATTLE_TYPE::Normal;
    int id = 0, count = 0, need = 0, pos = 1;                   // as in BarrierEntryInfo
    std::vector<BattleDamage> tabMyBattleData, tabEnBattleData; // of the last battle
    struct Sweep { // repeats a stage without fighting, for its rewards
        BarrierEntryInfo stage;
        int left = 0; // attempts left after the sweep
    };
    std::optional<Sweep> swept; // requested sweep, kept until the reply: another stage may be open by then
};
extern AccountState<BarrierState> Barrier;

void Barrier_SetData(const BarrierEntryInfo& entry); // call before showing the stage screen
BarrierEntryInfo Barrier_GetData();                  // the stage and the wanted item
void Barrier_Update();                               // updates the stage screen, if it is open
void Barrier_BattleData(std::vector<BattleDamage> mine, std::vector<BattleDamage> theirs);
