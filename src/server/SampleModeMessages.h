// Sample messages, made without a connection, for tests of the code that reads them: one of each kind that
// the server sends for arena, gauntlet, trials, raid boss, treasure islands and territory.
#pragma once
#include "core/Packet.h"
#include <vector>

std::vector<CLgcOBuff> sampleModeMessages();
