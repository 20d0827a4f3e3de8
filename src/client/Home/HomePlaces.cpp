#include "client/Home/HomePlaces.h"
#include "client/Common/Screen.h"
#include "client/Common/StringEffect.h"
#include "client/Home/Home.h"
#include "client/Net/EntityClient.h"
#include "client/Player/Player.h"
#include "client/Player/WaitingParts.h"
#include "game/Scp/Scp.h"

namespace {
bool reaches(int level, int refusal) {
    if (getHero()->getInt(Player_God_Level) >= level) return true;
    StringEffecf_FloatWord(refusal, {level});
    return false;
}

// One button each: the screen that it opens, whether the hub leaves first, and what is asked of the player.
struct Place {
    const char *button, *screen;
    bool leaves = false;
    bool (*allowed)() = nullptr; // tells the player what is missing
};
constexpr bool Leaves = true;
constexpr Place places[] = {
    {"Panel_portrait", "RoleInfo"},
    {"Button_sign", "SignIn"},
    {"Button_firstcharge", "FirstCharge"},
    {"Button_wonderfulactivity", "ActivityNavigation", Leaves},
    {"Button_mail", "MailMain"},
    {"Button_talk", "ChatWorld"},
    {"Button_hero", "HeroList", Leaves},
    {"Button_bag", "Skep", Leaves},
    {"Button_task", "QuestMain", Leaves},
    {"Button_legion", "Corps1", Leaves, [] { return reaches(GetConfig("CorpsOpenLevel", 20), 4084); }},
    {"Panel_npc", "ChallengeHall"},
    {"Button_attack", "FortfieldPointBossInfo", Leaves,
     [] {
         const CfgRow* boss = GetEntry(cfg_attackonfortfield, 1);
         return boss && reaches(boss->getInt("LimitLevel"), 3163);
     }},
    {"Button_drawCards", "SummonUI", Leaves},
    {"Button_arena", "Arena", Leaves, [] { return reaches(GetConfig("ArenaOpenNeedLevel", 10), 5036); }},
    {"Button_treasure", "Shop", Leaves, [] { return HomePlaces_ChooseShop() != 0; }},
    {"Button_takenup", "ChallengeHall"},
    {"Button_virtual", "VirtrialAll", Leaves,
     [] { return reaches(GetConfig("VirtrailOpenLevel", 20), 1064); }},
    {"Button_zion", "ProtectXianMain", Leaves,
     [] { return reaches(GetConfig("ProtectZionOpenLevel", 30), 1081); }},
    {"Panel_adventure", "MapMain"},
};

// In the order in which the guide's steps count them; there is no equipment button.
constexpr const char* guided[] = {"Panel_roleinfo",
                                  "Button_sign",
                                  "Button_firstcharge",
                                  "Button_wonderfulactivity",
                                  "Panel_npc",
                                  "Button_hero",
                                  "Button_bag",
                                  "Button_task",
                                  "Button_treasure",
                                  "Button_legion",
                                  nullptr,
                                  "Button_zion",
                                  "Button_arena",
                                  "Button_attack",
                                  "Button_takenup",
                                  "Button_virtual",
                                  "Panel_adventure"};

void enter(const Place& place) {
    if (!getHero() || (place.allowed && !place.allowed())) return;
    const std::string screen = place.screen;
    if (!screenCode(screen)) return StringEffecf_FloatWord4String("该功能暂未开放！");
    if (place.leaves)
        Home_OnButtonClickedShowHideAnimation([screen] { UIManager_Show(screen); });
    else
        UIManager_Show(screen);
}
} // namespace

std::vector<WidgetPtr> HomePlaces_Bind(const NodePtr& root) {
    for (const Place& place : places) onClick(root, place.button, [&place] { enter(place); });
    std::vector<WidgetPtr> controls;
    for (const char* name : guided) controls.push_back(name ? find<Widget>(root, name) : nullptr);
    return controls;
}

int HomePlaces_ChooseShop() {
    const ShopPart& shops = *getHero()->getShopPart();
    const int level = getHero()->getInt(Player_God_Level), vip = getHero()->getInt(Player_God_VipLevel);
    const int firstLevel = GetConfig("CommonStoreNeedLevel", 10);
    if (level >= firstLevel) return ShopType_Hacker;
    if (shops.getMysteryShopLeftTime() > 0 || level >= GetConfig("InterStoreNeedLevel", 20))
        return ShopType_Mystery;
    if (shops.getSecretShopLeftTime() > 0 || vip >= GetConfig("SeniorStoreNeedVipLevel", 8))
        return ShopType_Secret;
    StringEffecf_FloatWord(4158, {firstLevel});
    return 0;
}
