// Plays battles like a player: runs the real client with a local server, and taps widgets by their names.
#include "game/Battle/Battle.h"
#include "client/Battle/BattleResults.h"
#include "client/Battle/BattleScene.h"
#include "client/Battle/HeroView.h"
#include "client/Home/LevelUp.h"
#include "client/Session/ThirdPartSDK.h"
#include "client/StageData/BarrierChoice.h"
#include "game/Battle/BattleLineup.h"
#include "game/Battle/BuffPart.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Scp.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "PlayStand.h"
#include "server/Barrier.h"
#include "server/Lineup.h"
#include "ui/AudioManager.h"
#include <random>

struct BattleTest : PlayStand {
    using Result = std::array<int, 5>; // stage, BATTLE_TYPE, won, stars, LineupType
    std::vector<Result> results;       // the results that the server has received
    bool isResultAnswered = true;
    Account* account = nullptr;

    BattleTest() {
        const auto handle = server.logic.net.onMessage;
        server.logic.net.onMessage = [this, handle](int client, int id, CLgcIBuff& reader) {
            CLgcIBuff copy = reader;
            const bool isResult =
                id == MsgId_Lgc_LogicServerNetHandle && copy.inputUShort() == MsgId_Barrier_Result;
            if (isResult)
                results.push_back(
                    {copy.inputInt(), copy.inputByte(), copy.inputByte(), copy.inputInt(), copy.inputByte()});
            if (isResultAnswered || !isResult) handle(client, id, reader);
        };
    }

