#pragma once
#include <string>
#include <vector>

// An account's line-up against stages and opponents of the arena; the program's exit code.
int Team_Run(const std::vector<std::string>& words);
