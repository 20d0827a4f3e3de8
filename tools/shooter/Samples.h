#pragma once
#include <string_view>

void giveSample(std::string_view screen); // before it is shown; most screens need none
