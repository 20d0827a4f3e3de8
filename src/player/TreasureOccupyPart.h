// The treasure islands, as the server sent them. As soon as an island's time is over, its state is
// OccupyState_Reward, even without a message from the server.
#pragma once
#include "game/Occupation.h"
#include "player/PlayerPart.h"
#include <map>

struct TreasureNode : Occupation {
    int state = OccupyState_Lock;
};

class TreasureOccupyPart : public PlayerPart<EntityPartType_TreasureOccupy> {
  public:
    static constexpr int Nodes = 6; // rows of cfg_occupy
    void updateOccupyInfo(std::map<int, TreasureNode> all) { mOccupyInfo = std::move(all); }
    void updateOccupyState(int node, int state);
    void updateOccupyInfoByNodeId(int node, int type, std::int64_t startTime, int state);
    TreasureNode getOccupyInfoByNodeId(int node) const; // locked if the server has not sent it

    int getCurArmyCount() const; // armies on islands, also on those whose time is over
    int getArmyLimit() const;
    int getCanRewardNodeCount() const;

    void requestOccupyNode(int node, int type);
    void requestOccupyReward(int node);

  private:
    template <class Condition>
    int count(const Condition& condition) const;

    std::map<int, TreasureNode> mOccupyInfo;
};
