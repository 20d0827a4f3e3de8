// Prizes for the player's rank in the arena, read from the design tables.
#pragma once

class CfgRow;

int Arena_NewBestPrize(int oldBest, int newBest); // diamonds for reaching a new best rank
const CfgRow* Arena_DailyPrize(int rank);         // row of cfg_arena21rankprize; null: no prize
