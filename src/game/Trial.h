// The trials: three kinds (VIRTRIAL_...), each with the same number of difficulties, which are numbered through in
// cfg_virtrialbarrier. A kind is open on some days of the week.
#pragma once
#include <vector>

int trialsOfAKind();
int firstTrial(int kind);                 // the row of its first difficulty
int placeOfTrial(int id);                 // among those of its kind, from 1
std::vector<int> openTrials(int weekday); // the kinds of that day in their order; 1 is Sunday
