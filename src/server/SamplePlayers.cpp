// The sample accounts of the local server, with their attributes, heroes and items. Data of a single feature
// is set by that feature's own fill(). A new player keeps the default values of Account, also its heroes.
#include "game/Entity/Growth.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "game/Stamina.h"
#include "server/Feature.h"
#include <algorithm>

namespace {
void fillPlayed(Account& account) {
    account.actorId = 1;
    account.name = "提灯的阿禾";
    account.attrs = {{Player_God_Level, 30},        {Player_God_Exp, 210},      {Player_God_Money, 2000},
                     {Player_God_BindMoney, 500},   {Player_God_Gold, 350'000}, {Player_God_Stamina, 86},
                     {Player_God_ExpPool, 80'000},  {Player_God_PortraitId, 1}, {Player_God_VipLevel, 3},
                     {Player_God_PassBarrierId, 35}};
    account.heroes = {{.id = 1, .star = 3, .level = 30, .advanceLevel = 2},
                      {.id = 7, .star = 3, .level = 29, .advanceLevel = 2},
                      {.id = 5, .star = 2, .level = 28, .advanceLevel = 1},
                      {.id = 21, .star = 3, .level = 27, .advanceLevel = 2},
                      {.id = 12, .star = 4, .level = 26, .advanceLevel = 1},
                      {.id = 8, .star = 2, .level = 26, .advanceLevel = 1},
                      {.id = 15, .star = 2, .level = 22},
                      {.id = 2, .star = 1, .level = 18},
                      {.id = 23, .star = 3, .level = 15, .advanceLevel = 1},
                      {.id = 18, .star = 2, .level = 11},
                      {.id = 25, .star = 3, .level = 6},
                      {.id = 4, .level = 1}};
    for (AccountHero& hero : account.heroes) hero.skills.fill(std::max(1, hero.level * 3 / 4));
    account.items = {{2001, 5},  {2004, 30}, {2005, 8},   {2008, 3}, {2009, 1}, {5001, 40},
                     {5006, 22}, {5101, 12}, {5103, 6},   {5201, 2}, {5329, 1}, {11002, 4},
                     {11103, 9}, {11009, 1}, {11204, 15}, {5331, 2}, {5212, 3}};
    account.give({{1001, 24}, {1009, 80}, {1031, 12}, {1034, 3}});
}

void fillStrong(Account& account) {
    fillPlayed(account);
    account.actorId = 2;
    account.name = "守灯人老秦";
    account.attrs[Player_God_Level] = 40;
    account.attrs[Player_God_PassBarrierId] = 60;
    for (std::size_t i = 0; i < 6; ++i) {
        AccountHero& hero = account.heroes[i];
        hero.level = std::max(40 - static_cast<int>(i), 36);
        hero.star += 1;
        hero.advanceLevel += 2;
        hero.skills.fill(hero.level);
    }
}

void fillFull(Account& account) {
    const int top = Growth_LastPlayerLevel();
    account.actorId = 3;
    account.name = "灯塔老管家";
    account.attrs = {{Player_God_Level, top},
                     {Player_God_PortraitId, 1},
                     {Player_God_VipLevel, GetConfig("MaxVipLevel", 12)},
                     {Player_God_Stamina, Stamina_Max()},
                     {Player_God_PassBarrierId, Campaign{}.lastStage()},
                     {Player_God_PassEliteBariId, Campaign{.elite = true}.lastStage()}};
    for (int attr :
         {Player_God_Money, Player_God_Gold, Player_God_ExpPool, Player_God_Honour, Player_God_SuperCoin})
        account.attrs[attr] = 987'654;
    for (AccountHero& hero : account.heroes) {
        hero = {.id = hero.id,
                .star = Growth_LastStar(),
                .level = Growth_LastLevel(),
                .advanceLevel = GetConfig("MaxAdvanceLevel", 4),
                .souls = 123'456};
        hero.skills.fill(hero.level);
    }
    for (const CfgRow& row : GetCfg(cfg_leechdom)->rows())
        if (!isSoulStone(row.getInt("Id"))) account.items[row.getInt("Id")] = 123'456;
}

// Sets an account's attributes, heroes and items according to its kind. Adds every hero of the game, because
// the client also lists those that the player doesn't own.
void fill(Account& account, AccountKind kind) {
    if (kind == AccountKind::Played) fillPlayed(account);
    if (kind == AccountKind::Strong) fillStrong(account);
    for (int id = 1; id <= GetConfig("HeroCount", 34); ++id) account.hero(id);
    if (kind == AccountKind::Full) fillFull(account);
}
} // namespace

Account createAccount(std::string_view user) {
    const auto kind = user == "1001"   ? AccountKind::Played
                      : user == "1002" ? AccountKind::Strong
                      : user == "full" ? AccountKind::Full
                                       : AccountKind::New;
    Account account;
    for (const ServerFeature* feature : serverFeatures())
        if (feature->fill) feature->fill(account, kind);
    return account;
}

extern const ServerFeature Server_SamplePlayers{.fill = fill};
