// Summons: which of them are free, whose souls the best box holds, and the request for a draw.
#pragma once
#include "player/PlayerPart.h"
#include <cstdint>

enum SummonType : int {
    SummonType_Common = 1,
    SummonType_Inter,
    SummonType_Senior
}; // gold, diamonds, diamonds

class DrawCardPart : public PlayerPart<EntityPartType_DrawCard> {
  public:
    void setCommonFreeUsedTimes(int times) { m_CommonFreeUsedTimes = times; }
    int getCommonFreeUsedTimes() const { return m_CommonFreeUsedTimes; } // today
    // In seconds of the server's time.
    void setLastCommonFreeTime(std::int64_t time) { m_LastCommonFreeTime = time; }
    std::int64_t getLastCommonFreeTime() const { return m_LastCommonFreeTime; }
    void setLastInterFreeTime(std::int64_t time) { m_LastInterFreeTime = time; }
    std::int64_t getLastInterFreeTime() const { return m_LastInterFreeTime; }
    void setHotCard(int itemId) { m_HotHero = itemId; }
    int getHotCard() const { return m_HotHero; } // the soul crystal of the day
    bool isTold = false;                         // the server has told all this

    void requestDrawCard(int type, bool ten); // of the senior box one draw brings five things

  private:
    int m_CommonFreeUsedTimes = 0, m_HotHero = 0;
    std::int64_t m_LastCommonFreeTime = 0, m_LastInterFreeTime = 0;
};
