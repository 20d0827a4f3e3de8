// The tries against the raid boss that an account has used up.
#pragma once

struct BossTries {
    int fought = 0, boss = 0; // today's is a row of cfg_attackonfortfield
    int day = 0;              // of these tries
    bool operator==(const BossTries&) const = default;
};
