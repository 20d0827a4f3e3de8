// Trials: special stages of three kinds (VIRTRIAL_...), each of which is open on some days of the week. All
// kinds have the same number of difficulties. Each difficulty is a row of cfg_virtrialbarrier: the first rows
// belong to the first kind, the next ones to the second.
#pragma once
#include "game/GameDef.h"
#include <vector>

constexpr bool isTrial(int battleType) {
    return battleType >= BATTLE_TYPE::Strong && battleType <= BATTLE_TYPE::Goddess;
}

int difficultiesPerTrial();
int firstTrial(int kind);    // key of the row in cfg_virtrialbarrier for the lowest difficulty of this kind
int trialDifficulty(int id); // difficulty, from 1, of the trial with this key in cfg_virtrialbarrier
std::vector<int> openTrials(int weekday); // kinds of trials that are open on this day; 1 is Sunday
