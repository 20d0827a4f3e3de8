// Uses the hero screens like a player: opens heroes from the home screen and from the list of heroes,
// improves them, and summons new ones.
#include "client/Equip/EquipPromote.h"
#include "client/HeroUI/HeroAttrs.h"
#include "client/HeroUI/HeroList.h"
#include "client/HeroUI/HeroUI.h"
#include "client/Session/ThirdPartSDK.h"
#include "client/StageData/BarrierChoice.h"
#include "client/SummonUI/Summon.h"
#include "client/Tips/SkillTip.h"
#include "engine/Figure.h"
#include "game/Battle/BattleLineup.h"
#include "game/Battle/BuffPart.h"
#include "game/Entity/Growth.h"
#include "game/Scp/Scp.h"
#include "player/CardPart.h"
#include "player/DrawCardPart.h"
#include "player/EntityClient.h"
#include "player/EquipPart.h"
#include "player/SkepPart.h"
#include "PlayStand.h"
#include "server/Barrier.h"
#include "server/Summon.h"
#include "ui/Countdown.h"

struct HeroesTest : PlayStand {
    HeroesTest() { openingSeconds = 1.2; }

    CardPtr card(int id) const { return getHero()->getCardPart()->findCardForGuid(id); }
    void openHero(int id, HeroUIPanel panel = HeroUIPanel_Hero) {
        HeroUI_SetHeroGuidAndIndex(id, 1, panel);
        UIManager_Show("HeroUI");
        ASSERT_TRUE(waitForScreen("HeroUI"));
    }
    // Expects the client's data of a hero to equal the server's.
    void expectAgreement(const Account& account, int id) {
        const auto hero = std::ranges::find(account.heroes, id, &AccountHero::id);
        const CardPtr clientCard = card(id);
        EXPECT_EQ(clientCard->getInt(Card_IsGain), hero->owned) << id;
        EXPECT_EQ(clientCard->getInt(Card_StarLevel), hero->star) << id;
        EXPECT_EQ(clientCard->getInt(Card_Level), hero->level) << id;
        EXPECT_EQ(clientCard->getInt(Card_Exp), hero->exp) << id;
        EXPECT_EQ(clientCard->getInt(Card_AdvanceLevel), hero->advanceLevel) << id;
        EXPECT_EQ(clientCard->getInt(Card_SoulCount), hero->souls) << id;
        for (int slot : {0, 1}) EXPECT_EQ(clientCard->getInt(Card_Skill1 + slot), hero->skills[slot]) << id;
        EXPECT_EQ(getHero()->getInt(Player_God_ExpPool), account.count(GoodsId_CardExp));
        EXPECT_EQ(getHero()->getInt(Player_God_Gold), account.count(GoodsId_Gold));
    }
};

