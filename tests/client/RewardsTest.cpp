// Collects rewards like a player: for signing in, for payments, for the first days in the game and for
// reaching new levels (the "growth fund"). Also tries what the server must refuse.
#include "client/Activity/Growth.h"
#include "client/Home/Places.h"
#include "client/Session/ThirdPartSDK.h"
#include "client/SignIn/SignIn.h"
#include "core/Files.h"
#include "core/Text.h"
#include "game/Goods.h"
#include "player/EntityClient.h"
#include "player/FishGiftPart.h"
#include "player/GrowthPart.h"
#include "player/PayPart.h"
#include "player/PeopleGift.h"
#include "player/SignPart.h"
#include "player/SingleChargePart.h"
#include "player/VipPart.h"
#include "PlayStand.h"
#include "server/Activity.h"
#include "server/Charge.h"
#include "server/Quest.h"
#include "server/SignIn.h"
#include "ui/Global.h"
#include <fstream>
#include <sstream>

struct RewardsTest : PlayStand {
    // Uses a fake app store, which accepts every login and payment.
    RewardsTest() { ThirdPartSDK_Init(Platform_USECHANNELSDK); }

    bool tapIn(const std::string& row, const std::string& widget) {
        return waitUntil([&] { return game.tap(*find(widgetInFront(row), widget)); });
    }
    bool answer(const std::string& box, const std::string& button = "button_ok") {
        return waitForScreen(box) && tap(button) && waitUntil([&] { return frontScreen() != box; });
    }
    void expectFloat(const std::string& text) {
        EXPECT_TRUE(waitUntil([&] { return isTextShown(text); })) << text;
        game.run(3);
    }
    void go(Place place, const std::string& screen) {
        Places_Go(place);
        ASSERT_TRUE(waitForScreen(screen)) << frontScreen();
    }
    void leave(const std::string& button = "button_back") {
        ASSERT_TRUE(tap(button));
        ASSERT_TRUE(waitForScreen("Home")) << frontScreen();
    }
    // Expects the client's money and VIP level to equal the server's.
    void expectAgreement(const Account& account) {
        game.run(0.2);
        EXPECT_EQ(getHero()->getDiamonds(), account.count(GoodsId_Diamond));
        EXPECT_EQ(getHero()->getInt(Player_God_Gold), account.count(GoodsId_Gold));
        EXPECT_EQ(getHero()->getInt(Player_God_VipLevel), account.attr(Player_God_VipLevel));
    }
};

// Patches the table of sign-ins: from VIP 4 on, the reward of 5 November doubles.
static void patchSignIn() {
    std::string table(Files_Read("Script/Scp/cfg_signreward.csv").bytes);
    const auto row = table.find("\n5,"), end = table.find("0,0", table.find("2531", row));
    ASSERT_NE(end, std::string::npos);
    table.replace(end, 3, "4,1");
    const std::filesystem::path folder = tempPath() + "/Nimbus/ResourcesEncode/Script/Scp";
    std::filesystem::create_directories(folder);
    std::ofstream(folder / "cfg_signreward.csv") << table;
    Files_Patched();
}

