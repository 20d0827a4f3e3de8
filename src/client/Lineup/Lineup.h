// The line-up screen before each fight: the player chooses the heroes, and two skills of the leading hero.
// The battle button saves the line-up for this kind of fight, then requests the fight from the server.
#pragma once
#include "game/GameDef.h"
#include <cstdint>
#include <optional>

// What the calling screen passes to the line-up.
struct LineupEntryInfo {
    int type = LineupType::LEVEL;                         // kind of line-up
    int barrierId = 0, barriertype = BATTLE_TYPE::Normal; // the stage to fight; 0: none
    std::optional<std::int64_t> otherActorId = {};        // the opponent in the arena
    int dummyFlag = 0;                                    // 1: this opponent is a computer player
    // In the gauntlet the opponent is the one that ProtectXianMain shows. Without a stage or an opponent the
    // battle button only saves the line-up and closes the screen.
};
void Lineup_SetData(const LineupEntryInfo& entry); // call before showing the screen
void Lineup_CheckOpponent(); // closes the screen if the arena no longer offers the opponent
// Call when the server allows a fight. Makes the requested stage the current one again (Barrier.h), because
// the player may have opened another stage meanwhile. Returns false if the player has requested another fight
// since.
bool Lineup_TakeAnswer(int stage, int battleType);
int Lineup_GetType(); // LineupType of the last requested fight
