// Writes and reads the attributes of a fighter in messages: in replay records of battles, and for opponents
// of the gauntlet (a series of twelve fights).
#pragma once
#include "core/Packet.h"
#include "game/Entity/Card.h"

// The two message formats for a fighter. They differ only in one unused number, which Gauntlet has in
// addition.
enum class FighterForm { Replay, Gauntlet };

// Returns the size of a fighter in a message, in bytes.
constexpr std::size_t Fighter_Size(FighterForm form) { return form == FighterForm::Gauntlet ? 202 : 198; }
void Fighter_Write(CLgcOBuff& writer, const CardAttrs& fighter, FighterForm form);
// Reads the attributes of a fighter. If cfg_hero has no row for its hero, reader.failed() is true afterwards.
CardAttrs Fighter_Read(CLgcIBuff& reader, FighterForm form);