TEST_F(RewardsTest, SignInRechargeAndTheirGiftsWork) {
    patchSignIn();
    Account& account = login("1001");
    const int souls = account.count(1025);
    EXPECT_TRUE(shown("Image_signTip"));
    ASSERT_TRUE(tap("Button_sign"));
    ASSERT_TRUE(waitForScreen("SignIn"));
    EXPECT_FALSE(game.tap("Button_gain")) << "the player has signed in on four days, but needs five";
    ASSERT_TRUE(tap("Panel_day6"));
    game.run(0.3);
    EXPECT_EQ(frontScreen(), "SignIn") << "no day can be skipped";
    const int promised = thingsShown(widgetInFront("Panel_day5"), "Panel_icon");
    ASSERT_TRUE(tap("Panel_day5"));
    ASSERT_TRUE(answer("SignInSuccess", "Button_ok"));
    EXPECT_EQ(account.count(1025), souls + promised);
    ASSERT_TRUE(tap("Panel_day5"));
    ASSERT_TRUE(waitForScreen("MsgBox"));
    EXPECT_EQ(question(), "VIP4以上签到可得2倍奖励，要去看看吗？");
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(waitForScreen("VipTop"));
    EXPECT_EQ(text("text_progress"), "680/1000");

    ASSERT_TRUE(game.tap(*find(UIManager_LoadLayer("ChargeMain"), "panel_product1")));
    ASSERT_TRUE(waitForScreen("MsgBox"));
    EXPECT_EQ(question(), "月卡生效了！获得250钻石，另送50钻石");
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(waitForScreen("VipTop"));
    EXPECT_FALSE(waitUntil([&] { return isTextShown("该功能暂未开放！"); }))
        << "the payment must not be refused";
    const int diamonds = account.count(GoodsId_Diamond);
    ASSERT_TRUE(tap("panel_product1"));
    expectFloat("月卡今日奖励：240钻石");
    EXPECT_EQ(account.count(GoodsId_Diamond), diamonds + 240);
    EXPECT_EQ(account.of<Quests>().done[QuestDeed_MonthCard], 1);
    EXPECT_FALSE(game.tap("panel_product1")) << "today's reward was already collected";
    const auto monthCardSays = [] {
        return find<Button>(find(UIManager_LoadLayer("ChargeMain"), "panel_product1"), "button_price")
            ->text();
    };
    EXPECT_EQ(monthCardSays(), "明天再来");
    for (const int days : {1, 30}) {
        account.of<Payments>().cardDays = days;
        sendChanges();
        EXPECT_EQ(monthCardSays(), days == 1 ? "今天到期" : "明天再来");
    }
    const auto doubles = [] {
        return find(find(UIManager_LoadLayer("ChargeMain"), "panel_product3"), "panel_first")->visible();
    };
    EXPECT_TRUE(doubles()) << "the first purchase brings more";
    ASSERT_TRUE(tap("panel_product3"));
    ASSERT_TRUE(waitForScreen("MsgBox"));
    EXPECT_EQ(question(), "充值成功！获得300钻石，另送600钻石");
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(waitForScreen("VipTop"));
    EXPECT_EQ(text("text_progress"), "1230/2000");
    EXPECT_FALSE(doubles());
    expectAgreement(account);
    ASSERT_TRUE(tap("button_way"));
    game.run(0.5);
    EXPECT_TRUE(UIManager_IsLoaded("VipMain"));
    for (int page = 1; page <= 12; ++page) EXPECT_TRUE(tap("button_right")), game.run(0.5);
    EXPECT_FALSE(game.tap("button_right"));
    ASSERT_TRUE(tap("button_way"));
    game.run(0.5);
    ASSERT_TRUE(tap("button_back"));

    ASSERT_TRUE(waitForScreen("SignIn")) << frontScreen();
    ASSERT_TRUE(tap("Panel_day5"));
    ASSERT_TRUE(answer("OnlyVipReward", "Button_ok"));
    EXPECT_EQ(account.count(1025), souls + 10);
    ASSERT_TRUE(tap("Button_gain"));
    ASSERT_TRUE(answer("AccumuReward", "Button_ok"));
    EXPECT_EQ(account.of<SignIns>().tier, 2);
    EXPECT_EQ(text("Text_needSign"), "/10");
    leave("Button_close");
    EXPECT_FALSE(shown("Image_signTip"));

    EXPECT_TRUE(shown("Image_firstchargeTip"));
    ASSERT_TRUE(tap("Button_firstcharge"));
    ASSERT_TRUE(waitForScreen("FirstCharge"));
    ASSERT_TRUE(tap("button_take"));
    ASSERT_TRUE(answer("MsgBoxEx"));
    EXPECT_FALSE(isTextShown("没有领到，请稍后再试"));
    EXPECT_EQ(account.of<Payments>().giftState, 2);
    leave();
    EXPECT_FALSE(shown("Image_firstchargeTip"));
    expectAgreement(account);
    ASSERT_TRUE(tap("Button_firstcharge"));
    ASSERT_TRUE(waitForScreen("VipTop")) << "after the gift the button opens the recharge screen";

    ThirdPartSDK_Logout(); // after the next login, the client must show the same data
    game.run(1);
    login("1001");
    expectAgreement(account);
    const PayPart& pay = *getHero()->getPayPart();
    EXPECT_EQ(pay.getFirstPayGiftState(), FirstPayGift_Taken);
    EXPECT_EQ(pay.getMonthCardEndTime(), 30);
    EXPECT_FALSE(pay.canCollectMonthCard());
    EXPECT_FALSE(shown("Image_signTip"));
    ASSERT_TRUE(tap("Button_sign"));
    ASSERT_TRUE(waitForScreen("SignIn"));
    EXPECT_TRUE(find(widgetInFront("Panel_day5"), "Image_cover")->visible());
    EXPECT_EQ(text("Text_needSign"), "/10");
}

