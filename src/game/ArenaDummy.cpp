#include "game/ArenaDummy.h"
#include <algorithm>

int ArenaDummy_IdFromActorId(std::int64_t actorId) {
    // Actor ids of computer opponents, and their rows of cfg_arenadummy:
    //   1 to 100      the row with the same number
    //   101 to 2000   rows 250 down to 101; six ids share a row, and row 101 also gets all ids above 999
    //   2001 to 2999  the row with the number id - 2000
    constexpr int lastDirectId = 100, lastGroupedId = 2000, endId = 3000;
    if (actorId <= 0 || actorId >= endId) return 0;
    if (actorId <= lastDirectId) return static_cast<int>(actorId);
    if (actorId > lastGroupedId) return static_cast<int>(actorId) - lastGroupedId;
    constexpr int groupSize = 6, lastRow = 250, groupCount = 149;
    return lastRow - std::min((static_cast<int>(actorId) - lastDirectId) / groupSize, groupCount);
}
