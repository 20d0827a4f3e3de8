// Plays the first steps of a new player, with the real client and the local server: the tutorial battle, the
// guide (a tutorial in which a hand points at the control to tap) and the stories before stages. The test
// taps what the hand points at, and otherwise what any player would tap.
#include "client/Battle/BattleDemo.h"
#include "client/Guide/NewbieGuide.h"
#include "client/Home/Places.h"
#include "client/Prompt/GuideConfig.h"
#include "client/Prompt/Prompt.h"
#include "client/Session/ThirdPartSDK.h"
#include "client/Session/UserInfo.h"
#include "game/Battle/BattleLogic.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "PlayStand.h"
#include "server/Lineup.h"
#include "server/Summon.h"

struct GuideTest : PlayStand {
    GuideTest() : PlayStand(true) {}

    std::vector<std::string> said; // the texts that the tutorial has shown, in order
    std::vector<int> steps;        // the numbers of the guide's steps that were shown, in order

    void enter(const std::string& user) {
        if (frontScreen() != "Login") reachLoginScreen();
        PlatformManager->account = ChannelService->account = user;
        ASSERT_TRUE(tap("button_enter_game") && waitForPlay());
        game.run(0.5);
    }
    NodePtr shown(const char* name) {
        const NodePtr node = find(game.scene().self(), name);
        return node->running() ? node : nullptr;
    }
    // Returns the text that the guide shows. Removes the line breaks, so that the text can be compared with
    // the guide's table, which has none.
    std::string words() {
        std::string text;
        for (const char* name : {"lab_text", "text_talk"})
            if (const auto label = std::dynamic_pointer_cast<Label>(game.scene().find(name)))
                text = label->text();
        std::erase(text, '\n');
        return text;
    }
    void skip() {
        game.run(0.5);
        const Rect sign = game.scene().find("Sprite_skip")->worldRect();
        game.tap({sign.x + sign.width / 2, sign.y + sign.height / 2});
    }
    void enterTheHub() {
        enter("neu");
        ASSERT_TRUE(waitUntil([&] { return game.scene().find("text_talk") != nullptr; }));
        skip(); // ends the tutorial battle early
        ASSERT_TRUE(waitUntil([] { return !BattleScene_isStart(); }));
        EXPECT_EQ(frontScreen(), "Home");
    }
    // Returns the number of the guide's step that is on screen, or 0 if there is none.
    int step() {
        if (UIManager_IsLoaded("NewbieGuide"))
            for (const CfgRow& row : GetCfg(cfg_guideBranch)->rows())
                if (Prompt_Text(row.getText("GirlTxt")) == words()) return row.getInt("SubId");
        return 0;
    }
    // Returns the area that the guide wants the player to tap, or null as long as no hand points at it.
    NodePtr hand() {
        const NodePtr seen = game.scene().find("Node_hand");
        return seen && seen->visibleInTree() ? game.scene().find("Panel_tap") : nullptr;
    }
    // Does what the guide asks for: taps where its hand points, or taps its text away. Returns false if the
    // guide shows neither a hand nor a text.
    bool followGuide() {
        const NodePtr tap = game.scene().find("Panel_tap");
        if (tap && !hand()) return true;
        const int current = step();
        const bool next = current && (steps.empty() || steps.back() != current);
        if (next) steps.push_back(current);
        const std::string text = words();
        if (!text.empty() && (said.empty() || said.back() != text)) said.push_back(text);
        if (tap) {
            // Waits, because the button to tap may be in a list that is still opening.
            if (next && !BattleScene_isStart()) game.run(1);
            if (UIManager_IsLoaded("NewbieGuide")) expectFrameOnControl(*tap);
            return game.tap("Panel_tap");
        }
        if (text.empty()) return false;
        game.tap({568, 330});
        return true;
    }
    // Expects the guide's bright frame to surround the control that the player must tap, and a tap on the
    // middle of this control to hit the guide's tap area.
    void expectFrameOnControl(Node& tapArea) {
        const CfgRow* step = GetEntry(cfg_guideBranch, steps.back());
        const std::string& where = step->getText("LayerName");
        const int index = step->getInt("ControlId");
        const WidgetPtr control = where == NewbieGuide_Battle
                                      ? BattleScene_Control(index)
                                      : screenControl(UIManager_LoadLayer(where), index);
        SCOPED_TRACE(where + " " + std::to_string(index));
        ASSERT_TRUE(control);
        const Rect box = control->worldRect(), area = tapArea.worldRect();
        const Vec2 middle{box.x + box.width / 2, box.y + box.height / 2};
        EXPECT_NEAR(area.x, box.x, 1);
        EXPECT_NEAR(area.y + area.height, box.y + box.height, 1);
        Vec2 least = middle, most = middle; // grow to the corners of the frame
        const NodePtr frame = game.scene().find("Node_frame");
        frame->visit([&](Node& part) {
            if (&part == frame.get() || part.position() == Vec2{0, 0}) return;
            const Rect seen = part.worldRect();
            least = {std::min(least.x, seen.x), std::min(least.y, seen.y)};
            most = {std::max(most.x, seen.x + seen.width), std::max(most.y, seen.y + seen.height)};
        });
        EXPECT_TRUE(box.contains((least + most) * 0.5));
        const Rect all = Director::get().visibleArea();
        const Rect dusk = all.intersected(game.scene().find("Sprite_spot")->worldRect());
        EXPECT_NEAR(dusk.width * dusk.height, all.width * all.height, 1)
            << "the dark area covers the whole screen";
        EXPECT_TRUE(all.contains(middle));
        EXPECT_EQ(game.targetAt(middle), &tapArea);
        EXPECT_TRUE(control->takesTouch()) << "step " << steps.back() << " can be followed now";
    }
    // Taps what a player would tap on the front screen if the guide gave him no hint.
    void playWithoutGuide() {
        static const std::map<std::string, std::vector<const char*>> ways = {
            {"BattleWin", {"btn_close"}},
            {"BattleFail", {"btn_close"}},
            {"LevelUp", {"Panel_touch"}},
            {"MsgBox", {"button_ok"}},
            {"SummonRS", {"btn_confirm", "btn_return"}},
            {"Home", {"Panel_adventure"}},
            {"ChallengeHall", {"Button_close"}},
            {"Barrier", {"btn_battal"}},
        };
        constexpr int summons = 49;
        if (frontScreen() == "ChallengeHall" && steps.back() < summons) {
            game.tap("Panel_card4");
        } else if (BattleScene_isStart()) {
            for (const char* button : {"btn_next", "img_headico_frame1", "img_skill_bg1"}) game.tap(button);
        } else if (frontScreen() == "Lineup") {
            game.tap("btn_battle");
        } else if (frontScreen() == "MapMain") {
            constexpr int firstStage = 2;
            const int passed = getHero()->getInt(Player_God_PassBarrierId);
            game.tap(*screenControl(UIManager_LoadLayer("MapMain"), firstStage + passed));
        } else if (const auto way = ways.find(frontScreen()); way != ways.end()) {
            for (const char* button : way->second)
                if (game.tap(button)) return;
        }
    }
    void loseFight() {
        for (const int slot : {2, 5})
            // Dead() is called because the fight may still be won if only the hp is set to 0.
            if (BattleHero* hero = HeroController_Get(slot)) hero->Dead();
    }
    // Plays until the guide shows the wanted step, and does what this step asks for, unless `alsoFollows` is
    // false.
    bool leadTo(int wanted, bool alsoFollows = true) {
        for (int frame = 0; frame < 30 * 300; ++frame) {
            if (!alsoFollows && step() == wanted) return true;
            const bool led = followGuide();
            if (!steps.empty() && steps.back() == wanted) return true;
            if (!led && frame % 15 == 0) playWithoutGuide();
            game.step();
        }
        return false;
    }
};

