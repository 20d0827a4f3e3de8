// An account's progress in the gauntlet, a series of twelve fights that begins anew every day.
#pragma once
#include "game/Entity/Card.h"
#include "server/Feature.h"
#include <optional>

struct Gauntlet {
    struct Wounds {
        int hp = 0, anger = 0;
        bool operator==(const Wounds&) const = default;
    };
    int stage = 0;               // 1 to 12; 13: all are won; 0: not begun
    int restarts = 0;            // how often the player can still begin again with stage 1 today
    int opponent = 0;            // a row of cfg_arenadummy
    int power = 0;               // the opponent is strengthened if he has less power than this
    bool hasClosedChest = false; // the stage is won and its chest still closed
    bool isFighting = false;     // a fight is going on
    // True if a new day has begun while the player was fighting or had not yet opened the chest for his win.
    // He can still finish the fight and open the chest; then the gauntlet begins anew.
    bool isFromYesterday = false;
    // The hp and anger that the heroes of the player and of the opponent have left, by hero id. A hero
    // without an entry is unhurt.
    std::map<int, Wounds> ownWounds{}, opponentWounds{};

    bool isOver() const { return stage == 0 || (isFromYesterday && !hasClosedChest); }
};

// Returns the opponent's heroes with full hp, by their slot in the battle. The first cell of his line-up
// becomes slot `firstSlot`.
CardMap ProtectXian_Opponent(const Gauntlet& gauntlet, int firstSlot = 1);

// Applies the result of a fight, as the client reports it, and returns the reply.
CLgcOBuff ProtectXian_Settle(Caller& caller, bool won, int stars);
