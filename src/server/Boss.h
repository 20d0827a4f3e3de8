// An account's attempts against the raid boss.
#pragma once

struct BossTries {
    // `fought`: attempts used today. `boss`: the first row of today's boss in cfg_attackonfortfield, where
    // each boss has a row for each difficulty.
    int fought = 0, boss = 0;
    int day = 0; // when both values were set, in days since 1970
    bool operator==(const BossTries&) const = default;
};
