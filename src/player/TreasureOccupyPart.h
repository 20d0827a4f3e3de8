// The treasure islands, as the server told them. What an army has held long enough counts as ready to be taken at once.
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
    TreasureNode getOccupyInfoByNodeId(int node) const; // one that the server didn't tell is locked

    int getCurArmyCount() const; // on islands, also those that have done their time
    int getArmyLimit() const;
    int getCanRewardNodeCount() const;

    void requestOccupyNode(int node, int type);
    void requestOccupyReward(int node);

  private:
    template <class Condition>
    int count(const Condition& condition) const;

    std::map<int, TreasureNode> mOccupyInfo;
};
