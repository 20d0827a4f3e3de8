// The trials: which day it is for the server, and for each kind the tries left today and the stars of its difficulties.
#pragma once
#include "game/GameDef.h"
#include "player/PlayerPart.h"
#include <array>
#include <cstddef>

class VirtrialPart : public PlayerPart<EntityPartType_Virtrial> {
  public:
    struct Kind {
        int leftTimes = 0;
        std::array<int, MAX_VIRTRIAL_LEN> flags{}; // the best stars
    };
    using Kinds = std::array<Kind, 3>; // VIRTRIAL_STRONG and the two behind it

    void update(int week, const Kinds& all) {
        mCurWeek = week;
        kinds = all;
    }
    int getCurWeek() const { return mCurWeek; } // 1 is Sunday; 0 until the server has told it
    int getTrialLeftTimes(int kind) const { return has(kind) ? of(kind).leftTimes : 0; }
    int getTrialFlag(int kind, int place) const { // from 1
        return has(kind) && place >= 1 && place <= MAX_VIRTRIAL_LEN ? of(kind).flags[place - 1] : 0;
    }

  private:
    static bool has(int kind) { return kind >= VIRTRIAL_STRONG && kind <= VIRTRIAL_GODDESS; }
    const Kind& of(int kind) const { return kinds[kind - VIRTRIAL_STRONG]; }

    int mCurWeek = 0;
    Kinds kinds;
};
