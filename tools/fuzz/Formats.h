// Targets for the readers of files and single messages, most of them without a running client.
#pragma once
#include "Fuzz.h"

std::vector<FuzzTarget> formatTargets();