TEST_F(HeroesTest, SummonsOneHeroAndImprovesAnother) {
    constexpr int kite = 15, umbrella = 9;
    Account& account = login("1001");
    EXPECT_TRUE(shown("Image_heroTip"));
    ASSERT_TRUE(tap("Button_hero") && waitForScreen("HeroList"));
    const int owned = HeroList_GetGainHeroCount();
    std::set<PicturePtr> signs;
    widgetInFront("scv_heroes")->visit([&](Node& node) {
        if (node.name == "img_star") signs.insert(dynamic_cast<Image&>(node).picture());
    });
    EXPECT_EQ(signs.size(), 2U) << "a lit sign shows who can gain a star";
    ASSERT_TRUE(tap(("btn_filter" + std::to_string(findRow<HeroRow>(umbrella)->StandID / 1000 + 1)).c_str()));
    game.run(1);
    EXPECT_LT(HeroList_GetGainHeroCount(), owned) << "the filter shows only heroes of one row";
    ASSERT_TRUE(screenControl(UIManager_LoadLayer("HeroList"), 2))
        << "a hero who can be summoned is listed first";
    game.tap(*screenControl(UIManager_LoadLayer("HeroList"), 2));
    ASSERT_TRUE(waitUntil([&] { return HeroList_GetGainHeroCount() == owned + 1; }))
        << "the list shows all heroes again, and the new one";
    expectAgreement(account, umbrella);
    EXPECT_EQ(account.hero(umbrella).souls, 50);

    openHero(kite);
    EXPECT_EQ(text("lab_souls"), "46/40");
    const HeroAttrs before = HeroUI_BaseAttrCalc(*card(kite));
    ASSERT_TRUE(tap("btn_addstar"));
    game.run(0.2);
    const auto gains = HeroAttrs_Gains(before, HeroUI_BaseAttrCalc(*card(kite)));
    ASSERT_EQ(gains.size(), 5u);
    EXPECT_TRUE(isTextShown(gains[0])) << gains[0];
    ASSERT_TRUE(tap("btn_tab3"));
    EXPECT_TRUE(waitUntil([&] { return isTextShown(gains[4]); }))
        << "the other floating texts appear on another tab, too";
    ASSERT_TRUE(tap("btn_tab1"));
    EXPECT_EQ(text("lab_souls"), "6/80");
    expectAgreement(account, kite);

    ASSERT_TRUE(tap("Panel_seal5") && waitForScreen("ItemCompose")) << "the last of the five seals";
    ASSERT_TRUE(tap("Button_Active") && waitForScreen("HeroUI"));
    EXPECT_EQ(card(kite)->getInt(Card_Seal5), 1);
    EXPECT_TRUE(find<Image>(widgetInFront("Panel_seal5"), "img_frame")->bright());
    const std::string name = text("lab_name");
    ASSERT_TRUE(tap("btn_evolve"));
    game.run(2);
    EXPECT_NE(text("lab_name"), name) << "the hero has another name at each advance level";
    expectAgreement(account, kite);

    const auto known = [&] { return account.hero(kite).skills[0] + account.hero(kite).skills[1]; };
    const int knew = known();
    ASSERT_TRUE(tap("btn_tab2"));
    game.run(1);
    ASSERT_TRUE(tap("btn_upgrade"));
    game.run(0.2);
    EXPECT_FALSE(isTextShown("金币不足"));
    game.run(1);
    EXPECT_EQ(known(), knew + 1) << "one of the two open skills has improved";
    expectAgreement(account, kite);

    ASSERT_TRUE(tap("btn_tab1"));
    game.run(0.5);
    const int pool = account.count(GoodsId_CardExp);
    ASSERT_TRUE(tap("btn_addexp") && waitForScreen("ExpConversion"));
    ASSERT_TRUE(tap("btn_convert") && waitForScreen("AddExp"));
    EXPECT_EQ(account.count(GoodsId_CardExp), pool + 30 * 100 + 8 * 500);
    expectAgreement(account, kite);
    ASSERT_TRUE(tap("btn_upgrade"));
    game.run(0.5);
    EXPECT_EQ(card(kite)->getInt(Card_Level), 23);
    EXPECT_NEAR(find<ProgressBar>(UIManager_LoadLayer("HeroUI"), "bar_exp")->percent(),
                100.0 * account.hero(kite).exp / findRow<HeroBasePropRow>(23)->UpgradeExp, 1);
    ASSERT_TRUE(tap("btn_upgrade"));
    game.run(0.5);
    EXPECT_TRUE(isTextShown("技能等级上限 +1")) << "level 24 raises no attribute";
    ASSERT_TRUE(tap("btn_onekey"));
    game.run(3);
    EXPECT_EQ(card(kite)->getInt(Card_Level), Growth_LevelCap(30));
    expectAgreement(account, kite);
    expectRefusal("btn_onekey", "英雄等级到顶了，上限由战队等级决定");
    UIManager_Hide("AddExp");
    const int last = HeroList_GetGainHeroCount();
    for (const auto& [button, place] : {std::pair("btn_next", 2), {"btn_last", 1}, {"btn_last", last}}) {
        ASSERT_TRUE(tap(button));
        game.run(2);
        EXPECT_EQ(HeroUI->heroShowGuid, HeroList_GetGuidByIndex(place)) << button;
        UIManager_LoadLayer("HeroUI")->visit([&](Node& node) {
            const auto* figure = dynamic_cast<Figure*>(&node);
            if (!figure) return;
            const Rect box = node.parent()->toWorld().bounds(figure->boundingBox());
            EXPECT_TRUE(box.intersected(widgetInFront("lab_name")->worldRect()).empty())
                << node.name << " covers his name";
        });
        EXPECT_EQ(text("lab_power"), std::to_string(HeroUI_GetCard()->getPower()));
    }
    const Rect next = widgetInFront("btn_next")->worldRect();
    for (int taps = 0; taps < 3; ++taps) {
        game.tap({next.x + next.width / 2, next.y + next.height / 2});
        game.run(0.2);
    }
    game.run(2);
    EXPECT_EQ(HeroUI->heroShowGuid, HeroList_GetGuidByIndex(1))
        << "taps are ignored until the next hero has arrived";
    EXPECT_EQ(text("lab_power"), std::to_string(HeroUI_GetCard()->getPower()));
    ASSERT_TRUE(tap("btn_close") && waitForScreen("HeroList"));
    EXPECT_EQ(HeroUI->heroShowGuid, 0);
    ASSERT_TRUE(tap("btn_close") && waitForScreen("Home"));

    ThirdPartSDK_Logout();
    game.run(1);
    login("1001");
    for (const int id : {kite, umbrella}) expectAgreement(account, id);
}

