#pragma once
#include <string>
#include <vector>

// Fights with the line-up of an account, and prints how often it wins. words[0] is the user name of the
// account, such as "1001". Each other word is the number of a stage, or "a550" for the arena opponent 550.
// Returns the program's exit code.
int Team_Run(const std::vector<std::string>& words);
