// A series of gifts (rows of cfg_giftreward), each of which can be taken once, as soon as a certain number is
// reached: the player's level in GrowthPart, or the number of players who bought an offer in PeopleGift. The
// server stores which gifts were taken.
#pragma once
#include "core/BitSet.h"
#include "game/Scp/Scp.h"
#include <optional>

enum TierState : int { TierState_Taken, TierState_NotReady, TierState_Ready };
struct Tier {
    // `gift` is a row of cfg_giftreward. `need` is the number that must be reached before the gift can be
    // taken: a player level, or a number of players who bought the growth fund.
    int gift = 0, need = 0;
    int state = TierState_NotReady;
};

class TierGifts {
  public:
    // The gifts are the rows of cfg_giftreward from `firstGift` on, `gifts` in all. A gift can be taken once
    // `reached` (see list()) is at least the number in its column `column` (Tier::need). `message` is the id
    // of the request for a gift.
    TierGifts(int firstGift, int gifts, const char* column, int message)
        : first(firstGift), count(gifts), needColumn(column), messageId(message) {}

    std::vector<Tier> list(std::int64_t reached) const; // all gifts: ready ones first, taken ones last
    bool isAnyReady(std::int64_t reached) const;        // true if a gift can be taken now

    // Return or set whether a gift is marked as taken (1 or 0). `index` counts the gifts from 0.
    std::optional<int> at(int index) const;
    void set(int index, int flag);
    bool isValid(std::int64_t flags) const { return flags >= 0 && flags < std::int64_t{1} << count; }
    void init(std::int64_t flags) { taken = CLgcBitSet(static_cast<std::uint64_t>(flags)); }

    // Requests a gift from the server. Call set() before, to mark the gift as taken, because the request
    // contains the marks of all gifts.
    void request(int gift);
    // Handles the reply to request(). `reply` is the gift's id, or 0 if the server refused. If the gift was
    // granted, returns its row of cfg_giftreward; the caller must then call clearRequest(), so that a second
    // reply is not accepted. Otherwise returns null; after a refusal the gift no longer counts as taken, and
    // the player sees a message.
    const CfgRow* handleReply(int reply);
    void clearRequest() { requestedGift = 0; }

  private:
    int first, count;
    const char* needColumn;
    int messageId;
    CLgcBitSet taken;
    int requestedGift = 0;
};
