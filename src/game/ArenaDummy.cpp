#include "game/ArenaDummy.h"
#include <algorithm>

int ArenaDummy_IdFromActorId(std::int64_t actorId) {
    // Actor ids of computer opponents, and their rows of cfg_arenadummy:
    //   1 to 100      the row with the same number
    //   101 to 2000   rows 250 down to 101; six ids share a row, and row 101 also gets all ids above 999
    //   2001 to 2999  the row with the number id - 2000
    constexpr int direct = 100, grouped = 2000, end = 3000;
    if (actorId <= 0 || actorId >= end) return 0;
    if (actorId <= direct) return static_cast<int>(actorId);
    if (actorId > grouped) return static_cast<int>(actorId) - grouped;
    constexpr int group = 6, last = 250, groups = 149;
    return last - std::min((static_cast<int>(actorId) - direct) / group, groups);
}
