// Decides which step of the newcomer's guide comes next. Only NewbieGuide.cpp uses this: it shows the steps.
#pragma once
#include "game/Scp/Scp.h"
#include <string_view>

using Step = const CfgRow*; // a row of cfg_guideBranch

// Returns true if the step points at a control. Otherwise it is a text.
inline bool isPointing(Step step) { return step->getInt("ControlId") != 0; }
// Returns the hero whom the player has to tap in a list, wherever he is in it, or 0.
int NewbieGuide_HeroToTap(Step step);

// After a login, and when the player has reached a new level, starts with the steps of his level and returns true.
bool NewbieGuide_StartLevel();
// Returns the next step if it belongs to this screen, otherwise null.
Step NewbieGuide_NextStep(std::string_view screen);
void NewbieGuide_SetShown(Step step); // also saves it, for the next login
void NewbieGuide_Follow(Step step);   // call it when the player has done what the step asks for
void NewbieGuide_SkipThisLevelGuide();
// If the player has followed the last step, but its request was lost, returns to this step.
void NewbieGuide_ReturnToLostStep();
