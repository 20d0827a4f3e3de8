// Items and their ids. Heroes and monsters have item ids, too, and so do gold, experience and other amounts
// (GoodsId).
#pragma once
#include <vector>

class CfgRow;

// The kinds of item ids.
constexpr bool isHero(int id) { return id >= 1 && id <= 200; }
constexpr bool isMonsterAndBoss(int id) { return id >= 201 && id <= 1000; }
constexpr bool isHeroOrMonster(int id) { return isHero(id) || isMonsterAndBoss(id); } // rows of cfg_hero
constexpr bool isSoulStone(int id) { return id >= 1001 && id <= 2000; } // soul crystals, which unlock heroes
constexpr bool isLeechDom(int id) { return id >= 2001 && id <= 5000; }  // ordinary items and amounts
constexpr bool isAdvanceItem(int id) { return id >= 5001 && id <= 10000; } // recipe materials
constexpr bool isItemEquip(int id) { return id >= 10001 && id <= 11000; }
constexpr bool isItemEquipFrament(int id) { return id >= 11001 && id <= 20000; } // fragments of equipment

constexpr int soulOfHero(int heroId) { return 1000 + heroId; }
constexpr int heroOfSoul(int soulId) { return soulId - 1000; }

enum GoodsId : int {
    GoodsId_SuperCoin = 4995,
    GoodsId_Stamina,
    GoodsId_ActorExp,
    GoodsId_Diamond,
    GoodsId_Gold,
    GoodsId_CardExp
};

struct ItemCount {
    int id = 0, count = 0;
    bool operator==(const ItemCount&) const = default;
};

// Reads a list of items from the columns "Prize" (ids) and "Totality" (counts) of a table row. A missing
// count is 1.
std::vector<ItemCount> readPrizes(const CfgRow& row);

// Gifts (rows of cfg_giftreward) that no other table names.
enum GiftId : int {
    GiftId_FirstCharge = 14, // for the first recharge
    GiftId_MonthCard,        // for each day of the month card
    GiftId_FirstDay = 21,    // the first of six gifts, one for each of the first six days
    GiftId_Fund = 101,       // the first gift of the growth fund
    GiftId_ForAll = 121      // the first gift for all players, whether they have bought the fund or not
};

// Returns everything in a gift (a row of cfg_giftreward), in the order of display. Empty for an unknown gift.
std::vector<ItemCount> giftContents(int giftId);
