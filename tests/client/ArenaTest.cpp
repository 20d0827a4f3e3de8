// Plays the arena and the gauntlet (a daily series of fights in which the heroes keep their wounds) like a
// player: starts fights, returns from them, and meets every reason for which the game refuses a fight.
#include "server/Arena.h"
#include "client/Battle/BattleScene.h"
#include "client/ProtectXian/ProtectXianFight.h"
#include "client/ProtectXian/ProtectXianMain.h"
#include "core/Scheduler.h"
#include "game/Arena.h"
#include "game/Battle/Battle.h"
#include "game/Battle/BattleLineup.h"
#include "game/Scp/Scp.h"
#include "player/ArenaPart.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "PlayStand.h"
#include "server/Fighters.h"
#include "server/Lineup.h"
#include "server/Mail.h"
#include "server/ProtectXian.h"
#include "server/Quest.h"
#include "server/Rank.h"
#include "server/SampleModeMessages.h"
#include "ui/WrapText.h"
#include <set>

struct ArenaTest : PlayStand {
    // Plays the battle from the line-up to its end and returns the name of the result screen.
    std::string fight() {
        EXPECT_TRUE(waitForScreen("Lineup"));
        tapBattle();
        EXPECT_TRUE(waitUntil(BattleScene_isStart));
        EXPECT_TRUE(fightToTheEnd());
        game.run(7);
        return frontScreen();
    }
    ArenaPart& part() { return *getHero()->getArenaPart(); }
    void tapChallenge(int place) { // index in the list of opponents; 0 is the strongest
        const auto list = std::dynamic_pointer_cast<ListView>(widgetInFront("ListView"));
        EXPECT_TRUE(waitUntil([&] { return game.tap(*find(list->item(place), "Button_Challenge")); }));
    }
    void enterArena() {
        ASSERT_TRUE(tap("Button_arena"));
        ASSERT_TRUE(waitForScreen("Arena"));
        ASSERT_TRUE(waitUntil([&] { return part().getCurrentRank() > 0; }));
        game.run(0.3);
    }
};

TEST_F(ArenaTest, AChallengeIsWonAndOneIsLost) {
    // The fights' records can't be saved, as on a full disk. The fights must start all the same.
    std::filesystem::create_directory(Files.writablePath + "battle.video");
    Account& account = login("1001");
    enterArena();
    const auto& arena = account.of<ArenaStanding>();
    EXPECT_EQ(text("BitmapFontLabel_Rank"), "700");
    EXPECT_EQ(text("BitmapFontLabel_Count"), "5/5");
    const int gold = account.count(GoodsId_Gold), diamonds = account.count(GoodsId_Diamond);

    server.logic.random.next = {6}; // the fight's seed
    tapChallenge(2);
    ASSERT_EQ(fight(), "ArenaUpgrade") << "the player has reached his best rank";
    EXPECT_EQ(text("BitmapFontLabel_history"), "700");
    EXPECT_EQ(text("BitmapFontLabel_current"), std::to_string(arena.rank));
    EXPECT_LT(arena.rank, 700);
    EXPECT_EQ(text("Text_wealth"), std::to_string(account.count(GoodsId_Diamond) - diamonds));
    EXPECT_GT(account.count(GoodsId_Diamond), diamonds);
    EXPECT_GT(account.count(GoodsId_Gold), gold);
    ASSERT_TRUE(tap("Button_sure"));
    ASSERT_TRUE(waitUntil([&] { return frontScreen() == "BattleWin"; }));
    EXPECT_EQ(part().getCurrentRank(), arena.rank);
    ASSERT_TRUE(tap("btn_close"));
    ASSERT_TRUE(waitForScreen("Arena"));
    EXPECT_EQ(text("BitmapFontLabel_Rank"), std::to_string(arena.rank));
    EXPECT_EQ(text("Text_Rank"), std::to_string(arena.offered[0]));
    EXPECT_EQ(text("BitmapFontLabel_Count"), "4/5");
    EXPECT_GT(part().getCDTime(), 120) << "after a fight the player must wait";
    EXPECT_TRUE(widgetInFront("Text_CD")->visible());
    EXPECT_EQ(account.of<Quests>().done[QuestDeed_Arena], 4);

    const int rank = arena.rank;
    tapChallenge(0);
    ASSERT_TRUE(waitForScreen("MsgBox")) << "the box that offers to end the waiting time";
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(waitUntil([&] { return part().getCDTime() == 0; }));
    ASSERT_TRUE(waitForScreen("Arena"));
    server.logic.random.next = {1};
    tapChallenge(0);
    EXPECT_EQ(fight(), "BattleFail");
    EXPECT_EQ(text("lab_lose").find("留到危急时"), std::string::npos)
        << "a tip about using ultimates by hand doesn't fit the arena";
    ASSERT_TRUE(tap("btn_close"));
    ASSERT_TRUE(waitForScreen("Arena"));
    EXPECT_EQ(arena.rank, rank);
    EXPECT_EQ(text("BitmapFontLabel_Count"), "3/5");
    ASSERT_TRUE(tap("Button_Record"));
    ASSERT_TRUE(waitForScreen("ArenaRecord"));
    EXPECT_EQ(part().getReportTable().size(), 5U) << "three reports are older than this test";
    std::string results;
    widgetInFront("Panel_Bg")->visit([&](Node& node) {
        if (node.name == "Text_Result") results += static_cast<Label&>(node).text();
    });
    EXPECT_EQ(results.substr(0, 6), "负胜") << "the latest fight is listed first";
    EXPECT_EQ(text("Text_Name"), Rank_Person(arena.past.front().opponent).name);
    ASSERT_TRUE(tap("Button_Battle_Replay"));
    ASSERT_TRUE(waitUntil(BattleScene_isStart));
    EXPECT_EQ(BattleScene->VideoType, BATTLEVIDEO_TYPE::OnlyShow);
    ASSERT_TRUE(fightToTheEnd());
    EXPECT_TRUE(waitForScreen("ArenaRecord"));

    restart();
    login("1001");
    EXPECT_EQ(getHero()->getInt(Player_God_Money), account.attr(Player_God_Money));
    EXPECT_TRUE(shown("Image_arenaTip")) << "three attempts are left today";
    enterArena();
    EXPECT_EQ(text("BitmapFontLabel_Rank"), std::to_string(rank));
    EXPECT_EQ(text("BitmapFontLabel_Count"), "3/5");
    EXPECT_TRUE(shown("Text_CD")) << "the waiting time after the last fight isn't over";
}

