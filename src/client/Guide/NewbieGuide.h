// Leads a new player through his first levels, step by step (cfg_guideMain, cfg_guideBranch): a hero speaks,
// or a hand points at a control, which is then the only one that can be tapped.
#pragma once
#include "ui/ScreenName.h"

// Shows the guide's next step, if it belongs to this screen. Called whenever a screen was shown, and again
// with animationEnded 1 when its opening animation has ended. Cheap if there is no step.
//   NewbieGuide_ShowNewbieGuide("Home", 0);
// The battle isn't a screen, but reports itself like one, under the name NewbieGuide_Battle.
void NewbieGuide_ShowNewbieGuide(std::string_view screenName, int animationEnded);
constexpr const char* NewbieGuide_Battle = "BattleScene";
void NewbieGuide_AnimationEnd();           // shows a step that has waited for the end of a screen's animation
void NewbieGuide_SetTouchEnabled(bool on); // pass false to ignore taps while the exit dialog is open
void NewbieGuide_GoOnAfter(int step);      // continues as if the player had just followed that step
// Call it after a reconnect. If the request that the player sent by following the last step was lost, repeats
// this step.
void NewbieGuide_RepeatLostStep();
