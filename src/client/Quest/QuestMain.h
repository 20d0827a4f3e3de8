// The screen of the quests: what there is to do, the way there, and the pay for what is done.
#pragma once

void QuestMain_Refresh(); // shows what QuestMainData.h has now
