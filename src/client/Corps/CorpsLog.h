// The guild's log: events, grouped by day.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

struct CorpsLogEntry {
    std::int64_t ActorId = 0;
    int Event = 0; // 1 to 9: texts 4053 to 4061 of cfg_string
    std::int64_t Time = 0;
    std::string ActorName;
};
// Replaces the events that the log shows. Call it before showing the log's screen.
void CorpsLog_SetCorpsLogInfo(std::vector<CorpsLogEntry> entries);