TEST_F(ArenaTest, TheTeamThatDefendsThePlayerIsSaved) {
    Account& account = login("1001");
    enterArena();
    const auto& team = account.of<Lineups>()[LineupType::ARENA].heroes;
    ASSERT_TRUE(tap("Button_Defence_Lineup") && waitForScreen("Lineup"));
    const int hero = team[8];
    ASSERT_NE(hero, 0);
    ASSERT_TRUE(tap("Panel_cell9"));
    tapBattle();
    ASSERT_TRUE(waitForScreen("Arena"));
    EXPECT_EQ(std::ranges::count(team, hero), 0);
}

TEST_F(ArenaTest, NoRankIsShownBeforeTheServersFirstReply) {
    login("1001");
    const auto deliver = std::exchange(server.logic.deliver, [](int, const CLgcOBuff&) {});
    ASSERT_TRUE(tap("Button_arena"));
    ASSERT_TRUE(waitForScreen("Arena"));
    EXPECT_FALSE(shown("BitmapFontLabel_Rank"));
    server.logic.deliver = deliver;
    part().RequestPlayer(ArenaPart::Opens);
    ASSERT_TRUE(waitUntil([&] { return part().getCurrentRank() > 0; }));
    EXPECT_TRUE(shown("BitmapFontLabel_Rank"));
}

TEST_F(ArenaTest, AChallengeNeedsItsLevelAttemptsAndDiamonds) {
    Account& account = login("1001");
    auto& arena = account.of<ArenaStanding>();
    account.attrs[Player_God_Level] = 9;
    sendChanges();
    expectRefusal("Button_arena", "竞技场在战队10级开放");
    account.attrs[Player_God_Level] = 30;
    arena.fights = 5;
    sendChanges();
    game.run(1);
    UIManager_Hide("LevelUp");
    EXPECT_FALSE(find(UIManager_LoadLayer("Home"), "Image_arenaTip")->visible())
        << "no attempts are left today";
    enterArena();
    EXPECT_EQ(text("BitmapFontLabel_Count"), "0/5");
    tapChallenge(4);
    ASSERT_TRUE(waitForScreen("MsgBox"));
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(waitUntil([&] { return part().getBoughtCount() == 1; }));
    ASSERT_TRUE(waitForScreen("Arena"));
    EXPECT_EQ(text("BitmapFontLabel_Count"), "1/5");
    account.attrs[Player_God_Money] = account.attrs[Player_God_BindMoney] = 4;
    account.attrs[Player_God_Money] = 0;
    sendChanges();
    ASSERT_TRUE(tap("Button_Buy"));
    ASSERT_TRUE(waitForScreen("MsgBox"));
    expectRefusal("button_ok", "钻石不足");
    EXPECT_EQ(arena.purchases, 1);
    arena.purchases = 5;
    ASSERT_TRUE(tap("Button_Refresh"));
    ASSERT_TRUE(waitUntil([&] { return part().getBoughtCount() == 5; }));
    expectRefusal("Button_Refresh", "刚换过一批对手，5秒后再换");
    expectRefusal("Button_Buy", "挑战次数还没用完，先打吧");
    arena.fights = 9;
    arena.purchases = 8; // all the fights that VIP 3 may buy
    ASSERT_TRUE(tap("Button_Refresh"));
    ASSERT_TRUE(waitUntil([&] { return part().getBoughtCount() == 8; }));
    game.run(0.3);
    ASSERT_TRUE(tap("Button_Buy"));
    ASSERT_TRUE(waitForScreen("MsgBox"));
    ASSERT_TRUE(tap("button_ok"));
    EXPECT_TRUE(waitUntil([] { return UIManager_IsLoaded("ChargeMain"); }))
        << "a higher VIP level may buy more";
}

