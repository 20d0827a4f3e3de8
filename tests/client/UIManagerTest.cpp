#include "engine/Audio.h"
#include "ScreenStand.h"
#include "ui/AudioManager.h"
#include <gtest/gtest.h>

static std::string top() { return UIManager_GetCurrentShowLayer().value_or("nothing"); }

// Each step calls a function of the screen manager. `calls` lists the functions of screens that it must call:
// "+Home" loads the screen Home, "Home" shows it, "-Home" hides it, "~Home" unloads it.
TEST(UIManager, CallsTheScreensInOrder) {
    struct Step {
        void (*operation)(ScreenName);
        const char *screen, *calls, *top;
    };
    const auto show = UIManager_Show, hide = UIManager_Hide, unload = UIManager_UnLoad;
    const struct {
        const char* name;
        std::vector<Step> steps;
    } cases[] = {
        {"a full-screen screen hides all others, and they come back in their order",
         {{show, "Home", "+Home Home", "Home"},
          {show, "RoleInfo", "+RoleInfo RoleInfo", "RoleInfo"},
          {show, "SummonUI", "+SummonUI -Home -RoleInfo SummonUI", "SummonUI"},
          {hide, "SummonUI", "-SummonUI Home RoleInfo", "RoleInfo"}}},
        {"a group that exists is used again, in its place",
         {{show, "SummonUI", "+SummonUI SummonUI", "SummonUI"},
          {show, "Shop", "+Shop -SummonUI Shop", "Shop"},
          {show, "SummonUI", "-SummonUI -Shop SummonUI", "SummonUI"},
          {hide, "SummonUI", "-SummonUI Shop", "Shop"}}},
        {"a page that opens anew begins with itself",
         {{show, "Shop", "+Shop Shop", "Shop"},
          {show, "BuyPanel", "+BuyPanel BuyPanel", "BuyPanel"},
          {show, "Shop", "-Shop -BuyPanel Shop", "Shop"},
          {show, "SummonUI", "+SummonUI -Shop SummonUI", "SummonUI"},
          {hide, "SummonUI", "-SummonUI Shop", "Shop"}}},
        {"a dialog that was shown twice is gone when it is hidden",
         {{show, "Shop", "+Shop Shop", "Shop"},
          {show, "BuyPanel", "+BuyPanel BuyPanel", "BuyPanel"},
          {show, "BuyPanel", "BuyPanel", "BuyPanel"},
          {hide, "BuyPanel", "-BuyPanel", "Shop"},
          {show, "SummonUI", "+SummonUI -Shop SummonUI", "SummonUI"},
          {hide, "SummonUI", "-SummonUI Shop", "Shop"}}},
        {"a covered dialog that is hidden does not come back",
         {{show, "Shop", "+Shop Shop", "Shop"},
          {show, "BuyPanel", "+BuyPanel BuyPanel", "BuyPanel"},
          {show, "SummonUI", "+SummonUI -Shop -BuyPanel SummonUI", "SummonUI"},
          {hide, "BuyPanel", "", "SummonUI"},
          {hide, "SummonUI", "-SummonUI Shop", "Shop"}}},
        {"a dialog that goes refreshes the recorded screen below, whatever closed before it",
         {{show, "HeroList", "+HeroList HeroList", "HeroList"},
          {show, "BuyPanel", "+BuyPanel BuyPanel", "BuyPanel"},
          {hide, "BuyPanel", "-BuyPanel HeroList", "HeroList"},
          {show, "ItemSell", "+ItemSell ItemSell", "ItemSell"},
          {show, "BuyPanel", "BuyPanel", "BuyPanel"},
          {hide, "ItemSell", "-ItemSell", "BuyPanel"},
          {hide, "BuyPanel", "-BuyPanel HeroList", "HeroList"}}},
        {"without a group a dialog joins the list of the last one, and stays when the next opens",
         {{show, "Shop", "+Shop Shop", "Shop"},
          {hide, "Shop", "-Shop", "nothing"},
          {show, "BuyPanel", "+BuyPanel BuyPanel", "BuyPanel"},
          {show, "SummonUI", "+SummonUI SummonUI", "SummonUI"}}},
        {"a screen is released when it closes if its row says so, and built anew",
         {{show, "Home", "+Home Home", "Home"},
          {hide, "Home", "-Home ~Home", "nothing"},
          {show, "Home", "+Home Home", "Home"},
          {unload, "Home", "-Home ~Home", "nothing"}}},
        {"a released screen leaves no entry behind",
         {{show, "Shop", "+Shop Shop", "Shop"},
          {show, "Loading", "+Loading Loading", "Loading"},
          {show, "Loading", "Loading", "Loading"},
          {unload, "Loading", "-Loading", "Shop"}}},
        {"the guide does not count as the top screen, unless it is alone",
         {{show, "Shop", "+Shop Shop", "Shop"},
          {show, "NewbieGuide", "+NewbieGuide NewbieGuide", "Shop"},
          {unload, "Shop", "-Shop", "NewbieGuide"}}},
        {"hiding what is not attached changes nothing",
         {{hide, "Shop", "", "nothing"}, {unload, "Shop", "", "nothing"}}},
    };
    for (const auto& [name, steps] : cases) {
        SCOPED_TRACE(name);
        ScreenStand stand;
        for (const Step& step : steps) {
            step.operation(std::string(step.screen));
            EXPECT_EQ(stand.takeCalls(), step.calls) << step.screen;
            EXPECT_EQ(top(), step.top) << step.screen;
        }
    }
}

