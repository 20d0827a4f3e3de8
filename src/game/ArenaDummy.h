// Computer opponents of the arena: each is a row of the table cfg_arenadummy. The gauntlet, a series of
// twelve fights, uses them, too.
#pragma once
#include <cstdint>

// Returns the row of cfg_arenadummy for an actor id, which identifies players and computer opponents in
// messages. 0 if no computer opponent has this id.
int ArenaDummy_IdFromActorId(std::int64_t actorId);
constexpr int ArenaDummy_ActorId(int row) { return 2000 + row; }
// Some messages have a flag beside an actor id. This value means: a computer opponent, not a player.
constexpr int ArenaDummy_Flag = 1;