// The server replies to a challenge of an outdated opponent with the new opponents.
TEST_F(ArenaTest, AChallengeOfAnOutdatedOpponentLeadsStraightBackToTheArena) {
    auto& arena = login("1001").of<ArenaStanding>();
    enterArena();
    tapChallenge(2);
    ASSERT_TRUE(waitForScreen("Lineup"));
    arena.rank /= 2;
    arena.offered.clear();
    tapBattle();
    game.run(0.5);
    EXPECT_EQ(frontScreen(), "Arena");
}

// The replies to a screen's requests arrive twice while the screen is open, and once more after it has
// closed.
TEST_F(ArenaTest, DuplicateAndLateRepliesAddNoFiguresOrTimers) {
    login("1001");
    struct Mode {
        const char *button, *screen, *figures;
        int firstId, lastId, places, firstPlace;
    };
    const std::vector<CLgcOBuff> replies = sampleModeMessages();
    for (const Mode& mode : {Mode{"Button_arena", "Arena", "Node_", MsgId_Lgc_Arena_RequestPlayer,
                                  MsgId_Lgc_Arena_ResetCD, 5, 1},
                             Mode{"Button_zion", "ProtectXianMain", "Node", MsgId_Lgc_ProtectXian_Request,
                                  MsgId_lgc_ProtectXian_Update, 6, 7}}) {
        SCOPED_TRACE(mode.screen);
        const auto figures = [&] {
            std::size_t count = 0;
            const NodePtr root = UIManager_LoadLayer(mode.screen);
            for (int i = 0; i < mode.places; ++i)
                count += find(root, mode.figures + std::to_string(mode.firstPlace + i))->children().size();
            return count;
        };
        const auto sendReplies = [&] {
            for (const CLgcOBuff& message : replies) {
                CLgcIBuff reader(message.payload());
                const int id = message.id() == MsgId_Lgc_LogicServerNetHandle ? reader.inputUShort() : 0;
                const bool isOfThisMode = id >= mode.firstId && id <= mode.lastId;
                if (isOfThisMode && id != MsgId_Lgc_Arena_RequestReportInfo &&
                    id != MsgId_Lgc_Arena_RequestReportFight && id != MsgId_Lgc_Arena_Result)
                    sendMessage(message);
            }
        };
        const std::size_t timersBefore = TimerHandler.TimeEntryIdList.size();
        ASSERT_TRUE(tap(mode.button));
        ASSERT_TRUE(waitForScreen(mode.screen));
        sendReplies();
        const std::size_t shown = figures(), timers = TimerHandler.TimeEntryIdList.size();
        EXPECT_GE(shown, 5U);
        sendReplies();
        EXPECT_EQ(figures(), shown);
        EXPECT_EQ(TimerHandler.TimeEntryIdList.size(), timers);
        EXPECT_EQ(frontScreen(), mode.screen);
        UIManager_Hide(mode.screen);
        ASSERT_TRUE(waitForScreen("Home"));
        if (mode.firstId == MsgId_Lgc_Arena_RequestPlayer) sendReplies();
        EXPECT_EQ(frontScreen(), "Home");
        EXPECT_EQ(figures(), 0U) << "a closed screen has no figures";
        EXPECT_EQ(TimerHandler.TimeEntryIdList.size(), timersBefore);
        EXPECT_FALSE(UIManager_IsLoaded("Loading"));
    }
}

