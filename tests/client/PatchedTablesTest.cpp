// A downloaded patch may replace tables of the game. Tests kinds of table rows that the game's own tables
// don't have.
#include "client/Activity/Growth.h"
#include "client/HeroUI/HeroUI.h"
#include "client/Prompt/GuideConfig.h"
#include "core/Files.h"
#include "core/Text.h"
#include "game/Scp/Rows.h"
#include "player/CorpsPart.h"
#include "PlayStand.h"
#include "server/Activity.h"
#include "server/Barrier.h"
#include <filesystem>

struct PatchedTablesTest : PlayStand {
    PatchedTablesTest() : PlayStand(true) {}
    // Replaces rows of a table. `rows` maps the key of each row to its new text. An empty text removes the
    // row, and a new key appends one. Call it before the login.
    void patch(const std::string& table, std::map<std::string, std::string> rows) {
        const std::string name = "Script/Scp/" + table + ".csv", folder = tempPath() + "/Script/Scp";
        std::string text;
        for (const std::string& line : splitText(Files_Read(name).bytes, "\n")) {
            const auto row = rows.extract(line.substr(0, line.find(',')));
            const std::string patched = row ? row.mapped() : line;
            if (!patched.empty()) text += patched + "\n";
        }
        for (const auto& [key, row] : rows) text += row + "\n";
        std::filesystem::create_directories(folder);
        ASSERT_TRUE(Files_Write(folder + "/" + table + ".csv", text));
        Files_Patched();
    }
    std::string texts(const std::string& label, const std::string& screen) const {
        std::string all;
        UIManager_LoadLayer(screen)->visit([&](Node& node) {
            const auto* text = dynamic_cast<Label*>(&node);
            if (text && text->name == label && text->visibleInTree()) all += text->text() + ";";
        });
        return all;
    }
};

TEST_F(PatchedTablesTest, GiftsHoldWhatTheirRowsSay) {
    // The rows list more items than quantities. An item without a quantity is given once.
    patch("cfg_giftreward",
          {{"22", "22,,,0,0,0,0,0,0,0,2005|2004,5,0,0"}, {"121", "121,,,0,10,0,0,0,0,0,1007,4,0,0"}});
    patch("cfg_open7daygift", {{"9", "9,3,680,2007|5207,2"}});
    Account& account = login("1001");
    account.of<Activities>().dayGifts = "210000";
    sendChanges();
    UIManager_Show("ActivityNavigation");
    ASSERT_TRUE(waitForScreen("FishGift"));
    const int before = account.count(2004);
    ASSERT_TRUE(tap("button_take") && waitForScreen("MsgBoxEx"));
    EXPECT_EQ(texts("text_name", "MsgBoxEx"), "旅行手札;见闻小记;");
    EXPECT_EQ(account.count(2004), before + 1);
    ASSERT_TRUE(tap("button_ok") && tap("entry_SingleCharge") && waitForScreen("SingleCharge"));
    ASSERT_TRUE(tap("button_take") && waitForScreen("MsgBoxEx"));
    EXPECT_EQ(texts("text_name", "MsgBoxEx"), "贤者书卷;月光露;");
    EXPECT_EQ(account.count(5207), 1);
    Growth_SetData(GrowthTab_People);
    UIManager_Show("Growth");
    game.run(0.5);
    EXPECT_TRUE(texts("text_name", "Growth").starts_with("铁勺之魂;"))
        << "the gift is a fragment of the hero, not the hero";
}

TEST_F(PatchedTablesTest, TheGuideOpensAnyCardOfTheHall) {
    patch("cfg_guideMain", {{"30", "30,30,30,1,1,1"}});
    patch("cfg_guideBranch",
          {{"1", "1,ChallengeHall,5,ChallengeHall_ShowSubUI,竞技场,0,0,1,0,0,200,1,-100|100"}});
    login("1001");
    ASSERT_TRUE(tap("Panel_npc"));
    ASSERT_TRUE(tap("Panel_tap"));
    EXPECT_TRUE(waitForScreen("Arena"));
}

TEST_F(PatchedTablesTest, TheGuideFollowsTheOrderOfItsLevel) {
    // The order has a new step between old ones, and ends with an id that no step has.
    patch("cfg_guideMain", {{"30", "30,30,30,1,1,1|52|2|53|3|0"}});
    patch("cfg_guideBranch",
          {{"52", "52,Home,0,,新的一步,8,1,1,0,0,0,0,"}, {"53", "53,Home,0,,又一步,8,1,1,0,0,0,0,"}});
    login("1001");
    std::string seen;
    while (seen.size() < 20 && waitUntil([] { return UIManager_IsLoaded("NewbieGuide"); })) {
        const int step = GuideConfig_Read()->SubId;
        seen += std::to_string(step) + " ";
        if (step == 2) { // a text that was shown isn't repeated after a login
            restart();
            login("1001");
        } else {
            game.tap({568, 330});
            game.run(0.5);
        }
    }
    EXPECT_EQ(seen, "1 52 2 53 3 ");
}

