// Gifts of cfg_giftreward in a row: each waits for a level or a number of buyers and is taken once. The growth fund and
// the gifts for all have such a row each; the server keeps which were taken.
#pragma once
#include "core/BitSet.h"
#include "game/Scp/Scp.h"
#include <optional>

enum TierState : int { TierState_Taken, TierState_ToCome, TierState_Ready };
struct Tier {
    int gift = 0, need = 0;
    int state = TierState_ToCome;
};

class TierGifts {
  public:
    // The column says what a gift waits for, the message asks for one.
    TierGifts(int firstGift, int gifts, const char* column, int message)
        : first(firstGift), count(gifts), needs(column), claim(message) {}

    std::vector<Tier> list(std::int64_t reached) const; // what can be taken, what is to come, what was taken
    bool waits(std::int64_t reached) const;             // one can be taken

    std::optional<int> at(int index) const; // from 0: 1 once it was taken
    void set(int index, int flag);
    bool holds(std::int64_t flags) const { return flags >= 0 && flags < std::int64_t{1} << count; }
    void init(std::int64_t flags) { taken = CLgcBitSet(static_cast<std::uint64_t>(flags)); }

    // A gift is marked before it is asked for: the flags that are sent count it.
    void request(int gift);
    // The reply names the gift, or 0 for a refusal, which takes the mark back and is told to the player. Null unless it
    // grants the gift that was asked for; `done` then ends the claim.
    const CfgRow* granted(int reply);
    void done() { asked = 0; }

  private:
    int first, count;
    const char* needs;
    int claim;
    CLgcBitSet taken;
    int asked = 0;
};
