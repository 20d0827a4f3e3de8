// Uses items and equipment like a player: makes, wears, strengthens, sells and buys them, and also tries what
// the game must refuse. After each step client and server must agree on money, bag and heroes.
#include "client/Equip/EquipInfo.h"
#include "client/Equip/EquipSkep.h"
#include "client/Equip/GetEquip.h"
#include "client/HeroUI/HeroUI.h"
#include "client/Home/Places.h"
#include "client/Session/ThirdPartSDK.h"
#include "client/Shop/Shop.h"
#include "client/Skep/ItemCompose.h"
#include "client/Skep/Skep.h"
#include "client/StageData/StageSource.h"
#include "core/Clock.h"
#include "game/Recipe.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/EquipPart.h"
#include "player/ShopPart.h"
#include "player/SkepPart.h"
#include "PlayStand.h"
#include "Samples.h"
#include "server/Activity.h"
#include "server/Barrier.h"
#include "server/Equip.h"
#include "ui/StringEffect.h"
#include <set>

struct ItemsTest : PlayStand {
    ItemsTest() { openingSeconds = 0.8; }

    CardPtr card(int id) const { return getHero()->getCardPart()->findCardForGuid(id); }
    void expectAgreement(const Account& account) {
        const auto player = getHero();
        EXPECT_EQ(player->getInt(Player_God_Gold), account.count(GoodsId_Gold));
        EXPECT_EQ(player->getDiamonds(), account.count(GoodsId_Diamond));
        const SkepPart& bag = *player->getSkepPart();
        for (const auto& [id, count] : account.items) EXPECT_EQ(bag.getItemCount(id), count) << id;
        const auto& pieces = account.of<Equipment>().pieces;
        EXPECT_EQ(player->getEquipPart()->getEquipCount(), static_cast<int>(pieces.size()));
        for (const EquipRecord& piece : pieces) {
            const EquipRecord* clientPiece = player->getEquipPart()->getEquipInfoByGuid(piece.guid);
            ASSERT_TRUE(clientPiece) << piece.guid;
            EXPECT_EQ(clientPiece->level, piece.level) << piece.guid;
            EXPECT_EQ(clientPiece->belongTo, piece.belongTo) << piece.guid;
        }
    }

    void openBag(const char* tab) {
        if (frontScreen() != "Skep") ASSERT_TRUE(tap("Button_bag") && waitForScreen("Skep"));
        if (widgetInFront(tab)->visible()) ASSERT_TRUE(tap(tab)); // the button of the open tab is hidden
        game.run(0.8);
    }
    void openFirstOffer() {
        ASSERT_TRUE(tap("Button_treasure") && waitForScreen("Shop"));
        NodePtr cell;
        widgetInFront("scv_goods")->visit([&](Node& node) {
            if (node.name == "panel_cell" && !cell) cell = node.self();
        });
        ASSERT_TRUE(game.tap(*cell) && waitForScreen("BuyPanel"));
    }
    // Returns the cell of an item in the bag. `key` is the item's id or, for a piece of equipment, its guid.
    static NodePtr cellOf(std::int64_t key) {
        NodePtr cell;
        UIManager_LoadLayer("Skep")->visit([&](Node& node) {
            if (node.values["key"].toInt() == key) cell = node.self();
        });
        return cell;
    }
    void choose(std::int64_t key) {
        const NodePtr cell = cellOf(key);
        ASSERT_TRUE(cell) << key;
        game.tap(*cell); // doesn't check the result, because a cell that is already selected ignores taps
        game.run(0.2);
    }
    NodePtr material(int place) const {
        return std::dynamic_pointer_cast<ListView>(widgetInFront("ListView_Compose"))->item(place);
    }
    std::string owned(int place) const { return find<Label>(material(place), "Text_Own")->text(); }
};

TEST_F(ItemsTest, EquipmentIsMadeWornStrengthenedTakenOffAndSold) {
    constexpr int fragment = 11204, pendant = 10204, hero = 23, slot = 2;
    Account& account = login("1001");
    const int attack = card(hero)->getInt(Card_Attack);
    const std::size_t pieces = account.of<Equipment>().pieces.size();

    openBag("button_debris");
    choose(fragment);
    EXPECT_EQ(text("text_amount"), "数量 15/10");
    ASSERT_TRUE(tap("button_compose") && waitForScreen("ItemCompose"));
    EXPECT_EQ(owned(0), "15");
    const double middle = widgetInFront("Panel_Right")->worldPosition().x;
    ASSERT_TRUE(game.tap(*material(0)));
    game.run(0.8);
    EXPECT_TRUE(shown("Panel_Barrier")) << "the stages that drop the fragment are listed";
    EXPECT_EQ(widgetInFront("Panel_Right")->worldPosition().x, middle) << "the box stays in the middle";
    const Vec2 place = widgetInFront("Button_Return")->worldRect().middle();
    for (int time = 0; time < 2; ++time) game.tap(place);
    game.run(0.8);
    EXPECT_EQ(owned(0), "15") << "a double tap only returns: it makes no equipment";
    ASSERT_TRUE(tap("Button_Compose"));
    ASSERT_TRUE(waitUntil([&] { return account.of<Equipment>().pieces.size() == pieces + 1; }));
    game.run(0.5);
    EXPECT_EQ(owned(0), "5");
    expectRefusal("Button_Compose", "材料不足");
    game.tap({20, 300}); // a tap beside the panel closes it
    ASSERT_TRUE(waitForScreen("Skep"));
    EXPECT_EQ(text("text_amount"), "数量 5/10");
    expectAgreement(account);
    const std::int64_t guid = account.of<Equipment>().pieces.back().guid;
    const auto piece = [&]() -> const EquipRecord& { return *account.of<Equipment>().find(guid); };
    EXPECT_EQ(piece().resId, pendant);
    EXPECT_EQ(piece().attrs.size(), 1u) << "the extra attribute of the table row";
    ASSERT_TRUE(tap("button_back") && waitForScreen("Home"));

    HeroUI_SetHeroGuidAndIndex(hero, 1, HeroUIPanel_Hero);
    UIManager_Show("HeroUI");
    ASSERT_TRUE(waitForScreen("HeroUI"));
    ASSERT_TRUE(tap("Panel_Equip3") && waitForScreen("EquipSkep"));
    ASSERT_TRUE(tap("check_free"));
    game.run(0.8);
    const auto wear = [&] {
        NodePtr button;
        widgetInFront("scv_items")->visit([&](Node& node) {
            const auto* name = dynamic_cast<Label*>(&node);
            if (name && name->name == "text_name" && name->text() == "炉火吊坠")
                button = find(node.parent()->self(), "button_use");
        });
        return button && game.tap(*button);
    };
    account.hero(hero).level = 0; // only on the server, so the client allows what the server must refuse
    ASSERT_TRUE(wear());
    game.run(0.6);
    EXPECT_TRUE(isTextShown("英雄等级不足，需要1级"));
    EXPECT_EQ(piece().belongTo, 0);
    account.hero(hero).level = 1; // the lowest level that can wear the piece
    sendChanges();
    game.run(3);
    ASSERT_TRUE(tap("Panel_Equip3") && waitForScreen("EquipSkep"));
    ASSERT_TRUE(wear());
    ASSERT_TRUE(waitUntil([&] { return isTextShown("攻击 +8"); }));
    EXPECT_EQ(piece().belongTo, hero);
    account.hero(hero).level = 15;
    sendChanges();
    EXPECT_EQ(card(hero)->getInt(Card_Attack), attack + 8);
    game.run(2);

    ASSERT_TRUE(tap("Panel_Equip3") && waitForScreen("EquipInfo"));
    EXPECT_EQ(text("text_stat"), "+8");
    EXPECT_EQ(text("text_extra1"), "法术攻击 +3%");
    ASSERT_TRUE(tap("button_strengthen"));
    EXPECT_EQ(text("text_cost"), "80");
    const int gold = account.count(GoodsId_Gold);
    account.attrs[Player_God_Gold] = 79;
    sendChanges();
    expectRefusal("button_once", "金币不足");
    EXPECT_EQ(text("text_nowlevel"), "0/30");
    account.attrs[Player_God_Gold] = gold;
    sendChanges();
    server.logic.random.next = {100}; // the server's random number; above 95 it gives three levels at once
    ASSERT_TRUE(tap("button_once"));
    ASSERT_TRUE(waitUntil([&] { return isTextShown("强化大暴击！攻击 +10"); }));
    EXPECT_EQ(text("text_nowlevel"), "3/30");
    EXPECT_EQ(card(hero)->getInt(Card_Attack), attack + 18)
        << "the sum of base value and growth is rounded, not each of them";
    EXPECT_EQ(account.count(GoodsId_Gold), gold - 80);
    expectAgreement(account);
    ASSERT_TRUE(tap("button_onekey"));
    ASSERT_TRUE(waitUntil([&] { return text("text_nowlevel") == "30/30"; }));
    EXPECT_EQ(text("text_nextlevel"), "31/30");
    EXPECT_EQ(card(hero)->getInt(Card_Attack), attack + 117);
    game.run(2.5);
    expectRefusal("button_onekey", "穿上的装备才能强化，最高到战队等级");
    expectAgreement(account);
    const auto shines = [&] {
        return std::dynamic_pointer_cast<Button>(widgetInFront("button_onekey"))->bright();
    };
    EXPECT_FALSE(shines());
    ++account.attrs[Player_God_Level];
    sendChanges();
    UIManager_Hide("LevelUp");
    EXPECT_TRUE(shines()) << "the player's level limits the level of equipment";

    ASSERT_TRUE(tap("button_details") && tap("button_unload"));
    ASSERT_TRUE(waitUntil([&] { return isTextShown("攻击 -117"); }));
    EXPECT_EQ(card(hero)->getInt(Card_Attack), attack);
    game.run(1);
    const int owner = 15;
    UIManager_Hide("HeroUI");
    ASSERT_TRUE(waitForScreen("Home"));

    openBag("button_common");
    EXPECT_TRUE(shown("button_use"));
    openBag("button_equip");
    EXPECT_FALSE(shown("button_use") || shown("button_compose"));
    EXPECT_EQ(Skep->mCurEquip.belongTo, owner) << "worn equipment is listed first";
    expectRefusal("button_sell", "穿着的装备不能卖，先卸下来");
    choose(guid);
    const int before = account.count(GoodsId_Gold);
    const std::int64_t worth = findRow<EquipmentRow>(pendant)->Money + piece().strengthGold;
    EXPECT_EQ(text("text_price"), std::to_string(worth));
    ASSERT_TRUE(tap("button_sell") && waitForScreen("ItemSell"));
    EXPECT_EQ(text("text_gold"), std::to_string(worth));
    ASSERT_TRUE(tap("button_sell") && waitForScreen("Skep"));
    EXPECT_FALSE(account.of<Equipment>().find(guid));
    EXPECT_EQ(account.count(GoodsId_Gold), before + worth);
    expectAgreement(account);
    EXPECT_EQ(slot, findRow<EquipmentRow>(pendant)->Type);
}