TEST_F(HeroesTest, AfterAReconnectScreensShowActionsWhoseReplyWasLost) {
    constexpr int kite = 15;
    login("1001");
    openHero(kite);
    loseReplyTo([this] { return tap("btn_addstar"); });
    ASSERT_TRUE(waitForScreen("HeroUI"));
    EXPECT_EQ(text("lab_souls"), "6/80");

    EquipPromote_SetCurEquip(kite, getHero()->getEquipPart()->wornBy(kite).at(0)->guid);
    UIManager_Show("EquipPromote");
    ASSERT_TRUE(waitForScreen("EquipPromote"));
    const std::string before = text("text_nowlevel");
    loseReplyTo([this] { return tap("button_once"); });
    ASSERT_TRUE(waitForScreen("EquipPromote"));
    EXPECT_NE(text("text_nowlevel"), before);
}

TEST_F(HeroesTest, EachRefusedImprovementNamesWhatIsMissing) {
    constexpr int kite = 15;
    Account& account = login("1001");
    account.hero(kite).souls = 3;
    account.hero(kite).seals = {};
    account.attrs[Player_God_Gold] = 1;
    account.attrs[Player_God_ExpPool] = 0;
    account.items.clear();
    sendChanges();
    openHero(kite);
    expectRefusal("btn_addstar", "灵魂石不足");
    expectRefusal("btn_evolve", "印记没有全部激活，或已进阶到顶");
    expectRefusal("btn_addexp", "卡牌经验用完了，没到等级上限的英雄打关卡也能长经验");
    ASSERT_TRUE(tap("btn_tab2"));
    game.run(1);
    expectRefusal("btn_upgrade", "金币不足");
    account.hero(kite).skills.fill(account.hero(kite).level);
    sendChanges();
    HeroUI_Refresh();
    game.run(1);
    expectRefusal("btn_upgrade", "英雄升到23级后可以继续提升");

    AccountHero& hero = account.hero(kite);
    hero.star = 6;
    hero.advanceLevel = 4;
    sendChanges();
    ASSERT_TRUE(tap("btn_tab1"));
    game.run(1);
    expectRefusal("btn_addstar", "已经是最高星级了");
    expectRefusal("Panel_seal1", "已进阶到顶，不需要更多印记");
    expectRefusal("btn_evolve", "印记没有全部激活，或已进阶到顶");

    hero.advanceLevel = 3;
    account.give(Growth_Seal(*findRow<HeroRow>(kite), 3, 5)->material, 1);
    sendChanges();
    ASSERT_TRUE(tap("Panel_seal5") && waitForScreen("ItemCompose"));
    expectRefusal("Button_Active", "英雄等级不足，需要" +
                                       std::to_string(Growth_Seal(*findRow<HeroRow>(kite), 3, 5)->level) +
                                       "级");
    UIManager_Hide("ItemCompose");

    // Sends a request that the client's screens would not send, because materials are missing. The server
    // must check this itself and refuse.
    hero.advanceLevel = 0;
    sendChanges();
    getHero()->getCardPart()->requestCardEvolve(kite, 1);
    game.run(0.6);
    EXPECT_TRUE(isTextShown("材料不足"));
}

TEST_F(HeroesTest, ASealsBoxReturnsToTheMiddle) {
    constexpr int id = 2, slot = 3;
    Account& account = login("1001");
    account.items.erase(Growth_Seal(*findRow<HeroRow>(id), account.hero(id).advanceLevel, slot)->material);
    sendChanges();
    openHero(id);
    ASSERT_TRUE(tap("Panel_seal" + std::to_string(slot)) && waitForScreen("ItemCompose"));
    const double middle = widgetInFront("Panel_Left")->worldPosition().x;
    ASSERT_TRUE(game.tap("Button_Get") && game.tap("Button_Return"))
        << "the player returns while the box still makes space for the list of stages";
    game.run(1);
    EXPECT_EQ(widgetInFront("Panel_Left")->worldPosition().x, middle);
}

