// A series of gifts (rows of cfg_giftreward). Each can be taken once, as soon as a certain level or number of
// buyers is reached. Used by the growth fund and the gifts for all; the server stores which gifts were taken.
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
    // `column` of cfg_giftreward has the level or number that a gift needs. `message` is
    // the number of the request for a gift.
    TierGifts(int firstGift, int gifts, const char* column, int message)
        : first(firstGift), count(gifts), needs(column), claim(message) {}

    std::vector<Tier> list(std::int64_t reached) const; // gifts ready to be taken come first, taken ones last
    bool waits(std::int64_t reached) const;             // can a gift be taken?

    std::optional<int> at(int index) const; // `index` from 0; 1: the gift was taken
    void set(int index, int flag);
    bool isValid(std::int64_t flags) const { return flags >= 0 && flags < std::int64_t{1} << count; }
    void init(std::int64_t flags) { taken = CLgcBitSet(static_cast<std::uint64_t>(flags)); }

    // Mark the gift with set() first: the request contains the flags of all gifts, this one included.
    void request(int gift);
    // Handles the reply, which is the id of the gift, or 0 for a refusal. A refusal removes the mark and
    // shows a message. Returns the row of the gift if it was granted, otherwise null; then call done().
    const CfgRow* granted(int reply);
    void done() { requestedGift = 0; }

  private:
    int first, count;
    const char* needs;
    int claim;
    CLgcBitSet taken;
    int requestedGift = 0;
};
