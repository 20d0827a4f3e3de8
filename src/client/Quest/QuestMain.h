// The quest screen: lists the quests, leads to the places where they are done, and claims their rewards.
#pragma once

void QuestMain_Refresh(); // redraws the quests of QuestMainData.h, if the screen is shown
