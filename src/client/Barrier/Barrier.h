// The stage that the player is about, for all who lead there, fight there or show what came of it, and the screen that
// shows it before a fight. What is known of the stage outlives the screens and ends with the account.
#pragma once
#include "game/GameDef.h"
#include "ui/AccountState.h"
#include <optional>
#include <vector>

// What whoever leads to a stage hands over.
struct BarrierEntryInfo {
    int barrierid = 0; // in the number space of its kind: see findStage in game/Stage.h
    int type = BATTLE_TYPE::Normal;
    int id = 0;              // the item that the player came to get, 0: none
    int count = 0, need = 0; // how many of it he has, and how many he needs
    int pos = 1;             // its depth in the recipe that led here; 1: it is itself what he wants
};

struct BattleDamage {
    int id = 0; // of a hero or a monster
    double data = 0;
};

struct BarrierState {
    int curBarrierid = 0, curtype = BATTLE_TYPE::Normal;
    int id = 0, count = 0, need = 0, pos = 1;                   // as in the entry
    std::vector<BattleDamage> tabMyBattleData, tabEnBattleData; // of the last battle
    struct Sweep {
        BarrierEntryInfo stage;
        int left = 0; // attempts, once it is granted
    };
    std::optional<Sweep> swept; // until the server answers; the player may go elsewhere meanwhile
};
extern AccountState<BarrierState> Barrier;

void Barrier_SetData(const BarrierEntryInfo& entry); // before the stage screen is shown
BarrierEntryInfo Barrier_GetData();                  // the stage, and what he is there for
void Barrier_Update(); // the stage screen, if it is there, shows what the player has now
void Barrier_BattleData(std::vector<BattleDamage> mine, std::vector<BattleDamage> theirs);
