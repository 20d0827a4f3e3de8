// The player's attempts and stars for a stage. Each battle type (BATTLE_TYPE) stores them in a different
// place; findStageRecord() finds them for all types.
#pragma once

struct StageRecord {
    int left = 0;  // attempts left today
    int stars = 0; // best result so far
};
StageRecord findStageRecord(int battleType, int id);
