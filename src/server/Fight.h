// The fight against a stage or in the gauntlet that an account's client was allowed last. Who has lost the answer with
// his connection tells the result again and gets the same one: it is paid once.
#pragma once
#include "server/Feature.h"
#include <optional>

struct LastFight {
    int battleType = 0, stageId = 0, lineup = LineupType::LEVEL;
    std::vector<int> drops{};
    std::optional<CLgcOBuff> answer{}; // to its result
};
