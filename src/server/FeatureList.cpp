// Registers every feature of the local server. Each name stands for a record Server_<name> at the end of the
// feature's file. Messages to a client are sent in this order: Stamina and Arena come before Account, because
// they add stamina and prizes from the time when the player was away, and Account sends the new amounts.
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
    // ends the macro, so that every line above can end with a backslash
// clang-format on

#define DECLARE(name) extern const ServerFeature Server_##name;
FEATURES(DECLARE)

std::span<const ServerFeature* const> serverFeatures() {
#define ENTRY(name) &Server_##name,
    static constexpr const ServerFeature* all[] = {FEATURES(ENTRY)};
    return all;
}