TEST_F(HeroesTest, ASkillAtItsLimitShowsNoPrice) {
    constexpr int kite = 15;
    AccountHero& hero = login("1001").hero(kite);
    const int limit = hero.level - Growth_Skill(*findRow<HeroRow>(kite), 1)->LevelMax;
    hero.skills[0] = limit - 1;
    sendChanges();
    openHero(kite, HeroUIPanel_Skills);
    EXPECT_TRUE(shown("lab_cost")) << "the price of the first skill is shown";
    ASSERT_TRUE(game.tap(*widgetInFront("btn_upgrade")));
    game.run(1);
    EXPECT_EQ(card(kite)->getInt(Card_Skill1), limit);
    EXPECT_FALSE(shown("lab_cost"));
    EXPECT_EQ(text("lab_waits"), "英雄" + std::to_string(hero.level + 1) + "级可再提升");
    game.tap(*widgetInFront("btn_upgrade"));
    game.run(0.5);
    const std::string needs = "英雄升到" + std::to_string(hero.level + 1) + "级后可以继续提升";
    EXPECT_FALSE(isTextShown(needs));
    ASSERT_TRUE(tap("btn_tab1") && tap("btn_tab2"));
    game.run(1);
    EXPECT_TRUE(shown("lab_cost")) << "the price is shown again when the tab is opened again";
    ASSERT_TRUE(game.tap(*widgetInFront("btn_upgrade")));
    game.run(0.5);
    EXPECT_TRUE(isTextShown(needs));
}

TEST_F(HeroesTest, ASkillTipSaysHowMuchTheCasterAndATeammateReflect) {
    constexpr int mirror = 31, slot = 4;
    login("full");
    const CardPtr caster = BattleLineup_Copy(*card(mirror), 1), mate = BattleLineup_Copy(*card(8), 2),
                  attacker = BattleLineup_Copy(*card(7), 10);
    const SkillRow& skill = *Growth_Skill(*caster->getHeroEntry(), slot);
    const auto reflectedPercent = [&](Card& carrier) {
        const int hp = attacker->getCurHp();
        carrier.buffPart()->add(skill.Buff[0], caster, &skill);
        carrier.buffPart()->onAfterDamage({skill, *attacker, carrier, -1000.0});
        return std::to_string((hp - attacker->getCurHp()) / 10) + "%";
    };
    SkillTip_SetCardGuidAndSkillIndex(mirror, slot, SkillTipCaller_HeroUI);
    UIManager_Show("SkillTip");
    EXPECT_EQ(text("lab_value"),
              "反弹" + reflectedPercent(*caster) + "伤害，队友" + reflectedPercent(*mate) + "\n");
}

TEST_F(HeroesTest, SoulsLeadToTheStagesThatDropThem) {
    Account& account = login("1001");
    ASSERT_TRUE(tap("Button_hero") && waitForScreen("HeroList"));
    ASSERT_TRUE(tap("btn_souls") && waitForScreen("SoulList"));
    EXPECT_EQ(text("lab_souls"), "80/30") << "a hero who can be summoned is listed first";
    ASSERT_TRUE(tap("btn_filter4"));
    game.run(1);
    EXPECT_NE(text("lab_souls"), "80/30") << "the first hero of the chosen row is selected";
    ASSERT_TRUE(tap("btn_heroes") && waitForScreen("HeroList"));

    openHero(8);
    const int drops = findRow<HeroRow>(8)->GetWay[0];
    account.of<Stages>().records[drops].stars = 3;
    sendChanges();
    ASSERT_TRUE(tap("btn_getsoul") && waitForScreen("GetSoul"));
    EXPECT_EQ(text("lab_souls"), "0/40");
    const NodePtr stages = widgetInFront("list_stages");
    ASSERT_TRUE(game.tap(*stages->children().front()) && waitForScreen("Barrier"));
    EXPECT_EQ(Barrier->curBarrierid, drops);
    EXPECT_EQ(Barrier->id, 1008);
    EXPECT_EQ(Barrier->need, 40);
    account.give(1008, 12); // as if the player had repeated the stage without fighting
    sendChanges();
    UIManager_Hide("Barrier");
    EXPECT_EQ(text("lab_souls"), "12/40");
    UIManager_Hide("GetSoul");
    EXPECT_EQ(text("lab_souls"), "12/40") << "the hero's own screen shows the new souls, too";
}

TEST_F(HeroesTest, TappingWhileTheSoulListClosesOpensNoHero) {
    login("full");
    ASSERT_TRUE(tap("Button_hero") && waitForScreen("HeroList"));
    ASSERT_TRUE(tap("btn_souls") && waitForScreen("SoulList"));
    ASSERT_TRUE(tap("btn_close"));
    game.tap({200, 300}); // taps a hero while the soul list is still closing
    EXPECT_TRUE(waitForScreen("Home"));
}

