// The last fight that the server has allowed an account, against a stage or in the gauntlet. The reply to its
// result is kept: if the client loses it with the connection, it reports the result again and gets the same
// reply, without a second reward.
#pragma once
#include "server/Feature.h"
#include <optional>

struct LastFight {
    int battleType = 0, stageId = 0, lineup = LineupType::LEVEL;
    std::vector<int> drops{};
    std::optional<CLgcOBuff> answer{}; // reply to the client's report of the result; empty until then
};
