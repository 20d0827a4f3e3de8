#include "player/TreasureOccupyPart.h"
#include "core/Log.h"
#include "player/Net.h"
#include "player/Player.h"
#include "ui/Global.h"

static bool isNode(int node) { return node >= 1 && node <= treasureIslands; }

void TreasureOccupyPart::updateOccupyState(int node, int state) {
    Log_PrintInfo("nodeId=", node, ",state=", state);
    if (isNode(node)) mOccupyInfo[node].state = state;
}

void TreasureOccupyPart::updateOccupyInfoByNodeId(int node, int type, std::int64_t startTime, int state) {
    if (isNode(node)) mOccupyInfo[node] = {{startTime, type}, state};
}

TreasureNode TreasureOccupyPart::getOccupyInfoByNodeId(int node) const {
    const auto found = mOccupyInfo.find(node);
    if (found == mOccupyInfo.end()) return {};
    TreasureNode info = found->second;
    if (info.state == OccupyState_Occupying && info.isFinished(Global.nowTime()))
        info.state = OccupyState_Reward;
    return info;
}

template <class Condition>
int TreasureOccupyPart::count(const Condition& condition) const {
    int sum = 0;
    for (int node = 1; node <= treasureIslands; ++node) sum += condition(getOccupyInfoByNodeId(node).state);
    return sum;
}

int TreasureOccupyPart::getCurArmyCount() const {
    return count([](int state) { return state == OccupyState_Occupying || state == OccupyState_Reward; });
}

int TreasureOccupyPart::getArmyLimit() const { return treasureArmies(player().getInt(Player_God_Level)); }

int TreasureOccupyPart::getCanRewardNodeCount() const {
    return count([](int state) { return state == OccupyState_Reward; });
}

void TreasureOccupyPart::requestOccupyNode(int node, int type) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_TreasureOccupy_Occupy).outputUInt(node).outputByte(type));
}

void TreasureOccupyPart::requestOccupyReward(int node) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_TreasureOccupy_GetReward).outputUInt(node));
}
