// Shows the rewards of a quest, one after the other.
#pragma once

void QuestPrize_InitData(int questId); // call before showing the screen