TEST_F(ArenaTest, AnOpenArenaUpdatesWhenANewDayBegins) {
    Account& account = login("1001");
    ArenaStanding& arena = account.of<ArenaStanding>();
    arena.fights = arena.purchases = 5;
    arena.nextFightAt = server.logic.clock() + 300;
    enterArena();
    EXPECT_TRUE(shown("Button_Buy"));
    game.setWallClock(server.logic.clock() + 86400); // the device has slept: only the wall clock has moved on
    game.run(2.5);
    EXPECT_EQ(text("BitmapFontLabel_Count"), "5/5");
    EXPECT_FALSE(shown("Button_Buy") || shown("Text_CD"));
    tapChallenge(4);
    EXPECT_TRUE(waitForScreen("Lineup")) << "no box asks for diamonds";

    const int diamonds = account.count(GoodsId_Diamond);
    part().BuyChallengeCount();
    game.run(0.5);
    EXPECT_EQ(account.count(GoodsId_Diamond), diamonds) << "no attempt can be bought while all are left";
}

TEST_F(ArenaTest, ATapClosesTheRulesButAScrollDoesNot) {
    login("1001");
    enterArena();
    ASSERT_TRUE(tap("Button_Rule"));
    ASSERT_TRUE(waitForScreen("ArenaRule"));
    const Vec2 low{568, 200}, high{568, 400};
    game.touch(TouchPhase::Began, low);
    game.touch(TouchPhase::Moved, high);
    game.touch(TouchPhase::Ended, high);
    game.run(2);
    EXPECT_EQ(frontScreen(), "ArenaRule");
    game.tap(low);
    EXPECT_TRUE(waitForScreen("Arena"));
}

TEST_F(ArenaTest, FiveOtherOpponentsAreOfferedAtEveryRank) {
    Account& account = login("new"); // this player is weaker than all opponents
    account.attrs[Player_God_Level] = 60;
    sendChanges();
    ArenaStanding& arena = account.of<ArenaStanding>();
    for (const int rank : {1, 2, 500, ArenaStanding::last - 1, ArenaStanding::last}) {
        arena.rank = rank;
        arena.offered.clear();
        part().RequestPlayer(ArenaPart::Opens);
        ASSERT_TRUE(waitUntil([&] { return arena.offered.size() == 5; })) << rank;
        std::set<int> others(arena.offered.begin(), arena.offered.end());
        others.erase(rank);
        EXPECT_EQ(others.size(), 5) << rank;
        EXPECT_GE(*others.begin(), 1) << rank;
        EXPECT_LE(*others.rbegin(), int{ArenaStanding::last}) << rank;
        if (rank < 100) continue; // at the top no other opponents are left to offer
        const std::vector<int> before = arena.offered;
        part().ChangePlayer();
        game.run(0.5);
        EXPECT_NE(arena.offered, before) << rank;
    }
}

TEST_F(ArenaTest, RankOneIsOfferedTheNextFiveRanks) {
    Account& account = login("full");
    enterArena();
    EXPECT_EQ(account.of<ArenaStanding>().offered, (std::vector<int>{2, 3, 4, 5, 6}));
}

TEST_F(ArenaTest, ThePrizeForTheRankComesByMailEachDay) {
    Account& account = login("1001");
    account.of<ArenaStanding>().fights = 5;
    sendChanges();
    const int lastLetter = account.of<Mails>().lastId;
    game.setWallClock(server.logic.clock() + 86400);
    game.run(2);
    ASSERT_EQ(account.of<Mails>().lastId, lastLetter + 1);
    const AccountMail& letter = account.of<Mails>().all.back();
    EXPECT_EQ(letter.diamonds, 50) << "the prize for rank 700";
    EXPECT_EQ(letter.goods, (std::vector<ItemCount>{{2008, 7}}));
    EXPECT_EQ(part().getChallengeCount(), 5);
}

// Letters break their lines after a fixed number of characters, so the number of the rank moves the breaks.
TEST_F(ArenaTest, NoLineOfTheDailyLetterBeginsWithAPunctuationMark) {
    Account& account = login("1001");
    for (const int rank : {1, 9, 10, 700, 1000}) {
        account.of<ArenaStanding>().rank = rank;
        game.setWallClock(server.logic.clock() + 86400);
        game.run(2);
        constexpr int charactersPerLine = 18;
        for (const std::string& line :
             utf8clip_Table(account.of<Mails>().all.back().text, charactersPerLine).lines)
            for (const char* mark : {"，", "。", "？", "！"}) EXPECT_FALSE(line.starts_with(mark)) << line;
    }
}

TEST_F(ArenaTest, ANewBestRankPaysDiamondsForEachRankGained) {
    login("1001"); // loads the tables of the game, such as that of prizes
    constexpr struct {
        int before, after, diamonds;
    } cases[] = {{2, 1, 680},     {3, 1, 1200},    {5, 3, 800},   {12, 10, 120},   {25, 15, 160},
                 {21, 20, 0},     {50, 1, 3403},   {702, 700, 0}, {4041, 4001, 2}, {4040, 4001, 1},
                 {7300, 7001, 0}, {7301, 7001, 1}, {5, 5, 0},     {0, 5, 0},       {5, 9, 0}};
    for (const auto& [before, after, diamonds] : cases)
        EXPECT_EQ(Arena_NewBestPrize(before, after), diamonds) << before << " to " << after;
}

