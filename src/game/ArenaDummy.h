// The arena's own fighters, rows of cfg_arenadummy. They hold the gauntlet, too.
#pragma once
#include <cstdint>

int ArenaDummy_IdFromActorId(std::int64_t actorId); // the row that an actor id stands for; 0: none
constexpr int ArenaDummy_ActorId(int row) { return 2000 + row; }
constexpr int ArenaDummy_Flag = 1; // in messages with an actor id: he is no player
