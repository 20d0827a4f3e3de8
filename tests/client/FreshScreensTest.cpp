// Tests that screens that stay open don't show outdated data. Opens each screen of the game, with a local
// server. Then the connection breaks and comes back, the device sleeps, or a new day begins. After that the
// screen must look as it does when the player logs in again and opens it anew. New screens are included
// automatically. Screens that show what their caller passes to them get the same sample data as in
// tools/shot, the program that saves pictures of screens.
#include "client/ScreenList.h"
#include "client/Session/ThirdPartSDK.h"
#include "core/Clock.h"
#include "game/Stage.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "PlayStand.h"
#include "Samples.h"
#include "ScreenLook.h"
#include "server/Arena.h"
#include "server/Barrier.h"
#include "server/Boss.h"
#include "server/Treasure.h"
#include "server/Trial.h"
#include <set>

namespace {
constexpr std::int64_t hour = 3600, day = 24 * hour;

// Not tested: screens that open before the login, screens that are open only for moments, and LevelUp, which
// keeps showing the player's values from the moment when it opened, as it should.
const std::set<std::string, std::less<>> notTested = {
    "AccountManage", "Bulletin",     "Login",   "ServerList",  "Loading",
    "Wait",          "NetException", "ExitBox", "NewbieGuide", "LevelUp"};

// These screens show data of the current day, but update it only when they are shown again. So the test
// doesn't check what they show after midnight.
const std::set<std::string, std::less<>> keepsItsDay = {"MailMain", "VirtrialMain", "VirtrialOne",
                                                        "VirtrialPlan"};

std::string onlyIn(const Look& one, const Look& other) {
    std::string lines;
    for (const std::string& line : one)
        if (one.count(line) != other.count(line)) lines += "    " + line + "\n";
    return lines;
}

struct FreshScreens : PlayStand, testing::WithParamInterface<const char*> {
    const char* const user = GetParam();
    // While this is false, giveSample() may change the account on the server, so that a screen has something
    // to show. Later changes would make the open screen look outdated.
    bool isAccountReady = false;

    FreshScreens() {
        askRealServer = [this](int request, const std::function<void(Caller&)>& before) {
            for (Caller& caller : server.logic.online())
                if (before && !isAccountReady) before(caller), caller.sendChanges();
            if (request) Net_Send(LgcOBuff_New(request));
            game.run(0.1);
        };
    }
    ~FreshScreens() override { askRealServer = nullptr; }

    std::int64_t now() const { return server.logic.clock(); }
    void letPass(int seconds) {
        constexpr double longestFrame = 0.25; // seconds; animations ignore the rest of a longer frame
        for (double left = seconds; left > 0; left -= longestFrame) game.step(longestFrame);
    }

    // Resets the account and uses up everything that a new day restores.
    void beginDay() {
        Account& account = server.logic.account(user) = createAccount(user);
        for (auto& [id, stage] : account.of<Stages>().records)
            stage.attemptsUsed = findStage(id)->BarrierDayNum;
        account.of<Trials>().attemptsUsed = {1, 1, 1};
        account.of<BossTries>().attemptsUsed = 1;
        auto& island = account.of<Islands>().islands[1];
        island.type = 2;
        island.startTime = now() - hour;
    }
    void loginAndOpen(const std::string& name) {
        if (ClientSession_GetStateId() == ConnectStateType_Play) ThirdPartSDK_Logout();
        game.step();
        ASSERT_TRUE(tap("button_enter_game") && waitForPlay());
        giveSample(name);
        if (const auto enter = findScreen(name)->enter) enter();
        letPass(1);
        // enter() may have opened another screen: that of VirtrialAll opens VirtrialOne on most days.
        if (!isShown(name)) UIManager_Show(name);
        letPass(9);
        ASSERT_TRUE(isShown(name));
    }
    static bool isShown(const std::string& name) {
        return UIManager_IsLoaded(name) && UIManager_LoadLayer(name)->running();
    }
    static Look look(const std::string& name) {
        return isShown(name) ? lookOf(*UIManager_LoadLayer(name)) : Look();
    }
    // Compares what the open screen shows with what it shows after a new login. Returns the outdated lines of
    // the description (see Look) and the lines that should replace them, or an empty text if nothing is
    // outdated.
    std::string findOutdated(const std::string& name) {
        const Look before = look(name);
        const std::int64_t at = now();
        // Sets the clock back by the 12 s that the login and the opening of the screen may take, so that
        // `before` and `reopened` describe the screen at the same time of day.
        game.setWallClock(at - 12);
        loginAndOpen(name);
        while (now() < at) game.step(0.25);
        const Look reopened = look(name);
        return before == reopened ? ""
                                  : onlyIn(before, reopened) + "in place of\n" + onlyIn(reopened, before);
    }
};
} // namespace

TEST_P(FreshScreens, StayUpToDateAfterAReconnectASleepAndANewDay) {
    reachLoginScreen();
    PlatformManager->account = user;
    const std::int64_t today = startOfDay(now()) + day;
    constexpr std::pair<const char*, std::int64_t> events[] = {{"a broken connection", 0},
                                                               {"ten hours of sleep", 18 * hour},
                                                               {"midnight", day - 2},
                                                               {"five o'clock", day + 5 * hour - 2}};
    for (const std::string& name : UINames()) {
        if (!findScreen(name) || notTested.contains(name)) continue;
        SCOPED_TRACE(name);
        game.setWallClock(today + 8 * hour);
        isAccountReady = false;
        beginDay();
        loginAndOpen(name);
        isAccountReady = true;
        for (const auto& [what, time] : events) {
            if (time >= day - 2 && keepsItsDay.contains(name)) continue;
            if (time == 0)
                letPass(5), loseConnection(), getHero()->lgcRequestNowTime(0), reconnect();
            else
                game.setWallClock(today + time);
            letPass(15);
            const std::string found = findOutdated(name);
            EXPECT_TRUE(found.empty()) << "After " << what << " it shows\n" << found;
        }
    }
}
// Runs the test for two accounts: one that has something to show on every screen, and a new one, because only
// there red dots appear and disappear.
INSTANTIATE_TEST_SUITE_P(Of, FreshScreens, testing::Values("full", "new"),
                         [](const auto& test) { return std::string(test.param); });
