// How the player stands with a stage of any kind of battle (BATTLE_TYPE): each kind keeps that elsewhere.
#pragma once

struct StageRecord {
    int left = 0;  // attempts today
    int stars = 0; // the most so far
};
StageRecord findStageRecord(int battleType, int id);