    void enter(const std::string& user) { account = &login(user); }
    // Taps through the screens to start a fight against a stage. The client believes that the player has 90
    // stamina, but on the server he has `stamina`. If that is too little, the server refuses the fight.
    void requestFight(int stage, int stamina = 90) {
        account->attrs[Player_God_PassBarrierId] = stage - 1;
        account->attrs[Player_God_Stamina] = 90;
        account->of<Stages>() = {};
        sendChanges();
        if (frontScreen() == "Home") {
            ASSERT_TRUE(tap("Panel_adventure"));
        }
        game.run(1);
        Barrier_SetData({.barrierid = stage});
        UIManager_Show("Barrier");
        ASSERT_TRUE(tap("btn_battal"));
        game.run(1);
        account->attrs[Player_God_Stamina] = stamina;
        tapBattle();
    }
    void fight(int stage) {
        requestFight(stage);
        ASSERT_TRUE(waitUntil(BattleScene_isStart));
    }
    // Starts a fight and stops its clock, so that only the test makes things happen.
    void startStoppedFight(int stage) {
        enter("1001");
        BattleScene_PushScene(stage, BATTLE_TYPE::Normal, 0);
        ASSERT_TRUE(waitUntil([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
        BattleLogic_SetTimeState(Battle_Time_State::Pause);
    }
    static std::vector<HeroView*> enemies() { // the enemies still on the field
        std::vector<HeroView*> all;
        for (int slot = HeroController->CardIndex.enemy.Begin; slot <= HeroController->CardIndex.allMax;
             ++slot)
            if (HeroView* view = HeroView::viewAt(slot)) all.push_back(view);
        return all;
    }
    // Counts the logged errors, except those about a fighter who leaps at a target that dies during the leap.
    static auto errors() {
        const auto log = Log_Recent();
        return Log.errors - std::ranges::count_if(log, [](const std::string& line) {
                   return line.starts_with("[Error]") && line.find("needMoveToPos") != std::string::npos;
               });
    }
    NodePtr inBattle(const std::string& name) { return find(game.scene().self(), name); }
    std::string shown(const std::string& name) {
        return std::dynamic_pointer_cast<Label>(inBattle(name))->text();
    }
};

TEST_F(BattleTest, AWonFightBringsWhatTheVictoryScreenShows) {
    enter("1001");
    AudioManager.playBgMusic("bgm_main.mp3");
    server.logic.random.next = {1}; // the first item of the stage drops
    fight(3);
    const int gold = account->count(GoodsId_Gold), things = thingsOwned(*account);
    const auto errorsBefore = errors();
    const int chests = BattleLogic->chest, waves = BattleScene->battleCount;
    EXPECT_EQ(shown("bnf_bout_new"), "1");
    EXPECT_EQ(AudioManager.playingMusic, "bgm_fight.mp3");

    // The battle's clock stops while the pause box is open, and the sound switch in the box applies to this
    // fight only.
    ASSERT_TRUE(waitUntil([] { return BattleLogic->curBattleTime > 1000; }));
    ASSERT_TRUE(tap("btn_pause"));
    const double time = BattleLogic->curBattleTime;
    ASSERT_TRUE(game.tap("img_sound"));
    EXPECT_TRUE(AudioManager.musicDie);
    EXPECT_EQ(shown("Text_2"), "声音：关");
    game.run(3);
    EXPECT_EQ(BattleLogic->curBattleTime, time);
    EXPECT_FALSE(game.tap("btn_pause"));
    ASSERT_TRUE(game.tap("img_continue"));

    std::set<std::string> bouts, counts;
    EXPECT_TRUE(play([&] {
        bouts.insert(shown("bnf_bout_new"));
        counts.insert(shown("bnf_chest"));
    }));
    EXPECT_EQ(static_cast<int>(bouts.size()), waves);
    EXPECT_EQ(static_cast<int>(counts.size()), chests + 1) << "the counter shows each collected chest";
    ASSERT_EQ(results.size(), 1U);
    EXPECT_EQ(results[0], (Result{3, BATTLE_TYPE::Normal, 1, results[0][3], LineupType::LEVEL}));
    EXPECT_EQ(account->of<Stages>().records[3].stars, results[0][3]);

    EXPECT_EQ(frontScreen(), "BattleWin");
    EXPECT_FALSE(game.tap("btn_close")) << "the victory screen can't be closed during its animation";
    Director::get().setScreenSize(1560, 640); // as if the player resized the window
    game.run(6);
    EXPECT_EQ(text("lab_gold"), std::to_string(account->count(GoodsId_Gold) - gold));
    const NodePtr won = UIManager_LoadLayer("BattleWin");
    const int drops = thingsShown(find(won, "ListView_2"), "Panel_12");
    EXPECT_GT(drops, 0);
    EXPECT_EQ(drops, thingsOwned(*account) - things);
    // Of each hero: his level, the experience that he has won, and how full that makes his bar.
    std::multiset<std::array<int, 3>> heroes, heroesShown;
    const int gained = findStage(3)->CardExp;
    for (const int id : account->of<Lineups>()[LineupType::LEVEL].heroes)
        if (id) {
            const AccountHero& hero = account->hero(id);
            heroes.insert(
                {hero.level, gained, 100 * hero.exp / findRow<HeroBasePropRow>(hero.level)->UpgradeExp});
        }
    for (int i = 1; i <= 6; ++i) {
        const NodePtr panel = find(find(won, "Panel_Hero"), "Panel_" + std::to_string(i));
        heroesShown.insert({numberIn(panel, "text_level"), numberIn(panel, "lab_exp"),
                            static_cast<int>(find<ProgressBar>(panel, "LoadingBar_3")->percent())});
    }
    EXPECT_EQ(heroesShown, heroes);
    Director::get().setScreenSize(1136, 640);
    game.step();
    const Rect lastHero = find(find(won, "Panel_Hero"), "Panel_6")->worldRect();
    EXPECT_LT(lastHero.x + lastHero.width, find(won, "btn_close")->worldRect().x);
    ASSERT_TRUE(tap("btn_data"));
    EXPECT_EQ(find<ListView>(UIManager_LoadLayer("BattleData"), "ListView_1")->count(), 6);
    EXPECT_GT(find<ListView>(UIManager_LoadLayer("BattleData"), "ListView_2")->count(), 0) << "the enemies";
    ASSERT_TRUE(tap("btn_close"));
    ASSERT_TRUE(tap("btn_close"));
    EXPECT_EQ(frontScreen(), "MapMain");
    EXPECT_FALSE(AudioManager.musicDie || AudioManager.effectDie);
    EXPECT_EQ(AudioManager.playingMusic, "bgm_main.mp3");
    EXPECT_EQ(account->attr(Player_God_PassBarrierId), 3);
    EXPECT_EQ(errors(), errorsBefore);
}

TEST_F(BattleTest, TheLastStageOfAChapterOpensTheNextOne) {
    enter("full");
    account->attrs[Player_God_PassEliteBariId] = 0;
    fight(36);
    EXPECT_TRUE(fightToTheEnd());
    game.run(6);
    ASSERT_TRUE(tap("btn_close"));
    game.run(1);
    EXPECT_EQ(text("lab_chat"), "第三章 " + GetEntry(cfg_stage, 3)->getText("Name"));
    EXPECT_EQ(account->attr(Player_God_PassBarrierId), 36);
    ASSERT_TRUE(tap("btn_elite"));
    game.run(1);
    EXPECT_EQ(frontScreen(), "EliteMapMain");
}

TEST_F(BattleTest, AfterAllOpenEliteStagesThePlayerIsSentToTheNormalOnes) {
    enter("1001"); // has reached the second chapter, so only the first one has open elite stages
    const std::string sentOn = GetEntry(cfg_string, 1029)->getText("Desc");
    for (const int stage : {1005, 1006}) {
        Barrier_SetData({.barrierid = stage, .type = BATTLE_TYPE::Elite});
        BattleResults_GoBack(BATTLE_TYPE::Elite, true);
        game.run(0.2);
        EXPECT_EQ(isTextShown(sentOn), stage == 1006);
    }
}

TEST_F(BattleTest, AfterTheNormalCampaignNobodyIsSentBackToIt) {
    enter("full");
    Barrier_SetData({.barrierid = 1030, .type = BATTLE_TYPE::Elite});
    BattleResults_GoBack(BATTLE_TYPE::Elite, true);
    game.run(0.2);
    EXPECT_FALSE(isTextShown(GetEntry(cfg_string, 1029)->getText("Desc")))
        << "the next elite chapter is open";
}

TEST_F(BattleTest, ADefeatASurrenderAndARefusalEndTheBattle) {
    enter("new");
    const auto errorsBefore = errors();
    fight(110);
    EXPECT_TRUE(fightToTheEnd());
    ASSERT_EQ(results.size(), 1U);
    EXPECT_EQ(results[0], (Result{110, BATTLE_TYPE::Normal, 0, 0, LineupType::LEVEL}));
    EXPECT_EQ(frontScreen(), "BattleFail");
    // The team fell in the first of three waves, so the defeat screen shows the ground of that wave.
    EXPECT_EQ(find<Sprite>(widgetInFront("ground"), "picture")->picture(),
              Sprite::create("Effect/ground/star_tower_1")->picture());
    ASSERT_TRUE(tap("btn_close"));
    EXPECT_EQ(frontScreen(), "MapMain");

    fight(110);
    ASSERT_TRUE(tap("btn_pause"));
    ASSERT_TRUE(game.tap("img_stop"));
    EXPECT_FALSE(BattleScene_isStart());
    game.run(1);
    ASSERT_EQ(results.size(), 2U);
    EXPECT_EQ(results[1], (Result{110, BATTLE_TYPE::Normal, 0, 1, LineupType::LEVEL}));
    EXPECT_EQ(frontScreen(), "MapMain") << "a fight that was given up needs no defeat screen";

    // The server refuses to start a fight that the client believes to be allowed.
    requestFight(110, 0);
    game.run(1);
    EXPECT_FALSE(BattleScene_isStart() || UIManager_IsLoaded("Loading"));
    EXPECT_EQ(frontScreen(), "Lineup");
    UIManager_Hide("Lineup");
    UIManager_Hide("Barrier");
    fight(110);
    // The server doesn't accept the result of a fight. The test sends this reply itself.
    isResultAnswered = false;
    EXPECT_TRUE(waitUntil([] { return BattleScene->phase == BattleSceneState::Sent; }));
    sendMessage(LgcOBuff_New(MsgId_Barrier_Result).outputByte(0).outputInt(1).outputByte(0));
    game.run(2);
    EXPECT_FALSE(BattleScene_isStart());
    EXPECT_NE(frontScreen(), "BattleFail");
    EXPECT_EQ(errors(), errorsBefore);
}

TEST_F(BattleTest, SurvivesAMissingAndADuplicateReplyToTheResult) {
    enter("new");
    isResultAnswered = false;
    fight(110);
    ASSERT_TRUE(waitUntil([] { return BattleScene->phase == BattleSceneState::Sent; }));
    game.run(20);
    EXPECT_TRUE(BattleScene_isStart()) << "the battle waits for the server's reply";
    ASSERT_TRUE(tap("btn_pause"));
    ASSERT_TRUE(game.tap("img_stop"));
    game.run(1);
    EXPECT_FALSE(BattleScene_isStart());
    EXPECT_EQ(results.size(), 1U) << "the result is sent only once";

    fight(110);
    ASSERT_TRUE(waitUntil([] { return BattleScene->phase == BattleSceneState::Sent; }));
    const auto lost = LgcOBuff_New(MsgId_Barrier_Result).outputByte(0).outputInt(0).outputByte(0);
    sendMessage(lost);
    sendMessage(lost);
    game.run(2);
    EXPECT_EQ(frontScreen(), "BattleFail");
    ASSERT_TRUE(tap("btn_close"));
    sendMessage(lost);
    EXPECT_EQ(frontScreen(), "MapMain");
}

TEST_F(BattleTest, ADuelWithoutAReplyCanBeLeftFromThePauseBox) {
    enter("1001");
    server.logic.deliver = [](int, const CLgcOBuff&) {}; // the server's replies are lost
    const auto video = std::make_shared<BattleVideo>();
    video->Init(1, BATTLE_TYPE::Area, BattleVideo_Mode::RandomSeed, 1, 2, BattleLineup_Dummy(1, 1),
                BattleLineup_Dummy(2, 10));
    video->SetRandomSeed(1);
    BattleScene_PushSceneWithVideo(video, BATTLEVIDEO_TYPE::Normal);
    ASSERT_TRUE(play([] {}, [] { return BattleScene->phase == BattleSceneState::Sent; }));
    ASSERT_TRUE(tap("btn_pause"));
    ASSERT_TRUE(game.tap("img_stop"));
    EXPECT_FALSE(BattleScene_isStart());
}

TEST_F(BattleTest, ALogoutEndsTheBattle) {
    enter("1001");
    for (const bool atItsEnd : {false, true}) {
        fight(3);
        game.run(4);
        if (atItsEnd) BattleScene_DelayPopScene();
        game.run(0.5);
        ThirdPartSDK_Logout();
        game.run(3);
        EXPECT_FALSE(BattleScene_isStart());
        EXPECT_EQ(Director::get().scenes().size(), 1U);
        enter("1001");
    }
}

TEST_F(BattleTest, TheResultIsSentAfterAReconnect) {
    enter("new");
    fight(110);
    game.run(3);
    server.logic.net.stop();
    ASSERT_TRUE(waitUntil([] { return UIManager_IsLoaded("NetException"); }))
        << "the box appears when the result can't be sent";
    server.logic.net.listen(server.logicPort);
    ASSERT_TRUE(tap("button_conncet"));
    ASSERT_TRUE(waitForPlay());
    game.run(3);
    EXPECT_EQ(frontScreen(), "BattleFail");
    EXPECT_FALSE(BattleScene_isStart());
    EXPECT_EQ(Director::get().scenes().size(), 1U);
}

TEST_F(BattleTest, SwitchingToManualBetweenWavesStillStartsTheNextWave) {
    enter("full");
    BattleScene_PushScene(36, BATTLE_TYPE::Normal, 0);
    if (!HeroController->mySkillAuto) {
        ASSERT_TRUE(tap("btn_auto"));
    }
    ASSERT_TRUE(play([] {}, [] { return BattleLogic->isInterlude; }));
    ASSERT_TRUE(game.tap("btn_auto"));
    EXPECT_TRUE(waitUntil([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
}

TEST_F(BattleTest, TheTeamRunsIntoEachWaveFromItsOwnSide) {
    enter("full");
    BattleScene_PushScene(36, BATTLE_TYPE::Normal, 0);
    HeroController_AutoMySkill(true);
    ASSERT_TRUE(play([] {}, [] { return BattleLogic->isInterlude; }));
    // Runs at 60 frames per second, as on a phone. At this rate the next wave begins while the team is still
    // running off the field.
    int seen = 0, running = 0, sliding = 0;
    std::map<int, std::pair<double, Rect>> before;
    for (int frame = 0; frame < 600 && BattleLogic->mainState != BATTLE_PROGRESS_STATE::Combat; ++frame) {
        game.step(1.0 / 60);
        for (int slot = 1; slot <= HeroControllerState::CardIndex.selfMax; ++slot)
            if (const HeroView* view = HeroView::viewAt(slot)) {
                const std::pair now{view->position().x, view->figure().boundingBox()};
                const auto& [x, pose] = std::exchange(before[slot], now);
                if (x == now.first) continue;
                ++running;
                sliding += pose == now.second;
            }
        if (BattleLogic->mainState != BATTLE_PROGRESS_STATE::Ready || BattleLogic->curReadyTime < 100)
            continue;
        for (int slot = 1; slot <= HeroControllerState::CardIndex.selfMax; ++slot)
            if (const HeroView* view = HeroView::viewAt(slot)) {
                ++seen;
                EXPECT_LE(view->position().x, HeroView::CardPos(slot).pos.x);
            }
    }
    EXPECT_GT(seen, 0);
    EXPECT_LT(sliding, running / 10) << "their legs move";
}

TEST_F(BattleTest, EnemiesAreSeenWhenTheFightBegins) {
    enter("1001");
    BattleScene_PushScene(3, BATTLE_TYPE::Normal, 0);
    for (int frame = 0; frame < 600 && BattleLogic->mainState != BATTLE_PROGRESS_STATE::Combat; ++frame)
        game.step(1.0 / 60); // 60 frames per second, as on a phone
    EXPECT_FALSE(enemies().empty());
    for (const HeroView* view : enemies()) EXPECT_GE(view->figure().opacity(), 125);
}

TEST_F(BattleTest, OnlyAFighterWhoseFaceIsHiddenStepsAside) {
    enter("1001");
    constexpr int pot = 110031, behind = 10, before = 11;
    BattleScene_PushSceneWithCard({getHero()->getLineupPart()->getFighters(0),
                                   BattleLineup_Monsters({pot, pot, 0, 0, 0, 0, 0, 0, 0}),
                                   {},
                                   {}},
                                  BATTLE_TYPE::Normal, 0, 3);
    ASSERT_TRUE(waitUntil([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
    const double aside = HeroView::viewAt(behind)->position().y - HeroView::CardPos(behind).pos.y;
    EXPECT_GT(aside, 10);
    EXPECT_LE(aside, 40);
    EXPECT_EQ(HeroView::viewAt(before)->position(), HeroView::CardPos(before).pos);
}

TEST_F(BattleTest, ManyFloatingTextsStayNearTheirFighter) {
    startStoppedFight(1);
    HeroView& view = *enemies().front();
    int seen = 0;
    for (int word = 0; word < 12; ++word) {
        view.ShowText(ShowTextType::XISHOU);
        game.run(0.6); // this text is still shown when the next one needs a place
        game.scene().visit([&](Node& node) {
            const auto* label = dynamic_cast<Label*>(&node);
            if (!label || label->text() != "吸收") return;
            ++seen;
            EXPECT_LT(node.worldRect().y - view.worldPosition().y, 350) << word;
        });
    }
    EXPECT_GE(seen, 12);
}

TEST_F(BattleTest, BattleTimeGoesOnWhenTheCasterOfAnUltimateFalls) {
    enter("full");
    BattleScene_PushScene(36, BATTLE_TYPE::Normal, 0);
    HeroController_AutoMySkill(false);
    ASSERT_TRUE(waitUntil([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
    BattleHero* caster = HeroController->HeroBaseWithUltimateSkill.front().get();
    ASSERT_TRUE(caster->isOwnSide());
    caster->setAnger(BattleLogic->config.MaxPower);
    HeroController_AddHeroSkill(caster->getPos(), true);
    ASSERT_TRUE(waitUntil([] { return BattleLogic->battleTimeFrameRate == 0; }));
    caster->Dead();
    game.run(0.2);
    EXPECT_GT(BattleLogic->battleTimeFrameRate, 0);
}

TEST_F(BattleTest, AnEffectOnAFighterWhoFallsDuringAnUltimateEnds) {
    startStoppedFight(36);
    HeroView& view = *enemies().front();
    const NodePtr effect =
        HeroView::playAnimation({.animationName = "cast_star", .src = view.self(), .pos = {}});
    view.stopTime();
    HeroController_Get(view.getPos())->Dead();
    game.run(2);
    EXPECT_FALSE(effect->parent());
}

TEST_F(BattleTest, AFighterIsBackInPlaceAndColourAfterAStatusEnds) {
    enter("1001");
    BattleScene_PushScene(3, BATTLE_TYPE::Normal, 0);
    ASSERT_TRUE(waitUntil([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
    HeroView& view = *HeroView::viewAt(5);
    const auto hit = [&] {
        view.StopAnimation();
        view.ActionStateChange(HERO_ACTION_STATE::Hit, {.hittype = 1});
        EXPECT_EQ(view.figure().program(), ProgramType::BlendRed);
    };
    const auto settle = [&] {
        BattleLogic_SetTimeState(Battle_Time_State::Pause); // no fighter attacks meanwhile
        game.run(0.4);
    };
    view.setPosition(900, 200); // in the middle of a leap
    view.Floating(true);
    view.figure().setPaused(true); // as another fighter's ultimate does
    settle();
    view.Floating(false);
    view.resetPos();
    settle();
    EXPECT_EQ(view.position(), HeroView::CardPos(5).pos);
    EXPECT_FALSE(view.figure().paused());
    hit();
    view.resetPos(); // a stun ends just after the hit
    game.run(0.2);
    EXPECT_EQ(view.figure().program(), ProgramType::Normal);

    struct Look {
        void (HeroView::*status)(bool);
        ProgramType during;
    };
    for (const auto& [status, during] :
         {Look{&HeroView::Invisible, ProgramType::Translucent},
          Look{&HeroView::Petrifaction, ProgramType::Gray}, Look{&HeroView::Frozen, ProgramType::Normal}}) {
        HeroController_Get(5)->setChoose(true);
        hit();
        (view.*status)(true);
        HeroController_Get(5)->setChoose(status != &HeroView::Invisible);
        settle();
        EXPECT_EQ(view.figure().program(), during);
        (view.*status)(false);
        EXPECT_EQ(view.figure().program(), ProgramType::Normal);
    }
}

TEST_F(BattleTest, AHeroStrikesWithHisUltimateInFrontOfHisTarget) {
    startStoppedFight(36);
    constexpr int stone = 2, frontRow = 10;
    BattleHero& hero = *HeroController_Get(stone);
    HeroView &view = *HeroView::viewAt(stone), &enemy = *enemies().front();
    TargetEntry target;
    target.dstIdx = enemy.getPos();
    hero.curSkill = BattleHero_CreateSkill(1, hero.getUltimateSkillId());
    hero.hitTarget = HitTarget{.srcIdx = stone, .srcIdxReal = stone, .dst = {{target}}, .rangePos = frontRow};
    const Vec2 home = view.position();
    view.ActionStateChange(HERO_ACTION_STATE::Atk, {.skillAction = hero.curSkill->skillcfg->SkillAction});
    ASSERT_TRUE(waitUntil([&] { return view.position().x > home.x + 50; }));
    HeroController_StarTimeWithOutPos(); // the dark field becomes bright again
    EXPECT_GT(view.z(), enemy.z());
    ASSERT_TRUE(waitUntil([&] { return view.position() == home; }));
    EXPECT_EQ(view.z(), HeroView::CardPos(stone).zOrder);

    view.ActionStateChange(HERO_ACTION_STATE::Atk, {.skillAction = hero.curSkill->skillcfg->SkillAction});
    ASSERT_TRUE(waitUntil([&] { return view.position().x > home.x + 50; }));
    view.StopAnimation(); // a stun interrupts the attack, and ends
    view.resetPos();
    EXPECT_EQ(view.z(), HeroView::CardPos(stone).zOrder);
}

TEST_F(BattleTest, HitsInTheSameMomentAreSummedIntoOneNumber) {
    startStoppedFight(36);
    std::size_t fighters = 0;
    for (int slot = 1; slot <= HeroControllerState::CardIndex.allMax; ++slot)
        if (HeroView* view = HeroView::viewAt(slot)) {
            ++fighters;
            for (int time = 0; time < 4; ++time) {
                view->ShowDamge({-10000, EAttackResultType_Damage}, 50);
                view->ShowDamge({3000, EAttackResultType_Damage}, 60);
            }
        }
    game.run(0.5);
    std::map<std::string, std::vector<Rect>> numbers;
    game.scene().visit([&](Node& node) {
        if (const auto* it = dynamic_cast<PictureLabel*>(&node); it && node.name.starts_with("font_"))
            numbers[it->text()].push_back(node.worldRect());
    });
    EXPECT_GE(fighters, 8U);
    EXPECT_EQ(numbers["-40000"].size(), fighters);
    EXPECT_EQ(numbers["+12000"].size(), fighters);
    const std::vector<Rect> all = numbers["-40000"];
    const Rect screen = Director::get().visibleArea();
    for (std::size_t i = 0; i < all.size(); ++i) {
        EXPECT_EQ(all[i].intersected(screen), all[i]);
        for (std::size_t k = 0; k < i; ++k) {
            const Rect both = all[i].intersected(all[k]);
            EXPECT_LT(both.width * both.height, 0.1 * all[i].width * all[i].height);
        }
    }
}

TEST_F(BattleTest, TheHpBarOfALiftedFighterDoesNotCoverTheNumber) {
    startStoppedFight(1);
    HeroView& view = *enemies().front();
    const CardPtr& card = HeroController_Get(view.getPos())->card;
    constexpr int lifted = 13092, tailSwipe = 1074;
    view.ShowDamge({-1000, EAttackResultType_Damage}, 50);
    ASSERT_TRUE(card->buffPart()->add(lifted, card, findRow<SkillRow>(tailSwipe)));
    game.run(0.5);
    std::optional<Rect> number, bar;
    game.scene().visit([&](Node& node) {
        if (node.name == "font_red") number = node.worldRect();
    });
    for (const NodePtr& child : view.children())
        if (dynamic_cast<Indicator*>(child.get())) bar = child->worldRect();
    ASSERT_TRUE(number && bar);
    EXPECT_GT(number->y, bar->y + bar->height);
    const Rect figure = view.toWorld().bounds(view.figure().boundingBox());
    EXPECT_GT(bar->y, figure.y + 0.9 * figure.height) << "it doesn't cover his face either";
}

TEST_F(BattleTest, NoPortraitHidesTheTotalDamage) {
    enter("full");
    constexpr int boss = 15;
    BattleScene_PushScene(2031, BATTLE_TYPE::FORTFIELD, 0);
    ASSERT_TRUE(waitUntil([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
    BattleLogic_SetTimeState(Battle_Time_State::Pause);
    HeroView::viewAt(boss)->ShowTotalDamage(-2352);
    game.run(0.8);
    const NodePtr total = inBattle("war_totaldamage"), portrait = inBattle("pan_boss_face");
    ASSERT_TRUE(total && portrait);
    int globalZ = 0;
    for (const Node* node = total.get(); node; node = node->parent())
        globalZ = std::max(globalZ, node->globalZ());
    EXPECT_GT(globalZ, portrait->globalZ());

    const auto opacity = [&] {
        double share = 1;
        for (const Node* node = total.get(); node; node = node->parent()) share *= node->opacity() / 255.0;
        return share;
    };
    const double bright = opacity();
    BattleLogic->hooks->BattleScene_StopTime(true);
    EXPECT_LT(opacity(), 0.5 * bright) << "it darkens with the field during an ultimate";
    BattleLogic->hooks->BattleScene_StarTime();
    EXPECT_EQ(opacity(), bright);
}

TEST_F(BattleTest, TheHpBarStaysAsLongAsTheNumberAlsoAfterAMiss) {
    startStoppedFight(1);
    HeroView& view = *enemies().front();
    const auto isBarShown = [&] {
        return std::ranges::any_of(view.children(), [](const NodePtr& part) {
            return dynamic_cast<Indicator*>(part.get()) && part->visible();
        });
    };
    view.ShowDamge({0, EAttackResultType_Hedge}, 100);
    game.run(1);
    view.ShowDamge({-10, EAttackResultType_Damage}, 90);
    game.run(1);
    EXPECT_TRUE(isBarShown());
    for (const NodePtr& part : view.children())
        if (const auto* bar = dynamic_cast<Indicator*>(part.get())) EXPECT_EQ(bar->percent(), 90);
    game.run(1);
    EXPECT_FALSE(isBarShown());
}

TEST_F(BattleTest, HitEffectsAppearOnEachTargetOrInTheMiddleOfTheArea) {
    startStoppedFight(36);
    const auto all = enemies();
    ASSERT_GE(all.size(), 2U);
    BattleHero& caster = *HeroController_Get(5);
    TargetEntry one, other;
    one.dstIdx = all[0]->getPos();
    other.dstIdx = all[1]->getPos();
    constexpr int upperFront = 1, blow = 1, area = 1006;
    caster.hitTarget = HitTarget{.srcIdx = 5, .srcIdxReal = 5, .dst = {{one, other}}, .rangePos = upperFront};
    const auto strike = [&](int skill) {
        caster.curSkill = BattleHero_CreateSkill(1, skill);
        caster.getModel().HitTargetAnimation();
        game.run(0.1);
        std::vector<Vec2> places;
        game.scene().visit([&](Node& node) {
            if (node.name == caster.curSkill->animationcfg->AmHit) places.push_back(node.position());
        });
        return places;
    };
    const auto places = strike(blow);
    ASSERT_EQ(places.size(), 2U);
    for (const Vec2 place : places)
        EXPECT_TRUE(place.x == all[0]->position().x || place.x == all[1]->position().x);
    EXPECT_EQ(strike(area), std::vector{(HeroView::CardPos(10).pos + HeroView::CardPos(11).pos) / 2.0});
    game.run(2);                   // until this effect is over
    caster.hitTarget->srcIdx = 14; // a charmed fighter strikes his own side
    EXPECT_EQ(strike(area), std::vector{(HeroView::CardPos(1).pos + HeroView::CardPos(2).pos) / 2.0});
}

TEST_F(BattleTest, ACharmedFighterTurnsToHisTeammatesAndBack) {
    startStoppedFight(36);
    constexpr int archer = 5, opposite = 14, behind = 8, arrow = 4, charm = 13145;
    BattleHero& hero = *HeroController_Get(archer);
    HeroView& view = *HeroView::viewAt(archer);
    ASSERT_TRUE(HeroView::viewAt(behind));
    hero.getCard().buffPart()->add(charm, nullptr, nullptr);
    hero.curSkill = BattleHero_CreateSkill(1, arrow);
    TargetEntry teammate;
    teammate.dstIdx = behind;
    hero.hitTarget = HitTarget{.srcIdx = opposite, .srcIdxReal = archer, .dst = {{teammate}}, .rangePos = {}};
    view.NeedToFacing(*hero.hitTarget, *hero.curSkill->animationcfg);
    view.ActionStateChange(HERO_ACTION_STATE::Atk, {.skillAction = hero.curSkill->skillcfg->SkillAction});
    EXPECT_LT(view.figure().scaleX(), 0);
    const auto icons = [&] { return inBattle("pan_status")->children().size(); };
    EXPECT_EQ(icons(), 1U) << "his portrait shows the status";
    NodePtr missile;
    EXPECT_TRUE(waitUntil(
        [&] { return missile = BattleScene_GetScene()->find(hero.curSkill->animationcfg->AmFly); }));
    EXPECT_NEAR(missile->rotation(), 180, 45) << "it points to the left, as it flies";
    hero.getCard().buffPart()->removebuffForHelpFul(false);
    EXPECT_EQ(icons(), 0U);
    EXPECT_LT(view.figure().scaleX(), 0) << "his attack on the teammate goes on";
    EXPECT_TRUE(waitUntil([&] { return view.getActionState() == HERO_ACTION_STATE::Idle; }));
    EXPECT_GT(view.figure().scaleX(), 0);
}

TEST_F(BattleTest, AnArrowNeverLeavesAfterAnUltimateHasInterruptedTheShot) {
    startStoppedFight(36);
    constexpr int archer = 5, arrow = 4;
    BattleHero& hero = *HeroController_Get(archer);
    TargetEntry target;
    target.dstIdx = enemies().front()->getPos();
    hero.curSkill = BattleHero_CreateSkill(1, arrow);
    hero.hitTarget = HitTarget{.srcIdx = archer, .srcIdxReal = archer, .dst = {{target}}, .rangePos = {}};
    const AnimationRow& shot = *hero.curSkill->animationcfg;
    hero.getModel().ActionStateChange(HERO_ACTION_STATE::Atk,
                                      {.skillAction = hero.curSkill->skillcfg->SkillAction});
    game.run(shot.FlyDelay / 2000.0); // he draws his bow
    hero.curSkill = BattleHero_CreateSkill(1, hero.getUltimateSkillId());
    EXPECT_FALSE(waitUntil([&] { return BattleScene_GetScene()->find(shot.AmFly) != nullptr; }));
}

// Lets each hero use each of his skills. All effects that the skill's row of cfg_animation names must appear.
TEST_F(BattleTest, EverySkillShowsAllItsEffects) {
    enter("full");
    const auto& owned = getHero()->getCardPart()->getIsCallCard();
    constexpr std::size_t teamSize = 6;
    for (std::size_t first = 0; first < owned.size(); first += teamSize) {
        CardMap team;
        for (std::size_t i = first; i < std::min(owned.size(), first + teamSize); ++i) {
            const int slot = static_cast<int>(i - first) + 1;
            team[slot] = BattleLineup_Copy(*owned[i], slot);
        }
        BattleScene_PushSceneWithCard({team, BattleLineup_Monsters({110031, 110031}), {}, {}},
                                      BATTLE_TYPE::Normal, 0, 3);
        ASSERT_TRUE(waitUntil([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
        BattleLogic_SetTimeState(Battle_Time_State::Pause);
        TargetEntry target;
        target.dstIdx = enemies().front()->getPos();
        for (const auto& [slot, card] : team)
            for (const int id : card->getHeroEntry()->SkillGiftId) {
                BattleHero& hero = *HeroController_Get(slot);
                hero.curSkill = BattleHero_CreateSkill(1, id);
                hero.hitTarget =
                    HitTarget{.srcIdx = slot, .srcIdxReal = slot, .dst = {{target}}, .rangePos = 1};
                const AnimationRow& row = *hero.curSkill->animationcfg;
                hero.getModel().ActionStateChange(HERO_ACTION_STATE::Atk,
                                                  {.skillAction = hero.curSkill->skillcfg->SkillAction});
                hero.getModel().HitTargetAnimation();
                std::set<std::string> seen;
                for (int frame = 0; frame < 90; ++frame, game.step())
                    game.scene().visit([&](Node& node) { seen.insert(node.name); });
                for (const std::string& effect : {row.AmStart, row.AmFly, row.AmHit, row.AmEnd})
                    EXPECT_TRUE(effect.empty() || seen.contains(effect)) << id << ' ' << effect;
                HeroView::viewAt(slot)->StopAnimation();
                HeroView::viewAt(slot)->resetPos();
            }
        BattleScene_GiveUp();
        game.run(1);
    }
}

TEST_F(BattleTest, APoisonIsShownUntilTheLastOneEnds) {
    startStoppedFight(36);
    constexpr int poison = 10112;
    BuffPart& buffs = *HeroController_Get(5)->getCard().buffPart();
    const std::string& effect = findRow<AnimationRow>(findRow<BuffRow>(poison)->EffectAdd)->AmHit;
    for (int time = 0; time < 2; ++time) buffs.add(poison, nullptr, nullptr);
    for (const bool isPoisoned : {true, false}) {
        buffs.removebuffForBuffId(poison, nullptr);
        EXPECT_EQ(buffs.isExist(poison), isPoisoned);
        EXPECT_EQ(HeroView::viewAt(5)->find(effect) != nullptr, isPoisoned);
    }
}

TEST_F(BattleTest, ARaidBossStandsInItsPlaceInItsUsualSize) {
    enter("1001");
    constexpr int pot = 110031, companion = 11, boss = 15;
    BattleScene_PushSceneWithCard({getHero()->getLineupPart()->getFighters(0),
                                   BattleLineup_Monsters({0, pot, 0, 0, 0, pot, 0, 0, 0}),
                                   {},
                                   {}},
                                  BATTLE_TYPE::FORTFIELD, 0, 2031);
    ASSERT_TRUE(waitUntil([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
    EXPECT_EQ(HeroView::viewAt(boss)->scaleY(), HeroView::viewAt(companion)->scaleY());
    EXPECT_EQ(HeroView::viewAt(boss)->position(), HeroView::CardPos(boss).pos);
}

TEST_F(BattleTest, AfterAShakeEverythingIsBackInPlace) {
    startStoppedFight(36);
    constexpr int leader = 5, shakes = 2002;
    HeroController_Get(leader)->curSkill = BattleHero_CreateSkill(1, shakes);
    const auto height = [] { return HeroView::viewAt(leader)->worldPosition().y; };
    const double before = height();
    HeroView::viewAt(leader)->Shake();
    std::set<double> heights;
    for (int frame = 0; frame < 60; ++frame, game.step()) heights.insert(height());
    EXPECT_GT(*heights.rbegin() - *heights.begin(), 2);
    EXPECT_NEAR(height(), before, 0.01);
}

TEST_F(BattleTest, TheLastEnemyDropsAllRemainingChestsAndTheyReachTheCounter) {
    enter("1001");
    BattleScene_PushScene(36, BATTLE_TYPE::Normal, 8);
    ASSERT_TRUE(waitUntil([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
    BattleLogic_SetTimeState(Battle_Time_State::Pause);
    ASSERT_FALSE(enemies().empty());
    BattleLogic->curBattleCount = 1;
    HeroController->enemyNum = 0; // this was the last enemy, so he drops all chests
    BattleLogic->hooks->BattleScene_Chest(*enemies().front());
    game.run(0.5);
    int chests = 0;
    game.scene().visit([&](Node& node) { chests += node.name == "war_drop"; });
    EXPECT_EQ(chests, 8);
    BattleScene_DelayPopScene();
    game.run(1.2);
    EXPECT_EQ(shown("bnf_chest"), "8");
}

TEST_F(BattleTest, AfterADefeatNoChestReachesTheCounter) {
    startStoppedFight(36);
    BattleLogic->chest = 8;
    BattleLogic->curBattleCount = 1;
    const int living = std::exchange(HeroController->enemyNum, 0); // so that all chests drop
    BattleLogic->hooks->BattleScene_Chest(*enemies().front());
    HeroController->enemyNum = living;
    BattleScene_DelayPopScene();
    game.run(1.2);
    EXPECT_EQ(shown("bnf_chest"), "0");
}

TEST_F(BattleTest, HeroUpdatesFromTheServerDoNotChangeARunningFight) {
    enter("1001");
    BattleScene_PushScene(3, BATTLE_TYPE::Normal, 0);
    game.run(1);
    Card& fighter = *HeroController_Get(5)->card;
    const int attack = fighter.getInt(Card_Attack) + 50;
    fighter.setInt(Card_Attack, attack); // as a passive skill does
    account->hero(1).souls += 3;
    account->hero(1).level = 1;
    sendChanges();
    EXPECT_EQ(getHeroCard(1)->getInt(Card_Level), 1);
    EXPECT_EQ(fighter.getInt(Card_Attack), attack);
}

TEST_F(BattleTest, TheLevelUpIsShownBeforeTheShopIsOffered) {
    enter("1001");
    Barrier_SetData({.barrierid = 3});
    LevelUp_NeedShow(true);
    BattleResults_ShowVictory({.starflag = 3, .item = {}, .shopType = ShopType_Mystery});
    game.run(1.4);
    EXPECT_EQ(frontScreen(), "BattleWin") << "the third star is still landing";
    game.run(1);
    EXPECT_EQ(frontScreen(), "LevelUp");
    ASSERT_TRUE(tap("Panel_touch"));
    ASSERT_TRUE(tap("btn_close"));
    EXPECT_TRUE(waitForScreen("MsgBox"));
    ASSERT_TRUE(tap("button_ok"));
    EXPECT_TRUE(waitUntil([] { return UIManager_IsLoaded("Shop"); }));
}

TEST_F(BattleTest, TheVictoryScreenShowsTheStarsThatWereWon) {
    enter("1001");
    Barrier_SetData({.barrierid = 3});
    PicturePtr star;
    for (const int won : {3, 2, 1}) {
        BattleResults_ShowVictory({.starflag = won, .item = {}});
        game.run(4);
        std::map<PicturePtr, int> seen;
        widgetInFront("Node_1")->visit([&](Node& node) {
            const auto* part = dynamic_cast<Sprite*>(&node);
            if (part && node.visibleInTree()) ++seen[part->picture()];
        });
        for (const auto& [picture, count] : seen)
            if (won == 3 && count == 3) star = picture;
        EXPECT_EQ(seen[star], won);
        UIManager_UnLoad("BattleWin");
    }
}

TEST_F(BattleTest, SoundThatWasOffInAFightIsBackAfterALogout) {
    enter("1001");
    fight(3);
    ASSERT_TRUE(tap("btn_pause"));
    ASSERT_TRUE(game.tap("img_sound"));
    ASSERT_TRUE(game.tap("img_continue"));
    ASSERT_TRUE(fightToTheEnd());
    ASSERT_EQ(frontScreen(), "BattleWin");
    ThirdPartSDK_ReturnToLogin();
    EXPECT_FALSE(AudioManager.musicDie || AudioManager.effectDie);
}

TEST_F(BattleTest, LeavingADefeatForAnotherScreenKeepsTheSoundMuted) {
    enter("1001");
    for (const char* way : {"btn_develop", "btn_close"}) {
        fight(110);
        ASSERT_TRUE(tap("btn_pause"));
        ASSERT_TRUE(game.tap("img_sound"));
        ASSERT_TRUE(game.tap("img_continue"));
        ASSERT_TRUE(fightToTheEnd());
        ASSERT_TRUE(tap(way));
        EXPECT_EQ(AudioManager.musicDie, way == std::string("btn_develop"));
        AudioManager.SetMusicAndEffect(true);
        while (frontScreen() != "Home") {
            UIManager_Hide(frontScreen());
            game.run(0.5);
        }
    }
}

TEST_F(BattleTest, SwitchingOffOnlyTheMusicKeepsTheOtherSoundsAfterADefeat) {
    enter("1001");
    AudioManager.musicDie = true;
    fight(110);
    EXPECT_TRUE(AudioManager.effectDie) << "a fight without music is silent";
    ASSERT_TRUE(fightToTheEnd());
    ASSERT_TRUE(tap("btn_develop"));
    EXPECT_TRUE(AudioManager.musicDie);
    EXPECT_FALSE(AudioManager.effectDie);
    AudioManager.SetMusicAndEffect(true);
}

TEST_F(BattleTest, TheClockShowsTheWholeSecondsThatAreLeft) {
    startStoppedFight(3);
    for (const auto& [time, text] : std::map<double, std::string>{
             {Battle_FrameRate, "01:30"}, {45500, "00:44"}, {BattleLogic->battleTime, "00:00"}}) {
        BattleLogic->hooks->BattleScene_SetTime(time);
        EXPECT_EQ(shown("bnf_time"), text);
    }
}

TEST_F(BattleTest, BattlesLeaveNoNodesAndTimersBehind) {
    enter("1001");
    Director::Counts first{};
    for (int time = 0; time < 10; ++time) {
        BattleScene_PushScene(3, BATTLE_TYPE::Normal, 5);
        game.run(time % 2 ? 3 : 12);
        BattleScene_GiveUp();
        game.run(3);
        if (time == 0) first = game.counts();
    }
    EXPECT_EQ(game.counts().nodes, first.nodes);
    EXPECT_EQ(game.counts().timers, first.timers);
    EXPECT_EQ(game.counts().animated, first.animated);
}

TEST_F(BattleTest, ARevivedHerosPortraitLightsUpAgain) {
    enter("1001");
    BattleScene_PushScene(3, BATTLE_TYPE::Normal, 0);
    game.run(1);
    const NodePtr portrait = inBattle("pan_headico1");
    const int slot = find(portrait, "img_headico_frame1")->tag;
    BattleLogic->hooks->BattleScene_SetAnger(slot, BattleLogic->config.MaxPower / 2, 0);
    game.run(0.5);
    EXPECT_NEAR(find<Indicator>(portrait, "bar_anger1")->percent(), 50, 1);
    for (const int percent : {0, 30}) {
        BattleLogic->hooks->BattleScene_SetHeroHp(slot, percent);
        EXPECT_EQ(find(portrait, "pan_bars")->visible(), percent > 0);
        EXPECT_EQ(find<Indicator>(portrait, "bar_blood1")->percent(), percent);
        portrait->visit([&](Node& node) {
            if (const auto* part = dynamic_cast<Image*>(&node)) EXPECT_EQ(part->bright(), percent > 0);
        });
    }
}

// Displaying a battle must not influence it: on screen a replay ends as it does headless, after the same
// number of random draws.
TEST_F(BattleTest, ABattleEndsAlikeOnScreenAndHeadless) {
    enter("1001");
    std::mt19937 random(14);
    const char* wish = std::getenv("BATTLES");
    for (int i = 0; i < (wish ? std::atoi(wish) : 3); ++i) {
        const auto opponent = [&](int slot) {
            const int rows = GetCfg(cfg_arenadummy)->count();
            return BattleLineup_Dummy(1 + static_cast<int>(random() % static_cast<unsigned>(rows)), slot);
        };
        const auto video = std::make_shared<BattleVideo>();
        video->Init(1, BATTLE_TYPE::Area, BattleVideo_Mode::RandomSeed, 1, 2, opponent(1), opponent(10),
                    {2901, 2902}, {2901, 2902});
        video->SetRandomSeed(static_cast<int>(random() % 1000000));
        BattleResult headless;
        std::int64_t next = 0;
        {
            Battle battle;
            BattleScope scope(battle);
            BattleLogic_SetVideo(video);
            headless = *BattleLogic_Start();
            next = BattleLogic->lgcRandom.rand(0, 1 << 30);
        }
        BattleResult shown;
        BattleScene_PushSceneWithVideo(video, BATTLEVIDEO_TYPE::OnlyShow);
        for (int frame = 0; BattleScene_isStart() && frame < 30 * 200; ++frame) {
            game.step();
            if (BattleLogic->battleResult.ret) shown = BattleLogic->battleResult;
        }
        EXPECT_EQ(shown.ret, headless.ret) << i;
        EXPECT_EQ(shown.rate, headless.rate) << i;
        EXPECT_EQ(BattleLogic->lgcRandom.rand(0, 1 << 30), next) << i;
    }
    EXPECT_EQ(results.size(), 0U);
}

TEST_F(BattleTest, RandomMessagesChangeNothing) {
    enter("new");
    std::mt19937 random(3);
    for (int i = 0; i < 300; ++i) {
        CLgcOBuff out = LgcOBuff_New(i % 2 ? MsgId_Barrier_Result : MsgId_Barrier_Fight);
        for (unsigned bytes = random() % 24; bytes > 0; --bytes)
            out.outputByte(static_cast<int>(random() % (i % 3 ? 3 : 256)));
        server.logic.net.send(server.logic.lastClient, out);
        game.step();
        if (i % 50 == 0) game.run(1);
    }
    if (BattleScene_isStart()) BattleScene_GiveUp();
    game.run(1);
    EXPECT_EQ(Director::get().scenes().size(), 1U);
}
