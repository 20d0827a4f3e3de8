// Computer opponents of the arena, rows of cfg_arenadummy. The gauntlet uses the same ones.
#pragma once
#include <cstdint>

int ArenaDummy_IdFromActorId(std::int64_t actorId); // row of the opponent with this actor id; 0: none has it
constexpr int ArenaDummy_ActorId(int row) { return 2000 + row; }
constexpr int ArenaDummy_Flag = 1; // sent beside an actor id: a computer opponent, not a player
