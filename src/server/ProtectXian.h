// How far an account has come in the gauntlet today.
#pragma once
#include "game/Entity/Card.h"
#include "server/Feature.h"
#include <optional>

struct Gauntlet {
    static constexpr int stages = 12;
    struct Wounds {
        int hp = 0, anger = 0;
        bool operator==(const Wounds&) const = default;
    };
    int stage = 0;                        // 13 behind the last one; 0: not begun
    int restarts = 0;                     // that are left
    int opponent = 0;                     // a row of cfg_arenadummy
    int power = 0;                        // that he has at least
    bool chest = false;                   // of the stage, which has been won
    bool fights = false;                  // now
    bool ended = false;                   // its day, while he fought or a chest waited
    std::map<int, Wounds> own{}, other{}; // by hero; who is missing is whole

    bool isOver() const { return stage == 0 || (ended && !chest); }
};

CardMap ProtectXian_Opponent(const Gauntlet& gauntlet, int firstSlot = 1); // with full hp

// The client says how its fight ended. Answers what it is told of that.
CLgcOBuff ProtectXian_Settle(Caller& caller, bool won, int stars);
