// Leads a new player through his first levels, step by step (cfg_guideMain, cfg_guideBranch): a hero speaks,
// or a hand points at a control, which is then the only one that can be tapped.
#pragma once
#include "ui/UINames.h"

// Shows the guide's next step, if it belongs to the screen `where`. Called after each show and at the end of
// opening animations (animationEnded: 1); cheap if there is no step.
//   NewbieGuide_ShowNewbieGuide("Home", 0);
// The battle isn't a screen, but calls this, too: with NewbieGuide_Battle.
void NewbieGuide_ShowNewbieGuide(std::string_view where, int animationEnded);
constexpr const char* NewbieGuide_Battle = "BattleScene";
void NewbieGuide_AnimationEnd(); // call when a screen's animation has ended: shows a step that waited for it
void NewbieGuide_SetTouchEnabled(bool on); // pass false while a box covers the guide
void NewbieGuide_GoOnAfter(int step);      // continues as if the player had just followed that step
