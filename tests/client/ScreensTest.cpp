// Opens every screen in the running client, without a window: before any login, and with each of the accounts
// that the local server has from the start.
#include "client/Nimbus.h"
#include "client/ScreenList.h"
#include "client/Session/Settings.h"
#include "core/Log.h"
#include "engine/App.h"
#include "engine/Harness.h"
#include "engine/Label.h"
#include "engine/Texture.h"
#include "engine/Views.h"
#include "EnterAs.h"
#include "player/EntityClient.h"
#include "Samples.h"
#include "TempPath.h"
#include "ui/Screen.h"
#include "ui/StartScene.h"
#include <algorithm>
#include <cmath>
#include <gtest/gtest.h>

// Unloads the screen under test, and others that it may have loaded.
static void unloadAll() {
    for (const auto& loaded : std::map(UIManager.LayerManager)) UIManager_UnLoad(loaded.first);
}

// Lists widgets and letters that are too small, and widgets that are too close together, for a phone of 135 x
// 76 mm, on which a layout unit is 0.119 mm. The smallest allowed sizes are:
// - Widgets: 34 units. A touch beside a button counts for the nearest button within 12 units (Touch.cpp), so
//   a finger can hit an area 58 units wide.
// - Gaps: 8 units (1 mm), so that a finger that slips off a button doesn't hit the next widget.
// - Letters: 17.5 units (2.1 mm).
static std::string tooSmallForAPhone(Node& layer) {
    constexpr double thumb = 34, letter = 17.5, slip = 8;
    std::string found;
    std::vector<std::pair<Node*, Rect>> touchable;
    layer.visit([&](Node& node) {
        if (!node.visibleInTree()) return;
        const Affine world = node.toWorld();
        const Rect box = world.bounds({0, 0, node.size().width, node.size().height});
        const auto* widget = dynamic_cast<const Widget*>(&node);
        const double least = std::min(box.width, box.height);
        if (widget && widget->hasTapEffect()) {
            touchable.push_back({&node, box});
            if (least < thumb)
                found += "\n  " + node.name + " is " + std::to_string(std::lround(least)) + " wide";
        }
        const auto* label = dynamic_cast<const Label*>(&node);
        const double size = label ? label->style().size * std::sqrt(std::abs(world.a * world.d)) : letter;
        if (label && !label->text().empty() && size < letter)
            found += "\n  " + node.name + " \"" + label->text() + "\" has letters of " +
                     std::to_string(size).substr(0, 4);
    });
    for (std::size_t i = 0; i < touchable.size(); ++i)
        for (std::size_t j = 0; j < touchable.size(); ++j) {
            const auto& [one, a] = touchable[i];
            const auto& [other, b] = touchable[j];
            const double gap = std::max(
                {a.x - b.x - b.width, b.x - a.x - a.width, a.y - b.y - b.height, b.y - a.y - a.height});
            if (dynamic_cast<Button*>(one) && (j > i || !dynamic_cast<Button*>(other)) && gap > -1 &&
                gap < slip - 0.5)
                found += "\n  " + one->name + " and " + other->name + " are " +
                         std::to_string(std::lround(gap)) + " apart";
        }
    return found;
}

static void openEveryScreen(Harness& game) {
    for (const std::string& name : UINames()) {
        // Leaves out NewbieGuide, which closes at once if it has no text to show. Before a login, also leaves
        // out Rank, which requests the rankings from the server when it opens.
        if (!findScreen(name) || name == "NewbieGuide" || (name == "Rank" && !hasPlayer())) continue;
        SCOPED_TRACE(name);
        game.run(1);
        const auto before = game.counts();
        const int errors = Log.errors;
        for (int time = 0; time < 2; ++time) { // builds the screen, then shows it again
            UIManager_Show(name);
            game.run(2);
            const NodePtr layer = UIManager_LoadLayer(name);
            ASSERT_TRUE(layer) << "it needs a row in cfg_interface and a layout; the log says what is wrong";
            EXPECT_TRUE(layer->running());
            if (time == 0) EXPECT_EQ(tooSmallForAPhone(*layer), "");
            UIManager_Hide(name);
            game.run(1);
        }
        unloadAll();
        game.run(1);
        // These two screens log an error, because no caller has told them what to show.
        if (name != "EquipPromote" && name != "VirtrialMain") EXPECT_EQ(Log.errors, errors);
        EXPECT_EQ(game.counts().nodes, before.nodes);
        EXPECT_EQ(game.counts().timers, before.timers);
    }
}

struct Screens : testing::TestWithParam<const char*> {
}; // the parameter: the account that logs in, or "" to test the screens without a login

TEST_P(Screens, OpenWithoutAnErrorAndLeaveNothingBehind) {
    Harness game;
    Harness::findProjectFiles();
    Settings.writablePath = tempPath();
    Settings.leadsNewcomers = false; // the tutorial would cover the screens
    Nimbus_Start();
    NimbusInit();
    StartScene_End();
    const std::string user = GetParam();
    if (!user.empty()) enterAs(createAccount(user));
    openEveryScreen(game);
    Nimbus_End();
}
INSTANTIATE_TEST_SUITE_P(Of, Screens, testing::Values("", "new", "1001", "1002", "full"),
                         [](const auto& test) { return std::string(*test.param ? test.param : "nobody"); });

