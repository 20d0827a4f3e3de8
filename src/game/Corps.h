// Guilds: limits, and what it costs to found one.
#pragma once
#include "game/Scp/Scp.h"

inline int Corps_OpenLevel() { return GetConfig("CorpsOpenLevel", 20); }    // player level
inline int Corps_Price() { return GetConfig("CreateCorpsCostMoney", 500); } // diamonds
inline int Corps_MaxMembers() { return GetConfig("CorpsMaxMembers", 50); }
inline int Corps_MaxViceLeaders() { return GetConfig("AssistantLeaderNum", 5); }
