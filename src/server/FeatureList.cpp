// Every feature of the local server is named here once; its record Server_<name> stands at the end of its file. In this
// order they tell a client of its player: what grew back or was won while he was away comes before his purse.
#include "server/Feature.h"

// clang-format off
#define FEATURES(feature) \
    feature(Stamina) \
    feature(Arena) \
    feature(Account) \
    feature(SamplePlayers) \
    feature(Lineup) \
    feature(Role) \
    /* heroes and summon */ \
    feature(Heroes) \
    feature(Summon) \
    /* equipment, bag and shops */ \
    feature(Equip) \
    feature(Item) \
    feature(Shop) \
    /* campaign and battle */ \
    feature(Barrier) \
    feature(Fight) \
    /* gifts, sign-in and recharge */ \
    feature(Activity) \
    feature(Charge) \
    feature(SignIn) \
    /* mail, chat, guild and rankings */ \
    feature(Mail) \
    feature(Chat) \
    feature(Corps) \
    feature(Rank) \
    /* gauntlet, trials, boss and islands */ \
    feature(ProtectXian) \
    feature(Trial) \
    feature(Boss) \
    feature(Treasure) \
    /* quests */ \
    feature(Quest) \
    // the last line
// clang-format on

#define DECLARE(name) extern const ServerFeature Server_##name;
FEATURES(DECLARE)

std::span<const ServerFeature* const> serverFeatures() {
#define ENTRY(name) &Server_##name,
    static constexpr const ServerFeature* all[] = {FEATURES(ENTRY)};
    return all;
}
