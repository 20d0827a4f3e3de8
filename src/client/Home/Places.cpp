#include "client/Home/Places.h"
#include "game/Scp/Scp.h"
#include "game/Stage.h"
#include "player/EntityClient.h"
#include "player/Player.h"
#include "player/ShopPart.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>

namespace {
bool reaches(int level, int refusal) {
    if (getHero()->getInt(Player_God_Level) >= level) return true;
    StringEffecf_FloatWord(refusal, {level});
    return false;
}

bool toGuild() { return reaches(GetConfig("CorpsOpenLevel", 20), 4084); }
bool toArena() { return reaches(GetConfig("ArenaOpenNeedLevel", 10), 5036); }
bool toTreasure() { return reaches(GetConfig("OccupyNodeNeedLevel", 15), 4158); }
bool toTrials() { return reaches(GetConfig("VirtrailOpenLevel", 20), 1064); }
bool toGauntlet() { return reaches(GetConfig("ProtectZionOpenLevel", 30), 1081); }
bool toShop() { return Places_ChooseShop() != 0; }
bool toBoss() {
    const CfgRow* boss = GetEntry(cfg_attackonfortfield, 1);
    return boss && reaches(boss->getInt("LimitLevel"), 3163);
}
bool toEliteMap() {
    if (getHero()->getInt(Player_God_PassBarrierId) >= stageBeforeElite()) return true;
    StringEffecf_FloatWord(1025);
    return false;
}

// A line each: the place, its screen, and what is asked of the player. How one gets in says the screen itself.
struct Entry {
    Place place;
    const char* screen;
    bool (*gate)() = nullptr; // tells the player what is missing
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
    {Place::Guild, "Corps1", toGuild},
    {Place::Hall, "ChallengeHall"},
    {Place::Boss, "FortfieldPointBossInfo", toBoss},
    {Place::Summon, "SummonUI"},
    {Place::Arena, "Arena", toArena},
    {Place::Shops, "Shop", toShop},
    {Place::Treasure, "TreasureHome", toTreasure},
    {Place::Trials, "VirtrialAll", toTrials},
    {Place::Gauntlet, "ProtectXianMain", toGauntlet},
    {Place::Map, "MapMain"},
    {Place::EliteMap, "EliteMapMain", toEliteMap},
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
    StringEffecf_FloatWord(4158, {ShopPart::getNeededLevel(ShopType_Hacker)});
    return 0;
}
