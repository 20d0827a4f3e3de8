// In each game mode (campaign, arena ...) a fight is won while the connection breaks or the player logs out.
// The player must get his reward exactly once.
#include "client/Session/ThirdPartSDK.h"
#include "client/StageData/BarrierChoice.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "PlayStand.h"
#include "server/Arena.h"
#include "server/Barrier.h"
#include "server/Boss.h"
#include "server/ProtectXian.h"
#include "server/Quest.h"
#include "server/Treasure.h"
#include "server/Trial.h"

namespace {
struct Mode {
    const char* name;
    // The buttons to tap from the home screen to the line-up. At an empty name, goToLineup() opens the next
    // screen without a tap.
    std::vector<std::string> way;
    void (*renew)(Account& account);
    QuestDeed deed = QuestDeed_Fight; // for the daily quests
};
const Mode modes[] = {
    {"campaign",
     {"Panel_adventure", "", "btn_battal"},
     [](Account& account) {
         account.of<Stages>() = {};
         account.attrs[Player_God_PassBarrierId] = 2;
     }},
    {"trial",
     {"Button_virtual", "image1", "btn_battle", "btn_battal"},
     [](Account& account) { account.of<Trials>() = {}; },
     QuestDeed_Trial},
    {"boss",
     {"Button_attack", "Button_challenge", "Button_difficultyLv", "btn_battal"},
     [](Account& account) { account.of<BossTries>().attemptsUsed = 0; },
     QuestDeed_Boss},
    {"island", {"", "Panel_Node1", "Image_War"}, [](Account& account) { account.of<Islands>() = {}; }},
    {"arena",
     {"Button_arena", "Button_Challenge"},
     [](Account& account) { account.of<ArenaStanding>() = {}; },
     QuestDeed_Arena},
    {"gauntlet",
     {"Button_zion", "btn_fight", "btn_fight"},
     [](Account& account) { account.of<Gauntlet>() = {}; }},
};

struct WonFightTest : PlayStand, testing::WithParamInterface<Mode> {
    enum Break { Never, BeforeTheResult, BehindTheResult, Logout };
    void breakConnection() { server.logic.net.stop(); }
    void reconnect() {
        const auto isAsked = [] { return UIManager_IsLoaded("NetException"); };
        for (int refusals = 0; refusals < 3; ++refusals) { // the fight can't end without the server
            ASSERT_TRUE(tap("button_cancel")) << "asked again after " << refusals << " refusals";
            ASSERT_TRUE(waitUntil([&] { return !isAsked(); }));
        }
        ASSERT_TRUE(waitUntil(isAsked));
        server.logic.net.listen(server.logicPort);
        ASSERT_TRUE(tap("button_conncet"));
        ASSERT_TRUE(waitForPlay());
    }
    void goToLineup() {
        for (const std::string& button : GetParam().way) {
            if (button.empty() && frontScreen() == "Home") UIManager_Show("TreasureHome");
            if (button.empty() && frontScreen() == "MapMain") {
                Barrier_SetData({.barrierid = 3});
                UIManager_Show("Barrier");
            }
            if (!button.empty()) {
                ASSERT_TRUE(tap(button)) << button;
            }
            game.run(1.5);
        }
        ASSERT_TRUE(waitForScreen("Lineup"));
    }
    void win(Break when) {
        ASSERT_TRUE(waitUntil(BattleScene_isStart));
        if (when == BeforeTheResult) breakConnection();
        ASSERT_TRUE(play([] {}, [] { return BattleScene->phase == BattleSceneState::Decided; }));
        if (when == Logout) return ThirdPartSDK_Logout();
        EXPECT_FALSE(game.tap("btn_pause")) << "a fight that is won can't be given up";
        if (when == BehindTheResult) {
            server.logic.deliver = [](int, const CLgcOBuff&) {}; // the server's replies are lost
            game.run(2);
            breakConnection();
            server.logic.deliver = [this](int client, const CLgcOBuff& told) {
                server.logic.net.send(client, told);
            };
        }
        if (when != Never) reconnect();
        ASSERT_TRUE(waitUntil([] { return !BattleScene_isStart(); }));
    }
};
} // namespace

TEST_P(WonFightTest, IsPaidOnceWhateverHappensToTheConnection) {
    Account& account = login("full");
    // Sets the clock to a Sunday, when all trials are open.
    game.setWallClock(1'700'000'000 - 1'700'000'000 % 604800 + 3 * 86400 + 12 * 3600);
    game.run(2);
    std::vector<int> paid[4];
    for (const Break when : {Never, BeforeTheResult, BehindTheResult, Logout}) {
        SCOPED_TRACE(when);
        GetParam().renew(account);
        account.of<Quests>().done = {};
        account.attrs[Player_God_Stamina] = 500;
        sendChanges();
        const int gold = account.count(GoodsId_Gold), stamina = account.attr(Player_God_Stamina);
        goToLineup();
        tapBattle();
        ASSERT_FALSE(HasFailure());
        win(when);
        ASSERT_FALSE(HasFailure());
        game.run(7);
        if (when == Logout)
            login("full");
        else
            EXPECT_TRUE(frontScreen() == "BattleWin" || frontScreen() == "ArenaUpgrade") << frontScreen();
        paid[when] = {account.count(GoodsId_Gold) - gold, account.attr(Player_God_Stamina) - stamina,
                      account.of<Gauntlet>().hasClosedChest};
        EXPECT_EQ(getHero()->getInt(Player_God_Gold), account.count(GoodsId_Gold));
        EXPECT_EQ(account.of<Quests>().done[GetParam().deed], 1);
        while (frontScreen() != "Home") {
            UIManager_Hide(frontScreen());
            game.run(0.5);
        }
    }
    EXPECT_NE(paid[Never], (std::vector{0, 0, 0}));
    EXPECT_EQ(paid[BeforeTheResult], paid[Never]);
    EXPECT_EQ(paid[BehindTheResult], paid[Never]);
    EXPECT_EQ(paid[Logout], paid[Never]);
}
INSTANTIATE_TEST_SUITE_P(In, WonFightTest, testing::ValuesIn(modes),
                         [](const auto& test) { return std::string(test.param.name); });