// Makes the server handle this request for each player who is online, but without sending him a reply.
static void serve(LogicServer& server, int request, const CLgcOBuff& message = {}) {
    for (Caller player : server.online())
        for (const ServerFeature* feature : serverFeatures())
            for (const auto& [id, answer] : feature->requests) {
                CLgcIBuff reader(message.payload());
                player.client = 0;
                if (id == request) answer(player, reader);
            }
}

static std::shared_ptr<BattleVideo> receivedVideo(const ArenaFight& fight) {
    CLgcOBuff message;
    fight.video->ToOBuff(message);
    CLgcIBuff reader(message.payload());
    auto video = std::make_shared<BattleVideo>();
    EXPECT_TRUE(video->InitWithIBuff(reader));
    return video;
}

// Plays a replay step by step, as on screen, and calls `meanwhile` after each step. Returns the result and
// the next random number. If two runs return the same number, they have used equally many random numbers.
template <class Meanwhile>
std::pair<std::optional<int>, std::int64_t> watch(const std::shared_ptr<BattleVideo>& video,
                                                  const Meanwhile& meanwhile) {
    Battle battle;
    const BattleScope scope(battle, false);
    BattleLogic_SetVideo(video);
    while (BattleLogic->mainState != BATTLE_PROGRESS_STATE::AllOver) {
        BattleLogic_MainProgress();
        meanwhile();
    }
    return {BattleLogic->battleResult.ret, BattleLogic->lgcRandom.rand(1, 1'000'000)};
}

TEST_F(ArenaTest, AHundredReplaysEndWithTheServersResult) {
    Account& account = login("1001");
    ArenaStanding& arena = account.of<ArenaStanding>();
    std::array<int, 5> won{}; // wins against each of the five opponents, the strongest first
    for (int i = 0; i < 100; ++i) {
        arena = {};
        arena.climbTo(700);
        serve(server.logic, MsgId_Lgc_Arena_ChangePlayer);
        const int opponent = 2000 + arena.holderOf(arena.offered.at(static_cast<std::size_t>(i % 5)));
        serve(server.logic, MsgId_Lgc_Arena_Challenge, CLgcOBuff().outputInt(opponent).outputInt(1));
        ASSERT_EQ(arena.past.size(), 1U);
        const auto video = receivedVideo(arena.past[0]);
        EXPECT_EQ(watch(video, [] {}).first, video->GetResult()) << i;
        won[i % 5] += video->GetResult() == 0;
    }
    EXPECT_LT(won[0], 10) << "wins in 20 fights against the strongest opponent";
    EXPECT_GT(won[4], 15) << "wins in 20 fights against the weakest opponent";

    const auto video = receivedVideo(arena.past[0]);
    const auto alone = watch(video, [] {});
    int steps = 0;
    const auto disturbed = watch(video, [&] {
        if (++steps % 100 != 0) return;
        arena.fights = 0;
        arena.nextFightAt = 0;
        serve(server.logic, MsgId_Lgc_Arena_ChangePlayer);
        const int opponent = 2000 + arena.holderOf(arena.offered.at(4));
        serve(server.logic, MsgId_Lgc_Arena_Challenge, CLgcOBuff().outputInt(opponent).outputInt(1));
    });
    EXPECT_GT(arena.past.size(), 1U);
    EXPECT_EQ(disturbed, alone) << "fights on the server don't influence a battle on screen";
}

TEST_F(ArenaTest, ReportsAreListedByTime) {
    ArenaStanding& arena = login("1001").of<ArenaStanding>();
    arena.past = {{.time = server.logic.clock() - 86400, .opponent = 500, .video = nullptr}};
    serve(server.logic, MsgId_Lgc_Arena_RequestReportInfo); // adds three invented attacks, one of today
    EXPECT_EQ(arena.past.size(), 4U);
    EXPECT_TRUE(std::ranges::is_sorted(arena.past, std::greater(), &ArenaFight::time));
}

TEST_F(ArenaTest, AllWinsCountNotOnlyThoseInTheReports) {
    Account& account = login("full");
    ArenaStanding& arena = account.of<ArenaStanding>();
    int won = 0;
    for (int i = 0; i < 14; ++i) {
        arena.fights = 0;
        arena.nextFightAt = 0;
        serve(server.logic, MsgId_Lgc_Arena_ChangePlayer);
        const int opponent = 2000 + arena.holderOf(arena.offered.at(4));
        serve(server.logic, MsgId_Lgc_Arena_Challenge, CLgcOBuff().outputInt(opponent).outputInt(1));
        won += arena.past.at(0).stars > 0;
    }
    ASSERT_GT(won, 10);
    part().ViewPlayer(account.actorId, 0);
    ASSERT_TRUE(waitForScreen("PlayerInfo"));
    EXPECT_EQ(text("BitmapFontLabel_Wins"), std::to_string(won));
}

