// Tests the screens before the game: choosing a server, the box for name and password, the bulletin and the
// update.
#include "client/Nimbus.h"
#include "client/Session/AccountManage.h"
#include "client/Session/ServerList.h"
#include "client/Session/Settings.h"
#include "client/Session/Update.h"
#include "client/Session/UserInfo.h"
#include "core/Log.h"
#include "engine/Harness.h"
#include "TempPath.h"
#include "ui/Screen.h"
#include "ui/StartScene.h"
#include <filesystem>
#include <gtest/gtest.h>

struct LoginScreensTest : testing::Test {
    Harness game;
    LoginScreensTest() {
        Harness::findProjectFiles();
        Log.toConsole = false;
        std::filesystem::remove_all(tempPath());
        Settings = {};
        Settings.writablePath = tempPath();
        Nimbus_Start();
    }
    ~LoginScreensTest() override {
        Nimbus_End();
        Settings = {};
        Log.toConsole = true;
    }
    void showLogin() {
        NimbusInit();
        StartScene_End();
        UIManager_Show("Login");
        game.run(0.5);
    }
    std::string read(const char* box, const char* label) {
        return find<Label>(game.scene().find(box), label)->text();
    }
};

TEST_F(LoginScreensTest, TheLastServerIsPreselectedAndAnotherCanBeChosen) {
    Settings.LogicServer = {
        {.Name = "青麦滩"}, {.Name = "萤火林", .Status = "维护"}, {.Name = "回声湾", .Status = "火爆"}};
    g_saveUserInfo.LastLoginIndex = 99;
    showLogin();
    EXPECT_TRUE(game.tap("button_ok")); // closes the bulletin
    const auto chosen = [&] { return read("image_choose_server_bg", "text_server_name"); };
    EXPECT_EQ(chosen(), "回声湾");

    const auto tapCell = [&](int server) {
        EXPECT_TRUE(game.tap("image_choose_server_bg"));
        game.run(0.5);
        const auto& cells = find<ScrollView>(game.scene().self(), "scrollview_servelist")->inner().children();
        EXPECT_TRUE(
            game.tap(**std::ranges::find(cells, server, [](const NodePtr& cell) { return cell->tag; })));
        game.run(0.1);
    };
    tapCell(1);
    EXPECT_EQ(chosen(), "青麦滩");
    tapCell(2);
    EXPECT_TRUE(UIManager_LoadLayer("ServerList")->running()) << "a server in maintenance can't be chosen";
    game.tap({20, 20}); // a tap beside the list of servers closes it
    EXPECT_FALSE(UIManager_LoadLayer("ServerList")->running());
    EXPECT_EQ(ServerList->currentIndex, 1);
}

TEST_F(LoginScreensTest, TheLastServerIsPreselectedThoughAPatchHasMovedIt) {
    Settings.LogicServer = {{.Name = "云上邮局", .WorldId = 12}, {.WorldId = 10}, {.WorldId = 11}};
    g_saveUserInfo.WorldId = 10;
    for (const int before : {1, 5}) { // 5: the list has become shorter
        g_saveUserInfo.LastLoginIndex = before;
        showLogin();
        EXPECT_EQ(ServerList->currentIndex, 2);
        EXPECT_EQ(ServerList->lastIndex, 2);
        UIManager_UnLoad("ServerList");
    }
}

TEST_F(LoginScreensTest, ThePlayerFindsHisServerAmongMany) {
    Settings.LogicServer.assign(9, {.Id = "100区"});
    showLogin();
    EXPECT_TRUE(game.tap("button_ok"));
    const NodePtr id = game.scene().find("text_server_id"), name = game.scene().find("text_server_name");
    EXPECT_LT(id->worldRect().x + id->worldRect().width, name->worldRect().x);
    EXPECT_TRUE(game.tap("image_choose_server_bg"));
    game.run(0.5);
    const auto list = find<ScrollView>(game.scene().self(), "scrollview_servelist");
    const Rect ninth = list->inner().children().back()->worldRect();
    constexpr double visiblePart = 20;
    EXPECT_GT(ninth.y + ninth.height, list->worldRect().y + visiblePart) << "no sign that the list scrolls";
}

TEST_F(LoginScreensTest, NobodyEntersAServerInMaintenance) {
    Settings.LogicServer[0].Status = "维护";
    showLogin();
    EXPECT_TRUE(game.tap("button_ok"));
    EXPECT_FALSE(game.tap("button_enter_game"));
}

TEST_F(LoginScreensTest, TheBulletinShowsOnceARun) {
    showLogin();
    EXPECT_TRUE(UIManager_IsLoaded("Bulletin"));
    UIManager_Clean(); // as a logout does
    UIManager_Show("Login");
    EXPECT_FALSE(UIManager_IsLoaded("Bulletin"));
}

TEST_F(LoginScreensTest, TheAccountBoxWantsANameAndAPassword) {
    showLogin();
    UIManager_Show("AccountManage");
    const auto write = [&](const char* field, const char* text) {
        EXPECT_TRUE(game.tap(field));
        game.type(text);
    };
    write("text_field_name", "阿禾");
    EXPECT_TRUE(game.tap("button_ok"));
    EXPECT_TRUE(UIManager_LoadLayer("AccountManage")->running());
    write("text_field_password", "1234");
    EXPECT_TRUE(game.tap("button_ok"));
    EXPECT_FALSE(UIManager_LoadLayer("AccountManage")->running());
    EXPECT_EQ(AccountManage->strLoginName + AccountManage->strPassword, "阿禾1234");
}

TEST_F(LoginScreensTest, TheDownloadShowsHowFarItIs) {
    StartScene_ShowLayer("Update");
    const auto bar = find<Image>(game.scene().self(), "image_progress");
    const double full = bar->size().width;
    Update_UpdateProgress(100); // the size of the download is not known yet
    constexpr int mebibyte = 1024 * 1024;
    Update->patchfilesize = 6 * mebibyte;
    Update_UpdateProgress(0);
    Update_UpdateProgress(mebibyte + mebibyte / 2);
    EXPECT_EQ(bar->size().width, full / 4);
    EXPECT_EQ(read("panel_update_bg", "text_currsize"), "1572864/6291456");
    Update_SetShowStatus(Update_download); // begins the next patch
    EXPECT_EQ(bar->size().width, 0);
    const auto unpacking = game.scene().find("panel_server_list_bg")->children(); // the plate and its text
    EXPECT_LT(unpacking[1]->size().width, unpacking[0]->size().width);
}

// The screens before the login fill the whole display without being stretched. So their edges are cut off: on
// a tablet at the sides, on a long phone above and below.
TEST_F(LoginScreensTest, TextsAndButtonsOfTheStartSceneFitOnEveryDisplay) {
    for (const char* screen : {"LogoTW", "Update", "UpdateBox", "ExitBox"}) {
        StartScene_ShowLayer(screen);
        game.run(1);
    }
    constexpr Rect middle{(DesignWidth - 853) / 2, (DesignHeight - 511) / 2, 853, 511};
    for (const NodePtr& layer : game.scene().children())
        layer->visit([&](Node& node) {
            const auto* widget = dynamic_cast<Widget*>(&node);
            if (!dynamic_cast<Label*>(&node) && !(widget && widget->hasHandler())) return;
            const Rect box = node.worldRect();
            EXPECT_TRUE(box.x >= middle.x && box.y >= middle.y &&
                        box.x + box.width <= middle.x + middle.width &&
                        box.y + box.height <= middle.y + middle.height)
                << node.name;
        });
}
