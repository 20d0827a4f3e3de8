#include "engine/App.h"
#include "engine/Harness.h"
#include "engine/Sprite.h"
#include "engine/Texture.h"
#include <gtest/gtest.h>

TEST(App, DrawsForRealWithoutADisplay) {
    Harness game;
    std::string why;
    auto app = App::open({.visible = false, .sound = false}, why);
    ASSERT_TRUE(app) << why;
    auto box = ColorLayer::create({255, 0, 0, 255}, {568, 320}); // the lower left quarter
    game.scene().add(box);
    auto colorAt = [&](int width, int height, int x, int y) {
        app->drawFrame();
        const Pixels pixels = readScreen(width, height);
        return std::vector<int>(&pixels.rgba[static_cast<std::size_t>(y * width + x) * 4],
                                &pixels.rgba[static_cast<std::size_t>(y * width + x) * 4] + 3);
    };
    EXPECT_EQ(colorAt(1136, 640, 10, 630), (std::vector<int>{255, 0, 0}));
    EXPECT_EQ(colorAt(1136, 640, 10, 10), (std::vector<int>{0, 0, 0}));
    app->resize(568, 320);
    EXPECT_EQ(colorAt(568, 320, 280, 165), (std::vector<int>{255, 0, 0}));
    EXPECT_EQ(colorAt(568, 320, 290, 165), (std::vector<int>{0, 0, 0}));
}

TEST(App, SaysInOneLineThatThereIsNoDisplay) {
    for (const char* name : {"DISPLAY", "WAYLAND_DISPLAY"})
        if (std::getenv(name)) GTEST_SKIP() << name << " is set";
    setenv("SDL_VIDEODRIVER", "", 1); // the same as if it were not set
    std::string why;
    EXPECT_FALSE(App::open({.sound = false}, why));
    EXPECT_EQ(why, "There is no display to open a window on.");
}
