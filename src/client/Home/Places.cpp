#include "client/Home/Places.h"
#include "game/Arena.h"
#include "game/Corps.h"
#include "game/ProtectXian.h"
#include "game/Scp/Scp.h"
#include "game/Shop.h"
#include "game/Stage.h"
#include "player/EntityClient.h"
#include "player/Player.h"
#include "player/ShopPart.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>

namespace {
bool requireLevel(int level, int refusal) {
    if (getHero()->getInt(Player_God_Level) >= level) return true;
    StringEffecf_FloatWord(refusal, {level});
    return false;
}

bool canEnterGuild() { return requireLevel(Corps_OpenLevel(), 4084); }
bool canEnterArena() { return requireLevel(Arena_OpenLevel(), 5036); }
bool canEnterTreasure() { return requireLevel(GetConfig("OccupyNodeNeedLevel", 15), 4158); }
bool canEnterTrials() { return requireLevel(GetConfig("VirtrailOpenLevel", 20), 1064); }
bool canEnterGauntlet() { return requireLevel(ProtectXian_OpenLevel(), 1081); }
bool canEnterShop() { return Places_ChooseShop() != 0; }
bool canEnterBoss() {
    const CfgRow* boss = GetEntry(cfg_attackonfortfield, 1);
    return boss && requireLevel(boss->getInt("LimitLevel"), 3163);
}
bool canEnterEliteMap() {
    if (getHero()->getInt(Player_God_PassBarrierId) >= stageBeforeElite()) return true;
    StringEffecf_FloatWord(1025);
    return false;
}

// A place to which buttons and shortcuts lead: which screen opens, and whether the player may go there yet.
struct Entry {
    Place place;
    const char* screen;
    // Checks the level or the progress that the place requires. If the player doesn't have it, tells him so
    // and returns false.
    bool (*gate)() = nullptr;
};
// clang-format off
constexpr Entry entries[] = {
    {Place::Role, "RoleInfo"},
    {Place::SignIn, "SignIn"},
    {Place::FirstCharge, "FirstCharge"},
    {Place::Activities, "ActivityNavigation"},
    {Place::Mail, "MailMain"},
    {Place::Talk, "ChatWorld"},
    {Place::Heroes, "HeroList"},
    {Place::Bag, "Skep"},
    {Place::Quests, "QuestMain"},
    {Place::Guild, "Corps1", canEnterGuild},
    {Place::Hall, "ChallengeHall"},
    {Place::Boss, "FortfieldPointBossInfo", canEnterBoss},
    {Place::Summon, "SummonUI"},
    {Place::Arena, "Arena", canEnterArena},
    {Place::Shops, "Shop", canEnterShop},
    {Place::Treasure, "TreasureHome", canEnterTreasure},
    {Place::Trials, "VirtrialAll", canEnterTrials},
    {Place::Gauntlet, "ProtectXianMain", canEnterGauntlet},
    {Place::Map, "MapMain"},
    {Place::EliteMap, "EliteMapMain", canEnterEliteMap},
    {Place::Recharge, "ChargeMain"},
};
// clang-format on

const Entry& entryOf(Place place) { return *std::ranges::find(entries, place, &Entry::place); }
} // namespace

bool Places_Allows(Place place) {
    const Entry& entry = entryOf(place);
    return !entry.gate || entry.gate();
}

void Places_Enter(Place place) {
    const char* const name = entryOf(place).screen;
    const ScreenCode* screen = screenCode(name);
    if (screen && screen->enter)
        screen->enter();
    else
        UIManager_Show(name);
}

void Places_Go(Place place) {
    if (Places_Allows(place)) Places_Enter(place);
}

int Places_ChooseShop() {
    for (const int kind : {ShopType_Hacker, ShopType_Mystery, ShopType_Secret})
        if (getHero()->getShopPart()->isOpen(kind)) return kind;
    StringEffecf_FloatWord(4158, {Shop_OpenLevel(ShopType_Hacker)});
    return 0;
}
