#include "game/ArenaDummy.h"
#include <algorithm>

int ArenaDummy_IdFromActorId(std::int64_t actorId) {
    constexpr int direct = 100, grouped = 2000,
                  end = 3000; // the first ids of the next kind begin behind these
    if (actorId <= 0 || actorId >= end) return 0;
    if (actorId <= direct) return static_cast<int>(actorId);
    if (actorId > grouped) return static_cast<int>(actorId) - grouped;
    constexpr int group = 6, last = 250, groups = 149;
    return last - std::min((static_cast<int>(actorId) - direct) / group, groups);
}
