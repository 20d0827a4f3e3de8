// The box that shows the rewards of a quest, one after the other.
#pragma once

void QuestPrize_InitData(int questId); // sets the quest; call it before showing the box
