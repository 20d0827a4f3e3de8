// Prizes of the arena, from its design tables.
#pragma once

class CfgRow;

int Arena_NewBestPrize(int before, int now); // diamonds for a new best rank
const CfgRow* Arena_DailyPrize(int rank);    // row of cfg_arena21rankprize; null if the rank gets none
