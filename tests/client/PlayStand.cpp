#include "PlayStand.h"
#include "game/Scp/Scp.h"
#include "server/Equip.h"
#include "ui/CellParts.h"

PlayStand::PlayStand(bool leadsNewcomers) : server(leadsNewcomers) {
    Harness::findProjectFiles();
    Log.toConsole = false;
    server.logic.net.onMessage = [this, handle = server.logic.net.onMessage](int client, int id,
                                                                             CLgcIBuff& reader) {
        expectChangesSent([&] { handle(client, id, reader); });
    };
    Nimbus_Start();
}
PlayStand::~PlayStand() {
    Nimbus_End();
    Log.toConsole = true;
}

// If a request changes what the player owns, the server must tell the client before it handles the next one.
void PlayStand::expectChangesSent(const std::function<void()>& request) {
    const auto players = server.logic.online();
    if (players.size() != 1) return request(); // the player is still logging in
    const Account before = players[0].account, &after = players[0].account;
    request();
    if (after.attrs == before.attrs && after.items == before.items && after.heroes == before.heroes) return;
    std::string unsent; // ids of messages
    const auto deliver = std::exchange(server.logic.deliver, [&](int, const CLgcOBuff& message) {
        unsent += std::to_string(message.id()) + " ";
    });
    players[0].sendChanges();
    server.logic.deliver = deliver;
    EXPECT_EQ(unsent, "") << "a request has changed the account, but didn't call sendChanges()";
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
    EXPECT_FALSE(UIManager_IsLoaded("Loading")) << "the busy overlay still covers " << screen;
    return opened;
}
NodePtr PlayStand::widgetInFront(std::string_view name) const {
    const NodePtr widget = uiOrNull(UIManager_LoadLayer(frontScreen()), name);
    return widget ? widget : std::make_shared<Node>(); // another screen is in front, such as the busy overlay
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

int PlayStand::thingsOwned(const Account& account) {
    auto all = static_cast<int>(account.of<Equipment>().pieces.size());
    for (const CfgRow& row : GetCfg(cfg_leechdom)->rows()) all += account.count(row.getInt("Id"));
    return all;
}
int PlayStand::numberIn(const NodePtr& cell, const char* name) {
    const auto label = find<Label>(cell, name);
    return label->visible() ? std::atoi(label->text().c_str()) : 0;
}
int PlayStand::thingsShown(const NodePtr& root, std::string_view cell) {
    int all = 0;
    root->visit([&](Node& node) {
        if (node.name != cell || !node.visibleInTree()) return;
        const auto count = std::dynamic_pointer_cast<Label>(CellParts::of(node.self()).count);
        all += count && count->visible() ? std::atoi(count->text().c_str()) : 1;
    });
    return all;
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
