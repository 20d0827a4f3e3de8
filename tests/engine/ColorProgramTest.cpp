#include "engine/App.h"
#include "engine/Harness.h"
#include "engine/Picture.h"
#include "engine/Sprite.h"
#include "engine/Texture.h"
#include <gtest/gtest.h>

TEST(ColorPrograms, GiveTheColoursOfBattleEffects) {
    Harness game;
    std::string why;
    const auto app = App::open({.visible = false, .sound = false}, why);
    ASSERT_TRUE(app) << why;
    using Rgb = std::array<double, 3>;
    const Rgb white{1, 1, 1}, dark{0.2, 0.2, 0.2}, brown{0.4, 0.2, 0.1};
    const struct {
        const char* what;
        ProgramType program;
        Rgb texel, seen;
    } cases[] = {
        {"normal", ProgramType::Normal, brown, brown},
        {"gray, 1.2, cut", ProgramType::Gray, white, white},
        {"gray", ProgramType::Gray, brown, {0.28, 0.28, 0.28}},
        {"red", ProgramType::BlendRed, white, {1, 0.4, 0.4}},
        {"translucent", ProgramType::Translucent, white, {0.5, 0.5, 0.5}},
        {"green", ProgramType::BlendGreen, dark, {0.22, 0.372, 0.5544}},
        {"green, the strong red is halved first",
         ProgramType::BlendGreen,
         {0.4, 0.1, 0.1},
         {0.1, 0.21, 0.328}},
    };
    for (const auto& it : cases) {
        const auto picture = std::make_shared<Picture>();
        picture->size = {64, 64};
        picture->trimmedRect = {0, 0, 64, 64};
        picture->uv = {0, 0, 1, 1};
        picture->texture = std::make_shared<Texture>();
        picture->texture->width = picture->texture->height = 4;
        picture->texture->readContent = [&it](bool) {
            Pixels pixels(4, 4);
            for (std::size_t i = 0; i < pixels.bytes(); ++i)
                pixels.rgba[i] = i % 4 == 3 ? 255 : static_cast<std::uint8_t>(it.texel[i % 4] * 255 + 0.5);
            return pixels;
        };
        const auto sprite = Sprite::create();
        sprite->setPicture(picture);
        sprite->setPosition(100, 100);
        sprite->setProgram(it.program);
        game.scene().add(sprite);
        app->drawFrame();
        const Pixels screen = readScreen(1136, 640);
        for (std::size_t i = 0; i < 3; ++i)
            EXPECT_NEAR(screen.rgba[(540 * 1136 + 100) * 4 + i] / 255.0, it.seen[i], 0.01)
                << it.what << " " << i;
        sprite->remove();
    }
}
