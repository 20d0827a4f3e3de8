// What the arena pays.
#pragma once

class CfgRow;

int Arena_NewBestPrize(int before, int now); // diamonds for a new best rank
const CfgRow* Arena_DailyPrize(int rank);    // of cfg_arena21rankprize; null: a rank without one