TEST_F(ItemsTest, GainsOfAHeroDontOverlapEarlierOnes) {
    login("1002");
    constexpr int hero = 15;
    HeroUI_SetHeroGuidAndIndex(hero, 1, HeroUIPanel_Hero);
    UIManager_Show("HeroUI");
    ASSERT_TRUE(waitForScreen("HeroUI"));
    const auto gains = [&] {
        std::set<const Node*> texts;
        game.scene().visit([&](Node& node) {
            const auto* label = dynamic_cast<Label*>(&node);
            if (label && label->name == "Text_1" && label->text().find('+') != std::string::npos)
                texts.insert(label);
        });
        return texts;
    };
    std::set<const Node*> before;
    for (const char* button : {"Button_SuperWear", "Button_SuperStrength", "btn_addstar"}) {
        ASSERT_TRUE(tap(button));
        const auto isNew = [&](const Node* text) { return !before.contains(text); };
        ASSERT_TRUE(waitUntil([&] { return std::ranges::any_of(gains(), isNew); })) << button;
        EXPECT_TRUE(std::ranges::all_of(gains(), isNew)) << button;
        game.run(1);
        before = gains();
    }
}

TEST_F(ItemsTest, AHeroHasOneButtonToWearAndOneToStrengthenEverything) {
    constexpr int hero = 23;
    Director::get().setScreenSize(1024, 768); // a tablet, on which the layout's sides are cut off
    Account& account = login("1001");
    HeroUI_SetHeroGuidAndIndex(hero, 1, HeroUIPanel_Hero);
    UIManager_Show("HeroUI");
    ASSERT_TRUE(waitForScreen("HeroUI"));
    expectRefusal("Button_SuperStrength", "穿上的装备才能强化，最高到战队等级");
    const int power = card(hero)->getInt(Card_Power);
    ASSERT_TRUE(tap("Button_SuperWear"));
    ASSERT_TRUE(waitUntil([&] { return card(hero)->getInt(Card_Power) > power; }));
    game.run(4);
    const auto worn = getHero()->getEquipPart()->wornBy(hero);
    EXPECT_FALSE(worn.empty());
    for (const EquipRecord* piece : worn)
        EXPECT_LE(findRow<EquipmentRow>(piece->resId)->MinLevel, account.hero(hero).level);
    ASSERT_TRUE(tap("Button_SuperStrength"));
    ASSERT_TRUE(waitUntil([&] { return getHero()->getEquipPart()->wornBy(hero).front()->level == 30; }));
    expectAgreement(account);
    game.run(4);

    // Gives the player two weapons that no hero wears. The level of the hero on screen is too low for the
    // better one, so the button that equips him must choose the other.
    const auto put = [&](int resId, std::int64_t guid) {
        account.of<Equipment>().pieces.push_back({.guid = guid, .resId = resId});
    };
    const auto& rows = GetCfg(cfg_equipment)->rows();
    const auto weapon = [&](bool high) {
        return std::ranges::find_if(rows,
                                    [&](const CfgRow& row) {
                                        return row.getInt("Type") == 0 &&
                                               (row.getInt("MinLevel") > account.hero(hero).level) == high;
                                    })
            ->getInt("Id");
    };
    account.of<Equipment>().pieces.clear();
    put(weapon(true), 901), put(weapon(false), 902);
    sendChanges();
    HeroUI_Refresh();
    ASSERT_TRUE(tap("Button_SuperWear"));
    game.run(4);
    EXPECT_EQ(account.of<Equipment>().find(902)->belongTo, hero);
    expectRefusal("Button_SuperWear", "没有能自动穿上的装备，更换请点格子");

    put(weapon(false), 903);
    sendChanges();
    ASSERT_TRUE(tap("Panel_Equip1") && waitForScreen("EquipInfo"));
    ASSERT_TRUE(tap("button_change") && waitForScreen("EquipSkep"));
    EXPECT_FALSE(shown("text_none")) << "this text is for an empty list";
    int wearers = 0;
    widgetInFront("scv_items")->visit([&](Node& node) {
        wearers += node.name == "panel_wearer" && node.visibleInTree();
    });
    EXPECT_EQ(wearers, 1) << "the list names the hero who wears the other weapon";
    ASSERT_TRUE(tap("button_use") && waitForScreen("HeroUI"));
    EXPECT_EQ(account.of<Equipment>().find(903)->belongTo, hero);
    EXPECT_EQ(account.of<Equipment>().find(902)->belongTo, 0);
}

