// The six treasure islands, as the server sent them. The player occupies an island with an army for a chosen
// time to earn a reward. When that time is over, the island's state becomes OccupyState_Reward, even if the
// server sends no message.
#pragma once
#include "game/Occupation.h"
#include "player/PlayerPart.h"
#include <map>

struct TreasureNode : Occupation {
    int state = OccupyState_Lock;
};

class TreasureOccupyPart : public PlayerPart<EntityPartType_TreasureOccupy> {
  public:
    void updateOccupyInfo(std::map<int, TreasureNode> islands) { mOccupyInfo = std::move(islands); }
    void updateOccupyState(int node, int state);
    void updateOccupyInfoByNodeId(int node, int type, std::int64_t startTime, int state);
    // Returns the state of an island. If the server has not sent it, the island counts as locked.
    TreasureNode getOccupyInfoByNodeId(int node) const;

    int getCurArmyCount() const; // islands with an army, also those whose reward only waits to be taken
    int getArmyLimit() const;    // how many islands the player may occupy at the same time
    int getCanRewardNodeCount() const;

    void requestOccupyNode(int node, int type);
    void requestOccupyReward(int node);

  private:
    template <class Condition>
    int count(const Condition& condition) const;

    std::map<int, TreasureNode> mOccupyInfo;
};
