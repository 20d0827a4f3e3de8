// The screen with several rankings of players, a tab for each, and the player's own rank. The arena opens it
// with the ranking of the arena.
#pragma once
#include "player/RankPart.h"

void Rank_SetCurrentRank(RankKind kind); // chooses the ranking; call before showing the screen
void Rank_RequireSuccessed();            // shows the requested ranking; call when it has arrived
// Keeps the ranking that is shown, and enables all tabs again. Call it when the server has refused to send
// another ranking.
void Rank_Refused();
