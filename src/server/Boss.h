// An account's attempts against the raid boss.
#pragma once

struct BossTries {
    // `boss` is the first row of today's boss in cfg_attackonfortfield, where each boss has a row for each
    // difficulty.
    int attemptsUsed = 0, boss = 0;
    int day = 0; // when both values were set, in days since 1970; a day begins at 5:00
    bool operator==(const BossTries&) const = default;
};
