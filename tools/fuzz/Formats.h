// Fuzz tests for the code that reads files and single messages. Most of them don't start the client.
#pragma once
#include "Fuzz.h"

std::vector<FuzzTarget> formatTargets();