TEST_F(HeroesTest, TwoQuickTapsOnBackCloseTwoScreens) {
    login("full");
    ASSERT_TRUE(tap("Button_hero") && waitForScreen("HeroList"));
    openHero(2);
    const Vec2 back = widgetInFront("btn_close")->worldRect().middle();
    for (int time = 0; time < 2; ++time) {
        game.tap(back);
        game.run(0.53);
    }
    EXPECT_TRUE(waitForScreen("Home"));
}

TEST_F(HeroesTest, RepeatedTapsOnBackDoNotKeepTheScreenOpen) {
    login("full");
    for (const std::string page : {"HeroList", "SoulList"}) {
        ASSERT_TRUE(tap("Button_hero") && waitForScreen("HeroList"));
        if (page == "SoulList") ASSERT_TRUE(tap("btn_souls") && waitForScreen(page));
        const Vec2 back = widgetInFront("btn_close")->worldRect().middle();
        for (int time = 0; time < 10 && frontScreen() == page; ++time) {
            game.tap(back);
            game.run(0.13);
        }
        EXPECT_EQ(frontScreen(), "Home");
    }
}

TEST_F(HeroesTest, AThumbRestingOnTheHeroDoesNotSwitchHeroes) {
    login("full");
    ASSERT_TRUE(tap("Button_hero") && waitForScreen("HeroList"));
    openHero(2);
    const Vec2 thumb = widgetInFront("Panel_actor")->worldRect().middle();
    game.touch(TouchPhase::Began, thumb);
    game.touch(TouchPhase::Moved, thumb - Vec2{8, 0});
    game.touch(TouchPhase::Cancelled, thumb - Vec2{8, 0}); // cancelled, because another finger takes over
    EXPECT_EQ(HeroUI_GetCard()->getGuid(), card(2)->getGuid());
    game.drag(thumb, thumb - Vec2{60, 0});
    EXPECT_NE(HeroUI_GetCard()->getGuid(), card(2)->getGuid());
}

TEST_F(HeroesTest, TheSkillListKeepsItsScrollPositionAndMarksPricesTooHigh) {
    constexpr int leader = 1;
    Account& account = login("1001");
    AccountHero& hero = account.hero(leader);
    hero.level = 30, hero.skills.fill(5), hero.advanceLevel = 4;
    const std::int64_t price = Growth_SkillPrice(*Growth_Skill(*findRow<HeroRow>(leader), 1), 5);
    account.attrs[Player_God_Gold] = static_cast<int>(price);
    account.give(GoodsId_Diamond, 1);
    hero.souls = 500;
    sendChanges();
    openHero(leader, HeroUIPanel_Skills);
    const auto colors = [&] {
        std::vector<Color> all;
        widgetInFront("scv_skills")->visit([&](Node& node) {
            if (node.name == "lab_cost") all.push_back(node.color());
        });
        return all;
    };
    const std::vector<Color> before = colors();
    ASSERT_TRUE(game.tap(*widgetInFront("btn_upgrade")));
    game.run(1);
    EXPECT_EQ(account.count(GoodsId_Gold), 0);
    EXPECT_NE(colors()[1], before[1]) << "the colour marks prices that the player can't pay any more";

    const auto skills = std::dynamic_pointer_cast<ScrollView>(widgetInFront("scv_skills"));
    ASSERT_TRUE(tap("btn_down"));
    game.run(1);
    ASSERT_EQ(skills->innerOffset().y, 0);
    const int star = hero.star;
    ASSERT_TRUE(tap("btn_addstar"));
    game.run(1);
    EXPECT_EQ(hero.star, star + 1);
    EXPECT_EQ(skills->innerOffset().y, 0);
}

