#pragma once
#include "game/Battle/BattleLineup.h"
#include "server/Account.h"
#include <string>
#include <vector>

// An account's line-up against stages and opponents of the arena; the program's exit code.
int Team_Run(const std::vector<std::string>& words);

CardPtr Team_Card(const Account& account, int hero,
                  int slot); // as the client makes it from the server's message
