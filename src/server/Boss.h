// An account's attempts against the raid boss.
#pragma once

struct BossTries {
    int fought = 0, boss = 0; // attempts used; today's boss, a row of cfg_attackonfortfield
    int day = 0;              // number of the day on which both values were set
    bool operator==(const BossTries&) const = default;
};
