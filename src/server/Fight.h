// The last fight that the server has allowed an account, against a stage or in the gauntlet. After the fight
// the client reports the result, and the server keeps its reply: if the connection breaks before the reply
// arrives, the client sends the report again and gets the same reply, without a second reward.
#pragma once
#include "server/Feature.h"
#include <optional>

struct LastFight {
    int battleType = 0, stageId = 0, lineup = LineupType::LEVEL;
    std::vector<int> drops{};
    // The server's reply to the client's report of the result. Empty before that report.
    std::optional<CLgcOBuff> answer{};
};
