// Writes and reads a fighter in a message: an entry of a replay record, or an opponent of the gauntlet.
#pragma once
#include "core/Packet.h"
#include "game/Entity/Card.h"

enum class FighterForm { Replay, Gauntlet }; // Gauntlet has one more number, which is unused

// Size in bytes.
constexpr std::size_t Fighter_Size(FighterForm form) { return form == FighterForm::Gauntlet ? 202 : 198; }
void Fighter_Write(CLgcOBuff& writer, const CardAttrs& fighter, FighterForm form);
CardAttrs Fighter_Read(CLgcIBuff& reader, FighterForm form); // an unknown hero makes reader.failed() true
