#include "PlayStand.h"

PlayStand::PlayStand(bool leadsNewcomers) : server(leadsNewcomers) {
    Harness::findProjectFiles();
    Log.toConsole = false;
    Nimbus_Start();
}
PlayStand::~PlayStand() {
    Nimbus_End();
    Log.toConsole = true;
}

bool PlayStand::tap(std::string_view name) {
    return waitUntil([&] { return game.tap(name); });
}
bool PlayStand::waitForPlay() {
    return waitUntil([] { return ClientSession_GetStateId() == ConnectStateType_Play; });
}
void PlayStand::restart() {
    Nimbus_Start();
    hasReachedLogin = false;
}
void PlayStand::reachLoginScreen() {
    ASSERT_TRUE(waitUntil([] { return UIManager_IsLoaded("Bulletin"); }));
    ASSERT_TRUE(tap("button_ok"));
    hasReachedLogin = true;
}

Account& PlayStand::login(const std::string& user) {
    if (!hasReachedLogin) reachLoginScreen();
    PlatformManager->account = ChannelService->account = user;
    EXPECT_TRUE(tap("button_enter_game") && waitForPlay());
    game.run(1);
    EXPECT_EQ(UIManager_GetCurrentShowLayer(), "Home");
    Account& account = server.logic.account(user);
    account.of<FoundShop>().chance = 0; // no shop is found by chance, unless the test sets this
    return account;
}
void PlayStand::loseConnection() {
    server.logic.net.stop();
    server.logic.net.listen(server.logicPort);
    game.step();
}
void PlayStand::reconnect() { ASSERT_TRUE(tap("button_conncet") && waitForPlay()); }
void PlayStand::loseReplyTo(const std::function<bool()>& ask) {
    const auto deliver = std::exchange(server.logic.deliver, [](int, const CLgcOBuff&) {});
    ASSERT_TRUE(ask());
    game.run(0.2);
    server.logic.deliver = deliver;
    loseConnection();
    getHero()->lgcRequestNowTime(0);
    reconnect();
}
void PlayStand::sendChanges() {
    for (const Caller& player : server.logic.online()) player.sendChanges();
    game.run(0.1);
}
void PlayStand::sendMessage(const CLgcOBuff& message) {
    server.logic.net.send(server.logic.lastClient, message);
    game.run(0.1);
}

std::string PlayStand::frontScreen() const {
    return UIManager_IsOpen("ExitBox") ? "ExitBox" : UIManager_GetCurrentShowLayer().value_or("");
}
bool PlayStand::waitForScreen(const std::string& screen) {
    const bool opened = waitUntil([&] { return frontScreen() == screen; });
    game.run(openingSeconds);
    return opened;
}
NodePtr PlayStand::widgetInFront(std::string_view name) const {
    return find(UIManager_LoadLayer(frontScreen()), name);
}
bool PlayStand::shown(std::string_view name) const { return widgetInFront(name)->visibleInTree(); }
std::string PlayStand::text(std::string_view name) const {
    const NodePtr node = widgetInFront(name);
    if (const auto number = std::dynamic_pointer_cast<PictureLabel>(node)) return number->text();
    const auto label = std::dynamic_pointer_cast<Label>(node);
    return label ? label->text() : "there is no text " + std::string(name);
}
bool PlayStand::isTextShown(const std::string& text) {
    bool found = false;
    game.scene().visit([&](Node& node) {
        const auto* label = dynamic_cast<Label*>(&node);
        found |= label && label->text() == text;
    });
    return found;
}
void PlayStand::expectRefusal(const char* widget, const std::string& text) {
    EXPECT_TRUE(tap(widget)) << widget;
    game.run(0.6);
    EXPECT_TRUE(isTextShown(text)) << widget << ": " << text << " in " << frontScreen();
    const Rect screen = Director::get().visibleArea();
    game.scene().visit([&](Node& node) {
        const auto* label = dynamic_cast<Label*>(&node);
        if (!label || label->text() != text) return;
        const Rect box = node.worldRect();
        EXPECT_TRUE(box.x >= screen.x && box.x + box.width <= screen.x + screen.width)
            << text << " is cut off";
    });
    game.run(3);
}
std::string PlayStand::question() const {
    std::string text;
    if (const auto words = std::dynamic_pointer_cast<RichText>(widgetInFront("text_info")))
        for (const RichText::Element& part : words->elements()) text += part.text;
    return text;
}

void PlayStand::tapBattle() {
    EXPECT_TRUE(tap("btn_battle"));
    for (int question = 0; question < 2; ++question) {
        game.run(0.5);
        if (frontScreen() == "MsgBox") {
            EXPECT_TRUE(tap("button_ok"));
        }
    }
}
void PlayStand::tapWhatIsReady() {
    for (const char* button : {"btn_next", "img_skill_bg1", "img_skill_bg2", "img_headico_frame1",
                               "img_headico_frame2", "img_headico_frame3", "icon_chest_shine"})
        if (BattleScene->phase == BattleSceneState::Fighting) game.tap(button);
}
bool PlayStand::fightToTheEnd() {
    return play([] {});
}
