#include "game/Occupation.h"
#include "game/Scp/Scp.h"
#include <algorithm>
#include <string>

int Occupation::duration(int type) {
    constexpr int minutes[] = {0, 60, 180, 600};
    if (type < 1 || type > 3) return 0;
    return 60 * GetConfig("Node_LastTime" + std::to_string(type), minutes[type]);
}

std::int64_t Occupation::elapsed(std::int64_t now) const {
    return std::max<std::int64_t>(0, now - startTime);
}

std::int64_t Occupation::left(std::int64_t now) const {
    return std::max<std::int64_t>(0, duration(type) - elapsed(now));
}
