// The trials: three kinds (VIRTRIAL_...), each with the same number of difficulties. cfg_virtrialbarrier
// numbers the difficulties of all kinds consecutively. A kind is open on some days of the week.
#pragma once
#include <vector>

int difficultiesPerTrial();
int firstTrial(int kind);                 // table row of the kind's lowest difficulty
int trialDifficulty(int id);              // difficulty within its kind, from 1
std::vector<int> openTrials(int weekday); // kinds that are open on this day; 1 is Sunday