TEST_F(RewardsTest, APrizeIsShownOnlyIfTheServerHasGivenIt) {
    Account& account = login("1001");
    ASSERT_TRUE(tap("Button_sign"));
    ASSERT_TRUE(waitForScreen("SignIn"));
    loseConnection();
    ASSERT_TRUE(tap("Panel_day5"));
    reconnect();
    game.run(1);
    EXPECT_EQ(frontScreen(), "SignIn") << "the request was lost, so there is no reward";
    EXPECT_EQ(account.of<SignIns>().days, 4);
    std::vector<CLgcOBuff> late; // the new sign-ins may come after the reply
    const auto deliver = server.logic.deliver;
    server.logic.deliver = [&](int client, const CLgcOBuff& message) {
        message.id() == MsgId_Sign_UpdateToClient ? late.push_back(message) : deliver(client, message);
    };
    ASSERT_TRUE(tap("Panel_day5") && waitForScreen("SignInSuccess"));
    EXPECT_TRUE(find(find(UIManager_LoadLayer("SignIn"), "Panel_day5"), "Image_checked")->visible());
    server.logic.deliver = deliver;
    for (const CLgcOBuff& message : late) sendMessage(message);
    ASSERT_TRUE(answer("SignInSuccess", "Button_ok"));
    EXPECT_EQ(account.of<SignIns>().days, 5);
    EXPECT_TRUE(find(widgetInFront("Panel_day5"), "Image_checked")->visible());
}

TEST_F(RewardsTest, TheOpenCalendarFollowsTheDate) {
    Account& account = login("1001");
    go(Place::SignIn, "SignIn");
    const auto isNext = [&](const char* cell) { return find(widgetInFront(cell), "Image_bravo")->visible(); };
    const auto pass = [&](int days) {
        game.setWallClock(server.logic.clock() + days * 86400);
        game.run(2.5);
    };
    ASSERT_TRUE(tap("Panel_day5") && answer("SignInSuccess", "Button_ok"));
    EXPECT_FALSE(isNext("Panel_day6"));
    constexpr int nobody = -1; // the server reports a new day
    sendMessage(
        LgcOBuff_New(MsgId_Lgc_Entity_NowTime).outputShort(nobody).outputUInt(server.logic.clock() + 86400));
    EXPECT_TRUE(isNext("Panel_day6"));
    pass(1);
    ASSERT_TRUE(tap("Panel_day6") && answer("SignInSuccess", "Button_ok"));
    EXPECT_EQ(account.of<SignIns>().days, 6);
    const auto view = std::dynamic_pointer_cast<ScrollView>(widgetInFront("ScrollView_daySign"));
    view->jumpToBottom();
    pass(1);
    EXPECT_EQ(view->innerOffset().y, 0) << "the calendar stays scrolled";
    pass(15); // from 16 November to 1 December
    EXPECT_TRUE(isNext("Panel_day1"));
    EXPECT_EQ(find<Image>(widgetInFront("SignIn"), "Image_month")->picture()->name,
              "SignIn/text_attendance_12");
}

