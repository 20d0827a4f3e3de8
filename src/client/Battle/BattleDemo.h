// The texts and prompts of the tutorial battle (cfg_battledemo). Once the battle is decided, the player taps
// through the last texts, and the last tap opens the home screen.
#pragma once
#include "engine/Widget.h"
#include "ui/AccountState.h"

struct BattleDemoState {
    bool isNewPlayer = false; // true: the game starts with the tutorial battle
};
extern AccountState<BattleDemoState> BattleDemo;

void BattleDemo_SetPlayerState(bool isNew);

// Shows the next step of the tutorial. With a handler, the player is asked to tap a control of the battle:
// `control` is its number (BattleScene_Control()), and the tap calls the handler. Returns false if there is
// no step: then the battle must not wait for a tap.
using BattleDemoHandler = void (*)(Widget& control, TouchPhase phase);
bool BattleDemo_ShowBattleDemo(BattleDemoHandler handler, int control);
void BattleDemo_Hide();                   // removes the text or the pointing hand, and resumes the battle
void BattleDemo_SkipBattleDemo();         // ends the tutorial battle and opens the home screen
void BattleDemo_SetTouchEnabled(bool on); // pass false to ignore taps while the exit dialog is open
