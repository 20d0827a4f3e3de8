// An account's place in the arena, which it shares with the arena's own fighters: 1000 ranks, the row of
// cfg_arenadummy is a fighter's first one.
#pragma once
#include "game/Battle/BattleVideo.h"
#include "server/Feature.h"
#include <memory>
#include <optional>

struct ArenaFight {
    int id = 0;
    std::int64_t time = 0;
    int opponent = 0, opponentRank = 0, ownRank = 0; // a row of cfg_arenadummy; ranks before the fight
    int climbed = 0;                                 // ranks, below 0 when the player was beaten
    int stars = 0;                                   // 0: lost
    std::shared_ptr<const BattleVideo> video;
};

struct ArenaStanding {
    static constexpr int last = 1000;
    int rank = last, best = last;
    int fights = 0, bought = 0; // today
    std::int64_t restsUntil = 0;
    std::map<int, int> moved;     // who holds another rank than his first one
    std::vector<int> offered;     // ranks, the best one first
    std::vector<ArenaFight> past; // the latest first
    int lastId = 0;
    AccountKind kind = AccountKind::New;
    struct Outcome {
        int stars = 0, bestBefore = 0;
        std::optional<CLgcOBuff> answer; // to whoever has seen its end; there is one when it has been paid
    };
    std::optional<Outcome> outcome; // of the last challenge

    int holderOf(int rank) const; // 0: the player himself
    void climbTo(int rank);       // changes places with whoever holds it
};
int Arena_FighterOf(int power); // the strongest of its own fighters who has no more
int Arena_ChallengesLeft(const Account& account);
