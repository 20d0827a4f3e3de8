// Battles as a player fights them: the real client against the local server, tapped by the names of the widgets.
#include "client/Barrier/Barrier.h"
#include "client/Battle/BattleScene.h"
#include "client/Common/AudioManager.h"
#include "client/Net/EntityClient.h"
#include "game/Battle/BattleLogic.h"
#include "game/Battle/HeroController.h"
#include "game/LgcOBuff.h"
#include "game/Scp/Scp.h"
#include "PlayStand.h"
#include "server/Barrier.h"

struct BattleTest : PlayStand {
    // What the server hears of results: stage, kind, won, stars.
    std::vector<std::array<int, 4>> results;
    Account* account = nullptr;

    void enter(const std::string& user) { account = &login(user); }
    void fight(int stage) {
        account->attrs[Player_God_PassBarrierId] = stage - 1;
        account->of<Stages>() = {};
        tell();
        ASSERT_TRUE(tap("Panel_adventure"));
        game.run(1);
        Barrier_SetData({.barrierid = stage});
        UIManager_Show("Barrier");
        ASSERT_TRUE(tap("btn_battal"));
        game.run(1);
        ASSERT_TRUE(tap("btn_battle"));
        ASSERT_TRUE(until(BattleScene_isStart));
    }
    bool over() {
        for (int frame = 0; frame < 30 * 200; ++frame) {
            if (!BattleScene_isStart()) return true;
            if (BattleLogic->mainState == BATTLE_PROGRESS_STATE::Interlude) game.tap("btn_next");
            game.step();
        }
        return false;
    }
};

TEST_F(BattleTest, AWonFightBringsWhatTheVictoryScreenShows) {
    enter("1001");
    fight(3);
    const int gold = account->attr(Player_God_Gold), errors = Log.errors;
    EXPECT_TRUE(over());
    EXPECT_EQ(UIManager_GetCurrentShowLayer(), "BattleWin");
    game.run(6);
    EXPECT_GT(account->attr(Player_God_Gold), gold);
    EXPECT_EQ(text("lab_gold"), std::to_string(account->attr(Player_God_Gold) - gold));
    ASSERT_TRUE(tap("btn_data"));
    ASSERT_TRUE(tap("btn_close"));
    ASSERT_TRUE(tap("btn_close"));
    EXPECT_EQ(UIManager_GetCurrentShowLayer(), "MapMain");
    EXPECT_EQ(account->attr(Player_God_PassBarrierId), 3);
    EXPECT_EQ(account->attr(Player_God_Stamina), 81);
    EXPECT_EQ(Log.errors, errors);
}

TEST_F(BattleTest, TheLastStageOfAChapterOpensTheNextOne) {
    enter("full");
    account->attrs[Player_God_PassEliteBariId] = 0;
    fight(36);
    EXPECT_TRUE(over());
    game.run(6);
    ASSERT_TRUE(tap("btn_close"));
    game.run(1);
    EXPECT_EQ(text("lab_chat"), "第三章 " + GetEntry(cfg_stage, 3)->getText("Name"));
    EXPECT_EQ(account->attr(Player_God_PassBarrierId), 36);
    EXPECT_GT(account->of<Stages>().of[36].stars, 0);
    ASSERT_TRUE(tap("btn_elite"));
    game.run(1);
    EXPECT_EQ(UIManager_GetCurrentShowLayer(), "EliteMapMain");
}
