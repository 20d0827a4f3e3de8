// The rankings: who leads, and where the player stands. The arena opens them, on its own board.
#pragma once
#include "player/RankPart.h"

void Rank_SetCurrentRank(RankKind kind); // before it is shown
void Rank_RequireSuccessed();            // a board has come
void Rank_Refused();                     // or it doesn't: the one before stays, and each may be asked for