// --- The gauntlet

struct GauntletTest : ArenaTest {
    void enter() {
        ASSERT_TRUE(tap("Button_zion"));
        ASSERT_TRUE(waitForScreen("ProtectXianMain"));
    }
    std::string fightStage() {
        EXPECT_TRUE(tap("btn_fight"));
        EXPECT_TRUE(waitForScreen("ProtectXianFight"));
        EXPECT_TRUE(tap("btn_fight"));
        return fight();
    }
};

TEST_F(GauntletTest, AStageIsWonAndItsChestOpened) {
    Account& account = login("1001");
    Gauntlet& gauntlet = account.of<Gauntlet>();
    enter();
    EXPECT_EQ(text("lab_name"), "第1关");
    const int fights = account.of<Quests>().done[QuestDeed_Fight];
    ASSERT_EQ(fightStage(), "BattleWin");
    EXPECT_EQ(account.of<Quests>().done[QuestDeed_Fight], fights + 1)
        << "the daily quest for fights counts any stage";
    EXPECT_FALSE(gauntlet.ownWounds.empty()) << "the server stores the heroes' hp";
    ASSERT_TRUE(tap("btn_close"));
    ASSERT_TRUE(waitForScreen("ProtectXianMain"));
    EXPECT_TRUE(widgetInFront("Panel_Prize")->visible());
    EXPECT_EQ(gauntlet.stage, 1) << "the next stage comes after the chest is opened";
    ASSERT_TRUE(tap("btn_close") && waitForScreen("Home")) << "the player may open the chest later";
    restart();
    login("1001");
    enter();
    EXPECT_TRUE(widgetInFront("Panel_Prize")->visible()) << "the chest is still closed after a restart";
    EXPECT_EQ(text("lab_times"), "1次");
    const int gold = account.count(GoodsId_Gold);
    ASSERT_TRUE(tap("img_bx"));
    ASSERT_TRUE(waitForScreen("MsgBoxEx"));
    EXPECT_EQ(account.count(GoodsId_Gold), gold + 10100);
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(waitForScreen("ProtectXianMain"));
    ASSERT_TRUE(waitUntil([&] { return text("lab_name") == "第2关"; }));
    EXPECT_FALSE(widgetInFront("Panel_Prize")->visible());
    const auto lamp = [&](const char* name) {
        return std::dynamic_pointer_cast<Image>(widgetInFront(name))->picture()->name;
    };
    EXPECT_EQ(lamp("btn2"), lamp("btn1")) << "each stage up to the next fight has a lit lamp";
    EXPECT_NE(lamp("btn3"), lamp("btn2"));
}

