// The quest screen. It lists the player's quests; from there he goes to the screens where he can fulfil them,
// and claims their rewards.
#pragma once

void QuestMain_Refresh(); // updates the screen, if it is shown; call when the quests have changed
