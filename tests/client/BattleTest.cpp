// Battles as a player fights them: the real client against the local server, tapped by the names of the widgets.
#include "game/Battle/Battle.h"
#include "client/Barrier/Barrier.h"
#include "client/Battle/BattleResults.h"
#include "client/Battle/BattleScene.h"
#include "client/Battle/HeroView.h"
#include "client/Home/LevelUp.h"
#include "client/Platform/ThirdPartSDK.h"
#include "game/Battle/BattleLineup.h"
#include "game/Battle/BuffPart.h"
#include "game/Battle/HeroController.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "PlayStand.h"
#include "server/Barrier.h"
#include "server/Lineup.h"
#include "ui/AudioManager.h"
#include <random>

struct BattleTest : PlayStand {
    using Result = std::array<int, 5>; // stage, kind, won, stars, line-up
    std::vector<Result> results;       // that the server has heard of
    bool answers = true;
    Account* account = nullptr;

    BattleTest() {
        const auto handle = server.logic.net.onMessage;
        server.logic.net.onMessage = [this, handle](int client, int id, CLgcIBuff& reader) {
            CLgcIBuff look = reader;
            const bool result =
                id == MsgId_Lgc_LogicServerNetHandle && look.inputUShort() == MsgId_Barrier_Result;
            if (result)
                results.push_back(
                    {look.inputInt(), look.inputByte(), look.inputByte(), look.inputInt(), look.inputByte()});
            if (answers || !result) handle(client, id, reader);
        };
    }

