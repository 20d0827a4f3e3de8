// An account's attempts against the raid boss.
#pragma once

struct BossTries {
    // `fought`: attempts used today. `boss`: today's boss, the first of its rows in cfg_attackonfortfield.
    int fought = 0, boss = 0;
    int day = 0; // number of the day on which both values were set
    bool operator==(const BossTries&) const = default;
};
