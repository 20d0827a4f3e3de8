#pragma once

struct StormOptions {
    int battles = 1000, seed = 1;
    bool digest = false; // a line for each battle, to compare builds
    bool wild = false;   // with skills, buffs and effects that no table of ours has
};
int Storm_Run(const StormOptions& options); // the program's exit code
