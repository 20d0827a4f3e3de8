// The player's own page: face, name and level, the next point of stamina, the switches for music and sounds, and the
// ways to another face, name or account.
#pragma once
#include <cstdint>

// Shows what the player has now. `time` is the server's, as soon as it has told it, or says that a point of stamina
// has just grown back.
constexpr std::int64_t RoleInfo_StaminaGrew = -2;
void RoleInfo_InitData(std::int64_t time = 0);