TEST_F(GauntletTest, WoundsCarryOverOnBothSidesUntilARestart) {
    Account& account = login("1001");
    Gauntlet& gauntlet = account.of<Gauntlet>();
    const auto& lineup = account.of<Lineups>()[LineupType::PROTECTXIAN].heroes;
    const auto fullLineup = lineup;
    enter();
    gauntlet.opponent = 100; // an opponent who is too strong to beat
    server.logic.random.next = {};
    UIManager_Hide("ProtectXianMain");
    enter();
    for (const int hero : {7, 21, 12, 5, 8}) gauntlet.ownWounds[hero] = {1, 0};
    ASSERT_EQ(fightStage(), "BattleFail");
    ASSERT_TRUE(tap("btn_close"));
    ASSERT_TRUE(waitForScreen("ProtectXianMain"));
    EXPECT_EQ(lineup, (std::array{0, 0, 0, 0, 1, 0, 0, 0, 0})) << "fallen heroes leave the line-up";
    EXPECT_GT(gauntlet.ownWounds[1].hp, 1) << "the leading hero regains hp";
    EXPECT_EQ(gauntlet.ownWounds[7].hp, 0);
    EXPECT_EQ(gauntlet.opponentWounds.size(), 6U);
    const auto wounds = ProtectXianFight->tabRetOther;
    EXPECT_EQ(wounds.size(), 6U);

    restart(); // the client loses its state and gets it from the server again
    login("1001");
    enter();
    for (const auto& [hero, left] : wounds) {
        EXPECT_EQ(ProtectXianFight->tabRetOther[hero].hasHp, left.hasHp) << hero;
        EXPECT_EQ(ProtectXianFight->tabRetOther[hero].hasMp, left.hasMp) << hero;
    }
    ASSERT_TRUE(tap("btn_fight"));
    ASSERT_TRUE(waitForScreen("ProtectXianFight"));
    ASSERT_TRUE(tap("btn_fight"));
    ASSERT_TRUE(waitForScreen("Lineup"));
    EXPECT_EQ(ProtectXianFight->tabCanLineup[7].hasHp, 0);
    int listed = 0;
    widgetInFront("scv_gauntlet")->visit([&](Node& node) { listed += node.name == "LoadingBar_hp"; });
    EXPECT_GE(listed, 6) << "the fallen heroes are listed, too";
    tapBattle();
    ASSERT_TRUE(waitUntil(BattleScene_isStart));
    EXPECT_EQ(ProtectXianFight->tabMyCard.size(), 1U) << "fallen heroes don't fight";
    for (const auto& [slot, card] : ProtectXianFight->tabOtherCard)
        EXPECT_GT(wounds.at(card->getId()).hasHp, 0) << "fallen opponents don't fight either";
    BattleScene_GiveUp();
    game.run(1);
    UIManager_Hide("Lineup");
    UIManager_Hide("ProtectXianFight");

    gauntlet.restarts = 2;
    UIManager_Hide("ProtectXianMain");
    enter();
    ASSERT_TRUE(tap("btn_replay"));
    ASSERT_TRUE(waitForScreen("MsgBox"));
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(waitUntil([&] { return ProtectXianMain->replaytimes == 1; }));
    ASSERT_TRUE(waitForScreen("ProtectXianMain"));
    EXPECT_TRUE(ProtectXianFight->tabRetOther.empty()) << "a new opponent has all his hp";
    EXPECT_TRUE(gauntlet.ownWounds.empty());
    EXPECT_EQ(lineup, fullLineup) << "the fallen heroes are back";
    for (const LineupSlot& slot : getHero()->getLineupPart()->getLineupMap(LineupType::PROTECTXIAN))
        EXPECT_EQ(slot.guid, fullLineup.at(slot.pos - 1)) << slot.pos;

    ProtectXianFight->tabRetOther = wounds;
    server.logic.random.next = {999 - gauntlet.opponent};
    ASSERT_TRUE(tap("btn_replay"));
    ASSERT_TRUE(waitForScreen("MsgBox"));
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(waitUntil([&] { return ProtectXianMain->replaytimes == 0; }));
    ASSERT_TRUE(waitForScreen("ProtectXianMain"));
    EXPECT_TRUE(ProtectXianFight->tabRetOther.empty())
        << "the same opponent has all his hp again after a restart of the gauntlet";
    expectRefusal("btn_replay", "今天不能再重新开始了");
}

TEST_F(GauntletTest, FallenEnemiesStayAwayInLaterFights) {
    Gauntlet& gauntlet = login("1001").of<Gauntlet>();
    enter();
    gauntlet.opponent = 100; // an opponent who is too strong to beat
    int fallen = 4;
    for (const auto& [slot, card] : BattleLineup_Dummy(gauntlet.opponent, 1))
        gauntlet.opponentWounds[card->getId()] = {fallen-- > 0 ? 0 : card->getMaxHp(), 0};
    for (const int hero : {7, 21, 12, 5, 8}) gauntlet.ownWounds[hero] = {1, 0};
    restart();
    login("1001");
    enter();
    for (int fight = 1; fight <= 3; ++fight) {
        ASSERT_EQ(fightStage(), "BattleFail");
        EXPECT_EQ(ProtectXianFight->tabOtherCard.size(), 2U) << fight;
        ASSERT_TRUE(tap("btn_close"));
        ASSERT_TRUE(waitForScreen("ProtectXianMain"));
    }
}

TEST_F(GauntletTest, StagesGetEvenlyHarderUpToSlightlyStrongerThanThePlayer) {
    for (const char* name : {"1001", "full"}) {
        Account& account = login(name);
        Gauntlet& gauntlet = account.of<Gauntlet>();
        std::vector<int> powers;
        for (int stage = 0; stage < ProtectXian_StageCount; ++stage) {
            gauntlet = {.stage = stage, .hasClosedChest = stage > 0};
            serve(server.logic, stage == 0 ? MsgId_Lgc_ProtectXian_Request : MsgId_Lgc_ProtectXian_GetPrize,
                  CLgcOBuff().outputUInt(stage));
            ASSERT_EQ(gauntlet.stage, stage + 1);
            powers.push_back(Fighters_Power(ProtectXian_Opponent(gauntlet)));
        }
        const int step = (powers.back() - powers.front()) / (ProtectXian_StageCount - 1);
        for (std::size_t i = 1; i < powers.size(); ++i)
            EXPECT_NEAR(powers[i] - powers[i - 1], step, 60 + step / 10) << name << ", stage " << i + 1;
        EXPECT_GT(powers.back(), Fighters_Power(account)) << name;
        restart();
    }
}

