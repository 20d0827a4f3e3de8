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
#include "player/Net.h"
#include "Samples.h"
#include "ScreenLook.h"
#include "TempPath.h"
#include "ui/Screen.h"
#include "ui/StartScene.h"
#include "ui/StringEffect.h"
#include <algorithm>
#include <cmath>
#include <gtest/gtest.h>
#include <map>

// Starts the client and logs in with this account, without a server. "": stays logged out.
static void start(const std::string& user) {
    Settings.writablePath = tempPath();
    Settings.leadsNewcomers = false; // the tutorial would cover the screens
    Nimbus_Start();
    NimbusInit();
    StartScene_End();
    if (!user.empty()) enterAs(createAccount(user));
}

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
    start(GetParam());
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
    std::string why;
    const auto app = App::open({.visible = false, .sound = false}, why);
    ASSERT_TRUE(app) << why;
    start(GetParam());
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

// Looks for texts, pictures, figures and lists that are always empty, and for buttons that do nothing: opens
// every screen and taps everything on it. A part of a screen is fine if it is filled, or does something, at
// least once.
struct PartsOfScreens : testing::Test {
    Harness game;
    static constexpr int allTapped = 1000;         // a count of taps that allows no more
    static constexpr const char* account = "1002"; // has something to show on almost every screen
    std::map<std::string, bool> isFine; // the keys are possible faults, such as "Home/text (Label) is empty"

    // Leaves out numbers, so that the rows of a list count as one part.
    static std::string pathOf(const std::string& screen, const Node& node) {
        std::string path = node.name + " (" + typeid(node).name() + ")";
        for (const Node* above = node.parent(); above; above = above->parent())
            if (!above->name.empty()) path = above->name + "/" + path;
        std::erase_if(path, [](char letter) { return letter >= '0' && letter <= '9'; });
        return screen + "/" + path;
    }
    void checkContents() {
        for (const auto& [screen, loaded] : std::map(UIManager.LayerManager))
            loaded.layer->visit([&, &screen = screen](Node& node) {
                if (!node.running() || !node.visibleInTree()) return;
                const bool holdsOthers =
                    dynamic_cast<ScrollView*>(&node) || (typeid(node) == typeid(Node) && !node.name.empty());
                if (holdsOthers || dynamic_cast<Label*>(&node) || dynamic_cast<PictureLabel*>(&node) ||
                    dynamic_cast<RichText*>(&node) || dynamic_cast<Image*>(&node))
                    isFine[pathOf(screen, node) + " is empty"] |=
                        holdsOthers ? !node.children().empty() : !contentOf(node).empty();
            });
    }
    NodePtr open(const std::string& screen) {
        unloadAll();
        giveSample(screen);
        UIManager_Show(screen);
        if (screen != "Loading") UIManager_UnLoad("Loading"); // no reply would close it
        game.run(0.5);
        checkContents();
        return UIManager_LoadLayer(screen);
    }
    // Returns the next widget to tap, or null. `taps` counts the widgets with the same path that were tapped.
    Widget* findUntapped(const std::string& screen, Node& layer, std::map<std::string, int>& taps) {
        Widget* found = nullptr;
        std::map<std::string, int> count;
        layer.visit([&](Node& node) {
            auto* widget = dynamic_cast<Widget*>(&node);
            const bool looksUsable = dynamic_cast<Button*>(widget) || dynamic_cast<Image*>(widget);
            if (!widget || !(widget->hasHandler() || looksUsable)) return;
            const std::string path = pathOf(screen, node);
            if (taps[path] < allTapped && game.targetAt(node.worldRect().middle()) == &node &&
                count[path]++ == taps[path])
                found = widget;
        });
        return found;
    }
    bool doesSomething(const NodePtr& layer, Widget& widget) {
        if (!widget.hasHandler()) return false;
        const bool closes = widget.name.find("close") != std::string::npos;
        StringEffect_RemoveFloat(); // while a text floats up, no other one appears
        // This connection leads nowhere, but knows whether the client has sent something.
        const auto connection = Net->gameNetClient = GameNetClient::create();
        const Look before = lookOf(game.scene());
        game.tap(widget);
        for (int frame = 0; frame < 45; ++frame) {
            if (closes ? !layer->running()
                       : connection->isWaitingForReply() || lookOf(game.scene()) != before)
                return true;
            game.step();
        }
        return false;
    }
    void tapEverything(const std::string& screen) {
        std::map<std::string, int> taps;
        enterAs(createAccount(account)); // again, because a tap may have ended the session
        NodePtr layer = open(screen);
        for (bool hasWaited = false; layer->running();) {
            if (Widget* const widget = findUntapped(screen, *layer, taps)) {
                const std::string path = pathOf(screen, *widget);
                const bool works = doesSomething(layer, *widget);
                isFine[path + " does nothing"] |= works;
                if (works) // what did nothing may work now, such as the tab that was open
                    std::erase_if(taps, [](const auto& tap) { return tap.second < allTapped; });
                taps[path] += works ? allTapped : 1; // the other rows of a list work, too
                hasWaited = false;
            } else if (std::exchange(hasWaited, true)) {
                return;
            }
            game.run(hasWaited ? 3 : 0.5); // an animation may have covered the widgets
            checkContents();
            for (const auto& loaded : std::map(UIManager.LayerManager))
                if (loaded.first != screen) UIManager_UnLoad(loaded.first);
            game.step();
            if (!layer->running()) layer = open(screen);
        }
    }
};

TEST_F(PartsOfScreens, AreFilledAndDoSomething) {
    static constexpr std::string_view exceptions[] = {
        "ArenaReplay/", // nothing opens these two screens
        "ArenaReport/",
        "BuyPanel/panel_goods/button_buy (", // calls a function of the shop that has opened the box
        "ChatGang/Panel_chat/ (RowList)",    // the account is in no guild
        "Home/Image_cover (",                // only keeps the player from tapping
        "Image_gold (",                      // gold can't be bought
        "ItemSell/button_plus (",            // all pieces are selected already
        "LevelUp/Panel_ground/node_light (", // this screen has its own light
        "MsgBox/panel_bg/text_title (",      // only messages from the server have one
        // tabs that are open already
        "_on (Button)",
        "btn_heroes (",
        "btn_souls (",
        "ChatGang/Button_gang (",
        "ChatWorld/Button_world (",
        "EquipPromote/panel_page/button_strength (",
    };
    Harness::findProjectFiles();
    Log.toConsole = false;
    start(account);
    for (const std::string& screen : UINames())
        if (findScreen(screen) && screen != "NewbieGuide") tapEverything(screen);
    unloadAll();
    Nimbus_End();
    Log.toConsole = true;
    std::string faults;
    for (const auto& [fault, fine] : isFine) {
        const auto concerns = [&text = fault](std::string_view part) { return text.find(part) != text.npos; };
        if (!fine && std::ranges::none_of(exceptions, concerns)) faults += "\n  " + fault;
    }
    EXPECT_EQ(faults, "") << "fill these parts or remove them; if one is right, add it to the exceptions";
}