TEST_F(ItemsTest, ARecipeCanBeFollowedDownToItsRawMaterials) {
    constexpr int fan = 5301, hairpin = 5213, pen = 5101, copper = 5002;
    Account& account = login("1001");
    openBag("button_material");
    choose(fan);
    const int pens = account.count(pen);
    ASSERT_TRUE(tap("button_compose") && waitForScreen("ItemCompose"));
    ASSERT_TRUE(tap("Button_ComposeFormula"));
    game.run(0.8);
    EXPECT_EQ(find(widgetInFront("Panel_Compose"), "Panel_Result")->parent()->opacity(), 255);
    const auto goDown = [&](int place, int id) {
        ASSERT_TRUE(game.tap(*material(place)));
        game.run(0.8);
        ASSERT_EQ(ItemCompose->mShowItemIdList.back(), id);
    };
    goDown(1, hairpin);
    goDown(0, pen);
    goDown(1, copper);
    ASSERT_TRUE(shown("Panel_Barrier")) << "the stages that drop the item are listed";
    EXPECT_EQ(std::dynamic_pointer_cast<ListView>(widgetInFront("ListView_Barrier"))->count(), 3);
    ASSERT_TRUE(game.tap(*widgetInFront("ListView_Barrier")->children().front()) && waitForScreen("Barrier"));
    account.give(copper, 7); // as if the player had repeated the stage without fighting
    sendChanges();
    UIManager_Hide("Barrier");
    const std::string coppers = std::to_string(account.count(copper));
    EXPECT_EQ(find<Label>(widgetInFront("Panel_Barrier"), "Text_Count")->text(), "拥有 " + coppers);
    ASSERT_TRUE(tap("Button_Return"));
    game.run(0.6);
    EXPECT_EQ(owned(1), coppers);

    ASSERT_TRUE(tap("Button_Compose"));
    ASSERT_TRUE(waitUntil([&] { return account.count(pen) == pens + 1; }));
    game.run(0.8);
    EXPECT_EQ(ItemCompose->mShowItemIdList, (std::vector{fan, hairpin}))
        << "the screen returns to the item that is made of this one";
    EXPECT_EQ(owned(0), std::to_string(pens + 1));
    ASSERT_TRUE(tap("Button_Compose"));
    game.run(0.8);
    EXPECT_EQ(ItemCompose->mShowItemIdList, std::vector{fan});
    EXPECT_EQ(owned(1), "1");
    ASSERT_TRUE(tap("Button_Compose"));
    ASSERT_TRUE(waitUntil([&] { return account.count(fan) == 2; }));
    game.run(0.8);
    EXPECT_EQ(text("Text_Count"), "拥有 2");
    ASSERT_TRUE(tap("Button_OK") && waitForScreen("Skep"));
    EXPECT_EQ(Skep->mCurItem.itemId, fan);
    EXPECT_EQ(text("text_amount"), "数量 2");
    expectAgreement(account);
}

TEST_F(ItemsTest, ItemsOfTheBagAreUsedAndSold) {
    constexpr int purse = 2001, ginger = 2008, feather = 5001;
    Account& account = login("1001");
    openBag("button_common");
    choose(purse);
    int gold = account.count(GoodsId_Gold);
    ASSERT_TRUE(tap("button_use"));
    ASSERT_TRUE(waitUntil([&] { return isTextShown("获得1000金币"); }));
    EXPECT_EQ(account.count(GoodsId_Gold), gold + 1000);
    EXPECT_EQ(text("text_amount"), "数量 4");
    game.run(2.5);
    account.items[ginger] = 1;
    account.attrs[Player_God_Stamina] = 998;
    sendChanges();
    openBag("button_common");
    choose(ginger);
    expectRefusal("button_use", "体力最多存999点，先用掉一些吧");
    EXPECT_EQ(account.count(ginger), 1) << "it isn't used up for less than it restores";
    account.attrs[Player_God_Stamina] = 997;
    sendChanges();
    ASSERT_TRUE(tap("button_use"));
    game.run(0.5);
    EXPECT_EQ(account.count(ginger), 0);
    EXPECT_EQ(Skep->mCurItem.itemId, getHero()->getSkepPart()->getItemByIndex(SortType_CommonItem, 1)->itemId)
        << "the first of the remaining items is selected";

    openBag("button_material");
    choose(feather);
    gold = account.count(GoodsId_Gold);
    const int price = findRow<LeechdomRow>(feather)->Price;
    ASSERT_TRUE(tap("button_sell") && waitForScreen("ItemSell"));
    ASSERT_TRUE(tap("button_minus")) << "the button does nothing if the number is 1";
    EXPECT_EQ(text("text_sellcount"), "1");
    ASSERT_TRUE(tap("button_plus") && tap("button_plus"));
    EXPECT_EQ(text("text_sellcount"), "3");
    const Vec2 plus = widgetInFront("button_plus")->worldPosition();
    game.touch(TouchPhase::Began, plus);
    game.run(0.43);
    game.touch(TouchPhase::Ended, plus);
    const int held = std::stoi(text("text_sellcount"));
    EXPECT_TRUE(held >= 7 && held <= 9) << held << ": about twelve a second, and the release adds nothing";
    game.touch(TouchPhase::Began, plus);
    game.run(0.2);
    game.touch(TouchPhase::Cancelled, plus);
    std::string left = text("text_sellcount");
    game.run(0.5);
    EXPECT_EQ(text("text_sellcount"), left) << "a cancelled press stops the counting";
    game.touch(TouchPhase::Began, plus);
    game.run(0.2);
    game.touch(TouchPhase::Moved, plus + Vec2{0, 90});
    left = text("text_sellcount");
    game.run(0.5);
    EXPECT_EQ(text("text_sellcount"), left) << "a finger that slides off the button stops the counting";
    game.touch(TouchPhase::Ended, plus + Vec2{0, 90});
    EXPECT_EQ(text("text_gold"), std::to_string(std::stoi(left) * price));
    game.touch(TouchPhase::Began, plus);
    game.run(1.5);
    EXPECT_FALSE(Director::get().touches().isFingerResting()) << "another finger doesn't end the counting";
    game.touch(TouchPhase::Ended, plus);
    left = text("text_sellcount");
    ASSERT_TRUE(tap("button_sell") && waitForScreen("Skep"));
    EXPECT_EQ(account.count(feather), 40 - std::stoi(left));
    EXPECT_EQ(account.count(GoodsId_Gold), gold + std::stoi(left) * price);
    EXPECT_EQ(text("text_amount"), "数量 " + std::to_string(account.count(feather)));

    ASSERT_TRUE(tap("button_sell") && waitForScreen("ItemSell"));
    EXPECT_EQ(text("text_sellcount"), "1") << "the number starts at 1 each time";
    ASSERT_TRUE(tap("button_max"));
    ASSERT_TRUE(tap("button_sell") && waitForScreen("Skep"));
    EXPECT_EQ(account.count(feather), 0);
    EXPECT_NE(Skep->mCurItem.itemId, feather);
    expectAgreement(account);
}

