#include "player/OccupyPart.h"
#include "game/Scp/Scp.h"
#include "player/Net.h"
#include "player/Player.h"
#include "ui/Countdown.h"
#include "ui/Global.h"
#include <algorithm>

template <class Map>
static const typename Map::mapped_type& listOf(const Map& lists, std::int64_t key) {
    static const typename Map::mapped_type none;
    const auto found = lists.find(key);
    return found == lists.end() ? none : found->second;
}

void OccupyPart::setNow(std::int64_t serverTime) { Countdown_SetServerTime(serverTime); }
std::int64_t OccupyPart::getNow() const { return Global.nowTime(); }

void OccupyPart::updateNodeIndexAndAssistCorpsNum(int node, int assists) {
    mNodeIndex = node;
    mAssistCorpsNum = assists;
}

void OccupyPart::sortOccupyInfo() {
    std::ranges::stable_sort(mOwnOccupyInfo, std::greater(), &OccupyRecord::startTime);
}

static auto isSameRecord(int node, std::int64_t startTime) {
    return [=](const OccupyRecord& record) { return record.matches(node, startTime); };
}

bool OccupyPart::addOwnOccupyInfo(const OccupyRecord& record) {
    if (std::ranges::any_of(mOwnOccupyInfo, isSameRecord(record.NodeId, record.startTime))) return false;
    mOwnOccupyInfo.push_back(record);
    sortOccupyInfo();
    return true;
}

void OccupyPart::deleteNodeInfo(int node, std::int64_t startTime) {
    const auto found = std::ranges::find_if(mOwnOccupyInfo, isSameRecord(node, startTime));
    if (found != mOwnOccupyInfo.end()) mOwnOccupyInfo.erase(found);
}

const std::vector<OccupyLogEvent>& OccupyPart::getCertainLog(std::int64_t startTime) const {
    return listOf(mOccupyLog, startTime);
}

bool OccupyPart::isCardHasBeenUsed(int guid) const {
    return std::ranges::any_of(mOwnOccupyInfo, [guid](const OccupyRecord& record) {
        return std::ranges::find(record.Guid, guid) != record.Guid.end();
    });
}

int OccupyPart::getSlotCount() const {
    const int vip = player().getInt(Player_God_VipLevel);
    if (vip >= GetConfig("OccupyFourNodeVip", 8)) return 4;
    return vip >= GetConfig("OccupyThreeNodeVip", 6) ? 3 : 2;
}

void OccupyPart::addMemberInfo(std::int64_t actorId, OccupyMemberInfo member) {
    mMemberInfo[actorId] = std::move(member);
}

void OccupyPart::updateCorpsOccupyState(std::int64_t actorId, int node, std::int64_t startTime, int state) {
    const auto member = mCorpsOccupyInfo.find(actorId);
    if (member == mCorpsOccupyInfo.end()) return;
    for (OccupyRecord& record : member->second)
        if (record.matches(node, startTime)) record.State = state;
}

const OccupyPart::Records& OccupyPart::getMemberOccupyInfo(std::int64_t actorId) const {
    return listOf(mCorpsOccupyInfo, actorId);
}

const OccupyMemberInfo* OccupyPart::getMemberInfo(std::int64_t actorId) const {
    const auto found = mMemberInfo.find(actorId);
    return found == mMemberInfo.end() ? nullptr : &found->second;
}

void OccupyPart::requestOwnerOccupyInfo() { Net_Send(LgcOBuff_New(MsgId_Lgc_RequestOwnOccupyInfo)); }
void OccupyPart::requestCorpsOccupyInfo() { Net_Send(LgcOBuff_New(MsgId_Lgc_RequestCorpsOccupyInfo)); }

void OccupyPart::requestOccupyNode(int node, int type,
                                   const std::array<int, OccupyRecord::GuardCount>& guids) {
    CLgcOBuff request = LgcOBuff_New(MsgId_Lgc_OccupyNode).outputByte(node).outputByte(type);
    for (const int guid : guids) request.outputUInt(guid);
    Net_Send(request);
}

void OccupyPart::requesstLeaveNode(int node, std::int64_t startTime) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_LeaveNode).outputByte(node).outputUInt(startTime));
}

void OccupyPart::requesstGetReward(int node, std::int64_t startTime) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_GetReward).outputByte(node).outputUInt(startTime));
}

void OccupyPart::requestHelpCorpsMember(std::int64_t actorId, int node, std::int64_t startTime) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_Node_HelpCorpsMember)
                 .outputUInt(actorId)
                 .outputByte(node)
                 .outputUInt(startTime));
}
