// The quest screen. It lists the player's quests, opens the screens where he can fulfil them, and lets him
// claim the rewards of finished ones.
#pragma once

void QuestMain_Refresh(); // updates the screen, if it is shown; call when the quests have changed