TEST_F(ItemsTest, EachListSortsEquipmentInItsOwnOrder) {
    login("1001");
    EquipPart& part = *getHero()->getEquipPart();
    part.clearEquipList();
    part.addToEquipList({.guid = 1, .resId = 10001, .level = 3});
    part.addToEquipList({.guid = 2, .resId = 10001, .belongTo = 5});
    part.addToEquipList({.guid = 3, .resId = 10001, .belongTo = 12});
    part.addToEquipList({.guid = 4, .resId = 10999}); // has no table row, so its slot is unknown
    EXPECT_EQ(part.getEquipCount(), 4);
    EXPECT_EQ(part.getCerternTypeEquipCount(0), 3);
    EXPECT_EQ(part.getEquipPower(1), 60);
    const auto order = [&] {
        std::string guids;
        for (int i = 1; i <= 3; ++i) guids += std::to_string(part.getEquipByTypeAndIndex(0, i)->guid);
        return guids;
    };
    part.sortEquiList(0);
    EXPECT_EQ(order(), "321") << "worn equipment comes first";
    part.sortEquiList2(0);
    EXPECT_EQ(order(), "123") << "equipment that nobody wears comes first";
    part.addToEquipList({.guid = 5, .resId = 10011});
    part.addToEquipList({.guid = 6, .resId = 10010}); // worse, but belongs to a set for hero 1
    EXPECT_EQ(part.getEquipByTypeWithAssembleWithoutWear(1, 0).front().guid, 6);
    EXPECT_EQ(part.getEquipByTypeWithAssembleWithoutWear(2, 0).front().guid, 5);
    EXPECT_FALSE(part.getEquipToCard(15)) << "unknown until the server sends the worn equipment again";
}

TEST_F(ItemsTest, AUsedUpItemLeavesTheBagWhileAnotherIsSelected) {
    constexpr int purse = 2001, ginger = 2008;
    Account& account = login("1001");
    account.items[ginger] = 1;
    sendChanges();
    openBag("button_common");
    choose(purse);
    account.take(ginger, 1); // the item is used up, but the reply to its use comes later
    sendChanges();
    ASSERT_TRUE(cellOf(ginger));
    sendMessage(LgcOBuff_New(MsgId_Item_UseItem).outputByte(1).outputInt(1).outputInt(ginger).outputInt(1));
    EXPECT_FALSE(cellOf(ginger));
    EXPECT_EQ(Skep->mCurItem.itemId, purse);
}

TEST_F(ItemsTest, ExtraTapsOnUseDoNotUseTheNextItem) {
    constexpr int purse = 2001, dinner = 2010;
    Account& account = login("1001");
    account.items = {{purse, 2}, {dinner, 3}};
    sendChanges();
    openBag("button_common");
    choose(purse);
    const Vec2 use = widgetInFront("button_use")->worldPosition();
    for (const double pause : {0.4, 0.4, 0.2, 0.2}) game.tap(use), game.run(pause);
    EXPECT_EQ(account.count(purse), 0);
    EXPECT_EQ(account.count(dinner), 3);
    sendMessage(LgcOBuff_New(MsgId_Item_UseItem).outputByte(0).outputInt(1).outputInt(dinner).outputInt(1));
    EXPECT_EQ(text("text_amount"), "数量 3") << "a refused item is not used up";

    game.run(1);
    game.touch(TouchPhase::Began, use);
    sendMessage(LgcOBuff_New(MsgId_Item_UseItem).outputByte(1).outputInt(1).outputInt(dinner).outputInt(3));
    game.touch(TouchPhase::Ended, use);
    game.run(0.2);
    EXPECT_EQ(account.count(dinner), 3) << "another item was selected while the finger was down";
}

TEST_F(ItemsTest, ThePotionBoxIsUpdatedWhileAnotherActivityIsInFront) {
    constexpr int potion = 2008;
    Account& account = login("1001");
    account.attrs[Player_God_Stamina] = 10;
    account.items = {{potion, 77}};
    sendChanges();
    ASSERT_TRUE(tap("Button_wonderfulactivity") && waitForScreen("FishGift"));
    ASSERT_TRUE(tap("Image_stamina") && waitForScreen("StaminaPotions"));
    ASSERT_TRUE(tap("entry_Growth") && waitForScreen("Growth"));
    ASSERT_TRUE(tap("Button_use"));
    game.run(1);
    EXPECT_EQ(account.count(potion), 76);
    EXPECT_TRUE(isTextShown("76"));
}

TEST_F(ItemsTest, AReconnectKeepsTheBagsTabAndSelection) {
    login("1002");
    openBag("button_equip");
    const std::string piece = text("text_name");
    loseConnection();
    getHero()->lgcRequestNowTime(0);
    reconnect();
    game.run(1);
    EXPECT_EQ(Skep->mCurType, SortType_Equip);
    EXPECT_EQ(text("text_name"), piece);
    EXPECT_EQ(getHero()->getEquipPart()->getEquipForIndex(1)->guid, Skep->mCurEquip.guid)
        << "the selected piece is still the first in the list";
}

TEST_F(ItemsTest, AReconnectKeepsTheEquipmentListsScrollPosition) {
    constexpr int bow = 10002;
    Account& account = login("1001");
    for (int i = 0; i < 20; ++i) account.of<Equipment>().add(bow);
    sendChanges();
    EquipSkep_SetEquipType(0, 1, false);
    UIManager_Show("EquipSkep");
    ASSERT_TRUE(waitForScreen("EquipSkep"));
    const auto list = std::dynamic_pointer_cast<ScrollView>(widgetInFront("scv_items"));
    const double top = list->innerOffset().y;
    list->jumpToPercent(50);
    const double place = list->innerOffset().y;
    ASSERT_NE(place, top);
    loseConnection();
    getHero()->lgcRequestNowTime(0);
    reconnect();
    game.run(1);
    EXPECT_NEAR(list->innerOffset().y, place, 0.01);

    list->scrollToPercent(100, 0.5);
    game.run(1);
    for (const NodePtr& row : list->children())
        EXPECT_GE(row->worldRect().y, list->worldRect().y - 0.01) << "the last row is shown whole";
}

TEST_F(ItemsTest, AfterAReconnectItemsAreShownWhoseReplyWasLost) {
    constexpr int fragment = 11002, bow = 10002, pen = 5101, feather = 5001;
    Account& account = login("1001");
    account.items = {{fragment, 25}, {pen, 1}, {feather, 9}, {5002, 9}};
    const std::int64_t guid = account.of<Equipment>().add(bow).guid;
    sendChanges();
    EquipSkep_SetEquipType(0, 1, true);
    UIManager_Show("EquipSkep");
    ASSERT_TRUE(waitForScreen("EquipSkep"));
    loseReplyTo([this] { return tap("button_make"); });
    game.run(1);
    EXPECT_EQ(text("text_info"), "碎片：15/10");

    EquipInfo_SetCurEquip(1, guid, false);
    UIManager_Show("EquipInfo");
    ASSERT_TRUE(waitForScreen("EquipInfo") && tap("button_strengthen"));
    loseReplyTo([this] { return tap("button_once"); });
    ASSERT_TRUE(waitForScreen("EquipInfo"));
    EXPECT_NE(text("text_nowlevel"), "0/30");

    ItemCompose_SetCurItem(pen, 0, 0);
    UIManager_Show("ItemCompose");
    ASSERT_TRUE(waitForScreen("ItemCompose") && tap("Button_ComposeFormula"));
    game.run(1);
    loseReplyTo([this] { return tap("Button_Compose"); });
    ASSERT_TRUE(waitForScreen("ItemCompose"));
    EXPECT_EQ(owned(0), std::to_string(account.count(feather)));
}

