// The colour programs of sprites and figures, each also as a plain function of one premultiplied colour (0 to
// 1).
#pragma once
#include "engine/Node.h"
#include <array>
#include <optional>
#include <string_view>

using Rgba = std::array<double, 4>;
Rgba applyColorProgram(ColorProgram program, Rgba premultiplied);
std::optional<ColorProgram>
colorProgramNamed(std::string_view kind); // "NORMAL_PROGRAM", ...; unknown: nothing
