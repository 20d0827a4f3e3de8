#pragma once
#include <string>
#include <vector>

// Fights with the line-up of an account (words[0]) against stages and arena opponents. Returns the program's exit code.
int Team_Run(const std::vector<std::string>& words);