// Each case runs `action` inside the screen callback `during`. Afterwards the screens in `visible` are on
// display, the front one last.
TEST(UIManager, ScreensMayDoAnythingInTheirOwnCallbacks) {
    const struct {
        const char *during, *visible;
        std::function<void()> action;
    } cases[] = {
        {"Shop", "Home", [] { UIManager_Hide("Shop"); }},
        {"Shop", "Home", [] { UIManager_UnLoad("Shop"); }},
        {"Shop", "SummonUI", [] { UIManager_Show("SummonUI"); }},
        {"Shop", "Shop BuyPanel", [] { UIManager_Show("BuyPanel"); }},
        {"-Home", "Shop", [] { UIManager_UnLoad("Home"); }},
        {"-Home", "Shop", [] { UIManager_Hide("RoleInfo"); }},
        {"-Home", "Shop", [] { UIManager_Clean(); }},
        {"+Shop", "Shop", [] { UIManager_LoadLayer("Shop"); }},
        {"Shop", "", [] { Director::get().runScene(std::make_shared<Scene>()); }},
        {"Shop", "Shop", [] { throw std::runtime_error("broken"); }},
        {"-Home", "Shop", [] { throw std::runtime_error("broken"); }},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.during);
        ScreenStand stand;
        UIManager_Show("Home");
        stand.onCall[test.during] = [action = test.action] {
            ScreenStand::onCall.clear(); // the action runs only at the first call
            action();
        };
        UIManager_Show("Shop");
        stand.game.step();
        EXPECT_EQ(stand.visible(), test.visible);
    }
}

TEST(UIManager, AClosedScreenLeavesNothingBehind) {
    ScreenStand stand;
    stand.game.step();
    const auto before = stand.game.counts();
    UIManager_Show("Home"); // the callback of its button holds a reference to the layer
    EXPECT_TRUE(stand.game.tap("button_Home"));
    EXPECT_EQ(stand.takeCalls(), "+Home Home tapHome");
    stand.onCall["tapHome"] = [] {
        UIManager_Hide("Home");
        UIManager_Show("Home"); // builds a new one, while the callback of the old one still runs
    };
    EXPECT_TRUE(stand.game.tap("button_Home"));
    EXPECT_EQ(stand.takeCalls(), "tapHome -Home ~Home +Home Home");
    UIManager_Hide("Home");
    stand.game.step();
    EXPECT_EQ(stand.game.counts().nodes, before.nodes);
}

TEST(UIManager, ExclusiveScreensKeepTouchesFromThoseBeneath) {
    ScreenStand stand;
    UIManager_Show("MapMain");
    UIManager_Show("VipTop"); // its table row says Exclusive 0, so it lets touches through
    EXPECT_TRUE(stand.game.tap("button_MapMain") || stand.game.tap("button_VipTop"));
    const Vec2 besideTheButtons{100, 100};
    Node* const map = UIManager_LoadLayer("MapMain").get();
    EXPECT_EQ(stand.game.targetAt(besideTheButtons), map);
    UIManager_Show("MsgBox");
    stand.game.run(0.5);
    EXPECT_EQ(stand.game.targetAt(besideTheButtons), UIManager_LoadLayer("MsgBox").get());
}

