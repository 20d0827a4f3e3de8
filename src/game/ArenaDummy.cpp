#include "game/ArenaDummy.h"
#include <algorithm>

int ArenaDummy_IdFromActorId(std::int64_t actorId) {
    // Actor ids up to 100 are row numbers. After that, six consecutive actor ids share a row, from row 250
    // down to row 101, which also has all remaining ids up to 2000. An actor id above 2000 is the row number
    // plus 2000.
    constexpr int direct = 100, grouped = 2000, end = 3000;
    if (actorId <= 0 || actorId >= end) return 0;
    if (actorId <= direct) return static_cast<int>(actorId);
    if (actorId > grouped) return static_cast<int>(actorId) - grouped;
    constexpr int group = 6, last = 250, groups = 149;
    return last - std::min((static_cast<int>(actorId) - direct) / group, groups);
}