TEST_F(GuideTest, TheFirstBattleTeachesAndEndsInTheHub) {
    enter("neu");
    ASSERT_TRUE(BattleScene_isStart());
    EXPECT_EQ(BattleScene->barrierType, BATTLE_TYPE::Show);
    for (int frame = 0; frame < 30 * 120 && BattleScene_isStart(); ++frame) {
        followGuide();
        game.step();
    }
    EXPECT_FALSE(BattleScene_isStart());
    std::vector<std::string> script;
    for (const CfgRow& row : GetCfg(cfg_battledemo)->rows())
        if (!row.getText("GirlTxt").empty()) script.push_back(Prompt_Text(row.getText("GirlTxt")));
    EXPECT_EQ(said, script);
    EXPECT_FALSE(BattleDemo->isNewPlayer);
    EXPECT_EQ(frontScreen(), "Home");

    steps.clear();
    EXPECT_TRUE(leadTo(51)) << "from here to the end of the second level: " << frontScreen();
    EXPECT_GE(getHero()->getInt(Player_God_Level), 2);
}

// If a player closes the game during a step of the guide, the guide leads him from the home screen back to
// this step. He must open the screens and choose his heroes again, because both were lost when the game
// closed, but texts that he has read are skipped.
struct Interruption {
    int closedAtStep;
    std::vector<int> stepsAfterRestart;
};
struct InterruptedGuideTest : GuideTest, testing::WithParamInterface<Interruption> {};
TEST_P(InterruptedGuideTest, TheGuideLeadsBackAfterARestart) {
    const auto& [closedAtStep, stepsAfterRestart] = GetParam();
    enterTheHub();
    ASSERT_TRUE(leadTo(closedAtStep, false)) << frontScreen();
    restart();
    enter("neu");
    game.run(1);
    EXPECT_EQ(step(), stepsAfterRestart.front()) << "the home screen shows the first step of the way back";
    steps.clear();
    EXPECT_TRUE(leadTo(stepsAfterRestart.back()))
        << frontScreen() << " after " << (steps.empty() ? 0 : steps.back());
    EXPECT_EQ(steps, stepsAfterRestart);
    EXPECT_TRUE(leadTo(closedAtStep < 35 ? 35 : std::max(closedAtStep, 50))) << frontScreen();
}
INSTANTIATE_TEST_SUITE_P(At, InterruptedGuideTest,
                         testing::Values(Interruption{6, {7}}, Interruption{9, {9, 10}},
                                         Interruption{11, {9, 11, 12}}, Interruption{14, {9, 11, 13, 15}},
                                         Interruption{17, {9, 11, 13, 15, 17, 18}},
                                         Interruption{19, {9, 11, 13, 18, 19}}, Interruption{35, {37, 38}},
                                         Interruption{36, {37, 38}}, Interruption{37, {37, 38}},
                                         Interruption{40, {37, 38, 39, 40, 41}}, Interruption{42, {43, 44}},
                                         Interruption{45, {43, 44, 45, 46}}, Interruption{46, {43, 47}},
                                         Interruption{48, {43, 47, 48, 49}}, Interruption{49, {50}}),
                         [](const auto& test) { return "Step" + std::to_string(test.param.closedAtStep); });

