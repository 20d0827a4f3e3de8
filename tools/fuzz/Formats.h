// What is read from files and single messages, each by its own reader, without a running client.
#pragma once
#include "Fuzz.h"

std::vector<FuzzTarget> formatTargets();