// The server's replies arrive so late that the "Loading" overlay has timed out and the player has sent
// another request or opened another screen.
TEST_F(ItemsTest, ALateReplyAppliesToWhatWasRequested) {
    constexpr int kite = 15, other = 23, fragment = 11002;
    Account& account = login("1001");
    for (const int sold : {2001, 2002, 2003, 2004, 2005, 2006}) account.items.erase(sold);
    account.items[fragment] = 25;
    account.of<Activities>().fund = true;
    sendChanges();
    const auto tapAndWait = [&](const auto& widget) {
        EXPECT_TRUE(tap(widget)) << widget;
        game.run(4);
    };
    const auto openHero = [&](int id) {
        HeroUI_SetHeroGuidAndIndex(id, 1, HeroUIPanel_Hero);
        UIManager_Show("HeroUI");
        game.run(1.5);
    };
    const auto openExp = [&](int id) {
        openHero(id);
        UIManager_Show("AddExp");
        game.run(0.5);
    };
    const auto openShop = [&](int kind) {
        Shop_SetCurrentShop(kind);
        UIManager_Show("Shop");
        game.run(0.5);
    };
    // Returns the floating text that appears when this hero puts on his first piece of equipment, such as
    // "attack +8".
    const auto gainOf = [&](int hero) {
        const EquipRecord& piece = *getHero()->getEquipPart()->wornBy(hero).at(0);
        const EquipStat stat = Equip_GetStats(piece.resId).back();
        return StringEffect_GetText(stat.strId) + " +" + std::to_string(stat.at(piece.level));
    };
    const auto piecesShown = [&] {
        int count = 0;
        widgetInFront("scv_items")->visit([&](Node& node) {
            count += node.name == "button_use" && node.visibleInTree();
        });
        return count;
    };
    const auto takeGift = [&](const char* tier) {
        game.tap(*find(widgetInFront(tier), "button_take"));
        game.run(4);
    };
    const auto tellsPool = [&] { return text("lab_pool") == std::to_string(account.count(GoodsId_CardExp)); };
    const int diamonds = account.count(GoodsId_Diamond);
    const auto costsNothing = [&] { return account.count(GoodsId_Diamond) == diamonds; };
    const auto& shelves = account.of<Shops>().shelves;
    auto goods = shelves[ShopType_Secret].goods;
    int pieces = 0;
    const struct {
        const char* what;
        std::function<void()> open, ask, meanwhile;
        std::function<bool()> isRight;
    } cases[] = {
        {"a free draw, and again", [&] { UIManager_Show("SummonUI"), tapAndWait("btn_check2"); },
         [&] { tapAndWait("btn_draw2"); }, [&] { tapAndWait("btn_draw2"); }, costsNothing},
        {"other goods for free, and again", [&] { openShop(ShopType_Hacker); },
         [&] { tapAndWait("button_refresh"); }, [&] { tapAndWait("button_refresh"); }, costsNothing},
        {"other goods in one shop, then the question of another", [&] { openShop(ShopType_Secret); },
         [&] { tapAndWait("button_refresh"); },
         [&] {
             openShop(ShopType_Arena), tapAndWait("button_refresh"), goods = shelves[ShopType_Secret].goods;
         },
         [&] { return tapAndWait("button_ok"), shelves[ShopType_Secret].goods == goods; }},
        {"clothes for one hero, then another one", [&] { openHero(other); },
         [&] { tapAndWait("Button_SuperWear"); }, [&] { openHero(kite); },
         [&] { return !isTextShown(gainOf(other)); }},
        {"experience for one hero, then another one", [&] { openExp(other); },
         [&] { tapAndWait("btn_upgrade"); }, [&] { openExp(kite); }, tellsPool},
        {"a piece from fragments, then the pieces",
         [&] { EquipSkep_SetEquipType(0, kite, true), UIManager_Show("EquipSkep"), game.run(0.8); },
         [&] { tapAndWait("button_make"); }, [&] { tapAndWait("button_pieces"), pieces = piecesShown(); },
         [&] { return game.run(0.8), piecesShown() == pieces + 1; }},
        {"two gifts of the fund", [&] { Places_Go(Place::Activities), tapAndWait("entry_Growth"); },
         [&] { takeGift("panel_tier101"); }, [&] { takeGift("panel_tier102"); },
         [&] { return !find(widgetInFront("panel_tier102"), "button_take")->visible(); }},
    };
    const auto deliver = server.logic.deliver;
    for (const auto& it : cases) {
        it.open();
        std::vector<CLgcOBuff> late;
        server.logic.deliver = [&](int, const CLgcOBuff& message) { late.push_back(message); };
        it.ask();
        it.meanwhile();
        server.logic.deliver = deliver;
        for (const CLgcOBuff& message : late) server.logic.net.send(server.logic.lastClient, message);
        game.run(0.1);
        EXPECT_TRUE(it.isRight()) << it.what;
        for (int i = 0; i < 9 && frontScreen() != "Home"; ++i) UIManager_Hide(frontScreen()), game.run(0.3);
    }

    openExp(kite);
    loseReplyTo([this] { return tap("btn_upgrade"); });
    EXPECT_TRUE(tellsPool()) << "the reply never arrived";
}

TEST_F(ItemsTest, TheNewBagMayComeAfterTheReplyAboutAMadePiece) {
    constexpr int fragment = 11204; // ten make a pendant
    login("1001").items[fragment] = 20;
    sendChanges();
    openBag("button_debris");
    choose(fragment);
    ASSERT_TRUE(tap("button_compose") && waitForScreen("ItemCompose"));
    const auto deliver = server.logic.deliver;
    for (const bool isLast : {false, true}) {
        std::vector<CLgcOBuff> late;
        server.logic.deliver = [&](int client, const CLgcOBuff& message) {
            message.id() == MsgId_Item_UpdateToClient ? late.push_back(message) : deliver(client, message);
        };
        ASSERT_TRUE(tap("Button_Compose"));
        game.run(0.5);
        server.logic.deliver = deliver;
        for (const CLgcOBuff& message : late) sendMessage(message);
        ASSERT_EQ(frontScreen(), isLast ? "Skep" : "ItemCompose") << "the box closes with the last fragments";
        if (!isLast) {
            EXPECT_EQ(owned(0), "10");
        }
    }
}

TEST_F(ItemsTest, AStageWithoutThreeStarsShowsAnArrowOrItsChapter) {
    Account& account = login("1001");
    account.of<Stages>().records[1].stars = 2;
    sendChanges();
    for (const StageHint hint : {StageHint::Arrow, StageHint::Chapter}) {
        const auto list = ListView::create({500, 300});
        StageSource_Fill(*list, {1}, {}, hint);
        EXPECT_EQ(find(list->item(0), "image_arrow")->visible(), hint == StageHint::Arrow);
        EXPECT_EQ(find(list->item(0), "text_chapter")->visible(), hint == StageHint::Chapter);
        EXPECT_EQ(find<Label>(list->item(0), "text_state")->text(), "未达到三星");
    }
    constexpr int elite = 1001;
    account.of<Stages>().records[elite].stars = 2;
    sendChanges();
    const auto before = ListView::create({500, 300}), after = ListView::create({500, 300});
    StageSource_Fill(*before, {elite});
    // The player has now won the stage with three stars. The list `before` was filled earlier, but must show
    // this, too.
    account.of<Stages>().records[elite].stars = 3;
    sendChanges();
    StageSource_Fill(*after, {elite});
    EXPECT_TRUE(find(before->item(0), "text_attempts")->visible());
    EXPECT_EQ(find(before->item(0), "text_name")->position(), find(after->item(0), "text_name")->position());
}

// The list has the same words for a stage that the player can fight next and for later ones, so they must not
// say that he hasn't come that far.
TEST_F(ItemsTest, AStageThatIsNotWonYetAsksToBeWonFirst) {
    login("newcomer");
    const auto list = ListView::create({500, 300});
    StageSource_Fill(*list, {1, 2});
    for (int i = 0; i < 2; ++i) EXPECT_EQ(find<Label>(list->item(i), "text_state")->text(), "先打通这一关");
}