TEST_F(GuideTest, WhoClosesTheGameAfterTheFirstVictoryIsLedBackToTheMap) {
    enterTheHub();
    ASSERT_TRUE(leadTo(21)) << frontScreen();
    ASSERT_TRUE(fightToTheEnd() && waitForScreen("LevelUp")) << frontScreen();
    restart();
    enter("neu");
    steps.clear();
    EXPECT_TRUE(leadTo(37)) << frontScreen();
    EXPECT_EQ(steps, (std::vector{9, 35, 36, 37}));
}

struct LeftPageTest : GuideTest, testing::WithParamInterface<double> {};
TEST_P(LeftPageTest, TheGuideGoesOnAfterThePlayerHasLeftAPageByHimself) {
    enterTheHub();
    ASSERT_TRUE(leadTo(40)) << frontScreen();
    game.run(GetParam());
    ASSERT_TRUE(tap("btn_close"));
    ASSERT_TRUE(waitForScreen("HeroList"));
    EXPECT_EQ(step(), 42);
}
// Seconds until the player closes the page. After 1.3 seconds, the next step appears while the page is closing.
INSTANTIATE_TEST_SUITE_P(After, LeftPageTest, testing::Values(0, 1.3));

TEST_F(GuideTest, TheLastTextWaitsUntilThePortalNoLongerCoversTheHomeScreen) {
    enterTheHub();
    ASSERT_TRUE(leadTo(49)) << frontScreen();
    ASSERT_TRUE(waitForScreen("ChallengeHall"));
    EXPECT_EQ(words(), "");
    ASSERT_TRUE(tap("Button_close"));
    EXPECT_EQ(step(), 50);
}

TEST_F(GuideTest, WhoClosesThePortalWithoutASummonIsLedThereOnceMore) {
    enterTheHub();
    ASSERT_TRUE(leadTo(43)) << frontScreen();
    for (const int expected : {43, 0}) {
        ASSERT_TRUE(waitForScreen("ChallengeHall"));
        ASSERT_TRUE(tap("Button_close"));
        game.run(1);
        EXPECT_EQ(step(), expected);
        if (expected != 0) ASSERT_TRUE(game.tap("Panel_tap"));
    }
    ASSERT_TRUE(tap("Button_drawCards"));
    ASSERT_TRUE(waitForScreen("SummonUI"));
    EXPECT_EQ(step(), 44);
}

// The player leaves the summons while he waits, and returns. So the guide is at the second box when the hero from
// the first one comes, and both boxes are closed when he has welcomed this hero.
TEST_F(GuideTest, AfterALateSummonTheGuideOpensTheBoxAgain) {
    enterTheHub();
    ASSERT_TRUE(leadTo(45, false)) << frontScreen();
    game.run(1);
    std::vector<CLgcOBuff> late;
    const auto deliver =
        std::exchange(server.logic.deliver, [&](int, const CLgcOBuff& message) { late.push_back(message); });
    ASSERT_TRUE(game.tap("Panel_tap"));
    game.run(4); // waits until the "Loading" overlay has timed out
    ASSERT_TRUE(tap("btn_back"));
    ASSERT_TRUE(leadTo(48, false)) << frontScreen();
    server.logic.deliver = deliver;
    for (const CLgcOBuff& message : late) sendMessage(message);
    ASSERT_TRUE(waitForScreen("SummonRS"));
    steps.clear();
    EXPECT_TRUE(leadTo(50)) << frontScreen();
    EXPECT_EQ(steps, (std::vector{47, 48, 49, 50}));
}

