// The colour programs of sprites and figures, each also as a plain function. Colours are premultiplied, 0 to 1.
#pragma once
#include "engine/Node.h"
#include <array>
#include <optional>
#include <string_view>

using Rgba = std::array<double, 4>;
// `vertex` is the node's colour and opacity. The result is what is written: clamped, and blended as it is.
Rgba applyColorProgram(ColorProgram program, Rgba texel, Rgba vertex = {1, 1, 1, 1});
std::optional<ColorProgram>
colorProgramNamed(std::string_view kind); // "NORMAL_PROGRAM", ...; unknown: nothing
