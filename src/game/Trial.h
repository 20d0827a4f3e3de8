// Trials: special stages of three kinds (VIRTRIAL_...), each of which is open on some days of the week. All
// kinds have the same number of difficulties. Each difficulty is a row of cfg_virtrialbarrier: the first rows
// belong to the first kind, the next ones to the second.
#pragma once
#include <vector>

int difficultiesPerTrial();
int firstTrial(int kind);                 // id of the table row with the kind's lowest difficulty
int trialDifficulty(int id);              // difficulty of a table row within its kind, from 1
std::vector<int> openTrials(int weekday); // kinds of trials that are open on this day; 1 is Sunday