    void enter(const std::string& user) { account = &login(user); }
    void ask(int stage, int stamina = 90) { // from the hub or the map; the client believes in 90
        account->attrs[Player_God_PassBarrierId] = stage - 1;
        account->attrs[Player_God_Stamina] = 90;
        account->of<Stages>() = {};
        tell();
        if (front() == "Home") {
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
        ask(stage);
        ASSERT_TRUE(until(BattleScene_isStart));
    }
    // A fight in which nothing happens but what the test brings about.
    void standStill(int stage) {
        enter("1001");
        BattleScene_PushScene(stage, BATTLE_TYPE::Normal, 0);
        ASSERT_TRUE(until([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
        BattleLogic_SetTimeState(Battle_Time_State::Pause);
    }
    static std::vector<HeroView*> enemies() { // who stand
        std::vector<HeroView*> all;
        for (int slot = HeroController->CardIndex.enemy.Begin; slot <= HeroController->CardIndex.allMax;
             ++slot)
            if (HeroView* view = HeroView::on(slot)) all.push_back(view);
        return all;
    }
    int thingsOwned() const { // without money
        int all = 0;
        for (const auto table : {cfg_leechdom, cfg_equipment})
            for (const CfgRow& row : GetCfg(table)->rows()) all += account->count(row.getInt("Id"));
        return all;
    }
    static int numberIn(const NodePtr& cell, const char* name) {
        const auto label = find<Label>(cell, name);
        return label->visible() ? std::atoi(label->text().c_str()) : 0;
    }
    NodePtr inBattle(const std::string& name) { return find(game.scene().self(), name); }
    std::string shown(const std::string& name) {
        return std::dynamic_pointer_cast<Label>(inBattle(name))->text();
    }
};

TEST_F(BattleTest, AWonFightBringsWhatTheVictoryScreenShows) {
    enter("1001");
    AudioManager.playBgMusic("bgm_main.mp3");
    server.logic.random.source.srand(1); // something is dropped
    fight(3);
    const int gold = account->count(GoodsId_Gold), things = thingsOwned();
    const int errors = Log.errors, chests = BattleLogic->chest, waves = BattleScene->battleCount;
    EXPECT_EQ(shown("bnf_bout_new"), "1");
    EXPECT_EQ(AudioManager.playingMusic, "bgm_fight.mp3");

    // The clock stands while the box is open, and the sound that is switched there holds for this fight alone.
    ASSERT_TRUE(until([] { return BattleLogic->curBattleTime > 1000; }));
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
    EXPECT_EQ(static_cast<int>(counts.size()), chests + 1) << "each chest reaches the counter";
    ASSERT_EQ(results.size(), 1U);
    EXPECT_EQ(results[0], (Result{3, BATTLE_TYPE::Normal, 1, results[0][3], LineupType::LEVEL}));
    EXPECT_EQ(account->of<Stages>().of[3].stars, results[0][3]);

    EXPECT_EQ(front(), "BattleWin");
    EXPECT_FALSE(game.tap("btn_close")) << "not before its end";
    game.run(6);
    EXPECT_EQ(text("lab_gold"), std::to_string(account->count(GoodsId_Gold) - gold));
    const NodePtr won = UIManager_LoadLayer("BattleWin");
    const auto drops = find<ListView>(won, "ListView_2");
    int dropped = 0;
    for (int i = 0; i < drops->count(); ++i) dropped += std::max(1, numberIn(drops->item(i), "text_count"));
    EXPECT_GT(dropped, 0);
    EXPECT_EQ(dropped, thingsOwned() - things);
    std::multiset<int> levels, levelsShown;
    for (const int hero : account->of<Lineups>()[LineupType::LEVEL].heroes)
        if (hero) levels.insert(account->hero(hero).level);
    for (int i = 1; i <= 6; ++i)
        levelsShown.insert(
            numberIn(find(find(won, "Panel_Hero"), "Panel_" + std::to_string(i)), "text_level"));
    EXPECT_EQ(levelsShown, levels);
    ASSERT_TRUE(tap("btn_data"));
    EXPECT_EQ(find<ListView>(UIManager_LoadLayer("BattleData"), "ListView_1")->count(), 6);
    ASSERT_TRUE(tap("btn_close"));
    ASSERT_TRUE(tap("btn_close"));
    EXPECT_EQ(front(), "MapMain");
    EXPECT_FALSE(AudioManager.musicDie || AudioManager.effectDie);
    EXPECT_EQ(AudioManager.playingMusic, "bgm_main.mp3");
    EXPECT_EQ(account->attr(Player_God_PassBarrierId), 3);
    EXPECT_EQ(Log.errors, errors);
}

TEST_F(BattleTest, TheLastStageOfAChapterOpensTheNextOne) {
    enter("full");
    account->attrs[Player_God_PassEliteBariId] = 0;
    fight(36);
    EXPECT_TRUE(fightsToTheEnd());
    game.run(6);
    ASSERT_TRUE(tap("btn_close"));
    game.run(1);
    EXPECT_EQ(text("lab_chat"), "第三章 " + GetEntry(cfg_stage, 3)->getText("Name"));
    EXPECT_EQ(account->attr(Player_God_PassBarrierId), 36);
    ASSERT_TRUE(tap("btn_elite"));
    game.run(1);
    EXPECT_EQ(front(), "EliteMapMain");
}

TEST_F(BattleTest, WhoHasWonAllOpenEliteStagesIsSentOn) {
    enter("1001"); // his newest chapter is the second
    const std::string sentOn = GetEntry(cfg_string, 1029)->getText("Desc");
    for (const int stage : {1005, 1006}) {
        Barrier_SetData({.barrierid = stage, .type = BATTLE_TYPE::Elite});
        BattleResults_GoBack(BATTLE_TYPE::Elite, true);
        game.run(0.2);
        EXPECT_EQ(floats(sentOn), stage == 1006);
    }
}

TEST_F(BattleTest, LostGivenUpAndRefused) {
    enter("new");
    const int errors = Log.errors;
    fight(110);
    EXPECT_TRUE(fightsToTheEnd());
    ASSERT_EQ(results.size(), 1U);
    EXPECT_EQ(results[0], (Result{110, BATTLE_TYPE::Normal, 0, 0, LineupType::LEVEL}));
    EXPECT_EQ(front(), "BattleFail");
    EXPECT_EQ(find<Sprite>(at("ground"), "picture")->picture(),
              Sprite::create("Effect/ground/star_tower_1")
                  ->picture()); // where he fell: in the first of three waves
    ASSERT_TRUE(tap("btn_close"));
    EXPECT_EQ(front(), "MapMain");

    fight(110);
    ASSERT_TRUE(tap("btn_pause"));
    ASSERT_TRUE(game.tap("img_stop"));
    EXPECT_FALSE(BattleScene_isStart());
    game.run(1);
    ASSERT_EQ(results.size(), 2U);
    EXPECT_EQ(results[1], (Result{110, BATTLE_TYPE::Normal, 0, 1, LineupType::LEVEL}));
    EXPECT_EQ(front(), "MapMain") << "a fight that was given up needs no defeat screen";

    // The server refuses what the client believes in: a fight, then a result.
    ask(110, 0);
    game.run(1);
    EXPECT_FALSE(BattleScene_isStart() || UIManager_IsLoaded("Loading"));
    EXPECT_EQ(front(), "Lineup");
    UIManager_Hide("Lineup");
    UIManager_Hide("Barrier");
    fight(110);
    answers = false;
    EXPECT_TRUE(until([] { return BattleScene->phase == BattleSceneState::Sent; }));
    tell(LgcOBuff_New(MsgId_Barrier_Result).outputByte(0).outputInt(1).outputByte(0));
    game.run(2);
    EXPECT_FALSE(BattleScene_isStart());
    EXPECT_NE(front(), "BattleFail");
    EXPECT_EQ(Log.errors, errors);
}

TEST_F(BattleTest, SilenceAndSecondAnswers) {
    enter("new");
    answers = false;
    fight(110);
    ASSERT_TRUE(until([] { return BattleScene->phase == BattleSceneState::Sent; }));
    game.run(20);
    EXPECT_TRUE(BattleScene_isStart()) << "it waits";
    ASSERT_TRUE(tap("btn_pause"));
    ASSERT_TRUE(game.tap("img_stop"));
    game.run(1);
    EXPECT_FALSE(BattleScene_isStart());
    EXPECT_EQ(results.size(), 1U) << "a battle has one result";

    fight(110);
    ASSERT_TRUE(until([] { return BattleScene->phase == BattleSceneState::Sent; }));
    const auto lost = LgcOBuff_New(MsgId_Barrier_Result).outputByte(0).outputInt(0).outputByte(0);
    tell(lost);
    tell(lost);
    game.run(2);
    EXPECT_EQ(front(), "BattleFail");
    ASSERT_TRUE(tap("btn_close"));
    tell(lost);
    EXPECT_EQ(front(), "MapMain");
}

TEST_F(BattleTest, ALogoutLeavesTheBattle) {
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

TEST_F(BattleTest, AServerThatDiesInAFightHearsOfItWhenItLivesAgain) {
    enter("new");
    fight(110);
    game.run(3);
    server.logic.net.stop();
    ASSERT_TRUE(until([] { return UIManager_IsLoaded("NetException"); })) << "when the result can't be sent";
    server.logic.net.listen(server.logicPort);
    ASSERT_TRUE(tap("button_conncet"));
    ASSERT_TRUE(inPlay());
    game.run(3);
    EXPECT_EQ(front(), "BattleFail");
    EXPECT_FALSE(BattleScene_isStart());
    EXPECT_EQ(Director::get().scenes().size(), 1U);
}

TEST_F(BattleTest, WhoSwitchesToHisOwnHandWhileTheHeroesWalkStillMeetsTheNextWave) {
    enter("full");
    BattleScene_PushScene(36, BATTLE_TYPE::Normal, 0);
    if (!HeroController->mySkillAuto) {
        ASSERT_TRUE(tap("btn_auto"));
    }
    ASSERT_TRUE(play([] {}, [] { return BattleLogic->isInterlude; }));
    ASSERT_TRUE(game.tap("btn_auto"));
    EXPECT_TRUE(until([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
}

TEST_F(BattleTest, TheTeamRunsIntoEachWaveFromItsOwnSide) {
    enter("full");
    BattleScene_PushScene(36, BATTLE_TYPE::Normal, 0);
    HeroController_AutoMySkill(true);
    ASSERT_TRUE(play([] {}, [] { return BattleLogic->isInterlude; }));
    int seen = 0; // as smoothly as on a phone: the next wave comes before the way out has ended
    for (int frame = 0; frame < 600 && BattleLogic->mainState != BATTLE_PROGRESS_STATE::Combat; ++frame) {
        game.step(1.0 / 60);
        if (BattleLogic->mainState != BATTLE_PROGRESS_STATE::Ready || BattleLogic->curReadyTime < 100)
            continue;
        for (int slot = 1; slot <= HeroControllerState::CardIndex.selfMax; ++slot)
            if (const HeroView* view = HeroView::on(slot)) {
                ++seen;
                EXPECT_LE(view->position().x, HeroView::CardPos(slot).pos.x);
            }
    }
    EXPECT_GT(seen, 0);
}

TEST_F(BattleTest, EnemiesAreSeenWhenTheFightBegins) {
    enter("1001");
    BattleScene_PushScene(3, BATTLE_TYPE::Normal, 0);
    for (int frame = 0; frame < 600 && BattleLogic->mainState != BATTLE_PROGRESS_STATE::Combat; ++frame)
        game.step(1.0 / 60); // as smoothly as on a phone
    EXPECT_FALSE(enemies().empty());
    for (const HeroView* view : enemies()) EXPECT_EQ(view->figure().opacity(), 255);
}

TEST_F(BattleTest, WhoStandsBehindOthersStepsBackUntilHisFaceIsSeen) {
    enter("1001");
    BattleScene_PushScene(36, BATTLE_TYPE::Normal, 0);
    ASSERT_TRUE(until([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
    constexpr int spider = 17, kite = 15; // kites hover before it, now higher, now lower
    EXPECT_GT(HeroView::on(spider)->position().y, HeroView::CardPos(spider).pos.y + 10);
    EXPECT_EQ(HeroView::on(kite)->position(), HeroView::CardPos(kite).pos);
}

TEST_F(BattleTest, WhoFallsWhileHeCastsHoldsNobody) {
    enter("full");
    BattleScene_PushScene(36, BATTLE_TYPE::Normal, 0);
    HeroController_AutoMySkill(false);
    ASSERT_TRUE(until([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
    BattleHero* caster = HeroController->HeroBaseWithUltimateSkill.front().get();
    ASSERT_TRUE(caster->isOwnSide());
    caster->setAnger(BattleLogic->config.MaxPower);
    HeroController_AddHeroSkill(caster->getPos(), true);
    ASSERT_TRUE(until([] { return BattleLogic->battleTimeFrameRate == 0; }));
    caster->Dead();
    game.run(0.2);
    EXPECT_GT(BattleLogic->battleTimeFrameRate, 0);
}

TEST_F(BattleTest, WhoWasHeldStandsInHisPlaceAfterwardsAndLooksAsBefore) {
    enter("1001");
    BattleScene_PushScene(3, BATTLE_TYPE::Normal, 0);
    ASSERT_TRUE(until([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
    HeroView& view = *HeroView::on(5);
    const auto hit = [&] {
        view.StopAnimation();
        view.ActionStateChange(HERO_ACTION_STATE::Hit, {.hittype = 1});
        EXPECT_EQ(view.figure().program(), ColorProgram::BlendRed);
    };
    const auto settle = [&] {
        BattleLogic_SetTimeState(Battle_Time_State::Pause); // nobody strikes meanwhile
        game.run(0.4);
    };
    view.setPosition(900, 200); // in the middle of a leap
    view.Floating(true);
    view.figure().setPaused(true); // as an ultimate's freeze leaves who floats
    settle();
    view.Floating(false);
    view.resetPos();
    settle();
    EXPECT_EQ(view.position(), HeroView::CardPos(5).pos);
    EXPECT_FALSE(view.figure().paused());

    struct Look {
        void (HeroView::*status)(bool);
        ColorProgram during;
    };
    for (const auto& [status, during] :
         {Look{&HeroView::Invisible, ColorProgram::Translucent},
          Look{&HeroView::Petrifaction, ColorProgram::Gray}, Look{&HeroView::Frozen, ColorProgram::Normal}}) {
        hit();
        (view.*status)(true);
        settle();
        EXPECT_EQ(view.figure().program(), during);
        (view.*status)(false);
        EXPECT_EQ(view.figure().program(), ColorProgram::Normal);
    }
}

TEST_F(BattleTest, WhatBefallsAFighterInOneMomentIsOneNumber) {
    standStill(36);
    std::size_t fighters = 0;
    for (int slot = 1; slot <= HeroControllerState::CardIndex.allMax; ++slot)
        if (HeroView* view = HeroView::on(slot)) {
            ++fighters;
            for (int time = 0; time < 4; ++time) {
                view->ShowDamge({-10000, EAttackResultType_Damage}, 50);
                view->ShowDamge({3000, EAttackResultType_Damage}, 60);
            }
        }
    const auto shown = [this] {
        std::map<std::string, std::vector<Rect>> numbers;
        game.scene().visit([&](Node& node) {
            if (const auto* it = dynamic_cast<PictureLabel*>(&node); it && node.name.starts_with("font_"))
                numbers[it->text()].push_back(node.worldRect());
        });
        return numbers;
    };
    game.run(0.5);
    auto numbers = shown();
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
    HeroView& leaper = *HeroView::on(5);
    leaper.setPosition(leaper.position().x + 300, leaper.position().y);
    game.run(0.1);
    EXPECT_EQ(shown()["-40000"].size(), fighters - 1) << "no number hangs where nobody stands";
    HeroController_StopTimeWithOutPos(5); // an ultimate
    game.run(2);
    EXPECT_TRUE(shown().empty()) << "they have run out in its dark";
    leaper.ShowDamge({-500, EAttackResultType_Damage}, 50);
    game.run(0.1);
    EXPECT_EQ(shown()["-500"].size(), 1U) << "none waits for its end";
}

TEST_F(BattleTest, ItIsPlainOfWhomAWordANumberAndABarTell) {
    standStill(36);
    const auto all = enemies();
    ASSERT_GE(all.size(), 3U);
    HeroView &fallen = *all[0], &struck = *all[1], &neighbour = *all[2];
    const auto shown = [this](const std::string& text) {
        std::vector<Node*> found;
        game.scene().visit([&](Node& node) {
            const auto* word = dynamic_cast<Label*>(&node);
            const auto* number = dynamic_cast<PictureLabel*>(&node);
            if ((word && word->text() == text) || (number && number->text() == text)) found.push_back(&node);
        });
        return found;
    };

    fallen.ShowText(ShowTextType::JIANSU);
    HeroController_RemoveHero(fallen.getPos());
    struck.ShowText(ShowTextType::JIANSU);
    game.run(0.2);
    ASSERT_EQ(shown("减速").size(), 1U) << "once for both";
    EXPECT_NEAR(shown("减速")[0]->worldPosition().x, struck.worldPosition().x, 100);

    const DamageResult dodge{0, EAttackResultType_Hedge}, blow{-3000, EAttackResultType_Damage};
    struck.ShowDamge(dodge, 50);
    game.run(0.2);
    EXPECT_EQ(shown("闪避").size(), 1U);
    struck.ShowDamge(blow, 50);
    struck.ShowDamge(dodge, 50);
    game.run(0.2);
    EXPECT_EQ(shown("闪避").size(), 0U);
    ASSERT_EQ(shown("-3000").size(), 1U);
    EXPECT_GT(shown("-3000")[0]->worldPosition().y, struck.worldPosition().y + 100) << "clear of the figure";

    neighbour.setPosition(struck.position() + Vec2{40, 0});
    neighbour.ShowDamge({-2000, EAttackResultType_Damage}, 50);
    game.run(0.1);
    std::vector<Rect> bars;
    for (const HeroView* view : {&struck, &neighbour})
        for (const NodePtr& part : view->children())
            if (part->visible() && dynamic_cast<Indicator*>(part.get())) bars.push_back(part->worldRect());
    ASSERT_EQ(bars.size(), 4U) << "each has two layers";
    EXPECT_TRUE(bars[0].intersected(bars[2]).empty());

    const auto light = [](const Node* node) {
        double share = 1;
        for (; node; node = node->parent()) share *= node->opacity() / 255.0;
        return share;
    };
    HeroController_StopTimeWithOutPos(5); // an ultimate
    game.run(0.3);
    neighbour.ShowDamge({-4000, EAttackResultType_Damage}, 50);
    game.run(0.1);
    ASSERT_EQ(shown("-3000").size(), 1U);
    EXPECT_LT(light(shown("-3000")[0]), 0.6) << "it was before";
    ASSERT_EQ(shown("-6000").size(), 1U);
    EXPECT_EQ(light(shown("-6000")[0]), 1);
}

TEST_F(BattleTest, WhatBefallsAFighterGoesWithHim) {
    standStill(36);
    const auto all = enemies();
    ASSERT_GE(all.size(), 2U);
    BattleHero& caster = *HeroController_Get(5);
    TargetEntry struck, dodges;
    struck.dstIdx = all[0]->getPos();
    dodges.dstIdx = all[1]->getPos();
    dodges.flag = EAttackResultType_Hedge;
    constexpr int upperFront = 1;
    caster.hitTarget =
        HitTarget{.srcIdx = 5, .srcIdxReal = 5, .dst = {{struck, dodges}}, .rangePos = upperFront};
    for (const int skill : {1, 1008}) { // a blow and a shield
        caster.curSkill = BattleHero_CreateSkill(1, skill);
        ASSERT_TRUE(caster.curSkill);
        const std::string effect = caster.curSkill->animationcfg->AmHit;
        caster.getModel().HitTargetAnimation();
        game.run(0.1);
        std::vector<Node*> seen;
        game.scene().visit([&](Node& node) {
            if (node.name == effect) seen.push_back(&node);
        });
        ASSERT_EQ(seen.size(), 2U) << effect << " for each of them";
        HeroView& view = *all[0];
        const double before = seen[0]->worldPosition().x;
        view.setPosition(view.position() - Vec2{200, 0});
        game.run(0.05);
        EXPECT_NEAR(seen[0]->worldPosition().x, before - 200, 1) << effect;
    }
    caster.curSkill = BattleHero_CreateSkill(1, 1006);
    caster.getModel().HitTargetAnimation();
    game.run(0.1);
    const NodePtr area = game.scene().find("area_ink");
    ASSERT_TRUE(area);
    EXPECT_EQ(area->position(), (HeroView::CardPos(10).pos + HeroView::CardPos(11).pos) / 2.0);
}

TEST_F(BattleTest, WhoLeadsAWaveIsLargerThanTheOthersAndNamed) {
    enter("1001");
    const BarrierRow& stage = *findStage(63);
    BattleScene_PushSceneWithCard(
        {getHero()->getLineupPart()->getFighters(0), BattleLineup_Monsters(stage.MonsterGroup3), {}, {}},
        BATTLE_TYPE::Normal, 0, 63);
    EXPECT_TRUE(until([&] { return floats("雾中的百面"); }));
    constexpr int leader = 11;
    for (const int guard : {12, 14, 15, 17, 18})
        EXPECT_LT(HeroView::on(guard)->figure().scaleY(), 0.8 * HeroView::on(leader)->figure().scaleY());
    EXPECT_FALSE(inBattle("pan_boss")->visible()) << "only a raid has that panel";
}

TEST_F(BattleTest, WhoseHpTheLongBarOfARaidShowsIsTwiceAsLargeAsOthersOfHisKindAndNamed) {
    enter("1001");
    constexpr int pot = 110031, companion = 11, boss = 15;
    BattleScene_PushSceneWithCard({getHero()->getLineupPart()->getFighters(0),
                                   BattleLineup_Monsters({0, pot, 0, 0, 0, pot, 0, 0, 0}),
                                   {},
                                   {}},
                                  BATTLE_TYPE::FORTFIELD, 0, 2031);
    EXPECT_TRUE(until([&] { return floats("陶罐精"); }));
    EXPECT_GT(HeroView::on(boss)->figure().scaleY(), 1.9 * HeroView::on(companion)->figure().scaleY());
}

TEST_F(BattleTest, TheGiantOfARaidFallsWithinTheScreen) {
    enter("full");
    BattleScene_PushScene(2037, BATTLE_TYPE::FORTFIELD, 0);
    ASSERT_TRUE(until([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
    BattleLogic_SetTimeState(Battle_Time_State::Pause);
    HeroView& giant = *HeroView::on(15);
    giant.ActionStateChange(HERO_ACTION_STATE::Dead);
    game.run(0.9);
    const Rect lies = giant.figure().boundingBox();
    EXPECT_LT(giant.position().x + (lies.x + lies.width) * giant.scaleX(), DesignWidth);
}

TEST_F(BattleTest, ATotalIsToldWhereNoNumberHasSaidIt) {
    enter("1001");
    BattleScene_PushScene(36, BATTLE_TYPE::Normal, 0);
    game.run(2);
    BattleLogic_SetTimeState(Battle_Time_State::Pause);
    for (const auto& [between, told] : {std::pair(0.1, false), std::pair(0.9, true)}) {
        HeroView& view = *HeroView::on(5);
        view.ShowDamge({-10000, EAttackResultType_Damage}, 50);
        game.run(between);
        view.ShowDamge({-10000, EAttackResultType_Damage}, 40);
        view.ShowTotalDamage(-20000);
        game.run(0.7);
        std::string total;
        game.scene().visit([&](Node& node) {
            const auto* it = dynamic_cast<PictureLabel*>(&node);
            if (it && it->name == "font_red_Copy") total = it->text();
        });
        EXPECT_EQ(total, told ? "-20000" : "");
        game.run(2);
    }
}

TEST_F(BattleTest, TheLastBlowIsToldOfAllWhomItStrikesAndNothingElse) {
    standStill(3);
    ASSERT_FALSE(enemies().empty());
    HeroView *fallen = enemies().back(), *other = HeroView::on(5);
    BattleLogic->curBattleCount = 1; // no wave follows
    other->ShowDamge({-20000, EAttackResultType_Damage}, 0);
    fallen->ShowDamge({-30000, EAttackResultType_Damage}, 0);
    BattleLogic->hooks->BattleScene_LastAttack(*HeroController_Get(5), *HeroController_Get(fallen->getPos()),
                                               *findRow<AnimationRow>(1));
    other->ShowDamge({-1000, EAttackResultType_Damage}, 0);
    game.run(0.3);
    std::set<std::string> numbers;
    game.scene().visit([&](Node& node) {
        const auto* it = dynamic_cast<PictureLabel*>(&node);
        if (it && it->name == "font_red") numbers.insert(it->text());
    });
    EXPECT_EQ(numbers, (std::set<std::string>{"-20000", "-30000"}));
}

TEST_F(BattleTest, WhoFallsLastIsSeenUntilHeLies) {
    standStill(3);
    ASSERT_FALSE(enemies().empty());
    HeroView& fallen = *enemies().front();
    const Rect standing = fallen.figure().boundingBox();
    const double head = fallen.position().y + (standing.y + standing.height) * fallen.scaleY();
    BattleLogic->curBattleCount = 1; // no wave follows
    AnimationRow leap = *findRow<AnimationRow>(1);
    leap.MoveType = MoveType::Leaps; // such a blow is slowest
    fallen.ShowDamge({-30000, EAttackResultType_Damage}, 0);
    fallen.ActionStateChange(HERO_ACTION_STATE::Dead);
    BattleLogic->hooks->BattleScene_LastAttack(*HeroController_Get(5), *HeroController_Get(fallen.getPos()),
                                               leap);
    const auto stands = [&] { return fallen.figure().boundingBox().height > 0.8 * standing.height; };
    int frames = 0, numbers = 0;
    for (; stands() && frames < 300; ++frames, game.step()) {
        EXPECT_EQ(fallen.figure().opacity(), 255) << frames;
        game.scene().visit([&](Node& node) {
            if (node.name != "font_red") return;
            ++numbers;
            EXPECT_GT(node.worldPosition().y, head) << frames;
        });
    }
    for (int lies = 0; lies < 30; ++lies, game.step()) // nor does it come down when he lies
        game.scene().visit([&](Node& node) {
            if (node.name == "font_red") EXPECT_GT(node.worldPosition().y, head) << lies;
        });
    EXPECT_GT(frames, 20) << "it is slow";
    EXPECT_LT(frames, 300);
    EXPECT_GT(numbers, 0);
    game.run(3);
    EXPECT_FALSE(fallen.visible());
}

TEST_F(BattleTest, TwoWhoStrikeTheSameOneStandSideBySide) {
    standStill(36);
    ASSERT_FALSE(enemies().empty());
    TargetEntry struck;
    struck.dstIdx = enemies().front()->getPos();
    std::vector<HeroView*> strikers;
    for (int slot = 1; strikers.size() < 2; ++slot) {
        ASSERT_LE(slot, HeroController->CardIndex.selfMax);
        BattleHero* hero = HeroController_Get(slot);
        if (!hero) continue;
        constexpr int leapsThere = 7;
        hero->curSkill = BattleHero_CreateSkill(1, leapsThere);
        hero->hitTarget = HitTarget{.srcIdx = slot, .srcIdxReal = slot, .dst = {{struck}}, .rangePos = {}};
        hero->getModel().ActionStateChange(HERO_ACTION_STATE::Move);
        strikers.push_back(HeroView::on(slot));
    }
    game.run(0.5);
    const Vec2 a = strikers[0]->position(), b = strikers[1]->position();
    EXPECT_GT(std::abs(a.x - b.x), 30);
    EXPECT_LT(std::hypot(a.x - b.x, a.y - b.y), 100);
    const HeroView *nearer = strikers[a.y < b.y ? 0 : 1], *other = strikers[a.y < b.y ? 1 : 0];
    EXPECT_GT(nearer->z(), other->z());
}

TEST_F(BattleTest, AHardBlowShakesTheFieldAndNothingThatIsTapped) {
    standStill(36);
    constexpr int leader = 5, shakes = 2002;
    HeroController_Get(leader)->curSkill = BattleHero_CreateSkill(1, shakes);
    HeroView::on(leader)->Shake();
    const auto height = [](const NodePtr& node) { return node->worldPosition().y; };
    const NodePtr fighter = HeroView::on(leader)->self(), portrait = inBattle("img_headico_frame1");
    const double place = height(portrait);
    std::set<double> heights;
    for (int frame = 0; frame < 6; ++frame, game.step()) {
        heights.insert(height(fighter));
        EXPECT_EQ(height(portrait), place);
    }
    EXPECT_GT(*heights.rbegin() - *heights.begin(), 2);
}

TEST_F(BattleTest, AllChestsThatAreLeftFallWithTheLastEnemy) {
    enter("1001");
    BattleScene_PushScene(36, BATTLE_TYPE::Normal, 8);
    ASSERT_TRUE(until([] { return BattleLogic->mainState == BATTLE_PROGRESS_STATE::Combat; }));
    BattleLogic_SetTimeState(Battle_Time_State::Pause);
    ASSERT_FALSE(enemies().empty());
    BattleLogic->curBattleCount = 1;
    HeroController->enemyNum = 0; // he was the last: all chests fall here
    BattleLogic->hooks->BattleScene_Chest(*enemies().front());
    game.run(0.5);
    int chests = 0;
    game.scene().visit([&](Node& node) { chests += node.name == "war_drop"; });
    EXPECT_EQ(chests, 8);
}

TEST_F(BattleTest, WhatTheServerTellsOfAHeroDoesNotReachIntoTheFight) {
    enter("1001");
    BattleScene_PushScene(3, BATTLE_TYPE::Normal, 0);
    game.run(1);
    Card& fighter = *HeroController_Get(5)->card;
    const int attack = fighter.getInt(Card_Attack) + 50;
    fighter.setInt(Card_Attack, attack); // as a passive skill does
    account->hero(1).souls += 3;
    account->hero(1).level = 1;
    tell();
    EXPECT_EQ(getHeroCard(1)->getInt(Card_Level), 1);
    EXPECT_EQ(fighter.getInt(Card_Attack), attack);
}

TEST_F(BattleTest, ARiseIsSeenBeforeTheShopIsOffered) {
    enter("1001");
    Barrier_SetData({.barrierid = 3});
    LevelUp_NeedShow(true);
    BattleResults_ShowVictory({.starflag = 3, .item = {}, .shopType = ShopType_Mystery});
    game.run(1.4);
    EXPECT_EQ(front(), "BattleWin") << "the third star is still landing";
    game.run(1);
    EXPECT_EQ(front(), "LevelUp");
    ASSERT_TRUE(tap("Panel_touch"));
    ASSERT_TRUE(tap("btn_close"));
    EXPECT_TRUE(opens("MsgBox"));
    ASSERT_TRUE(tap("button_ok"));
    EXPECT_TRUE(until([] { return UIManager_IsLoaded("Shop"); }));
}

TEST_F(BattleTest, SoundThatWasOffInAFightIsBackAfterALogout) {
    enter("1001");
    fight(3);
    ASSERT_TRUE(tap("btn_pause"));
    ASSERT_TRUE(game.tap("img_sound"));
    ASSERT_TRUE(game.tap("img_continue"));
    ASSERT_TRUE(fightsToTheEnd());
    ASSERT_EQ(front(), "BattleWin");
    ThirdPartSDK_ReturnToLogin();
    EXPECT_FALSE(AudioManager.musicDie || AudioManager.effectDie);
}

TEST_F(BattleTest, NothingIsLeftOver) {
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

TEST_F(BattleTest, WhoFallsAndRisesAgainHasHisPortraitBack) {
    enter("1001");
    BattleScene_PushScene(3, BATTLE_TYPE::Normal, 0);
    game.run(1);
    const NodePtr portrait = inBattle("pan_headico1");
    const int slot = find(portrait, "img_headico_frame1")->tag;
    for (const int percent : {0, 30}) {
        BattleLogic->hooks->BattleScene_SetHeroHp(slot, percent);
        EXPECT_EQ(find(portrait, "pan_bars")->visible(), percent > 0);
        portrait->visit([&](Node& node) {
            if (const auto* part = dynamic_cast<Image*>(&node)) EXPECT_EQ(part->bright(), percent > 0);
        });
    }
}

TEST_F(BattleTest, WhoIsStunnedSwaysUntilItEnds) {
    enter("1001");
    fight(3);
    const auto& slots = HeroController->CardIndex;
    int slot = slots.self.Begin;
    while (!HeroView::on(slot) || slot == HeroController->protagonistHeroIdx)
        ASSERT_LE(++slot, slots.self.End);
    HeroView& view = *HeroView::on(slot);
    ASSERT_TRUE(until([&] { return view.getActionState() == HERO_ACTION_STATE::Idle; }));
    std::set<std::string> rounds; // that its figure has played to the end
    view.figure().onComplete = [&rounds, told = view.figure().onComplete](const FigureEvent& event) {
        rounds.insert(event.animation);
        told(event);
    };
    constexpr int stunned = 13015;
    const CardPtr card = HeroController_Get(slot)->card;
    ASSERT_TRUE(card->buffPart()->add(stunned, card, nullptr));
    game.run(2);
    EXPECT_TRUE(rounds.contains("stunned"));
    EXPECT_FALSE(rounds.contains("idle"));
    card->buffPart()->removebuffForBuffId(stunned, nullptr);
    rounds.clear();
    game.run(3);
    EXPECT_FALSE(rounds.empty() || rounds.contains("stunned"));
}

// The picture must not touch the fight: a replay ends as the server's fight did, after the same number of draws.
TEST_F(BattleTest, ShownOrHeadlessABattleIsTheSame) {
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
