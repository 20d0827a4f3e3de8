#pragma once

struct StormOptions {
    int battles = 1000, seed = 1;
    bool digest = false; // prints a line for each battle, to compare builds
    bool wild = false;   // fights with random skills, buffs and effects
};
int Storm_Run(const StormOptions& options); // fights random battles; returns the program's exit code
