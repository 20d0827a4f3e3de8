// The line-up screen before each fight: the player chooses the heroes, and two skills of the leading hero.
// The battle button saves the line-up for this kind of fight, then requests the fight from the server.
#pragma once
#include "game/GameDef.h"
#include <cstdint>
#include <optional>

// The fight that the battle button of the line-up screen requests: a stage, or an opponent in the arena. With
// neither, the button only saves the line-up and closes the screen. In the gauntlet (LineupType::PROTECTXIAN)
// both stay empty: the fight is the one that the screen ProtectXianMain shows.
struct LineupEntryInfo {
    int type = LineupType::LEVEL;                         // the kind of fight; each has its own saved line-up
    int barrierId = 0, barriertype = BATTLE_TYPE::Normal; // the stage (0: none), and its kind of battle
    std::optional<std::int64_t> otherActorId = {};        // the opponent in the arena
    int dummyFlag = 0;                                    // 1: this opponent is a computer player
};
// Sets the fight for which the player chooses his line-up. Call it before showing the screen.
void Lineup_SetData(const LineupEntryInfo& entry);
void Lineup_CheckOpponent(); // closes the screen if the arena no longer offers the opponent
// Checks the server's reply that a fight may start. Returns false if the player has requested another fight
// since. Otherwise makes the stage of the fight the current one again (Barrier.h), because the player may
// have opened another stage meanwhile.
bool Lineup_TakeAnswer(int stage, int battleType);
int Lineup_GetType(); // LineupType of the last requested fight