TEST(UIManager, AQuickSecondTapDoesNotHitWhatTheFirstOneOpened) {
    ScreenStand stand;
    UIManager_Show("Home");
    const Vec2 button{568, 320}; // here each screen of this test has its only button
    stand.game.run(0.5);
    stand.takeCalls();
    stand.onCall["tapHome"] = [] { UIManager_Show("MsgBox"); };
    stand.game.tap(button);
    // Opening the box takes 0.4 s. The player taps again during this time, but the game receives this tap
    // only afterwards.
    stand.game.step(0.4);
    stand.game.tap(button);
    const auto tapOn = [&](int times) {
        while (times-- > 0) {
            stand.game.run(0.2);
            stand.game.tap(button);
        }
    };
    tapOn(3); // the player keeps tapping
    EXPECT_EQ(stand.takeCalls(), "tapHome +MsgBox MsgBox");
    stand.game.run(0.4);
    stand.onCall["tapMsgBox"] = [] { UIManager_Hide("MsgBox"); };
    stand.game.tap(button);
    tapOn(1);
    EXPECT_EQ(stand.takeCalls(), "tapMsgBox -MsgBox Home");
    stand.game.run(0.4);
    stand.game.tap(button);
    EXPECT_EQ(stand.takeCalls(), "tapHome MsgBox");
    stand.game.run(0.1);
    stand.game.tap(button + Vec2{60, 0}); // a tap at another place is never ignored
    EXPECT_EQ(stand.takeCalls(), "tapMsgBox -MsgBox Home");
}

TEST(UIManager, ContinuousTappingIsAcceptedAfterAWhile) {
    ScreenStand stand;
    UIManager_Show("Home");
    stand.game.run(0.5);
    stand.onCall["tapHome"] = [] { UIManager_Show("MsgBox"); };
    stand.game.tap({568, 320});
    stand.takeCalls();
    for (int i = 0; i < 8; ++i) {
        stand.game.run(0.2);
        stand.game.tap({568, 320});
    }
    EXPECT_EQ(stand.takeCalls().substr(0, 9), "tapMsgBox");
}

TEST(UIManager, LayersFitTheVisibleAreaOfEveryScreenSize) {
    ScreenStand stand;
    UIManager_Show("Shop");
    const Node& shop = *UIManager_LoadLayer("Shop");
    for (const auto& [width, height] : {std::pair{1024, 768}, {2400, 1080}, {1136, 640}}) {
        Director::get().setScreenSize(width, height); // as if the player resized the window
        stand.game.step();
        const Rect area = Director::get().visibleArea(), box = shop.worldRect();
        EXPECT_NEAR(box.x, area.x, 1e-9);
        EXPECT_NEAR(box.width, area.width, 1e-9);
        EXPECT_NEAR(box.height, area.height, 1e-9);
    }
}

TEST(UIManager, FitToScreenRunsAtOnceAndAfterEachResize) {
    int fits = 0;
    ScreenStand stand;
    const auto layer = std::make_shared<Layer>();
    fitToScreen(*layer, [&] { ++fits; });
    EXPECT_EQ(fits, 1);
    stand.game.scene().add(layer);
    stand.game.run(0.2);
    EXPECT_EQ(fits, 1);
    Director::get().setScreenSize(1024, 768);
    stand.game.step();
    EXPECT_EQ(fits, 2);
    Director::get().setPaused(true); // as the pause box of a battle does
    Director::get().setScreenSize(1136, 640);
    stand.game.step();
    EXPECT_EQ(fits, 3);
}

