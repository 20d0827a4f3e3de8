// Summons: the player draws random heroes and items from three boxes. Stores when he last had a free draw,
// and sends the request for a draw.
#pragma once
#include "game/Summon.h"
#include "player/PlayerPart.h"
#include <cstdint>

class DrawCardPart : public PlayerPart<EntityPartType_DrawCard> {
  public:
    void setCommonFreeUsedTimes(int times) { m_CommonFreeUsedTimes = times; }
    int getCommonFreeUsedTimes() const { return m_CommonFreeUsedTimes; } // free draws used today
    // When the player last drew for free with SummonType_Common and with SummonType_Inter, in seconds of
    // server time.
    void setLastCommonFreeTime(std::int64_t time) { m_LastCommonFreeTime = time; }
    std::int64_t getLastCommonFreeTime() const { return m_LastCommonFreeTime; }
    void setLastInterFreeTime(std::int64_t time) { m_LastInterFreeTime = time; }
    std::int64_t getLastInterFreeTime() const { return m_LastInterFreeTime; }
    void setHotCard(int itemId) { m_HotHero = itemId; }
    // Returns the id of an item that each draw with SummonType_Senior contains today, besides random items.
    // It is the soul of a hero: the player collects souls to summon this hero.
    int getHotCard() const { return m_HotHero; }
    bool hasServerData = false; // true once the server has sent the data of this class

    // Requests a draw of this SummonType: a random hero or item, or ten at once if `ten` is true.
    // SummonType_Senior doesn't allow `ten`, but always gives five items.
    void requestDrawCard(int type, bool ten);

  private:
    int m_CommonFreeUsedTimes = 0, m_HotHero = 0;
    std::int64_t m_LastCommonFreeTime = 0, m_LastInterFreeTime = 0;
};