static double luminance(double red, double green, double blue) {
    const auto linear = [](double part) {
        part /= 255;
        return part <= 0.04045 ? part / 12.92 : std::pow((part + 0.055) / 1.055, 2.4);
    };
    return 0.2126 * linear(red) + 0.7152 * linear(green) + 0.0722 * linear(blue);
}
static double contrast(double one, double other) {
    return (std::max(one, other) + 0.05) / (std::min(one, other) + 0.05);
}

// Lists texts that cannot be read in sunlight. Small letters need a contrast of 4.5 with their background,
// large or bold ones 3. The background is what the screen shows when its texts are hidden. Texts that fade
// out at the lower end of a list don't count.
static std::string textsWithLowContrast(Node& layer, App& app) {
    struct Written {
        Node* node;
        int opacity;
        std::string text;
        TextStyle style;
    };
    std::vector<Written> texts;
    layer.visit([&](Node& node) {
        if (node.opacity() == 0 || !node.visibleInTree()) return;
        if (const auto* label = dynamic_cast<Label*>(&node); label && !label->text().empty())
            texts.push_back({&node, node.opacity(), label->text(), label->style()});
        if (const auto* rich = dynamic_cast<RichText*>(&node))
            for (const RichText::Element& part : rich->elements())
                if (!part.text.empty())
                    texts.push_back(
                        {&node, node.opacity(), part.text, TextStyle{"", part.size, part.color, {}, {}}});
    });
    const Size screen = Director::get().screenPixels();
    const int width = static_cast<int>(screen.width), height = static_cast<int>(screen.height);
    app.drawFrame();
    const Pixels written = readScreen(width, height);
    for (const Written& text : texts) text.node->setOpacity(0);
    app.drawFrame();
    const Pixels bare = readScreen(width, height);
    for (const Written& text : texts) text.node->setOpacity(text.opacity);

    std::string found;
    const Rect area = Director::get().visibleArea();
    for (const auto& [label, opacity, text, style] : texts) {
        const Rect box = label->toWorld().bounds({0, 0, label->size().width, label->size().height});
        const auto fades = [&, y = box.y](const Node* list) {
            return dynamic_cast<const ScrollView*>(list) && y < list->toWorld().apply({0, 0}).y + 24;
        };
        bool faded = false;
        for (const Node* above = label; above && !faded; above = above->parent()) faded = fades(above);
        if (faded) continue;
        const auto column = [&](double x) {
            return std::clamp(static_cast<int>((x - area.x) / area.width * width), 0, width);
        };
        const auto row = [&](double y) {
            return std::clamp(static_cast<int>((area.y + area.height - y) / area.height * height), 0, height);
        };
        std::vector<double> ground;
        for (int y = row(box.y + box.height); y < row(box.y); ++y)
            for (int x = column(box.x); x < column(box.x + box.width); ++x) {
                const std::size_t at = (static_cast<std::size_t>(y) * width + x) * 4;
                if (!std::equal(&bare.rgba[at], &bare.rgba[at + 3], &written.rgba[at]))
                    ground.push_back(luminance(bare.rgba[at], bare.rgba[at + 1], bare.rgba[at + 2]));
            }
        if (ground.size() < 20) continue; // the text isn't visible: scrolled out of view or covered
        std::nth_element(ground.begin(), ground.begin() + ground.size() / 2, ground.end());
        const auto lit = [sheen = style.sheen](int part) { return part + (255 - part) * sheen * 0.65; };
        const double letters = luminance(lit(style.color.r), lit(style.color.g), lit(style.color.b));
        double bestContrast = contrast(letters, ground[ground.size() / 2]);
        if (style.outline) {
            const Color edge = style.outline->color;
            bestContrast = std::max(bestContrast, contrast(letters, luminance(edge.r, edge.g, edge.b)));
        }
        const bool large = style.size >= (style.bold ? 19 : 24);
        if (bestContrast < (large ? 3 : 4.5))
            found += "\n  " + label->name + " \"" + text + "\" stands out by " +
                     std::to_string(bestContrast).substr(0, 4);
    }
    return found;
}

struct ScreensInTheSun : testing::TestWithParam<const char*> {};

TEST_P(ScreensInTheSun, TextsHaveEnoughContrast) {
    Harness game;
    Harness::findProjectFiles();
    Settings.writablePath = tempPath();
    Settings.leadsNewcomers = false;
    std::string why;
    const auto app = App::open({.visible = false, .sound = false}, why);
    ASSERT_TRUE(app) << why;
    Nimbus_Start();
    NimbusInit();
    StartScene_End();
    const std::string user = GetParam();
    enterAs(createAccount(user));
    for (const std::string& name : UINames()) {
        if (!findScreen(name) || name == "NewbieGuide") continue;
        giveSample(name);
        UIManager_Show(name);
        game.run(2);
        const NodePtr layer = UIManager_LoadLayer(name);
        ASSERT_TRUE(layer);
        if (layer->running()) EXPECT_EQ(textsWithLowContrast(*layer, *app), "") << name;
        unloadAll();
        game.run(1);
    }
    Nimbus_End();
}
INSTANTIATE_TEST_SUITE_P(Of, ScreensInTheSun, testing::Values("new", "full"),
                         [](const auto& test) { return std::string(test.param); });
