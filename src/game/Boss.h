// Raid bosses. Four of them take turns; the next one comes at five in the morning. The table
// cfg_attackonfortfield has a row for each difficulty: first those of the first boss, then those of the second.
#pragma once

constexpr int Boss_Difficulties = 6, Boss_Rows = 4 * Boss_Difficulties, Boss_Hour = 5;
