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
int Lineup_GetType(); // the last one that was shown: with it the player went into his fight
