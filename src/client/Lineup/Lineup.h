// Before each fight of the player's: whom he takes along, and which two skills of the leading hero. The line-up of its
// kind is saved, then the fight is asked for.
#pragma once
#include "game/GameDef.h"
#include <cstdint>
#include <optional>

// What the screen before it hands over.
struct LineupEntryInfo {
    int type = LineupType::LEVEL;                         // which line-up
    int barrierId = 0, barriertype = BATTLE_TYPE::Normal; // the stage to be fought
    std::optional<std::int64_t> otherActorId = {};        // or the arena's opponent,
    int dummyFlag = 0;                                    // 1: one of its own fighters
    // In the gauntlet it is whom its page shows. Without an opponent the line-up is only saved, and the screen closes.
};
void Lineup_SetData(const LineupEntryInfo& entry); // before it is shown
void Lineup_CheckOpponent();                       // closes when the arena offers others by now
// The server allows that fight, and the player is about its stage again, wherever he went meanwhile. False when he has
// asked for another one since.
bool Lineup_TakeAnswer(int stage, int battleType);
int Lineup_GetType(); // with which the player went into his last fight