TEST_F(GuideTest, ALateBoxAboveTheMapDoesNotEndTheGuide) {
    enterTheHub();
    ASSERT_TRUE(leadTo(35, false)) << frontScreen();
    UIManager_Show("LevelUp"); // on a slow connection it may come when the player is already back on the map
    game.run(1);
    game.tap({568, 330});
    EXPECT_EQ(step(), 36);
}

TEST_F(GuideTest, TheGuideAsksAgainForASealThatWasLost) {
    enterTheHub();
    ASSERT_TRUE(leadTo(40, false)) << frontScreen();
    game.run(1);
    loseConnection();
    ASSERT_TRUE(game.tap("Panel_tap"));
    reconnect();
    steps.clear();
    EXPECT_TRUE(leadTo(41)) << frontScreen();
    EXPECT_EQ(steps, (std::vector{39, 40, 41}));
}

TEST_F(GuideTest, AfterAReconnectThePlayerStillChoosesHisLineupByHimself) {
    enterTheHub();
    ASSERT_TRUE(leadTo(21)) << frontScreen();
    loseFight();
    server.logic.account("neu").hero(4).owned = true;
    sendChanges();
    ASSERT_TRUE(leadTo(26)) << frontScreen() << ": the guide asks for the heroes who aren't placed yet";
    ASSERT_TRUE(waitUntil([&] {
        game.tap({568, 330});
        return words().empty();
    }));
    loseConnection();
    getHero()->lgcRequestNowTime(0);
    reconnect();
    ASSERT_TRUE(tap("Button_filter2")); // the guide may show a step whenever the list of heroes is filled
    game.run(1);
    EXPECT_EQ(words(), "") << "the guide must not send him into the fight";
}

TEST_F(GuideTest, AfterARestartTheGuideSkipsTheFreeSummonThatWasUsed) {
    enterTheHub();
    ASSERT_TRUE(leadTo(45)) << frontScreen();
    ASSERT_TRUE(waitUntil([&] { return frontScreen() == "SummonRS"; }));
    server.logic.account("neu").of<Summons>().lastCommon -= 3600; // the next free summon is ready
    restart();
    enter("neu");
    steps.clear();
    EXPECT_TRUE(leadTo(50)) << frontScreen();
    EXPECT_EQ(steps, (std::vector{43, 46, 47, 48, 49, 50}))
        << "only the first summon brings the greeted hero";
}

TEST_F(GuideTest, NobodyIsGreetedAfterASummonThatWasLost) {
    enterTheHub();
    ASSERT_TRUE(leadTo(45, false)) << frontScreen();
    server.logic.net.stop(); // the request for the summon gets lost
    server.logic.net.listen(server.logicPort);
    game.run(1);
    ASSERT_TRUE(game.tap("Panel_tap"));
    reconnect();
    game.run(1);
    tap("btn_back");
    ASSERT_TRUE(waitForScreen("ChallengeHall"));
    steps = {45};
    EXPECT_TRUE(leadTo(46)) << frontScreen();
    EXPECT_EQ(steps, (std::vector{45, 44, 45, 46})) << "the summon is still free";
}

TEST_F(GuideTest, TheGuideEndsBeforeSummonsThatWereUsedWithoutIt) {
    enterTheHub();
    Account& account = server.logic.account("neu");
    account.of<Summons>().lastCommon = account.of<Summons>().lastInter = server.logic.clock();
    sendChanges();
    ASSERT_TRUE(leadTo(42)) << frontScreen();
    ASSERT_TRUE(waitForScreen("Home"));
    EXPECT_EQ(words(), "") << "no box waits for the player";
    ASSERT_TRUE(tap("Button_drawCards"));
    ASSERT_TRUE(waitForScreen("SummonUI"));
    EXPECT_EQ(words(), "") << "the greeted hero hasn't come";
    restart();
    enter("neu");
    game.run(1);
    EXPECT_EQ(words(), "") << "the guide has ended: it must not lead the player to the heroes again";
    ASSERT_TRUE(tap("Button_hero"));
    ASSERT_TRUE(waitForScreen("HeroList"));
    EXPECT_EQ(words(), "") << "nor send him away from them when he opens them himself";
}

TEST_F(GuideTest, TheGuideLeadsPastASummonThatWasUsedWithoutIt) {
    enterTheHub();
    // The box has another free summon by now, but only the first one is sure to bring a hero.
    server.logic.account("neu").of<Summons>().lastCommon = server.logic.clock() - 3600;
    sendChanges();
    ASSERT_TRUE(leadTo(42)) << frontScreen();
    game.run(1);
    steps = {42};
    EXPECT_TRUE(leadTo(50)) << frontScreen();
    EXPECT_EQ(steps, (std::vector{42, 43, 47, 48, 49, 50}));
}