TEST_F(GauntletTest, NoFightWithoutStrongEnoughHeroesOrAfterTheLastStage) {
    Account& account = login("1001");
    enter();
    ASSERT_TRUE(tap("btn_fight"));
    ASSERT_TRUE(waitForScreen("ProtectXianFight"));
    for (AccountHero& hero : account.heroes) hero.level = 19;
    expectRefusal("btn_fight", "没有能上阵的英雄，升到20级再来吧");
    ASSERT_TRUE(tap("btn_close"));
    ASSERT_TRUE(tap("btn_close"));
    ASSERT_TRUE(waitForScreen("Home"));
    account.of<Gauntlet>().stage = ProtectXian_StageCount + 1;
    enter();
    EXPECT_EQ(text("lab_name"), "第12关");
    EXPECT_FALSE(game.tap("btn_fight"));
    for (int place = 7; place <= 12; ++place)
        EXPECT_TRUE(widgetInFront("Node" + std::to_string(place))->children().empty()) << place;
}

// After a reconnect or at midnight, the server may name another opponent while the box with the current one
// is open. If the new opponent is a player, his heroes come in a separate message.
TEST_F(GauntletTest, TheOpenBoxShowsTheHeroesOfTheNewOpponent) {
    login("1001");
    enter();
    ASSERT_TRUE(tap("btn_fight") && waitForScreen("ProtectXianFight"));
    constexpr int player = 77, isPlayer = 0, noChest = 0;
    sendMessage(LgcOBuff_New(MsgId_Lgc_ProtectXian_Request)
                    .outputUInt(1)
                    .outputUInt(1)
                    .outputUInt(player)
                    .outputByte(isPlayer)
                    .outputByte(noChest));
    constexpr int cell = 5, hero = 8, stars = 2, advanceLevel = 1, level = 28;
    CLgcOBuff heroes = LgcOBuff_New(MsgId_Lgc_ProtectXian_LineupPlayer).outputInt(1);
    for (const int value : {cell, hero, stars, advanceLevel, level}) heroes.outputInt(value);
    sendMessage(heroes);
    const auto shown = std::dynamic_pointer_cast<ListView>(widgetInFront("ListView_1"));
    ASSERT_EQ(shown->count(), 1);
    EXPECT_EQ(find<Label>(shown->item(0), "lab_lv")->text(), "28");
}

// A fight that began before midnight can be finished. But the screen on which the player chooses his heroes
// for a fight closes at midnight, because the new day brings another opponent.
TEST_F(GauntletTest, MidnightLetsAFightEndButClosesTheLineup) {
    Account& account = login("1001");
    Gauntlet& gauntlet = account.of<Gauntlet>();
    const auto nextDay = [&] {
        game.setWallClock(server.logic.clock() + 86400);
        game.run(2);
    };
    const auto goToLineup = [&] {
        ASSERT_TRUE(tap("btn_fight"));
        ASSERT_TRUE(waitForScreen("ProtectXianFight"));
        ASSERT_TRUE(tap("btn_fight"));
        ASSERT_TRUE(waitForScreen("Lineup"));
    };
    enter();
    gauntlet.restarts = 0;
    goToLineup();
    tapBattle();
    ASSERT_TRUE(waitUntil(BattleScene_isStart));
    nextDay();
    ASSERT_TRUE(fightToTheEnd());
    ASSERT_TRUE(waitForScreen("BattleWin"));
    ASSERT_TRUE(tap("btn_close"));
    ASSERT_TRUE(waitForScreen("ProtectXianMain"));
    ASSERT_TRUE(tap("img_bx"));
    ASSERT_TRUE(waitForScreen("MsgBoxEx"));
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(waitUntil([&] { return !widgetInFront("Panel_Prize")->visible(); }));
    EXPECT_EQ(text("lab_name"), "第1关");
    EXPECT_EQ(gauntlet.restarts, 1);
    EXPECT_TRUE(gauntlet.ownWounds.empty());

    goToLineup();
    ProtectXianMain->otherActorId = 2001;
    nextDay();
    EXPECT_TRUE(waitForScreen("ProtectXianMain"));
    EXPECT_EQ(ProtectXianMain->otherActorId, 2000 + gauntlet.opponent) << "the opponent of the new day";
    EXPECT_FALSE(UIManager_IsLoaded("Loading"));
    EXPECT_EQ(gauntlet.stage, 1);
}