TEST_F(ItemsTest, EachShopTakesItsOwnCurrency) {
    Account& account = login("1001");
    account.attrs[Player_God_VipLevel] = 8;
    // Removes the player's purses of gold: otherwise each shop would first ask him whether to sell them.
    account.items.erase(2001);
    const auto rowPaidIn = [](int payType) {
        for (const CfgRow& row : GetCfg(cfg_shopgrop)->rows())
            if (row.getInt("PayType") == payType && row.getInt("ItemId") > 2000) return row.getInt("Id");
        return 0;
    };
    auto& shelves = account.of<Shops>().shelves;
    const struct {
        int kind, payType, purse;
        const char* refusal;
    } cases[] = {{ShopType_Hacker, ShopPay_Gold, Player_God_Gold, "金币不足"},
                 {ShopType_Mystery, ShopPay_Gold, Player_God_Gold, "金币不足"},
                 {ShopType_Secret, ShopPay_Diamonds, Player_God_Money, "钻石不足"},
                 {ShopType_Arena, ShopPay_Honour, Player_God_Honour, "声望不足"},
                 {ShopType_Xian, ShopPay_SuperCoins, Player_God_SuperCoin, "Zelvi币不足"}};
    account.attrs[Player_God_BindMoney] = 0;
    for (const auto& it : cases) shelves[it.kind].goods = {{rowPaidIn(it.payType)}, {rowPaidIn(it.payType)}};
    sendChanges();
    ASSERT_TRUE(tap("Button_treasure") && waitForScreen("Shop"));
    const auto goods = [&](int place) {
        std::vector<NodePtr> cells;
        widgetInFront("scv_goods")->visit([&](Node& node) {
            if (node.name == "panel_cell") cells.push_back(node.self());
        });
        return cells.at(static_cast<std::size_t>(place));
    };
    for (const auto& [kind, payType, purse, refusal] : cases) {
        if (kind == ShopType_Mystery) ASSERT_TRUE(tap("button_mystery"));
        if (kind == ShopType_Secret) ASSERT_TRUE(tap("button_secret"));
        if (kind == ShopType_Arena || kind == ShopType_Xian) { // these shops open from other screens
            Shop_SetCurrentShop(kind);
            UIManager_Show("Shop");
        }
        game.run(0.5);
        const CfgRow& row = *GetEntry(cfg_shopgrop, rowPaidIn(payType));
        const int item = row.getInt("ItemId"), had = account.count(item), price = row.getInt("SellPrice");
        account.attrs[purse] = price;
        sendChanges();
        ASSERT_TRUE(game.tap(*goods(0)) && waitForScreen("BuyPanel")) << kind;
        EXPECT_TRUE(shown("text_buycount")) << kind;
        EXPECT_EQ(text("number_price"), std::to_string(price)) << kind;
        ASSERT_TRUE(tap("button_buy") && waitForScreen("Shop")) << kind;
        EXPECT_EQ(account.count(item), had + row.getInt("ItemNumber")) << kind;
        EXPECT_EQ(account.attrs[purse], 0) << kind;
        EXPECT_FALSE(game.tap(*goods(0))) << kind << ": sold";
        EXPECT_TRUE(find(goods(0), "panel_sold")->visible()) << kind;
        ASSERT_TRUE(game.tap(*goods(1)) && waitForScreen("BuyPanel")) << kind;
        expectRefusal("button_buy", refusal);
        EXPECT_EQ(frontScreen(), "BuyPanel") << kind;
        UIManager_Hide("BuyPanel");
        expectAgreement(account);
    }
}

TEST_F(ItemsTest, ShopGoodsAreRefreshedForFreeOrForDiamonds) {
    Account& account = login("1001");
    const int gold = account.count(GoodsId_Gold);
    ASSERT_TRUE(tap("Button_treasure") && waitForScreen("MsgBoxEx"))
        << "the shop offers to buy the purses of gold";
    ASSERT_TRUE(tap("button_ok") && waitForScreen("Shop"));
    EXPECT_EQ(account.count(GoodsId_Gold), gold + 5000);
    EXPECT_EQ(account.count(2001), 0);
    const auto& shelf = account.of<Shops>().shelves[ShopType_Hacker];
    const auto goods = shelf.goods;
    server.logic.random.source.srand(7);
    ASSERT_TRUE(tap("button_refresh"));
    ASSERT_TRUE(waitUntil([&] { return shelf.goods != goods; })) << "the first refresh is free";
    game.run(0.5);
    const int diamonds = account.count(GoodsId_Diamond);
    ASSERT_TRUE(tap("button_refresh") && waitForScreen("MsgBox"));
    ASSERT_TRUE(tap("button_ok") && waitForScreen("Shop"));
    EXPECT_EQ(account.count(GoodsId_Diamond), diamonds - 10);
    account.attrs[Player_God_Money] = 9;
    account.attrs[Player_God_BindMoney] = 0;
    sendChanges();
    ASSERT_TRUE(tap("button_refresh") && waitForScreen("MsgBox"));
    expectRefusal("button_ok", "钻石不足");

    ASSERT_TRUE(tap("button_secret"))
        << "the secret shop is open for two hours, although the VIP level is too low";
    EXPECT_EQ(text("text_title"), "秘密商店");
    EXPECT_EQ(text("text_refresh"), "免费刷新：3次");
    ASSERT_TRUE(tap("button_refresh"));
    ASSERT_TRUE(waitUntil([&] { return text("text_refresh") == "免费刷新：2次"; }));
    ASSERT_TRUE(tap("button_common"));
    game.run(0.5);
    EXPECT_FALSE(shown("text_cooldown"));
    game.setWallClock(server.logic.clock() + 7200);
    game.run(2.5);
    expectRefusal("button_secret", "秘密商店在VIP8开放");
}

TEST_F(ItemsTest, ShopsHoldDifferentItemsAndChangeThemOnARefresh) {
    Account& account = login("full");
    auto& shelves = account.of<Shops>().shelves;
    const auto itemsOf = [&](int kind) {
        std::set<int> items;
        for (const ShopShelf::Goods& goods : shelves[kind].goods)
            items.insert(GetEntry(cfg_shopgrop, goods.row)->getInt("ItemId"));
        return items;
    };
    for (int kind = ShopType_Hacker; kind <= ShopType_Xian; ++kind) {
        const std::size_t count = kind == ShopType_Hacker ? 6 : 12;
        std::set<std::set<int>> seen;
        for (int i = 0; i < 20; ++i) {
            getHero()->getShopPart()->requestRefreshGoodsInfo(kind);
            game.step();
            EXPECT_EQ(itemsOf(kind).size(), count) << kind;
            seen.insert(itemsOf(kind));
        }
        EXPECT_GT(seen.size(), 10) << kind;
    }
    // The shops of the arena and the gauntlet get new goods at nine in the evening, as their labels say.
    const auto before = shelves;
    game.setWallClock(startOfDay(server.logic.clock()) + 24 * 3600 + 5);
    game.run(1);
    EXPECT_EQ(shelves[ShopType_Arena], before[ShopType_Arena]) << "at midnight";
    game.setWallClock(startOfDay(server.logic.clock()) + 21 * 3600 + 5);
    game.run(1);
    for (const int kind : {ShopType_Arena, ShopType_Xian})
        EXPECT_NE(shelves[kind], before[kind]) << "at nine";

    account.attrs[Player_God_VipLevel] = 3;
    shelves[ShopType_Secret].closesAt = 0;
    getHero()->getShopPart()->requestBuyGoods(ShopType_Secret, 1);
    game.run(0.5);
    EXPECT_TRUE(isTextShown("店主已经收摊了，下次再来吧"));
    EXPECT_FALSE(shelves[ShopType_Secret].goods[0].sold);
}

TEST_F(ItemsTest, TheNewestItemIsFirstInTheBag) {
    Account& account = login("1001");
    for (const int item : {5101, 5001}) {
        account.give(item, 1);
        sendChanges();
        EXPECT_EQ(getHero()->getSkepPart()->getItemByIndex(SortType_All, 1)->itemId, item);
    }
}

