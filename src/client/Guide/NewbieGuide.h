// Leads a new player through his first levels, step by step (cfg_guideMain, cfg_guideBranch): somebody speaks, or a hand
// points at one control, which is then the only one that can be tapped.
#pragma once
#include "ui/UINames.h"

// Whoever comes to rest offers himself to the guide, which shows its next step there if that is where it belongs. Asked
// after every show: it costs next to nothing when there is no step.
//   NewbieGuide_ShowNewbieGuide("Home", 0);
// The battle offers itself too, under a name that is no screen's.
void NewbieGuide_ShowNewbieGuide(std::string_view where, int animationEnded);
constexpr const char* NewbieGuide_Battle = "BattleScene";
void NewbieGuide_AnimationEnd(); // the current screen has come to rest: steps that wait for that are offered
void NewbieGuide_SetTouchEnabled(bool on); // off while a box lies over it
void NewbieGuide_GoOnAfter(int step);      // as if the player had just followed that one
