// Leads a new player by pointing at one control after the other.
#pragma once
#include "client/Common/UINames.h"

// The next step, if there is one and it points at this screen. Asked for after every show.
void NewbieGuide_ShowNewbieGuide(ScreenName screen, int step);
void NewbieGuide_AnimationEnd(); // the current screen has come to rest: steps that wait for that are offered
void NewbieGuide_SetTouchEnabled(bool on); // off while a box lies over it
