// The message about a new best rank in the arena, with the diamonds for it.
#pragma once

// Sets the ranks that the message shows. Call it before showing the message. `historyRank` is the previous
// best rank.
void ArenaUpgrade_SetData(int historyRank, int currentRank);