TEST_F(GuideTest, TheHandPointsAtTheRightHeroAmongOthers) {
    enterTheHub();
    auto& heroes = server.logic.account("neu").heroes;
    heroes.push_back({11});
    heroes.back().level = 2; // level 2 puts this hero first in the list
    sendChanges();
    ASSERT_TRUE(leadTo(15, false)) << frontScreen();
    game.run(1);
    ASSERT_TRUE(game.tap("Panel_tap"));
    ASSERT_TRUE(leadTo(19)) << frontScreen();
    EXPECT_EQ(std::ranges::count(server.logic.account("neu").of<Lineups>()[LineupType::LEVEL].heroes, 8), 1);
}

// Each hero whose ultimate is ready asks for a tap on its own portrait, one after the other, however the
// fight goes.
TEST_F(GuideTest, InTheFirstBattleEachReadyHeroAsksForATap) {
    enter("neu");
    const auto& script = GetCfg(cfg_battledemo)->rows();
    constexpr std::size_t opening = 7;
    for (int frame = 0; frame < 30 * 30 && (said.size() < opening || !words().empty()); ++frame, game.step())
        followGuide();
    ASSERT_EQ(said.size(), opening);
    for (int head = 1; head <= 5; ++head) // all ultimates become ready at the same time
        HeroController_Get(BattleScene_Control(head)->tag)->setAnger(BattleLogic->config.MaxPower);

    std::vector<int> asked;
    std::size_t heard = said.size();
    for (int frame = 0; frame < 30 * 120 && BattleScene_isStart(); ++frame, game.step()) {
        const NodePtr tap = hand();
        for (int head = 1; tap && head <= 5; ++head) {
            const WidgetPtr control = BattleScene_Control(head);
            if (!control->worldRect().contains(tap->worldPosition())) continue;
            EXPECT_EQ(said.size(), ++heard) << "before each hand comes a text";
            const BattleHero& hero = *HeroController_Get(control->tag);
            EXPECT_TRUE(hero.IsMaxAnger());
            const int id = hero.getCard().getHeroEntry()->Id;
            asked.push_back(id);
            EXPECT_TRUE(std::ranges::any_of(script,
                                            [&](const CfgRow& line) {
                                                return line.getInt("HeroId") == id &&
                                                       Prompt_Text(line.getText("GirlTxt")) == said.back();
                                            }))
                << id << " does not say: " << said.back();
        }
        heard = tap ? said.size() : heard;
        followGuide();
    }
    EXPECT_FALSE(BattleScene_isStart());
    EXPECT_GE(asked.size(), 3U);
    EXPECT_EQ(said.back(), Prompt_Text(script.back().getText("GirlTxt")));
}

TEST_F(GuideTest, APromptDoesNotCoverTheExitBox) {
    enter("neu");
    constexpr std::size_t opening = 7;
    for (int frame = 0; frame < 30 * 30 && (said.size() < opening || !words().empty()); ++frame, game.step())
        followGuide();
    game.key(Key::Back);
    ASSERT_TRUE(waitUntil([&] { return !words().empty(); })) << "the fight goes on, and a hero speaks";
    EXPECT_TRUE(game.tap("button_cancel"));
}

TEST_F(GuideTest, AnExitBoxThatGoesWithTheFirstBattleLeavesTheGuideUsable) {
    enter("neu");
    ASSERT_TRUE(waitUntil([&] { return !words().empty(); }));
    skip();
    game.key(Key::Back); // the battle still covers the home screen, where the guide has begun
    ASSERT_TRUE(waitUntil([] { return !BattleScene_isStart(); }));
    game.run(1);
    ASSERT_EQ(step(), 1);
    game.tap({568, 330});
    EXPECT_EQ(step(), 2);
}

TEST_F(GuideTest, AfterLeavingTheFirstBattleThePlayerStartsInTheHub) {
    enter("neu");
    ASSERT_TRUE(waitUntil([&] { return !words().empty(); }));
    restart();
    enter("neu");
    EXPECT_FALSE(BattleScene_isStart());
    ASSERT_TRUE(waitUntil([&] { return step() == 1; }));
}

TEST_F(GuideTest, TheGuidePointsOnlyAtButtonsThatCanBeUsed) {
    enterTheHub();
    ASSERT_TRUE(leadTo(18) && waitUntil(BattleScene_isStart)) << frontScreen();
    EXPECT_TRUE(play([&] { // reads every text but follows no hint
        const NodePtr tap = hand();
        const int step = GuideConfig_Read()->SubId;
        if (!game.scene().find("Panel_tap") && !words().empty()) game.tap({568, 330});
        if (!tap || steps.back() == step) return;
        steps.push_back(step);
        expectFrameOnControl(*tap);
    }));
    EXPECT_GT(steps.back(), 18) << "the guide must have shown a hint";
}

