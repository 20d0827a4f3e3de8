// What one quest pays, thing by thing.
#pragma once

void QuestPrize_InitData(int questId); // before it is shown
