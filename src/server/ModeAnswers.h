// A message of each kind that the arena, the gauntlet, the trials, the raid boss, the islands and the territory send,
// made without a connection: what reads them is tested with them, and with broken ones.
#pragma once
#include "core/Packet.h"
#include <vector>

std::vector<CLgcOBuff> modeAnswers();