TEST_F(GuideTest, TheHandPointsAtAReadyPortraitAndATapCastsItsUltimate) {
    enterTheHub();
    ASSERT_TRUE(leadTo(21, false)) << frontScreen();
    const WidgetPtr portrait = BattleScene_Control(1);
    const BattleHero* hero = HeroController_Get(portrait->tag);
    EXPECT_TRUE(hero->IsMaxAnger());
    const Rect box = portrait->worldRect();
    ASSERT_TRUE(waitUntil([&] { return hand() != nullptr; }));
    game.tap({box.x + box.width / 2, box.y + box.height / 2});
    EXPECT_TRUE(waitUntil([&] { return !hero->IsMaxAnger(); })) << "the hero has used his ultimate";
}

TEST_F(GuideTest, AnIgnoredHintDisappearsByItself) {
    enterTheHub();
    ASSERT_TRUE(leadTo(21, false)) << frontScreen();
    BattleLogic_SetTimeState(Battle_Time_State::Pause); // so that no event of the fight ends the hint
    ASSERT_TRUE(waitUntil([&] { return hand() != nullptr; }));
    game.run(8);
    EXPECT_FALSE(UIManager_IsLoaded("NewbieGuide"));
}

TEST_F(GuideTest, TheHandDisappearsWhenTheLastEnemyFalls) {
    enterTheHub();
    ASSERT_TRUE(leadTo(19, false)) << frontScreen();
    for (int slot = 10; slot <= 18; ++slot)
        if (BattleHero* enemy = HeroController_Get(slot)) enemy->Dead();
    ASSERT_TRUE(waitUntil([] { return BattleLogic->mainState != BATTLE_PROGRESS_STATE::Combat; }));
    game.step();
    EXPECT_EQ(game.scene().find("Panel_tap"), nullptr) << "a tap would have no effect any more";
}

struct GuideOnScreens : GuideTest, testing::WithParamInterface<std::pair<int, int>> {
    GuideOnScreens() { Director::get().setScreenSize(GetParam().first, GetParam().second); }

    static std::vector<int> from(int first, int last) {
        std::vector<int> all;
        for (int step = first; step <= last; ++step) all.push_back(step);
        return all;
    }
};

TEST_P(GuideOnScreens, TheGuideLeadsThroughTwoLevelsAndGoesOnAfterARestart) {
    enterTheHub();
    EXPECT_TRUE(leadTo(21)) << frontScreen();
    EXPECT_EQ(steps, from(1, 21));
    const AccountLineup& lineup = server.logic.account("neu").of<Lineups>()[LineupType::LEVEL];
    EXPECT_EQ(std::ranges::count(lineup.heroes, 8), 1);
    EXPECT_NE(lineup.skills[0], 0);
    EXPECT_EQ(GuideConfig_ReadDialoge()->index, 4) << "the story of the first stage was shown to its end";

    EXPECT_TRUE(leadTo(41)) << frontScreen();
    restart();
    enter("neu");
    EXPECT_EQ(frontScreen(), "Home");
    EXPECT_FALSE(BattleScene_isStart()) << "the tutorial battle is fought only once";
    steps.clear();
    EXPECT_TRUE(leadTo(51)) << frontScreen();
    EXPECT_EQ(steps, from(43, 51)) << "the steps that lead back to the home screen are skipped";
}

TEST_P(GuideOnScreens, AfterALostFightTheGuideLeadsBack) {
    enterTheHub();
    EXPECT_TRUE(leadTo(21)) << frontScreen();
    loseFight();
    steps.clear();
    server.logic.account("neu").hero(4).owned = true; // a hero to place before the next fight
    sendChanges();
    EXPECT_TRUE(leadTo(29)) << frontScreen();
    loseFight();
    EXPECT_TRUE(leadTo(34)) << frontScreen();
    EXPECT_EQ(steps, from(22, 34));
}
INSTANTIATE_TEST_SUITE_P(Of, GuideOnScreens,
                         testing::Values(std::pair(1136, 640), std::pair(1024, 768), std::pair(1422, 640)),
                         [](const auto& test) {
                             return std::to_string(test.param.first) + "x" +
                                    std::to_string(test.param.second);
                         });

