// Summons: the free draws, the soul crystal of the day in the senior box, and the request for a draw.
#pragma once
#include "player/PlayerPart.h"
#include <cstdint>

// The three boxes. The common one costs gold, the others diamonds.
enum SummonType : int { SummonType_Common = 1, SummonType_Inter, SummonType_Senior };

class DrawCardPart : public PlayerPart<EntityPartType_DrawCard> {
  public:
    void setCommonFreeUsedTimes(int times) { m_CommonFreeUsedTimes = times; }
    int getCommonFreeUsedTimes() const { return m_CommonFreeUsedTimes; } // free draws used today
    // Times of the last free draws, in seconds of server time.
    void setLastCommonFreeTime(std::int64_t time) { m_LastCommonFreeTime = time; }
    std::int64_t getLastCommonFreeTime() const { return m_LastCommonFreeTime; }
    void setLastInterFreeTime(std::int64_t time) { m_LastInterFreeTime = time; }
    std::int64_t getLastInterFreeTime() const { return m_LastInterFreeTime; }
    void setHotCard(int itemId) { m_HotHero = itemId; }
    int getHotCard() const { return m_HotHero; } // the soul crystal of the day
    bool isTold = false;                         // true if the server has sent these values

    void requestDrawCard(int type, bool ten); // a single draw from the senior box brings five items

  private:
    int m_CommonFreeUsedTimes = 0, m_HotHero = 0;
    std::int64_t m_LastCommonFreeTime = 0, m_LastInterFreeTime = 0;
};