TEST_F(RewardsTest, NobodyHasSignedInInAMonthWithoutGifts) {
    game.setWallClock(1'705'000'000); // in January
    login("1001");
    go(Place::SignIn, "SignIn");
    EXPECT_TRUE(shown("Text_calm"));
    EXPECT_EQ(find<Label>(widgetInFront("Panel_accumuInfoPanel"), "Text_num")->text(), "0");
    EXPECT_FALSE(find(widgetInFront("Panel_day1"), "Image_checked")->visible());
}

TEST_F(RewardsTest, TheLineInAMonthWithoutGiftsCoversNoNumber) {
    game.setWallClock(1'705'000'000); // in January
    login("new");
    go(Place::SignIn, "SignIn");
    const Rect line = widgetInFront("Text_calm")->worldRect();
    for (int day = 1; day <= 20; ++day) {
        const Rect number = find(widgetInFront("Panel_day" + std::to_string(day)), "Text_day")->worldRect();
        EXPECT_TRUE(number.y >= line.y + line.height || number.y + number.height <= line.y) << day;
    }
}

TEST_F(RewardsTest, TheCalendarOpensWithTheNextGiftInView) {
    login("1001");
    const auto showsNextOf = [&](int signedDays) {
        getHero()->getSignPart()->updateData(
            {.mSignRecord = std::string(signedDays, '1'), .mAccumulateGainRecord = 1});
        go(Place::SignIn, "SignIn");
        const NodePtr gift = widgetInFront("SignIn")->find("Panel_day" + std::to_string(signedDays + 1));
        const double height = gift ? gift->worldRect().height : 0;
        const Rect view = widgetInFront("ScrollView_daySign")->worldRect();
        const bool isInView = gift && gift->worldRect().intersected(view).height > 0.9 * height;
        leave("Button_close");
        return isInView;
    };
    EXPECT_TRUE(showsNextOf(26));
    EXPECT_TRUE(showsNextOf(4)) << "the calendar is still scrolled down";
}

TEST_F(RewardsTest, AReconnectInANewMonthScrollsTheCalendarToItsFirstGift) {
    login("1001");
    getHero()->getSignPart()->updateData({.mSignRecord = std::string(26, '1'), .mAccumulateGainRecord = 1});
    loseConnection();
    game.setWallClock(server.logic.clock() + 20 * 86400); // December
    go(Place::SignIn, "SignIn");
    const auto view = std::dynamic_pointer_cast<ScrollView>(widgetInFront("ScrollView_daySign"));
    const double top = view->size().height - view->innerSize().height;
    EXPECT_GT(view->innerOffset().y, top) << "the client still knows only the sign-ins of November";
    ASSERT_TRUE(tap("Panel_day27"));
    reconnect();
    EXPECT_TRUE(find(widgetInFront("Panel_day1"), "Image_bravo")->visible());
    EXPECT_EQ(view->innerOffset().y, top);
}

// In Berlin the clocks jump from 2:00 to 3:00 on 28 March 2027.
struct ClockChangeTest : RewardsTest {
    ClockChangeTest() { useZone("CET-1CEST,M3.5.0,M10.5.0/3"); }
    ~ClockChangeTest() override { useZone("UTC"); }
    static void useZone(const char* zone) {
        setenv("TZ", zone, 1);
        tzset();
    }
};

TEST_F(ClockChangeTest, PromisedHoursAndDatesAreThoseOfTheClock) {
    constexpr std::int64_t noon = 1806228000; // on 28 March
    game.setWallClock(noon - 16 * 3600);
    Account& account = login("1001");
    account.items.erase(2001); // the shop would first ask whether to sell these purses
    sendChanges();
    go(Place::Activities, "FishGift");
    ASSERT_TRUE(tap("entry_SingleCharge") && waitForScreen("SingleCharge"));
    EXPECT_EQ(text("text_end"), "活动到2027年3月31日结束") << "27 March is the third of seven days";
    leave();
    game.setWallClock(noon - 60);
    go(Place::Shops, "Shop");
    const auto& shelf = account.of<Shops>().shelves[ShopType_Hacker];
    const auto morningGoods = shelf.goods;
    const auto isSoupReady = [&] { return account.of<Quests>().done[QuestDeed_Noon] == 1; };
    EXPECT_EQ(text("text_refresh"), "下次上新：12点");
    EXPECT_FALSE(isSoupReady());
    game.run(62);
    EXPECT_EQ(text("text_refresh"), "下次上新：18点");
    EXPECT_NE(shelf.goods, morningGoods);
    EXPECT_TRUE(isSoupReady());
}

TEST_F(RewardsTest, AReconnectLeavesTheActivityOpen) {
    login("1002");
    ASSERT_TRUE(tap("Button_wonderfulactivity") && waitForScreen("FishGift"));
    ASSERT_TRUE(tap("entry_SingleCharge") && waitForScreen("SingleCharge"));
    loseConnection();
    getHero()->lgcRequestNowTime(0);
    reconnect();
    game.run(1);
    EXPECT_EQ(frontScreen(), "SingleCharge");
}

TEST_F(RewardsTest, AReconnectKeepsTheCalendarFilledThoughTheRechargeScreenIsLoaded) {
    login("1001");
    UIManager_LoadLayer("ChargeMain");
    go(Place::SignIn, "SignIn");
    const std::string signs = text("Text_signed");
    loseConnection();
    getHero()->lgcRequestNowTime(0);
    reconnect();
    game.run(0.5);
    EXPECT_EQ(text("Text_signed"), signs);
}

TEST_F(RewardsTest, TheGrowthFundPaysItsLastGift) {
    Account& account = login("full");
    account.of<Activities>().takenFundGifts = 0xFF; // all gifts but the last are taken
    sendChanges();
    UIManager_Show("Growth");
    ASSERT_TRUE(waitForScreen("Growth") && tapIn("panel_tier109", "button_take"));
    expectFloat("领到2000钻石");
    EXPECT_EQ(account.of<Activities>().takenFundGifts, 0x1FF);
}

TEST_F(RewardsTest, ActivityGiftsAreGivenOrRefused) {
    Account& account = login("1001");
    EXPECT_TRUE(shown("Image_wonderfulactivityTip"));
    go(Place::Activities, "FishGift");
    ASSERT_TRUE(tapIn("panel_day2", "button_take"));
    ASSERT_TRUE(answer("MsgBoxEx"));
    EXPECT_EQ(account.of<Activities>().dayGifts, "221000");
    EXPECT_FALSE(find(widgetInFront("panel_day2"), "button_take")->visible());

    const auto open = [&](const std::string& panel) { return tap("entry_" + panel) && waitForScreen(panel); };
    ASSERT_TRUE(open("SingleCharge"));
    ASSERT_TRUE(tapIn("panel_gift9", "button_take"));
    ASSERT_TRUE(answer("MsgBoxEx"));
    EXPECT_EQ(account.of<Activities>().chargeGifts, "002");

    ASSERT_TRUE(open("Growth"));
    account.attrs[Player_God_VipLevel] = 1; // the client still shows VIP 3
    ASSERT_TRUE(tap("button_buy"));
    expectFloat("达到VIP2就能购买成长基金");
    sendChanges();
    ASSERT_TRUE(tap("button_buy"));
    ASSERT_TRUE(waitForScreen("MsgBox")) << "the client knows the new VIP level";
    EXPECT_EQ(question(), "达到VIP2就能购买成长基金");
    ASSERT_TRUE(answer("MsgBox", "button_cancel"));
    account.attrs[Player_God_VipLevel] = 2;
    sendChanges();
    const int bound = account.attrs[Player_God_BindMoney], money = account.attrs[Player_God_Money];
    account.attrs[Player_God_BindMoney] = account.attrs[Player_God_Money] = 0;
    ASSERT_TRUE(tap("button_buy"));
    expectFloat("钻石不足，先补充一些吧");
    sendChanges();
    ASSERT_TRUE(tap("button_buy"));
    ASSERT_TRUE(waitForScreen("MsgBox"));
    EXPECT_EQ(question(), "钻石不足，暂时买不了成长基金");
    ASSERT_TRUE(answer("MsgBox", "button_cancel"));
    account.attrs[Player_God_BindMoney] = bound, account.attrs[Player_God_Money] = money;
    account.of<Activities>().takenGiftsForAll = 3; // the two gifts that 49 buyers have unlocked
    sendChanges();
    ASSERT_TRUE(tap("button_buy"));
    expectFloat("成长基金已生效，升级就有钻石领！");
    EXPECT_TRUE(shown("image_waits")) << "the fiftieth buyer unlocks another gift for all players";
    EXPECT_EQ(account.count(GoodsId_Diamond), bound + money - 1000);
    EXPECT_FALSE(shown("button_buy"));
    getHero()->getGrowthPart()->receiveBuyGrowth();
    expectFloat("你已经有成长基金了");

    for (const int tier : {101, 102}) {
        ASSERT_TRUE(tapIn("panel_tier" + std::to_string(tier), "button_take"));
        expectFloat("领到" + std::to_string(GetEntry(cfg_giftreward, tier)->getInt("GainDiamond")) + "钻石");
    }
    account.of<Activities>().takenFundGifts |= 4;
    ASSERT_TRUE(tapIn("panel_tier103", "button_take"));
    expectFloat("没有领到，请稍后再试");
    EXPECT_EQ(frontScreen(), "Growth");
    EXPECT_EQ(account.of<Activities>().takenFundGifts, 7);
    ASSERT_TRUE(tap("button_people"));
    game.run(0.3);
    EXPECT_EQ(text("text_buyers"), "50");
    ASSERT_TRUE(tapIn("panel_tier123", "button_take"))
        << "this gift opens when fifty players have bought the fund";
    ASSERT_TRUE(answer("MsgBoxEx"));
    EXPECT_EQ(account.of<Activities>().takenGiftsForAll, 7);
    expectAgreement(account);
    ASSERT_TRUE(tap("button_back"));
    ASSERT_TRUE(waitForScreen("Home")) << frontScreen();

    ThirdPartSDK_Logout();
    game.run(1);
    login("new");
    EXPECT_EQ(getHero()->getGrowthPart()->getBuyState(), 0);
    EXPECT_EQ(getHero()->getPayPart()->getFirstPayGiftState(), FirstPayGift_NothingPaid);
    go(Place::Activities, "FishGift");
    ASSERT_TRUE(tapIn("panel_day1", "button_take"));
    ASSERT_TRUE(answer("MsgBoxEx"));
    ASSERT_TRUE(tap("button_back"));
    ASSERT_TRUE(waitForScreen("Home"));
    EXPECT_FALSE(shown("Image_wonderfulactivityTip"))
        << "the home screen shows no red dot for gifts of the fund";
}

TEST_F(RewardsTest, TheSignInsDotFollowsTheCalendar) {
    login("1001");
    constexpr std::int64_t day = 24 * 3600, november = 1'700'000'000, january = november + 60 * day;
    constexpr int noTier = 7;
    const struct {
        const char *what, *days;
        std::int64_t now, last;
        int count, tier;
        bool lit;
    } cases[] = {{"another day", "1111", november, november - day, 4, 1, true},
                 {"signed today", "1111", november, november, 4, 1, false},
                 {"the reward for loyalty", "11111", november, november, 5, 1, true},
                 {"all of those were taken", "1111", november, november - day, 80, noTier, false},
                 {"a month without gifts", "1111", january, january - day, 4, 1, false}};
    for (const auto& it : cases) {
        sendMessage(CLgcOBuff()
                        .outputMsgHead(MsgId_Sign_UpdateToClient)
                        .outputByte(it.count)
                        .outputUInt(it.last)
                        .outputString(it.days)
                        .outputString("")
                        .outputByte(it.tier)
                        .outputUInt(it.now));
        EXPECT_EQ(shown("Image_signTip"), it.lit) << it.what;
    }
}

TEST_F(RewardsTest, AnExpiredActivityClosesAndALateReplyOpensNothing) {
    Account& account = login("1001");
    account.of<Activities>().chargeDay = 7;
    sendChanges();
    go(Place::Activities, "FishGift");
    ASSERT_TRUE(tap("entry_SingleCharge") && waitForScreen("SingleCharge"));
    account.of<Activities>().chargeDay = 8;
    sendChanges();
    EXPECT_TRUE(waitForScreen("FishGift"));

    ASSERT_TRUE(tap("entry_Growth") && waitForScreen("Growth"));
    const auto answers = std::exchange(server.logic.net.onMessage, [](int, int, CLgcIBuff&) {});
    ASSERT_TRUE(tap("button_buy"));
    ASSERT_TRUE(tap("button_back") && waitForScreen("Home"));
    server.logic.net.onMessage = answers;
    sendMessage(LgcOBuff_New(MsgId_Lgc_RequestBuyGrowth).outputByte(3));
    EXPECT_EQ(frontScreen(), "Home") << "a late reply opens no screen";
    go(Place::Activities, "FishGift");
}

TEST_F(RewardsTest, ListsKeepTheirScrollPositionAndMarkTheirEnds) {
    Account& account = login("1001");
    account.of<Activities>().dayGifts = "111111";
    sendChanges();
    go(Place::Activities, "FishGift");
    const auto days = std::dynamic_pointer_cast<ListView>(widgetInFront("list_days"));
    days->jumpToBottom();
    ASSERT_TRUE(tapIn("panel_day5", "button_take"));
    ASSERT_TRUE(answer("MsgBoxEx"));
    EXPECT_EQ(days->innerOffset().y, 0);
    leave();

    for (const bool again : {false, true}) {
        Places_Go(Place::Recharge);
        game.run(1);
        const NodePtr shelf = UIManager_LoadLayer("ChargeMain");
        EXPECT_TRUE(find(shelf, "image_leftEnd")->visible()) << again;
        EXPECT_FALSE(find(shelf, "image_rightEnd")->visible()) << again;
        for (const auto& [width, height] : {std::pair{1560, 480}, {1136, 640}}) {
            Director::get().setScreenSize(width, height); // in the wide window, all products are visible
            game.step();
            EXPECT_EQ(find(shelf, "image_leftEnd")->visible(), height == 640);
        }
        for (int i = 0; i < 3; ++i) game.drag({900, 400}, {300, 400}), game.run(2);
        EXPECT_TRUE(find(shelf, "image_rightEnd")->visible());
        UIManager_Hide("ChargeMain");
        ASSERT_TRUE(waitForScreen("Home"));
    }
}

TEST_F(RewardsTest, RepliesThatComeTwiceOrLateChangeNothing) {
    login("1001");
    go(Place::Activities, "FishGift");
    getHero()->getGrowthPart()->updateGrowthState(2, 1);
    ASSERT_TRUE(tap("button_back"));
    ASSERT_TRUE(waitForScreen("Home"));
    // Replies to requests that the client has not sent.
    sendMessage(LgcOBuff_New(MsgId_Lgc_RequestGetReward).outputByte(103));
    sendMessage(LgcOBuff_New(MsgId_Lgc_PeopleGift_RequestGetGit).outputByte(121));
    sendMessage(LgcOBuff_New(MsgId_ServerStartGift_Get).outputByte(1).outputInt(77));
    sendMessage(
        LgcOBuff_New(MsgId_Lgc_SingleCharge_AcceptReward).outputUInt(99).outputUInt(9).outputString("12"));
    sendMessage(CLgcOBuff().outputMsgHead(MsId_Growth_UpdateToClient).outputUInt(512).outputByte(1));
    sendMessage(CLgcOBuff().outputMsgHead(MsgId_PayInfo_UpdateToClient).outputInt(2)); // cut short
    EXPECT_EQ(frontScreen(), "Home");
    EXPECT_EQ(getHero()->getGrowthPart()->getGrowthState(2), 1);
    EXPECT_EQ(getHero()->getGrowthPart()->getBuyState(), 0);
    EXPECT_EQ(getHero()->getPayPart()->getFirstPayGiftState(), FirstPayGift_Ready);
    EXPECT_EQ(getHero()->getSingleChargePart()->getStateTable(), (std::vector{1, 2}));
}

// --- Messages that are cut, wrong or late

struct RewardMessagesTest : RewardsTest {
    // Returns, as text, all client data that a message about rewards could change.
    static std::string state() {
        const Player& player = *getHero();
        std::ostringstream out;
        const PayPart& pay = *player.getPayPart();
        out << pay.getFirstPayGiftState() << ' ' << pay.getMonthCardEndTime() << ' '
            << pay.getMonthCardGetState();
        for (const auto& [product, bought] : pay.getFirstPayState()) out << ' ' << product << ':' << bought;
        const SignPart& sign = *player.getSignPart();
        out << "\nsign " << sign->mAccumulateNum << ' ' << sign->mSignTime << ' ' << sign->mSignRecord << ' '
            << sign->mGainVipRecord << ' ' << sign->mAccumulateGainRecord << ' ' << Global.nowTime()
            << "\ndays";
        for (const int day : player.getFishGiftPart()->getFishGiftState()) out << ' ' << day;
        out << "\nfund " << player.getGrowthPart()->getBuyState() << ' '
            << player.getPeopleGiftPart()->getBuyPeopleNum();
        for (int tier = 0; tier < 9; ++tier) out << *player.getGrowthPart()->getGrowthState(tier);
        for (int tier = 0; tier < 11; ++tier) out << *player.getPeopleGiftPart()->getGiftState(tier);
        const SingleChargePart& charges = *player.getSingleChargePart();
        out << "\ncharges " << charges.getEndTime().value_or(0) << ' ' << charges.getNowDay();
        for (const int gift : charges.getStateTable()) out << ' ' << gift;
        return out.str();
    }
    static void receive(int id, std::span<const std::uint8_t> payload) {
        CLgcIBuff reader(payload);
        ClientSession_OnReceived(id, reader, payload.size());
    }
    // Returns all replies to requests for rewards, and the messages about rewards that the server sends when
    // account "full" logs in.
    static std::vector<CLgcOBuff> messages() {
        std::vector<CLgcOBuff> all = {
            LgcOBuff_New(MsgId_ServerStartGift_Get).outputByte(1).outputInt(2),
            LgcOBuff_New(MsgId_GetFirstPayGift).outputByte(1),
            LgcOBuff_New(MsgId_PaySucessRespond).outputByte(1).outputUInt(60).outputUInt(120),
            LgcOBuff_New(MsgId_GetMonthCardReward).outputByte(1),
            LgcOBuff_New(MsgId_Lgc_Sign_Sign).outputByte(1),
            LgcOBuff_New(MsgId_Lgc_Sign_GainAccumulateReward).outputByte(1),
            LgcOBuff_New(MsgId_Lgc_RequestGetReward).outputByte(103),
            LgcOBuff_New(MsgId_Lgc_RequestBuyGrowth).outputByte(3),
            LgcOBuff_New(MsgId_Lgc_PeopleGift_RequestGetGit).outputByte(121),
            LgcOBuff_New(MsgId_Lgc_SingleCharge_AcceptReward)
                .outputUInt(9)
                .outputUInt(3)
                .outputString("222")};
        for (CLgcOBuff& message : messagesOnEnter(createAccount("full"))) {
            const auto payload = message.payload();
            const int id = message.id() == MsgId_Lgc_LogicServerNetHandle ? payload[0] + payload[1] * 256 : 0;
            const bool inner =
                id == MsgId_Lgc_PeopleGift_UpdateToClient || id == MsgId_Lgc_SingleCharge_UpdateToClient;
            for (const int outer : {MsgId_PayInfo_UpdateToClient, MsgId_Gift_UpdateServerStart,
                                    MsId_Growth_UpdateToClient, MsgId_Sign_UpdateToClient})
                if (message.id() == outer) all.push_back(message);
            if (inner) all.push_back(message);
        }
        return all;
    }
};

TEST_F(RewardMessagesTest, TruncatedMessagesChangeAndOpenNothing) {
    login("1001");
    const auto all = messages();
    EXPECT_EQ(all.size(), 16U);
    for (const char* screen : {"ChargeMain", "ActivityNavigation", "SignIn"}) {
        UIManager_Show(screen);
        game.run(0.5);
        const std::string before = state(), shown = frontScreen();
        for (const CLgcOBuff& message : all) {
            const auto whole = message.payload();
            for (std::size_t length = 0; length < whole.size(); ++length) {
                receive(message.id(), whole.first(length));
                ASSERT_EQ(state(), before) << message.id() << ' ' << int{whole[0]} << " cut after " << length;
            }
        }
        EXPECT_EQ(frontScreen(), shown);
    }
}

TEST_F(RewardMessagesTest, InvalidNumbersCreateNoGifts) {
    login("1001");
    for (const CLgcOBuff& message : messages())
        // Replaces all bytes of the message by 0xff, or all but the first, which says that the request was
        // successful.
        for (const std::size_t good : {0, 1}) {
            const auto whole = message.payload();
            const std::size_t head = message.id() == MsgId_Lgc_LogicServerNetHandle ? 2 : 0;
            std::vector<std::uint8_t> bytes(whole.begin(), whole.end());
            for (std::size_t i = head + good; i < bytes.size(); ++i) bytes[i] = 0xff;
            receive(message.id(), bytes);
        }
    for (const char* screen : {"ChargeMain", "VipMain", "FirstCharge", "ActivityNavigation", "SignIn"}) {
        UIManager_Show(screen);
        game.run(0.5);
        EXPECT_TRUE(UIManager_IsLoaded(screen));
    }
    EXPECT_EQ(getHero()->getPayPart()->getFirstPayGiftState(), FirstPayGift_Ready);
    EXPECT_EQ(getHero()->getPeopleGiftPart()->getBuyPeopleNum(), 49);
}

TEST_F(RewardMessagesTest, LateMessagesLeaveNothingBehind) {
    login("1001");
    const auto all = messages();
    const auto receiveAll = [&] {
        for (const CLgcOBuff& message : all) {
            receive(message.id(), message.payload());
            game.run(0.2);
            for (const char* box : {"MsgBox", "MsgBoxEx"}) UIManager_Hide(box);
        }
    };
    receiveAll(); // these are replies to requests that the client has never sent
    receiveAll();
    for (const char* screen : {"ChargeMain", "VipMain", "FirstCharge", "SignIn"}) {
        UIManager_Show(screen);
        receiveAll();
        UIManager_Hide(screen);
    }
    ThirdPartSDK_Logout();
    game.run(0.5);
    receiveAll();
    EXPECT_FALSE(UIManager_IsLoaded("ChargeMain") || UIManager_IsLoaded("ActivityNavigation") ||
                 UIManager_IsLoaded("Loading"));
    login("new");
    EXPECT_EQ(getHero()->getGrowthPart()->getBuyState(), 0);
    EXPECT_EQ(getHero()->getPayPart()->getFirstPayGiftState(), FirstPayGift_NothingPaid);
    EXPECT_EQ((*getHero()->getSignPart())->signedDays(), 0);
}

TEST_F(RewardsTest, MonthsAndPrivilegesAreRead) {
    Account& account = login("full");
    for (const auto& [month, year, days] : std::vector<std::array<int, 3>>{
             {2, 2016, 29}, {2, 2000, 29}, {2, 2100, 28}, {4, 2015, 30}, {13, 2015, 0}})
        EXPECT_EQ(getDayCntByMonth(month, year), days);
    for (const auto& [level, count] : {std::pair{12, std::optional(14)}, {99, std::nullopt}}) {
        account.attrs[Player_God_VipLevel] = level;
        sendChanges();
        EXPECT_EQ(getHero()->getVipPart()->getStaminaCount(), count) << level;
        EXPECT_FALSE(getHero()->getVipPart()->getEnergyCount());
    }
}