TEST_F(GuideTest, AfterGivingUpAFightTheGuideGoesOnAtOnce) {
    enterTheHub();
    EXPECT_TRUE(leadTo(21)) << frontScreen();
    game.run(1);
    ASSERT_TRUE(tap("btn_pause"));
    ASSERT_TRUE(tap("img_stop"));
    game.run(1);
    EXPECT_EQ(frontScreen(), "MapMain");
    EXPECT_EQ(words(), GetEntry(cfg_guideBranch, 22)->getText("GirlTxt"));
    steps.clear();
    EXPECT_TRUE(leadTo(27)) << frontScreen();
    EXPECT_EQ(steps, (std::vector{22, 23, 24, 27})) << "all heroes are placed: no step asks for others";
}

TEST_F(GuideTest, TheGuideSaysNothingAboutALineupThatCloses) {
    enterTheHub();
    const auto giveUp = [&] { return tap("btn_pause") && tap("img_stop") && waitForScreen("MapMain"); };
    EXPECT_TRUE(leadTo(21)) << frontScreen();
    ASSERT_TRUE(giveUp());
    EXPECT_TRUE(leadTo(24)) << frontScreen();
    ASSERT_TRUE(waitForScreen("Lineup"));
    ASSERT_TRUE(tap("panel_touch")); // takes a hero out of the line-up
    tapBattle();
    ASSERT_TRUE(giveUp());
    EXPECT_EQ(words(), "") << "no step of the line-up's screen may appear on the map";
}

// --- stories

struct StoryTest : GuideTest {
    void fight(int stage) {
        BattleScene_PushScene(stage, BATTLE_TYPE::Normal, 1);
        game.run(5); // until the fighters have taken their places
    }
    int lastLine() { return GuideConfig_ReadDialoge().value_or(DialogueProgress{-1}).index; }
    void tapToNextLine() {
        game.run(0.5);
        game.tap({568, 330});
    }
    bool talks() { return game.scene().find("text_talk") != nullptr; }
    void leave() {
        BattleScene_PopScene();
        game.run(0.1);
    }
};

TEST_F(StoryTest, StoriesPauseTheBattleAndAreToldOnce) {
    enter("1001");
    ASSERT_EQ(frontScreen(), "Home");
    fight(2);
    EXPECT_TRUE(talks()) << "without saved progress the story is shown, as on a new device";
    leave();
    GuideConfig_WriteDialoge({0});

    fight(1);
    for (int line = 1; line <= 4; ++line) {
        EXPECT_EQ(words(), GetEntry(cfg_dialogue, line)->getText("Dialogue"));
        EXPECT_EQ(lastLine(), line);
        const double time = BattleLogic->curBattleTime;
        game.run(1);
        EXPECT_EQ(BattleLogic->curBattleTime, time);
        game.tap({568, 330});
    }
    EXPECT_FALSE(talks());
    const double time = BattleLogic->curBattleTime;
    game.run(1);
    EXPECT_GT(BattleLogic->curBattleTime, time) << "the fight goes on";
    leave();
    fight(1);
    EXPECT_FALSE(talks());
    leave();

    fight(2);
    for (const auto& [width, height] : {std::pair{500, 900}, {1500, 400}, {1024, 768}}) {
        Director::get().setScreenSize(width, height); // resizes the window during the story
        game.step();
        const Rect text = game.scene().find("text_talk")->worldRect(),
                   shown = text.intersected(Director::get().visibleArea());
        EXPECT_NEAR(shown.width, text.width, 1e-9) << width << "x" << height;
        EXPECT_NEAR(shown.height, text.height, 1e-9) << width << "x" << height;
    }
    const Rect sign = game.scene().find("Sprite_skip")->worldRect(), all = Director::get().visibleArea();
    EXPECT_NEAR(all.x + all.width - sign.x - sign.width, 0, 10);
    EXPECT_LE(sign.y + sign.height, all.y + all.height);
    game.key(Key::Back);
    game.run(1);
    ASSERT_TRUE(tap("button_cancel"));
    EXPECT_TRUE(talks()) << "the box that asks about leaving was shown over the story";
    skip();
    EXPECT_FALSE(talks());
    EXPECT_EQ(lastLine(), 7) << "skipped lines aren't shown again";
    leave();

    // The number of the last line that the player has read is saved. In an older version, 31 was the last
    // line of stage 20, so the story of stage 22 must still be told.
    GuideConfig_WriteDialoge({31});
    fight(22);
    EXPECT_TRUE(talks()) << "old progress must not skip the story of a later stage";
    leave();

    constexpr int lastStage = 110;
    const int last = GetCfg(cfg_dialogue)->count();
    int first = last;
    while (GetEntry(cfg_dialogue, first - 1)->getInt("BarrierId") == lastStage) --first;
    GuideConfig_WriteDialoge({first - 1});
    fight(lastStage);
    skip();
    EXPECT_TRUE(talks()) << "the last story can't be skipped as a whole";
    EXPECT_EQ(lastLine(), first);
    leave();
    EXPECT_FALSE(talks()) << "the story ends together with its battle";
}

