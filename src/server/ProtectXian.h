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
    int stage = 0;       // 1 to 12; 13: all are won; 0: not begun
    int restarts = 0;    // restarts left today
    int opponent = 0;    // a row of cfg_arenadummy
    int power = 0;       // minimum power of the opponent
    bool chest = false;  // the stage is won and its chest still closed
    bool fights = false; // a fight is going on
    // True if a new day has begun during a fight or before its chest was opened.
    bool ended = false;
    std::map<int, Wounds> own{}, other{}; // by hero id; a hero without an entry is unhurt

    bool isOver() const { return stage == 0 || (ended && !chest); }
};

CardMap ProtectXian_Opponent(const Gauntlet& gauntlet, int firstSlot = 1); // with full hp

// Applies the result of a fight, as the client reports it, and returns the reply.
CLgcOBuff ProtectXian_Settle(Caller& caller, bool won, int stars);
