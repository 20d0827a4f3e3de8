// Opens every screen that has been built, in the running client without a window: before there is a player, and for
// each account that the local server begins with.
#include "client/Nimbus.h"
#include "client/ScreenList.h"
#include "client/Settings.h"
#include "core/Log.h"
#include "engine/Harness.h"
#include "EnterAs.h"
#include "player/EntityClient.h"
#include "TempPath.h"
#include "ui/Screen.h"
#include "ui/StartScene.h"
#include <cmath>
#include <gtest/gtest.h>

static void unloadAll() { // a screen may have loaded others
    for (const auto& loaded : std::map(UIManager.LayerManager)) UIManager_UnLoad(loaded.first);
}

// On a phone of 135 x 76 mm a unit is 0.119 mm. A finger beside a widget means it, too (Touch.cpp), so that 34 units are
// as good as 58. Smaller letters than 2.1 mm are not read in a hand.
static std::string notForAHand(Node& layer) {
    constexpr double thumb = 34, letter = 17.5;
    std::string found;
    layer.visit([&](Node& node) {
        if (!node.visibleInTree()) return;
        const Affine world = node.toWorld();
        const Rect box = world.bounds({0, 0, node.size().width, node.size().height});
        const auto* widget = dynamic_cast<const Widget*>(&node);
        const double least = std::min(box.width, box.height);
        if (widget && widget->acts() && least < thumb)
            found += "\n  " + node.name + " is " + std::to_string(std::lround(least)) + " wide";
        const auto* label = dynamic_cast<const Label*>(&node);
        const double size = label ? label->style().size * std::sqrt(std::abs(world.a * world.d)) : letter;
        if (label && !label->text().empty() && size < letter)
            found += "\n  " + node.name + " \"" + label->text() + "\" has letters of " +
                     std::to_string(size).substr(0, 4);
    });
    return found;
}

static void openEveryScreen(Harness& game) {
    for (const std::string& name : UINames()) {
        if (!findScreen(name) || name == "NewbieGuide" || (name == "Rank" && !somebodyPlays()))
            continue; // the second closes itself when it has nothing to say, the third asks the server at once
        SCOPED_TRACE(name);
        game.run(1);
        const auto before = game.counts();
        const int errors = Log.errors;
        for (int time = 0; time < 2; ++time) { // built, and shown again
            UIManager_Show(name);
            game.run(2);
            const NodePtr layer = UIManager_LoadLayer(name);
            ASSERT_TRUE(layer) << "it needs a row in cfg_interface and a layout; the log says what is wrong";
            EXPECT_TRUE(layer->running());
            if (time == 0) EXPECT_EQ(notForAHand(*layer), "");
            UIManager_Hide(name);
            game.run(1);
        }
        unloadAll();
        game.run(1);
        EXPECT_EQ(Log.errors, errors);
        EXPECT_EQ(game.counts().nodes, before.nodes);
        EXPECT_EQ(game.counts().timers, before.timers);
    }
}

struct Screens : testing::TestWithParam<const char*> {
}; // whose they are; without a name, before there is a player

TEST_P(Screens, OpenWithoutAnErrorAndLeaveNothingBehind) {
    Harness game;
    Harness::findProjectFiles();
    Settings.writablePath = tempPath();
    Settings.leadsNewcomers = false; // the guide would lay itself over them
    Nimbus_Start();
    NimbusInit();
    StartScene_End();
    const std::string user = GetParam();
    if (!user.empty()) enterAs(accountOf(user));
    openEveryScreen(game);
    Nimbus_End();
}
INSTANTIATE_TEST_SUITE_P(Of, Screens, testing::Values("", "new", "1001", "1002", "full"),
                         [](const auto& test) { return std::string(*test.param ? test.param : "nobody"); });
