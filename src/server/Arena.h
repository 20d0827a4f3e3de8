// An account's standing in the arena. Each account has an arena of its own with 1000 ranks, held by computer
// players: the fighter in row N of cfg_arenadummy starts at rank N.
#pragma once
#include "game/Battle/BattleVideo.h"
#include "server/Feature.h"
#include <memory>
#include <optional>

struct ArenaFight {
    int id = 0;
    std::int64_t time = 0;
    // `opponent` is a row of cfg_arenadummy. The ranks are those before the fight.
    int opponent = 0, opponentRank = 0, ownRank = 0;
    int ranksGained = 0; // negative if the player was attacked and lost
    int stars = 0;       // 0: lost
    std::shared_ptr<const BattleVideo> video;
};

struct ArenaStanding {
    static constexpr int last = 1000;
    int rank = last, best = last;
    int fights = 0, purchases = 0; // challenges fought and bought today
    std::int64_t nextFightAt = 0;
    std::map<int, int> moved;     // by rank: the fighter's number, if it isn't equal to the rank
    std::vector<int> offered;     // ranks of the opponents to choose from, best first
    std::vector<ArenaFight> past; // past fights, latest first
    int lastId = 0, wins = 0;     // `wins`: also those that are no longer in `past`
    AccountKind kind = AccountKind::New;
    struct Outcome {
        int stars = 0, bestBefore = 0;
        // The server's reply to the report that the fight is over. Empty until the prize has been given; then
        // kept, because the client asks again if the reply was lost.
        std::optional<CLgcOBuff> answer;
    };
    std::optional<Outcome> outcome; // result of the last challenge

    int holderOf(int rank) const; // the fighter on this rank; 0: the player
    void climbTo(int rank);       // the player swaps places with the fighter on this rank
};
int Arena_FighterOf(int power); // the strongest fighter with at most this power
int Arena_ChallengesLeft(const Account& account);
