#include "engine/ColorPrograms.h"
#include <gtest/gtest.h>

TEST(ColorPrograms, GiveTheLooksOfTheBattle) {
    const Rgba white{1, 1, 1, 1}, dark{0.2, 0.2, 0.2, 1}, clear{0.4, 0.2, 0.1, 0.5};
    const struct {
        const char* kind;
        Rgba texel, vertex, result;
    } cases[] = {
        {"NORMAL_PROGRAM", clear, {0.5, 1, 1, 0.5}, {0.2, 0.2, 0.1, 0.25}},
        {"GRAY_PROGRAM", white, white, white}, // 1.2, cut
        {"GRAY_PROGRAM", clear, {1, 0.5, 1, 1}, {0.28, 0.14, 0.28, 0.5}},
        {"BLEND_RED", white, white, {1, 0.4, 0.4, 1}},
        {"TRANSLUCENT", white, white, {0.5, 0.5, 0.5, 0.2}},
        {"BLEND_GREEN", dark, white, {0.22, 0.372, 0.5544, 1}},
        {"BLEND_GREEN", {0.4, 0.1, 0.1, 1}, white, {0.1, 0.21, 0.328, 1}}, // the strong red is halved first
    };
    for (const auto& test : cases) {
        const auto program = colorProgramNamed(test.kind);
        ASSERT_TRUE(program);
        const Rgba result = applyColorProgram(*program, test.texel, test.vertex);
        for (std::size_t i = 0; i < result.size(); ++i)
            EXPECT_NEAR(result[i], test.result[i], 1e-9) << test.kind << " " << i;
    }
    EXPECT_FALSE(colorProgramNamed("BLEND_BLUE"));
}
