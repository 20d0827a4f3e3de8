// What has happened in the guild, day by day.
#pragma once
#include <cstdint>
#include <string>
#include <vector>

struct CorpsLogEntry {
    std::int64_t ActorId = 0;
    int Event = 0; // 1 to 9
    std::int64_t Time = 0;
    std::string ActorName;
};
void CorpsLog_SetCorpsLogInfo(std::vector<CorpsLogEntry> entries); // before it is shown
