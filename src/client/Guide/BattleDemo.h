// The battle in which a new player learns to fight, and what it says to him (cfg_battledemo). Once it is decided only
// his taps lead on, and the last one into the hub.
#pragma once
#include "engine/Widget.h"
#include "ui/AccountState.h"

struct BattleDemoState {
    bool isNewPlayer = false; // the first entry into the game begins with it
};
extern AccountState<BattleDemoState> BattleDemo;

void BattleDemo_SetPlayerState(bool isNew);

// The next step of the tutorial battle; with a handler it points at that control of the battle, which a tap then
// uses. False when there is no step: the battle must not wait for one.
using BattleDemoHandler = void (*)(Widget& control, TouchPhase phase);
bool BattleDemo_ShowBattleDemo(BattleDemoHandler handler, int control);
void BattleDemo_Hide();                   // the battle goes on
void BattleDemo_SkipBattleDemo();         // into the hub at once
void BattleDemo_SetTouchEnabled(bool on); // off while a box lies over it
