#include "game/ArenaDummy.h"
#include <algorithm>

int ArenaDummy_IdFromActorId(std::int64_t actorId) {
    // Up to 100, an actor id is the number of its row. After that, six consecutive actor ids share a row,
    // counted down from row 250 to 101, which has all the rest up to 2000. Above 2000, an actor id is the
    // number of its row plus 2000.
    constexpr int direct = 100, grouped = 2000, end = 3000;
    if (actorId <= 0 || actorId >= end) return 0;
    if (actorId <= direct) return static_cast<int>(actorId);
    if (actorId > grouped) return static_cast<int>(actorId) - grouped;
    constexpr int group = 6, last = 250, groups = 149;
    return last - std::min((static_cast<int>(actorId) - direct) / group, groups);
}
