// Tests that each screen shows whole figures, and where buttons lead. The first test includes new screens
// automatically.
#include "client/ScreenList.h"
#include "engine/Figure.h"
#include "PlayStand.h"
#include "Samples.h"

struct WaysTest : PlayStand {
    void enter() {
        Account& account = login("full");
        account.items.clear(); // the boxes that offer to sell or to use items would cover other screens
        sendChanges();
    }
    void open(const std::string& screen) {
        giveSample(screen);
        UIManager_Show(screen);
        game.run(2);
    }
    void goHome() {
        while (frontScreen() != "Home") {
            UIManager_Hide(frontScreen());
            game.run(0.5);
        }
    }
};

TEST_F(WaysTest, EveryScreenShowsWholeFigures) {
    enter();
    for (const std::string& name : UINames()) {
        if (!findScreen(name) || name == "NewbieGuide") continue;
        SCOPED_TRACE(name);
        open(name);
        UIManager_LoadLayer(name)->visit([&](Node& node) {
            const auto* figure = dynamic_cast<Figure*>(&node);
            if (!figure || !node.visibleInTree()) return;
            const Rect box = node.parent()->toWorld().bounds(figure->boundingBox());
            const Rect seen = box.intersected(Director::get().visibleArea());
            EXPECT_GT(seen.width * seen.height, 0.9 * box.width * box.height) << node.name << " is cut off";
            EXPECT_GT(box.height, 40) << node.name << " is too small to be recognised";
        });
        goHome();
    }
}

TEST_F(WaysTest, ButtonsOpenTheirScreens) {
    enter();
    const struct {
        const char *screen, *button, *opens;
    } ways[] = {{"Arena", "Button_Store_Exchange", "Shop"},
                {"Arena", "Figure_1", "PlayerInfo"},
                {"Arena", "Image_Bg", "PlayerInfo"},
                {"BattleFail", "btn_data", "BattleData"},
                {"CorpsHall", "button_activity", "ActiveIllustration"},
                {"CorpsHall", "button_act", "MemberDetail"},
                {"HeroList", "img_skill", "HeroUI"},
                {"ProtectXianMain", "btn_shop", "Shop"},
                {"SingleCharge", "button_charge", "VipTop"},
                {"Rank", "Panel_Head", "PlayerInfo"},
                {"ChatGang", "Button_world", "ChatWorld"}};
    for (const auto& [screen, button, opens] : ways) {
        SCOPED_TRACE(std::string(screen) + " " + button);
        open(screen);
        EXPECT_TRUE(tap(button));
        EXPECT_TRUE(waitForScreen(opens)) << frontScreen();
        goHome();
    }
}
