// The trials are three kinds of fights that are open on certain weekdays. This class stores the server's
// weekday, and for each kind the attempts left today and the stars won in each difficulty.
#pragma once
#include "game/Trial.h"
#include "player/PlayerPart.h"
#include <array>

class VirtrialPart : public PlayerPart<EntityPartType_Virtrial> {
  public:
    void setCurWeek(int day) { mCurWeek = day; }
    int getCurWeek() const { return mCurWeek; } // today's weekday, 1 for Sunday; 0: not received yet

    // One, Two and Three stand for the three kinds of trials: VIRTRIAL_STRONG, _LIMITS and _GODDESS.
    void setTrialLeftTimesOne(int times) { kinds[0].leftTimes = times; }
    void setTrialLeftTimesTwo(int times) { kinds[1].leftTimes = times; }
    void setTrialLeftTimesThree(int times) { kinds[2].leftTimes = times; }
    int getTrialLeftTimesOne() const { return kinds[0].leftTimes; }
    int getTrialLeftTimesTwo() const { return kinds[1].leftTimes; }
    int getTrialLeftTimesThree() const { return kinds[2].leftTimes; }

    // The next functions store and return the most stars that the player has won in a difficulty (1 to 5).
    // The setters take the number as the server sends it, a character '0' to '3'.
    void setTrialFlagOne(int difficulty, int code) { setFlag(kinds[0], difficulty, code); }
    void setTrialFlagTwo(int difficulty, int code) { setFlag(kinds[1], difficulty, code); }
    void setTrialFlagThree(int difficulty, int code) { setFlag(kinds[2], difficulty, code); }
    int getTrialFlagOne(int difficulty) const { return getTrialFlag(VIRTRIAL_STRONG, difficulty); }
    int getTrialFlagTwo(int difficulty) const { return getTrialFlag(VIRTRIAL_LIMITS, difficulty); }
    int getTrialFlagThree(int difficulty) const { return getTrialFlag(VIRTRIAL_GODDESS, difficulty); }

    // The same functions with the kind of trial (VIRTRIAL_...) as a parameter: return the attempts left
    // today, and the most stars won in a difficulty.
    int getTrialLeftTimes(int kind) const { return isTrial(kind) ? stateOf(kind).leftTimes : 0; }
    int getTrialFlag(int kind, int difficulty) const {
        return isTrial(kind) && isDifficulty(difficulty) ? stateOf(kind).flags[difficulty - 1] : 0;
    }

  private:
    struct Kind {
        int leftTimes = 0;
        std::array<int, MAX_VIRTRIAL_LEN> flags{};
    };
    static bool isDifficulty(int difficulty) { return difficulty >= 1 && difficulty <= MAX_VIRTRIAL_LEN; }
    static void setFlag(Kind& kind, int difficulty, int code) {
        if (isDifficulty(difficulty)) kind.flags[difficulty - 1] = code - '0';
    }
    const Kind& stateOf(int kind) const { return kinds[kind - VIRTRIAL_STRONG]; }

    int mCurWeek = 0;
    std::array<Kind, 3> kinds; // index 0 is VIRTRIAL_STRONG, 2 is VIRTRIAL_GODDESS
};