TEST_F(ItemsTest, AVictoryMayOfferAShop) {
    Account& account = login("full");
    account.of<FoundShop>().kind = ShopType_Secret;
    UIManager_Show("MapMain");
    Barrier_SetData({.barrierid = 1});
    UIManager_Show("Barrier");
    ASSERT_TRUE(tap("btn_battal") && waitForScreen("Lineup"));
    tapBattle();
    ASSERT_TRUE(waitUntil(BattleScene_isStart));
    ASSERT_TRUE(fightToTheEnd());
    ASSERT_TRUE(waitForScreen("BattleWin"));
    game.run(4);
    ASSERT_EQ(frontScreen(), "BattleWin") << "no box may cover the loot";
    ASSERT_TRUE(tap("btn_close") && waitForScreen("MsgBox"));
    ASSERT_TRUE(tap("button_ok"));
    ASSERT_TRUE(waitForScreen("MsgBoxEx")) << "the shop offers to buy the purses of gold";
    ASSERT_TRUE(tap("button_ok") && waitForScreen("Shop"));
    EXPECT_EQ(account.count(GoodsId_Gold), 2147483647) << "the gold stays at its maximum";
    EXPECT_EQ(text("text_title"), "秘密商店");
    ASSERT_TRUE(tap("button_back"));
    EXPECT_TRUE(waitForScreen("MapMain")) << "the campaign continues on the map";
}

// After a tap, the button for the next item appears at the same place. A quick second tap must not hit it.
TEST_F(ItemsTest, QuickTapsBuyOrMakeOnlyOneItem) {
    const auto middle = [](const Node& node) {
        return node.toWorld().apply({node.size().width / 2, node.size().height / 2});
    };
    Account& account = login("full");
    for (const int sold : {2001, 2002, 2003}) account.items.erase(sold);
    sendChanges();
    openFirstOffer();
    game.run(0.5);
    const Vec2 finger = middle(*widgetInFront("button_buy"));
    for (int taps = 0; taps < 5; ++taps) {
        game.tap(finger);
        game.run(0.12);
    }
    const auto& shelves = account.of<Shops>().shelves;
    EXPECT_EQ(std::ranges::count_if(shelves[Shop->shopType].goods, [](const auto& it) { return it.sold; }),
              1);
    for (const char* screen : {"BuyPanel", "Shop"}) UIManager_Hide(screen);

    HeroUI_SetHeroGuidAndIndex(1, 1, HeroUIPanel_Hero);
    UIManager_Show("HeroUI");
    ASSERT_TRUE(waitForScreen("HeroUI"));
    ASSERT_TRUE(tap("Panel_Equip1") && waitForScreen("EquipSkep"));
    ASSERT_TRUE(tap("button_fragments"));
    game.run(1);
    std::vector<NodePtr> buttons;
    widgetInFront("scv_items")->visit([&](Node& node) {
        if (node.name == "button_make") buttons.push_back(node.self());
    });
    ASSERT_GT(buttons.size(), 2u);
    const Vec2 second = middle(*buttons[1]); // the first tap moves another button here, which must not react
    const auto& pieces = account.of<Equipment>().pieces;
    const std::size_t before = pieces.size();
    for (int taps = 0; taps < 3; ++taps) {
        game.tap(second);
        game.run(0.12);
    }
    EXPECT_EQ(pieces.size(), before + 1);
}

// A legendary piece has three bonuses, more than any other.
TEST_F(ItemsTest, AllBonusesOfAPieceStandInTheirBox) {
    login("1001");
    constexpr int legendaryFragment = 11016;
    GetEquip_SetCurEquipDebris(legendaryFragment, false);
    UIManager_Show("GetEquip");
    ASSERT_TRUE(waitForScreen("GetEquip"));
    const Rect box = widgetInFront("panel_stats")->worldRect();
    for (const char* bonus : {"text_extra1", "text_extra2", "text_extra3"}) {
        ASSERT_TRUE(shown(bonus)) << bonus;
        const Rect words = widgetInFront(bonus)->worldRect();
        EXPECT_EQ(box.intersected(words), words) << text(bonus);
    }
    ASSERT_TRUE(tap("button_stages"));
    EXPECT_GT(std::dynamic_pointer_cast<ListView>(widgetInFront("list_stages"))->count(), 0);
    EXPECT_FALSE(shown("text_none")) << "this text is for pieces that no stage drops";
}

TEST_F(ItemsTest, FragmentsThatNoStageDropsComeFromTheRaidBoss) {
    login("1002");
    std::set<int> loot;
    for (const CfgRow& boss : GetCfg(cfg_attackonfortfield)->rows()) {
        const auto& items = findStage(BATTLE_TYPE::FORTFIELD, boss.getInt("elitebarrierId"))->DropShow;
        loot.insert(items.begin(), items.end());
    }
    int fragment = 0;
    for (const CfgRow& item : GetCfg(cfg_complexitem)->rows()) {
        const int id = item.getInt("Id");
        const auto* row = findRow<LeechdomRow>(id);
        if (!row || !findRow<EquipmentRow>(row->TargetItemId) || !item.getList("BarrierId").empty()) continue;
        EXPECT_TRUE(loot.contains(id)) << row->Name;
        fragment = id;
    }
    GetEquip_SetCurEquipDebris(fragment, true);
    UIManager_Show("GetEquip");
    ASSERT_TRUE(waitForScreen("GetEquip"));
    EXPECT_TRUE(shown("text_none"));
    EXPECT_EQ(text("text_none"), "攻打进击据点可以获得");
}

TEST_F(ItemsTest, ASecondTapOnATabClosesNothing) {
    login("1001");
    for (const auto& [screen, tab] : {std::pair{"EquipInfo", "button_strengthen"},
                                      {"EquipSkep", "button_fragments"},
                                      {"GetEquip", "button_details"}}) {
        giveSample(screen);
        UIManager_Show(screen);
        ASSERT_TRUE(waitForScreen(screen));
        const Vec2 place = widgetInFront(tab)->worldRect().middle();
        for (int time = 0; time < 2; ++time) {
            game.tap(place);
            game.run(0.8);
            EXPECT_EQ(frontScreen(), screen);
        }
        UIManager_Hide(screen);
    }
}

// The first tap opens something with a button at the place of the tap, and this button costs diamonds or
// items. A quick second tap must not press it.
TEST_F(ItemsTest, ASecondTapDoesNotHitAButtonThatHasJustAppeared) {
    Account& account = login("1001");
    account.attrs[Player_God_Money] = 50000;
    sendChanges();
    const struct {
        const char *screen, *button;
        double apart;
        const char* then;
    } cases[] = {{"ItemCompose", "Button_ComposeFormula", 0.06, "ItemCompose"},
                 {"SummonUI", "btn_check2", 0.4, "SummonUI"},
                 {"CorpsManage", "button_disband", 0.4, "MsgBox"},
                 // The first tap turns collected souls (fragments of a hero) into the hero, and the list then
                 // shows his arrival.
                 {"HeroList", "image_icon", 0.1, "HeroList"}};
    for (const auto& [screen, button, apart, then] : cases) {
        SCOPED_TRACE(screen);
        giveSample(screen);
        UIManager_Show(screen);
        ASSERT_TRUE(waitForScreen(screen));
        const Vec2 place = widgetInFront(button)->worldRect().middle();
        const auto items = account.items, attrs = account.attrs;
        game.tap(place);
        game.run(apart);
        game.tap(place);
        game.run(1);
        EXPECT_EQ(frontScreen(), then);
        EXPECT_TRUE(account.items == items && account.attrs == attrs);
        for (const char* shown : {then, screen}) UIManager_Hide(shown);
        game.run(1);
    }
    UIManager_Show("SummonUI");
    ASSERT_TRUE(tap("btn_check2") && waitForScreen("SummonUI"));
    const Vec2 draw = widgetInFront("btn_draw2")->worldRect().middle();
    int draws = 0;
    const auto handle = server.logic.net.onMessage;
    server.logic.net.onMessage = [&](int client, int id, CLgcIBuff& reader) {
        CLgcIBuff look = reader;
        draws += look.inputUShort() == MsgId_Lgc_Summon_Draw;
        handle(client, id, reader);
    };
    for (int time = 0; time < 2; ++time) {
        game.tap(draw);
        game.run(0.4);
    }
    game.run(1);
    EXPECT_EQ(draws, 1);
}

