// The message about a new best rank in the arena, with the diamonds for it.
#pragma once

// Call before showing the message. `historyRank` is the previous best.
void ArenaUpgrade_SetData(int historyRank, int currentRank);