TEST(UIManager, NodesAddedToALayerLaterKeepTheirShape) {
    ScreenStand stand;
    UIManager_Show("Shop");
    const NodePtr shop = UIManager_LoadLayer("Shop");
    for (const auto& [width, height] : {std::pair{1024, 768}, {2400, 1080}}) {
        Director::get().setScreenSize(width, height);
        stand.game.step();
        const auto light = std::make_shared<Node>(), page = std::make_shared<Node>();
        for (const NodePtr& node : {light, page}) node->setSize({100, 100});
        // The node `page` is stretched to the proportions of the screen. But `light` inside it must stay
        // square, because a round light that rotates must stay round.
        light->squeeze = Node::Squeeze::Evenly;
        light->setRotation(90);
        page->add(light);
        shop->add(page);
        const Rect area = Director::get().visibleArea(), box = light->worldRect();
        EXPECT_NEAR(box.width, box.height, 1e-9);
        EXPECT_NEAR(box.width, 100 * std::min(area.width / DesignWidth, area.height / DesignHeight), 1e-9);
        EXPECT_NEAR(page->worldRect().width, 100 * area.width / DesignWidth, 1e-9);
        EXPECT_EQ(light->scaleX(), 1) << "fitting a node to the screen doesn't change its own scale";
        const NodePtr map = UIManager_LoadLayer("Map1"); // a screen inside another one
        shop->add(map);
        EXPECT_NEAR(map->worldRect().width, area.width, 1e-9);
    }
}

TEST(UIManager, BoxesCanBeShownOverABattle) {
    ScreenStand stand;
    UIManager_Show("Home");
    UIManager_ShowLayerOnRunningScene("Loading");
    const auto battle = std::make_shared<Scene>();
    Director::get().pushScene(battle);
    stand.takeCalls();
    UIManager_ShowLayerOnRunningScene("NetException");
    UIManager_ShowLayerOnRunningScene("Loading"); // moves to the battle's scene
    EXPECT_EQ(stand.takeCalls(), "+NetException NetException Loading");
    EXPECT_EQ(UIManager_LoadLayer("Loading")->parent(), battle.get());
    EXPECT_EQ(top(), "Home"); // these boxes don't count as open screens
    Director::get().popScene();
    UIManager_UnLoad("NetException"); // its scene is gone, but its timers still run
    UIManager_Show("Loading");
    EXPECT_EQ(stand.takeCalls(), "-NetException Loading");
    EXPECT_EQ(stand.visible(), "Home Loading");
}

TEST(UIManager, LogoutKeepsOnlyTheLoginScreens) {
    ScreenStand stand;
    for (const char* name : {"Login", "ServerList", "Home", "RoleInfo", "MapMain", "Barrier"})
        UIManager_Show(std::string(name));
    UIManager_LoadLayer("MsgBox");
    stand.takeCalls();
    UIManager_Clean();
    // UIManager_Clean() hides only the screens that are visible, and shows none.
    EXPECT_EQ(stand.takeCalls(), "-Barrier -MapMain");
    EXPECT_EQ(top(), "nothing");
    std::string loaded;
    for (const auto& [name, screen] : UIManager.LayerManager) loaded += name + " ";
    EXPECT_EQ(loaded, "Login ServerList ");
}

TEST(UIManager, ScreensWithoutRowOrCodeAreLoggedAndChangeNothing) {
    ScreenStand stand;
    UIManager_Show("Home");
    stand.takeCalls();
    screenCode = [](std::string_view) -> const ScreenCode* { return nullptr; };
    for (const std::string name : {"Homme", "Shop"}) {
        UIManager_Show(name);
        EXPECT_EQ(UIManager_LoadLayer(name), nullptr);
        EXPECT_NE(Log_Recent().back().find(name), std::string::npos);
    }
    EXPECT_EQ(stand.takeCalls(), "");
    EXPECT_EQ(top(), "Home");
}

TEST(UIManager, PlaysTheMusicOfTheScreenShownLast) {
    ScreenStand stand;
    Audio_StopMusic();
    const std::size_t before = Audio_RequestedSounds().size();
    UIManager_Show("Login"); // its music is "null", and nothing plays, so the default starts
    UIManager_Show("Home");  // its music, bgm_main.mp3, plays already
    UIManager_Show("Shop");  // its music is "null": the current music goes on
    const auto played = Audio_RequestedSounds();
    EXPECT_EQ(std::vector(played.begin() + static_cast<std::ptrdiff_t>(before), played.end()),
              std::vector<std::string>{"Sound/bgm_main.mp3"});
}