TEST_F(ItemsTest, AnOfferThatWasReplacedMeanwhileIsNotBought) {
    Account& account = login("1001");
    account.items.erase(2001);
    sendChanges();
    openFirstOffer();
    const auto items = account.items;
    auto& shelf = account.of<Shops>().shelves[ShopType_Hacker];
    shelf.goods = {{92}, {93}, {94}}; // other goods than those on screen
    sendChanges();
    ASSERT_TRUE(tap("button_buy") && waitForScreen("Shop"));
    EXPECT_EQ(account.items, items);
    EXPECT_EQ(shelf.goods[0].sold, false);
}

// --- Messages that are cut, wrong or late

struct ItemMessagesTest : ItemsTest {
    // Returns as text all data of the client that messages about items could change.
    static std::string state() {
        const auto player = getHero();
        std::string all = std::to_string(player->getInt(Player_God_ExpPool));
        const auto add = [&](std::int64_t number) { all += " " + std::to_string(number); };
        const SkepPart& bag = *player->getSkepPart();
        for (int i = 1; const SkepItem* item = bag.getItemByIndex(SortType_All, i); ++i)
            add(item->itemId), add(item->num);
        const EquipPart& equip = *player->getEquipPart();
        for (int i = 1; const EquipRecord* piece = equip.getEquipForIndex(i); ++i)
            add(piece->guid), add(piece->level), add(piece->belongTo);
        for (int hero = 1; hero < 40; ++hero)
            if (const auto* worn = equip.getEquipToCard(hero))
                for (const std::int64_t guid : *worn) add(guid);
        const ShopPart& shops = *player->getShopPart();
        for (int kind = ShopType_Hacker; kind <= ShopType_Xian; ++kind) {
            add(shops.getTimerCD(kind)), add(shops.getLeftTime(kind)), add(shops.getRefreshCount(kind));
            for (const ShopGoods& goods : *shops.getShopGoodsInfo(kind)) add(goods.itemId), add(goods.isSold);
        }
        add(Skep->mCurType), add(Skep->mCurItem.itemId), add(Skep->mCurItem.num), add(Skep->mCurEquip.guid);
        return all;
    }
    static void receive(int id, std::span<const std::uint8_t> payload) {
        CLgcIBuff reader(payload);
        ClientSession_OnReceived(id, reader, payload.size());
    }
    static std::vector<CLgcOBuff> messages(std::int64_t guid) {
        std::vector<CLgcOBuff> all = {
            LgcOBuff_New(MsgId_Item_Combine).outputByte(1).outputInt(10204),
            LgcOBuff_New(MsgId_Item_UseItem).outputByte(1).outputInt(1).outputInt(2001).outputInt(1),
            LgcOBuff_New(MsgId_Item_Sell).outputByte(1).outputInt(2001).outputInt(2),
            LgcOBuff_New(MsgId_Lgc_ExpConvert).outputUInt(500).outputUInt(1).outputUInt(1).outputUInt(1),
            LgcOBuff_New(MsgId_RequestRefreshStore).outputByte(1).outputByte(1),
            LgcOBuff_New(MsgId_RequestBuyGoods).outputByte(1).outputByte(2),
            LgcOBuff_New(MsgId_StoreRefresh).outputByte(1),
            LgcOBuff_New(MsgId_RequestRegainCD).outputUInt(99).outputByte(ShopType_Mystery),
            LgcOBuff_New(MsgId_RequestSellGoods).outputUInt(0).outputUInt(1).outputUInt(2).outputUInt(3),
            LgcOBuff_New(MsgId_Lgc_UpdateWearOp).outputByte(1).outputUInt(15).outputUInt(guid).outputByte(1),
            LgcOBuff_New(MsgId_Lgc_EquipStrength)
                .outputByte(0)
                .outputUInt(15)
                .outputUInt(guid)
                .outputByte(9)
                .outputByte(1)
                .outputByte(1),
            LgcOBuff_New(MsgId_Lgc_EquipSell).outputByte(1).outputUInt(guid),
            LgcOBuff_New(MsgId_Lgc_SuperStrength).outputUInt(15).outputUInt(1).outputUInt(guid).outputByte(9),
            LgcOBuff_New(MsgId_Lgc_OneKeyWear)
                .outputByte(1)
                .outputUInt(15)
                .outputByte(1)
                .outputUInt(1)
                .outputUInt(guid)};
        for (CLgcOBuff& message : messagesOnEnter(createAccount("1002")))
            for (const int id :
                 {MsgId_Store_UpdateToClient, MsgId_Equip_UpdateToClient, MsgId_EquipToCardToClient})
                if (message.id() == id) all.push_back(message);
        return all;
    }
};

TEST_F(ItemMessagesTest, TruncatedOrInvalidMessagesChangeNothing) {
    login("1001");
    openBag("button_common");
    choose(2001);
    const std::int64_t guid = getHero()->getEquipPart()->getEquipForIndex(1)->guid;
    const std::string before = state();
    for (const CLgcOBuff& message : messages(guid)) {
        const auto whole = message.payload();
        const bool inner = message.id() == MsgId_Lgc_LogicServerNetHandle;
        const std::string name = std::to_string(inner ? whole[0] + whole[1] * 256 : message.id());
        for (std::size_t length = 0; length < whole.size(); ++length) {
            receive(message.id(), whole.first(length));
            ASSERT_EQ(state(), before) << name << " cut after " << length;
        }
        // Replaces all bytes of the message by 0xff, or all but the first, which says that the request was
        // successful.
        for (const int good : {0, 1}) {
            std::vector<std::uint8_t> bytes(whole.begin(), whole.end());
            std::fill(bytes.begin() + (inner ? 2 : 0) + good, bytes.end(), 0xff);
            receive(message.id(), bytes);
            ASSERT_EQ(state(), before) << name << " full of wrong numbers after " << good;
        }
        game.run(0.1);
    }
}

TEST_F(ItemMessagesTest, LateMessagesDoNoHarm) {
    login("1001");
    const auto all = messages(getHero()->getEquipPart()->getEquipForIndex(1)->guid);
    const auto receiveAll = [&] {
        for (const CLgcOBuff& message : all) receive(message.id(), message.payload());
        game.run(0.5);
    };
    openBag("button_equip");
    const std::int64_t piece = Skep->mCurEquip.guid;
    receive(all[2].id(), all[2].payload());
    EXPECT_EQ(Skep->mCurEquip.guid, piece)
        << "the selected piece of equipment stays selected when an item is sold";
    openBag("button_material");
    const int shownItem = Skep->mCurItem.itemId, count = Skep->mCurItem.num;
    receive(all[1].id(), all[1].payload());
    EXPECT_EQ(Skep->mCurItem.itemId, shownItem);
    EXPECT_EQ(Skep->mCurItem.num, count) << "the number of the selected item stays when another item is used";
    receiveAll();
    UIManager_Hide("Skep");
    receiveAll();
    for (const char* screen : {"Shop", "ItemCompose", "EquipSkep", "EquipInfo", "ItemSell"}) {
        UIManager_Show(screen); // without an item to show
        receiveAll();
        UIManager_Hide(screen);
    }
    ThirdPartSDK_Logout();
    game.run(0.5);
    receiveAll();
    expectAgreement(login("1001"));
}
