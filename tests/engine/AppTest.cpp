#include "engine/App.h"
#include "engine/Audio.h"
#include "engine/Figure.h"
#include "engine/Harness.h"
#include "engine/Painter.h"
#include "engine/Picture.h"
#include "engine/Sprite.h"
#include "engine/Texture.h"
#include "engine/Widgets.h"
#include <algorithm>
#include <chrono>
#include <fmt/format.h>
#include <gtest/gtest.h>
#include <SDL.h>
#include <thread>

TEST(App, DrawsForRealWithoutADisplay) {
    Harness game;
    std::string why;
    auto app = App::open({.visible = false, .sound = false}, why);
    ASSERT_TRUE(app) << why;
    auto box = ColorLayer::create({255, 0, 0, 255}, {568, 320}); // the lower left quarter of the screen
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

// A half-transparent figure is drawn as one picture, so that its parts don't show through each other. On a
// black background every pixel must therefore have 40 % of its brightness when the opacity is 40 %.
TEST(App, PartsOfAFadingFigureDoNotShowThroughEachOther) {
    Harness game;
    Harness::findProjectFiles();
    std::string why;
    const auto app = App::open({.visible = false, .sound = false}, why);
    ASSERT_TRUE(app) << why;
    const NodePtr group = std::make_shared<Node>();
    game.scene().add(group);
    for (int i = 0; i < 6; ++i) {
        const FigurePtr figure = Figure::create("hero_0" + std::to_string(i + 1));
        ASSERT_TRUE(figure);
        const int line = i / 3;
        figure->setPosition(200 + i % 3 * 350, 40 + line * 320);
        group->add(figure);
    }
    const auto draw = [&](int opacity) {
        group->setOpacity(opacity);
        app->drawFrame();
        return readScreen(1136, 640);
    };
    constexpr int pale = 102;
    const Pixels full = draw(255), faded = draw(pale);
    int lit = 0, wrong = 0;
    for (std::size_t i = 0; i < full.bytes(); ++i) {
        if (i % 4 == 3) continue;
        lit += full.rgba[i] > 100;
        wrong += std::abs(full.rgba[i] * pale / 255 - faded.rgba[i]) > 3;
    }
    EXPECT_GT(lit, 50000);
    EXPECT_EQ(wrong, 0);
}

TEST(App, AGraphicsCardAndAProcessorDrawTheSame) {
    std::vector<Pixels> pictures;
    for (const bool forceGpuBatches : {false, true}) {
        Harness game;
        Harness::findProjectFiles();
        std::string why;
        const auto app =
            App::open({.visible = false, .sound = false, .forceGpuBatches = forceGpuBatches}, why);
        ASSERT_TRUE(app) << why;
        for (int i = 0; i < 12; ++i) {
            const FigurePtr figure = Figure::create(fmt::format("hero_{:02}", i + 1));
            ASSERT_TRUE(figure);
            const int line = i / 6;
            figure->setPosition(100 + i % 6 * 170, 40 + line * 320);
            figure->setProgram(i % 3 == 0 ? ProgramType::Gray : ProgramType::Normal);
            game.scene().add(figure);
        }
        app->drawFrame();
        pictures.push_back(readScreen(1136, 640));
    }
    int wrong = 0, lit = 0;
    for (std::size_t i = 0; i < pictures[0].bytes(); ++i) {
        lit += pictures[0].rgba[i] > 100;
        wrong += std::abs(pictures[0].rgba[i] - pictures[1].rgba[i]) > 2;
    }
    EXPECT_GT(lit, 100000);
    EXPECT_EQ(wrong, 0);
}

// To save time, nodes behind a picture aren't drawn if the picture is opaque and fills the whole screen. They
// must be drawn if the edges of the picture are transparent.
TEST(App, OnlyAPictureThatFillsTheScreenHidesWhatIsBelow) {
    Harness game;
    std::string why;
    const auto app = App::open({.visible = false, .sound = false}, why);
    ASSERT_TRUE(app) << why;
    game.scene().add(ColorLayer::create({255, 0, 0, 255}));
    const auto picture = std::make_shared<Picture>();
    picture->size = {1136, 640};
    picture->uv = {0, 0, 1, 1};
    picture->texture = std::make_shared<Texture>();
    picture->texture->width = picture->texture->height = 1;
    picture->texture->readContent = [](bool) {
        Pixels white(1, 1);
        std::fill_n(white.rgba.get(), 4, 255);
        return white;
    };
    const auto ground = Sprite::create();
    game.scene().add(ground);
    const auto corner = [&](Rect trimmed) {
        picture->trimmedRect = trimmed;
        ground->setPicture(picture);
        ground->setPosition(568, 320);
        for (int i = 0; i < 2; ++i) app->drawFrame(); // the first frame loads the picture
        const Pixels pixels = readScreen(1136, 640);
        return std::vector<int>(&pixels.rgba[0], &pixels.rgba[3]);
    };
    EXPECT_EQ(corner({0, 0, 1136, 640}), (std::vector{255, 255, 255}));
    EXPECT_EQ(corner({100, 100, 936, 440}), (std::vector{255, 0, 0})) << "its edges are transparent";
}

TEST(App, PicturesUnseenForLongestAreUnloadedFirst) {
    Harness game;
    std::string why;
    const auto app = App::open({.visible = false, .sound = false}, why);
    ASSERT_TRUE(app) << why;
    constexpr int side = 2048, seen = 0, count = 6; // six pictures of 16 MB each
    std::vector<int> loads(count);
    std::vector<std::shared_ptr<Sprite>> sprites;
    for (int& loaded : loads) {
        const auto picture = std::make_shared<Picture>();
        picture->size = {10, 10};
        picture->trimmedRect = {0, 0, 10, 10};
        picture->uv = {0, 0, 1, 1};
        picture->texture = std::make_shared<Texture>();
        picture->texture->width = picture->texture->height = side;
        picture->texture->mayBeEnlarged = true;
        picture->texture->readContent = [&loaded](bool) {
            ++loaded;
            return Pixels(side, side);
        };
        sprites.push_back(Sprite::create());
        sprites.back()->setPicture(picture);
        game.scene().add(sprites.back());
    }
    const auto show = [&](int also, int frames) {
        for (int i = 0; i < count; ++i) sprites[i]->setVisible(i == seen || i == also);
        for (int frame = 0; frame < frames; ++frame) app->drawFrame();
    };
    for (int i = 0; i < count; ++i) show(i, 1);
    for (int i = count; i-- > 0;) show(i, 1);
    EXPECT_EQ(loads, std::vector<int>(count, 1)) << "pictures that were visible lately are still loaded";
    show(seen, 100);
    show(count - 1, 1);
    show(1, 1);
    EXPECT_EQ(loads, (std::vector{1, 1, 1, 1, 1, 2}))
        << "only the picture that was hidden for longest was unloaded";
}

// Shows a part of a picture that is still being loaded in the background. The first frame must wait for the
// picture, so that nothing is missing, and must not load it a second time.
TEST(App, APictureCanBeCutFromOneThatIsStillLoading) {
    Harness game;
    std::string why;
    const auto app = App::open({.visible = false, .sound = false}, why);
    ASSERT_TRUE(app) << why;
    constexpr int side = 64, half = side / 2;
    const auto make = [] {
        auto picture = std::make_shared<Picture>();
        picture->size = {side, side};
        picture->trimmedRect = {0, 0, side, side};
        picture->uv = {0, 0, 1, 1};
        picture->texture = std::make_shared<Texture>();
        picture->texture->width = picture->texture->height = side;
        return picture;
    };
    int loads = 0;
    const PicturePtr white = make();
    white->texture->readContent = [&loads](bool) {
        ++loads;
        std::this_thread::sleep_for(std::chrono::milliseconds(30));
        Pixels pixels(side, side);
        std::fill_n(pixels.rgba.get(), pixels.bytes(), 255);
        return pixels;
    };
    const auto leftHalfOf = [&](const PicturePtr& whole) {
        auto cut = make();
        cut->texture->render = [whole](Painter& painter) { painter.drawPicture(*whole, {0, 0, half, side}); };
        return cut;
    };
    prepareTexture(white->texture);
    app->drawFrame();
    const auto sprite = Sprite::create();
    sprite->setPicture(leftHalfOf(leftHalfOf(white)));
    sprite->setPosition(half, half);
    game.scene().add(sprite);
    app->drawFrame();
    const Pixels pixels = readScreen(1136, 640);
    const auto* const row = &pixels.rgba[std::size_t{4} * 1136 * (640 - half)];
    EXPECT_EQ((std::vector{row[4 * 8], row[4 * 24]}), (std::vector<std::uint8_t>{255, 0}));
    for (int frame = 0; frame < 3; ++frame) app->drawFrame();
    EXPECT_EQ(loads, 1);
}

TEST(App, PassesOnTheEventsOfItsWindow) {
    Harness game;
    Harness::findProjectFiles();
    std::string why;
    const auto app = App::open({.visible = false, .sound = false}, why);
    ASSERT_TRUE(app) << why;
    app->resize(568, 320);
    const auto field = TextField::create();
    field->setSize({100, 40});
    field->setPosition(1000, 500);
    game.scene().add(field);
    SDL_Event event{}; // a click on the field, and a key
    event.button.button = SDL_BUTTON_LEFT;
    event.button.x = 500;
    event.button.y = 70;
    for (const Uint32 type : {SDL_MOUSEBUTTONDOWN, SDL_MOUSEBUTTONUP}) {
        event.type = type;
        SDL_PushEvent(&event);
    }
    event = {};
    event.type = SDL_TEXTINPUT;
    event.text.text[0] = 'a';
    SDL_PushEvent(&event);
    EXPECT_TRUE(SDL_GetHintBoolean(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, SDL_FALSE));
    const std::string composed = "明天晚上我们一起去打那个首领吧"; // too long for a normal event
    event = {};
    event.type = SDL_TEXTEDITING_EXT;
    event.editExt.text = SDL_strdup(composed.c_str());
    SDL_PushEvent(&event);

    const struct {
        Uint32 type;
        Uint8 windowEvent;
        bool mayStartEffect; // not in the background
    } changes[] = {{SDL_WINDOWEVENT, SDL_WINDOWEVENT_MINIMIZED, false},
                   {SDL_WINDOWEVENT, SDL_WINDOWEVENT_RESTORED, true},
                   {SDL_APP_DIDENTERBACKGROUND, 0, false},
                   {SDL_APP_WILLENTERFOREGROUND, 0, true},
                   {SDL_QUIT, 0, true}};
    std::size_t frame = 0;
    game.scene().onFrame([&](double) {
        if (frame > 0)
            EXPECT_EQ(Audio_PlayEffect("Sound/ui_button_click") != 0, changes[frame - 1].mayStartEffect)
                << frame;
        if (frame == std::size(changes)) return;
        event = {};
        event.type = changes[frame].type;
        if (event.type == SDL_WINDOWEVENT) event.window.event = changes[frame].windowEvent;
        SDL_PushEvent(&event);
        ++frame;
    });
    app->run(); // until SDL_QUIT
    field->closeKeyboard();
    EXPECT_EQ(field->text(), "a" + composed);
}

TEST(App, SaysInOneLineThatThereIsNoDisplay) {
    for (const char* name : {"DISPLAY", "WAYLAND_DISPLAY"})
        if (std::getenv(name)) GTEST_SKIP() << name << " is set";
    setenv("SDL_VIDEODRIVER", "", 1); // an empty value counts as not set
    std::string why;
    EXPECT_FALSE(App::open({.sound = false}, why));
    EXPECT_EQ(why, "There is no display to open a window on.");
}

TEST(App, EnlargedFiguresKeepSharpEdges) {
    Harness game;
    std::string why;
    const auto app = App::open({.visible = false, .sound = false}, why);
    ASSERT_TRUE(app) << why;
    // Enlarges a picture that is dark on the left and light on the right. Returns how many grey pixels are
    // between the two halves: the fewer, the sharper is the edge.
    const auto greys = [&](bool figure) {
        constexpr int side = 16, units = side / 2, times = 40, shown = times * units;
        const auto picture = std::make_shared<Picture>();
        picture->size = {units, units};
        picture->trimmedRect = {0, 0, units, units};
        picture->uv = {0, 0, 1, 1};
        picture->texture = std::make_shared<Texture>();
        picture->texture->width = picture->texture->height = side;
        picture->texture->mayBeEnlarged = figure;
        picture->texture->readContent = [](bool) {
            constexpr int edge[] = {0, 32, 126, 220, 252}; // a soft edge, as in the pictures of figures
            Pixels pixels(side, side);
            for (int i = 0; i < side * side; ++i) {
                const int value = edge[std::clamp(i % side - 6, 0, 4)];
                std::fill_n(&pixels.rgba[static_cast<std::size_t>(i) * 4], 3,
                            static_cast<std::uint8_t>(value));
                pixels.rgba[static_cast<std::size_t>(i) * 4 + 3] = 255;
            }
            return pixels;
        };
        const auto sprite = Sprite::create();
        sprite->setPicture(picture);
        sprite->setScale(times);
        sprite->setPosition(568, 320);
        game.scene().add(sprite);
        app->drawFrame();
        sprite->remove();
        const Pixels pixels = readScreen(1136, 640);
        const auto* row = &pixels.rgba[std::size_t{4} * 1136 * 320];
        int count = 0;
        for (int x = 568 - shown / 2; x < 568 + shown / 2; ++x) {
            EXPECT_LE(row[4 * x], 252) << "nothing is lighter than before";
            count += row[4 * x] > 25 && row[4 * x] < 227;
        }
        return count;
    };
    const int plain = greys(false), sharpened = greys(true);
    EXPECT_GT(plain, 40);
    EXPECT_LT(sharpened, plain * 0.9);
}