TEST_F(HeroesTest, SummoningIsFreeThenCostsAndGuaranteesAHero) {
    Account& account = login("new");
    for (const int stage : {1, 2, 3, 4, 5}) account.of<Stages>().records[stage].stars = 3;
    EXPECT_TRUE(shown("Image_drawCardsTip"));
    ASSERT_TRUE(tap("Button_drawCards") && waitForScreen("SummonUI"));
    EXPECT_FALSE(shown("Panel_box3")) << "the third chest needs a higher VIP level";
    const auto owned = [&] { return std::ranges::count(account.heroes, true, &AccountHero::owned); };
    for (const char* box : {"1", "2"}) {
        const auto before = owned();
        ASSERT_TRUE(tap(std::string("btn_check") + box));
        game.run(0.5);
        ASSERT_TRUE(tap(std::string("btn_draw") + box) && waitForScreen("SummonRS"));
        ASSERT_TRUE(tap("btn_confirm"));
        game.run(0.5);
        EXPECT_EQ(owned(), before + 1) << "a new player's first summon brings a new hero";
        expectRefusal("btn_again", box == std::string("1") ? "金币不足" : "钻石不足");
        ASSERT_TRUE(tap("btn_return") && waitForScreen("SummonUI"));
    }
    constexpr int patch = 4;
    EXPECT_TRUE(account.hero(patch).owned)
        << "the first free summon brings the hero whom the player has freed first in the story";
    EXPECT_EQ(Summon_IsFree(SummonType_Common), false);

    account.attrs[Player_God_Money] = 100'000;
    account.attrs[Player_God_VipLevel] = 8;
    sendChanges();
    const Rect check = widgetInFront("btn_check2")->worldRect();
    for (int taps = 0; taps < 2; ++taps) {
        game.tap({check.x + check.width / 2, check.y + check.height / 2});
        game.run(0.2);
    }
    game.run(0.5);
    EXPECT_EQ(frontScreen(), "SummonUI") << "a second tap on the chest draws nothing";
    ASSERT_TRUE(tap("btn_ten2") && waitForScreen("SummonRS"));
    for (int i = 0; i < 200 && !game.tap("btn_return"); ++i) {
        game.tap("btn_confirm");
        game.run(0.2);
    }
    ASSERT_TRUE(waitForScreen("SummonUI"));
    EXPECT_EQ(account.count(GoodsId_Diamond), 100'000 - 9 * 288);

    // The screen shows how many more draws guarantee a hero.
    EXPECT_EQ(account.of<Summons>().drawsSinceHero, 1);
    EXPECT_EQ(text("lab_round"), "再抽9次必得英雄");
    account.of<Summons>().drawsSinceHero = 9;
    sendChanges();
    EXPECT_EQ(text("lab_round"), "再抽1次必得英雄");
    getHero()->getDrawCardPart()->requestDrawCard(SummonType_Inter, false);
    ASSERT_TRUE(waitForScreen("SummonRS"));
    EXPECT_TRUE(shown("btn_confirm")) << "a new hero is presented, and this must be confirmed";
    ASSERT_TRUE(tap("btn_confirm"));
    ASSERT_TRUE(tap("btn_return") && waitForScreen("SummonUI"));
    EXPECT_EQ(text("lab_round"), "再抽10次必得英雄");

    const int soul = account.of<Summons>().hotSoul, souls = account.count(soul);
    ASSERT_TRUE(tap("btn_check3"));
    game.run(0.5);
    ASSERT_TRUE(tap("btn_draw3") && waitForScreen("SummonRS"));
    EXPECT_GE(account.count(soul), souls + 10);
}

TEST_F(HeroesTest, SummoningAnOwnedHeroShowsTheSoulsGained) {
    login("1001");
    constexpr int kite = 15;
    const std::string gainedSouls = "已有这位英雄，化作20颗灵魂石";
    const auto summon = [&](int id, int count) {
        sendMessage(LgcOBuff_New(MsgId_Lgc_Summon_Draw)
                        .outputByte(1)
                        .outputByte(SummonType_Common)
                        .outputByte(0)
                        .outputInt(1)
                        .outputInt(id)
                        .outputInt(count)
                        .outputInt(0));
        game.run(0.7); // until the hero can be seen
    };
    constexpr int potion = 2004;
    summon(potion, 3);
    EXPECT_EQ(thingsShown(UIManager_LoadLayer("SummonRS"), "panel_item"), 3);
    summon(kite, 20);
    ASSERT_EQ(frontScreen(), "SummonRS");
    EXPECT_TRUE(isTextShown(gainedSouls));
    int stars = 0;
    for (int star = 1; star <= 6; ++star) stars += shown("img_star" + std::to_string(star));
    EXPECT_EQ(stars, findRow<HeroRow>(kite)->StarLevel);

    const NodePtr stand = widgetInFront("Node_stand");
    const auto hero = find<Figure>(stand, "hero_15");
    double top = 0;
    for (int frame = 0; frame < 90; ++frame) {
        game.step();
        const Rect box = stand->toWorld().bounds(hero->boundingBox());
        top = std::max(top, box.y + box.height);
    }
    const Rect star = widgetInFront("img_star1")->worldRect();
    EXPECT_LT(top, star.y + star.height) << "in no pose the hero rises above his stars";

    game.run(2);
    EXPECT_FALSE(isTextShown(gainedSouls));
    summon(kite, 20);
    EXPECT_TRUE(isTextShown(gainedSouls));
    ASSERT_TRUE(tap("btn_confirm"));
    EXPECT_FALSE(isTextShown(gainedSouls)) << "the text doesn't stay until the next hero comes";
}

TEST_F(HeroesTest, FreeDrawsComeBackWithTime) {
    Account& account = login("1001");
    account.of<Summons>().lastCommon = account.of<Summons>().lastInter = server.logic.clock();
    sendChanges();
    EXPECT_FALSE(shown("Image_drawCardsTip"));
    game.setWallClock(server.logic.clock() + FreeSummonCD_Common + 2);
    game.run(1);
    EXPECT_TRUE(shown("Image_drawCardsTip"))
        << "the red dot appears although the summon screen was never opened";
    account.of<Summons>().lastCommon = server.logic.clock() - FreeSummonCD_Common;
    account.of<Summons>().lastInter = server.logic.clock();
    sendChanges();
    EXPECT_EQ(Summon_IsFree(SummonType_Common), false)
        << "the summon is free only when more than the waiting time has passed";
    EXPECT_FALSE(shown("Image_drawCardsTip"));
    ASSERT_TRUE(tap("Button_drawCards") && waitForScreen("SummonUI"));
    EXPECT_EQ(find<Label>(widgetInFront("Panel_box2"), "lab_countdown")->text(), "48:00:00")
        << "the countdown starts with the full time";
    game.run(3);
    EXPECT_EQ(Summon_IsFree(SummonType_Common), true);
    EXPECT_TRUE(shown("img_free"));
    account.of<Summons>().lastCommon = server.logic.clock() - FreeSummonCD_Common + 4;
    sendChanges();
    getHero()->getDrawCardPart()->requestDrawCard(SummonType_Common, false);
    ASSERT_TRUE(waitForScreen("SummonRS"));
    game.tap("btn_confirm");
    EXPECT_EQ(text("lab_price"), "10000");
    EXPECT_TRUE(shown("img_gold")) << "this kind of summon costs gold";
    EXPECT_FALSE(shown("lab_free"));
    game.run(6);
    EXPECT_TRUE(shown("lab_free")) << "the next draw has become free while the player looks at the last one";
    ASSERT_TRUE(tap("btn_return") && tap("btn_back") && waitForScreen("Home"));
    EXPECT_TRUE(shown("Image_drawCardsTip"));
    account.of<Summons>().commonFree = MAX_COMMON_FREE_TIMES;
    sendChanges();
    EXPECT_EQ(Summon_IsFree(SummonType_Common), false) << "all free draws of the day are used";
}

TEST_F(HeroesTest, ALogoutResetsTheHeroScreens) {
    Account& account = login("1001");
    account.of<Summons>().drawsSinceHero = 4;
    sendChanges();
    openHero(15, HeroUIPanel_Skills);
    EXPECT_EQ(Summon->drawsToHero, 6);
    ThirdPartSDK_Logout();
    game.run(1);
    login("new").of<Summons>() = {.commonFree = MAX_COMMON_FREE_TIMES, .lastInter = server.logic.clock()};
    sendChanges();
    EXPECT_EQ(HeroUI->heroShowGuid, 0);
    EXPECT_EQ(HeroUI->curRightPanel, HeroUIPanel_Hero);
    EXPECT_EQ(HeroList_GetGainHeroCount(), 0);
    EXPECT_EQ(Summon->drawsToHero, 10);
    EXPECT_FALSE(shown("Image_drawCardsTip"));
}

TEST_F(HeroesTest, ARefusalAMissingAndALateReplyLeaveTheScreenUsable) {
    constexpr int kite = 15;
    Account& account = login("1001");
    openHero(kite);
    const int souls = std::exchange(account.hero(kite).souls, 0);
    ASSERT_TRUE(tap("btn_addstar"));
    game.run(1);
    EXPECT_EQ(frontScreen(), "HeroUI") << "a refusal leaves the screen usable at once";
    EXPECT_EQ(card(kite)->getInt(Card_StarLevel), 2);

    // This time the server doesn't reply at all, and the player taps while the screen is still opening.
    account.hero(kite).owned = false;
    UIManager_Hide("HeroUI");
    UIManager_Show("HeroUI");
    ASSERT_TRUE(tap("btn_addstar"));
    game.run(2);
    EXPECT_EQ(frontScreen(), "Wait");
    ASSERT_TRUE(waitUntil([&] { return frontScreen() == "HeroUI"; }));
    account.hero(kite).owned = true;
    account.hero(kite).souls = souls;

    ASSERT_TRUE(tap("btn_close"));
    game.run(2);
    sendMessage(LgcOBuff_New(MsgId_Card_PromoteStarLevel).outputByte(1).outputUInt(kite));
    EXPECT_EQ(card(kite)->getInt(Card_StarLevel), 3) << "a late reply still updates the hero's data";
    EXPECT_EQ(frontScreen(), "Home");
}

// Replies that are cut short or contain wrong numbers change nothing. A reply about a hero who is not on
// screen changes only this hero's data.
TEST_F(HeroesTest, BrokenRepliesChangeNothing) {
    login("1001");
    openHero(15);
    const auto state = [&] {
        std::string all;
        for (const CardPtr& each : getHero()->getCardPart()->getCards())
            for (int attr = Card_Id; attr < Card_AttrCount; ++attr)
                all += std::to_string(each->getInt(attr)) + " ";
        const DrawCardPart& draws = *getHero()->getDrawCardPart();
        for (const std::int64_t number :
             {std::int64_t{getHero()->getInt(Player_God_ExpPool)}, std::int64_t{Summon->drawsToHero},
              std::int64_t{draws.getCommonFreeUsedTimes()}, draws.getLastCommonFreeTime(),
              draws.getLastInterFreeTime(), std::int64_t{draws.getHotCard()}})
            all += std::to_string(number) + " ";
        return all + frontScreen();
    };
    const std::string before = state();
    const auto reply = [](int id) { return LgcOBuff_New(id); };
    const CLgcOBuff whole[] = {
        CLgcOBuff()
            .outputMsgHead(MsgId_DrawCard_Update)
            .outputByte(1)
            .outputUInt(1)
            .outputUInt(2)
            .outputUInt(3)
            .outputUInt(4)
            .outputUInt(5)
            .outputUInt(1006),
        reply(MsgId_Card_SummonHero).outputByte(1).outputUInt(31).outputUInt(0),
        reply(MsgId_Card_PromoteStarLevel).outputByte(1).outputUInt(15),
        reply(MsgId_Card_Evolve).outputByte(1).outputByte(0).outputUInt(15),
        reply(MsgId_Card_UpgradeSkill).outputByte(1).outputByte(1).outputUInt(15),
        reply(MsgId_Card_UpGrade).outputByte(1).outputInt(15).outputByte(22).outputByte(23),
        reply(MsgId_Lgc_ExpConvert).outputUInt(500).outputUInt(1).outputUInt(1).outputUInt(1),
        reply(MsgId_Lgc_Summon_Draw)
            .outputByte(1)
            .outputByte(1)
            .outputByte(0)
            .outputInt(1)
            .outputInt(2004)
            .outputInt(3)
            .outputInt(0)};
    for (const CLgcOBuff& message : whole) {
        const auto payload = message.payload();
        for (std::size_t length = 2; length < payload.size(); ++length) {
            CLgcOBuff cut = CLgcOBuff().outputMsgHead(message.id());
            sendMessage(cut.outputRaw(payload.first(length)));
        }
        EXPECT_EQ(state(), before) << message.id();
    }
    const CLgcOBuff wrong[] = {
        reply(MsgId_Card_PromoteStarLevel).outputByte(1).outputUInt(99),
        reply(MsgId_Card_PromoteStarLevel).outputByte(7).outputUInt(15),
        reply(MsgId_Card_Evolve).outputByte(1).outputByte(9).outputUInt(15),
        reply(MsgId_Card_UpgradeSkill).outputByte(1).outputByte(0).outputUInt(15),
        reply(MsgId_Card_UpgradeSkill).outputByte(1).outputByte(7).outputUInt(15),
        reply(MsgId_Card_UpGrade).outputByte(1).outputInt(-1).outputByte(200).outputByte(255),
        reply(MsgId_Lgc_Summon_Draw).outputByte(1).outputByte(9).outputByte(0).outputInt(0).outputInt(0),
        reply(MsgId_Lgc_Summon_Draw)
            .outputByte(1)
            .outputByte(1)
            .outputByte(0)
            .outputInt(1 << 30)
            .outputInt(0)};
    for (const CLgcOBuff& message : wrong) sendMessage(message);
    EXPECT_EQ(state(), before);

    sendMessage(
        reply(MsgId_Card_PromoteStarLevel).outputByte(1).outputUInt(8)); // a hero who is not on screen
    EXPECT_EQ(card(8)->getInt(Card_StarLevel), 3);
    EXPECT_EQ(text("lab_souls"), "46/40");
    EXPECT_TRUE(tap("btn_tab3")) << "the screen can still be used";
}
