// A rank that the player has never reached before, and the diamonds that it brings.
#pragma once

void ArenaUpgrade_SetData(int historyRank, int currentRank); // before it is shown; the best one until then
