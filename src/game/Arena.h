// The arena: when it opens, what the player can buy there, and the prizes for his rank.
#pragma once
#include "game/Scp/Scp.h"

inline int Arena_OpenLevel() { return GetConfig("ArenaOpenNeedLevel", 10); } // player level

// Challenges in a day: the free ones, and how many more the player can buy.
inline int Arena_MaxChallenges() { return GetConfig("ArenaMaxChallengeCount", 5); }
int Arena_MaxPurchases(int vipLevel);
// Diamonds for another challenge, and for ending the wait after a challenge, which otherwise lasts
// ArenaCDTime seconds (cfg_config).
inline int Arena_ChallengePrice() { return GetConfig("ArenaBuyCost", 5); }
inline int Arena_RestPrice() { return GetConfig("ArenaResetCDCost", 10); }

int Arena_NewBestPrize(int oldBest, int newBest); // diamonds for reaching a new best rank
const CfgRow* Arena_DailyPrize(int rank);         // row of cfg_arena21rankprize; null: no prize
