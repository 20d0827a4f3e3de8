// The ranking boards, with the player's own rank. The arena opens them with its own board.
#pragma once
#include "player/RankPart.h"

void Rank_SetCurrentRank(RankKind kind); // call before showing the screen
void Rank_RequireSuccessed();            // call when the requested board has arrived: shows it
void Rank_Refused(); // call when the server refuses: keeps the shown board, enables all tabs again
