#include "engine/ColorPrograms.h"
#include <algorithm>

static Rgba blendGreen(Rgba c) {
    if (c[0] > 0.3) c[0] *= 0.5;
    bool light = c[0] + c[1] + c[2] > 0.5;
    // Each line sees what the lines before it have changed.
    c[0] = (light ? 0.3 : 0.1) * c[0] + 0.4 * c[1] + 0.4 * c[2];
    c[1] = (light ? 0.6 : 0.7) * (c[0] + c[1] + c[2]);
    c[2] = (light ? 0.7 : 0.8) * (c[0] + c[1] + c[2]);
    return c;
}

Rgba applyColorProgram(ColorProgram program, Rgba texel, Rgba vertex) {
    if (program == ColorProgram::Gray) {
        double gray = 0.4 * (texel[0] + texel[1] + texel[2]);
        texel = {gray, gray, gray, texel[3]};
    }
    Rgba c;
    for (int i = 0; i < 4; i++) c[i] = texel[i] * vertex[i];
    if (program == ColorProgram::BlendRed) c = {0.9 * (c[0] + c[1] + c[2]), 0.4 * c[1], 0.4 * c[2], c[3]};
    if (program == ColorProgram::Translucent) c = {0.5 * c[0], 0.5 * c[1], 0.5 * c[2], 0.2 * c[3]};
    if (program == ColorProgram::BlendGreen) c = blendGreen(c);
    for (double& part : c) part = std::clamp(part, 0.0, 1.0);
    return c;
}

std::optional<ColorProgram> colorProgramNamed(std::string_view kind) {
    static constexpr std::pair<std::string_view, ColorProgram> names[] = {
        {"NORMAL_PROGRAM", ColorProgram::Normal},  {"GRAY_PROGRAM", ColorProgram::Gray},
        {"BLEND_GREEN", ColorProgram::BlendGreen}, {"TRANSLUCENT", ColorProgram::Translucent},
        {"BLEND_RED", ColorProgram::BlendRed},
    };
    for (auto& [name, program] : names)
        if (name == kind) return program;
    return std::nullopt;
}