TEST_F(StoryTest, AnInterruptedStoryGoesOnWhereItStopped) {
    enter("1001");
    GuideConfig_WriteDialoge({0});
    fight(1);
    tapToNextLine();
    ASSERT_EQ(lastLine(), 2);
    restart();
    enter("1001");
    fight(1);
    EXPECT_EQ(words(), GetEntry(cfg_dialogue, 3)->getText("Dialogue"));
    for (int line = 3; line <= 4; ++line) tapToNextLine();
    EXPECT_FALSE(talks());
    restart();
    enter("1001");
    fight(1);
    EXPECT_FALSE(talks()) << "the whole story was shown before";
}

// --- logins and logouts

TEST_F(GuideTest, EachNewPlayerOfARunIsTaughtFromTheBeginning) {
    for (const char* user : {"eins", "zwei"}) {
        SCOPED_TRACE(user);
        enter(user);
        ASSERT_TRUE(BattleScene_isStart());
        said.clear(), steps.clear();
        for (int frame = 0; frame < 30 * 120 && BattleScene_isStart(); ++frame) {
            followGuide();
            game.step();
        }
        // In a run of the program, the tutorial battle asks for only six taps on controls. The first player
        // uses these up, so the second sees neither the pointing hand nor the texts that ask for the taps.
        const bool first = user == std::string("eins");
        EXPECT_EQ(said.size(), first ? 19U : 11U);
        EXPECT_TRUE(leadTo(3));
        EXPECT_EQ(steps, (std::vector{1, 2, 3}));

        // A logout in the middle of a step of the guide closes the guide.
        ThirdPartSDK_Logout();
        game.run(0.5);
        EXPECT_FALSE(UIManager_IsLoaded("NewbieGuide"));
        EXPECT_EQ(words(), "");
        if (UIManager_IsLoaded("AccountManage")) UIManager_UnLoad("AccountManage");
    }
}

TEST_F(GuideTest, ALogoutEndsTheFirstBattle) {
    enter("eins");
    ASSERT_TRUE(waitUntil([&] { return !words().empty(); }));
    const int timers = game.counts().timers;
    ThirdPartSDK_Logout();
    game.run(0.5);
    EXPECT_FALSE(BattleScene_isStart());
    EXPECT_EQ(words(), "");
    EXPECT_LT(game.counts().timers, timers);
    EXPECT_EQ(frontScreen(), "Login");
}

// --- saved progress

TEST_F(GuideTest, ProgressIsKeptForEachUserInEachWorld) {
    const auto file = [](const std::string& name) {
        return Files_ReadPath(Nimbus.writablePath + "SaveData/" + name).bytes;
    };
    UserInfo_Write({.UserName = "abc", .WorldId = 3});
    ASSERT_TRUE(GuideConfig_Read());
    EXPECT_EQ(GuideConfig_Read()->SubId, 0) << "no progress is saved yet";
    GuideConfig_Write({2, 35});
    GuideConfig_WriteDialoge({7});
    EXPECT_EQ(file("GuideConfig_abc_3"), "return {Level = 2,SubId = 35}");
    EXPECT_EQ(file("DialogeConfig_abc_3"), "return {index = 7}");
    for (const SavedUserInfo& other :
         {SavedUserInfo{.UserName = "abc", .WorldId = 4}, SavedUserInfo{.UserName = "../x", .WorldId = 3}}) {
        UserInfo_Write(other);
        EXPECT_EQ(GuideConfig_Read()->SubId, 0);
        GuideConfig_Write({1, 5});
    }
    EXPECT_EQ(file("GuideConfig_..%2Fx_3"), "return {Level = 1,SubId = 5}");
    UserInfo_Write({.UserName = "abc", .WorldId = 3});
    EXPECT_EQ(GuideConfig_Read()->SubId, 35);

    // If the file cannot be written, GuideConfig_Read() still returns the new progress, from memory.
    UserInfo_Write({.UserName = "full", .WorldId = 3});
    EXPECT_EQ(GuideConfig_Read()->SubId, 0);
    std::filesystem::create_directory(Nimbus.writablePath + "SaveData/GuideConfig_full_3");
    GuideConfig_Write({1, 5});
    EXPECT_EQ(GuideConfig_Read()->SubId, 5);

    for (const char* broken : {"", "return {Level = 2,SubId = 35} ", "return {Level = 2}",
                               "return {Level = 99999999999,SubId = 1}"}) {
        Files_Write(Nimbus.writablePath + "SaveData/GuideConfig_b_3", broken);
        UserInfo_Write({.UserName = "a", .WorldId = 3});
        GuideConfig_Read();
        UserInfo_Write({.UserName = "b", .WorldId = 3});
        EXPECT_FALSE(GuideConfig_Read()) << broken;
    }
}