TEST_F(PatchedTablesTest, AStagesStateIsShownThoughItsTextIsMissing) {
    patch("cfg_string", {{"1033", ""}, {"1034", ""}});
    Account& account = login("1001");
    account.of<Stages>() = {};
    account.of<Stages>().records[8].stars = 3;
    account.of<Stages>().records[28].stars = 2;
    sendChanges();
    HeroUI_SetHeroGuidAndIndex(8, 1, HeroUIPanel_Hero);
    UIManager_Show("HeroUI");
    ASSERT_TRUE(waitForScreen("HeroUI") && tap("btn_getsoul") && waitForScreen("GetSoul"));
    EXPECT_TRUE(texts("text_state", "GetSoul").starts_with("前往获取;未达到三星;"))
        << texts("text_state", "GetSoul");
}

TEST_F(PatchedTablesTest, BossesAndGuildsHaveTheirOwnWordsForMissingTexts) {
    patch("cfg_string", {{"3151", ""}, {"3159", ""}, {"4044", ""}});
    login("1002");
    UIManager_Show("FortfieldPointBossDifficultyShow");
    ASSERT_TRUE(waitForScreen("FortfieldPointBossDifficultyShow"));
    EXPECT_TRUE(texts("Text_openLvTip", "FortfieldPointBossDifficultyShow").ends_with("级开放;"));
    UIManager_Show("FortfieldPointBossShow");
    ASSERT_TRUE(waitForScreen("FortfieldPointBossShow"));
    EXPECT_TRUE(text("Text_deadLine3").ends_with("日5点进击")) << text("Text_deadLine3");
    getHero()->getCorpsPart()->onCreateCorpsRespond(10001, 1, "灯会");
    UIManager_Show("CorpsHall");
    ASSERT_TRUE(waitForScreen("CorpsHall"));
    EXPECT_EQ(text("text_declaration"), "    会长很懒，什么也没有");
}

TEST_F(PatchedTablesTest, TheEliteMapSkipsStagesOfOtherModes) {
    patch("cfg_elitestage", {{"1", "1,青麦滩,1,1001|2001|1002|1003|1004|1005|1006|0,6|12|18,301,302,303"}});
    login("1002");
    UIManager_Show("EliteMapMain");
    ASSERT_TRUE(waitForScreen("EliteMapMain"));
    for (const int stage : {1, 2, 6})
        EXPECT_EQ(text("lab_name" + std::to_string(stage)), findRow<BarrierRow>(1000 + stage)->Name);
}

TEST_F(PatchedTablesTest, ALineWithoutANameIsThePlayers) {
    patch("cfg_dialogue", {{"1", "1,1,8,,这里没人。,1,0"}});
    login("1001");
    BattleScene_PushScene(1, BATTLE_TYPE::Normal, 1);
    ASSERT_TRUE(waitUntil([&] { return game.scene().find("text_talk") != nullptr; }));
    EXPECT_EQ(std::dynamic_pointer_cast<Label>(game.scene().find("text_guide_name"))->text(),
              getHero()->getName());
}

TEST_F(PatchedTablesTest, ChestsShowTheStarsOfTheirChapter) {
    patch("cfg_stage", {{"2", "2,萤火林,1,20|21|22|0,5|10|15,204,205,206"}});
    Account& account = login("1001");
    account.attrs[Player_God_PassBarrierId] = 20;
    sendChanges();
    ASSERT_TRUE(tap("Panel_adventure") && waitForScreen("MapMain"));
    EXPECT_EQ(texts("lab_need", "MapMain"), "5;10;15;");
    ASSERT_TRUE(tap("btn_last"));
    game.run(1);
    EXPECT_EQ(texts("lab_need", "MapMain"), "6;12;18;");
}

TEST_F(PatchedTablesTest, AQuestsItemWithoutAQuantityIsGivenOnce) {
    patch("cfg_dayquest", {{"1", "1,岛上巡逻,任意关卡战斗10次,,2,10,0,0,0,0,0,0,0,2004,,"}});
    Account& account = login("1001");
    const int before = account.count(2004);
    ASSERT_TRUE(tap("Button_task") && waitForScreen("QuestMain"));
    EXPECT_TRUE(texts("lab1", "QuestMain").starts_with("x1;")) << texts("lab1", "QuestMain");
    const Rect row = widgetInFront("img_get")->worldRect();
    game.tap({row.x + row.width / 2, row.y + row.height / 2});
    ASSERT_TRUE(waitForScreen("MsgBoxEx"));
    EXPECT_EQ(texts("text_name", "MsgBoxEx"), "见闻小记;");
    EXPECT_EQ(account.count(2004), before + 1);
}
