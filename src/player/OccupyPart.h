// The territory, as the server told of it: places that the player's heroes hold for a time, and those that members of
// his guild hold.
#pragma once
#include "game/Occupation.h"
#include "player/PlayerPart.h"
#include <array>
#include <map>
#include <vector>

enum HoldState : int { HoldState_Holding = 1, HoldState_Invaded, HoldState_Done };

struct OccupyRecord : Occupation { // its place and its start name it
    static constexpr int Guards = 6;
    int NodeId = 0; // a row of cfg_occupy
    std::int64_t InvadeTime = 0;
    int InvadedCount = 0;
    std::array<int, Guards> Guid{};
    int State = HoldState_Holding;
    bool operator==(const OccupyRecord&) const = default;

    bool is(int node, std::int64_t start) const { return NodeId == node && startTime == start; }
    int stateAt(std::int64_t now) const { return isFinished(now) ? HoldState_Done : State; }
};

struct OccupyMemberInfo {
    int PortraitId = 0, Level = 0;
    std::string ActorName;
};

enum HoldEvent : int {
    HoldEvent_Start = 1,
    HoldEvent_Invaded,
    HoldEvent_Helped,
    HoldEvent_Plunder,
    HoldEvent_Held
};

struct OccupyLogEvent {
    int NodeId = 0, EventType = 0;
    std::int64_t HappenTime = 0;
    std::array<std::int64_t, 3> params{};
};

class OccupyPart : public PlayerPart<EntityPartType_Occupy> {
  public:
    using Records = std::vector<OccupyRecord>;
    using Logs = std::map<std::int64_t, std::vector<OccupyLogEvent>>; // by the start of the occupation

    void updateNodeIndexAndAssistCorpsNum(int node, int assists);
    int getNodeIndex() const {
        return mNodeIndex;
    } // the place that may be held now; those before it are passed
    int getAssistCorpsNum() const { return mAssistCorpsNum; }

    void setOwnOccupyInfo(Records own, Logs logs);
    void addOwnOccupyInfo(const OccupyRecord& record); // its log begins
    void deleteNodeInfo(int node, std::int64_t startTime);
    const Records& getOwnOccupyInfo() const { return mOwnOccupyInfo; } // the latest first
    const std::vector<OccupyLogEvent>& getCertainLog(std::int64_t startTime) const;
    bool isCardHasBeenUsed(int guid) const;
    int getSlotCount() const; // how many places the player may hold at once

    void setCorpsOccupyInfo(std::map<std::int64_t, Records> members) {
        mCorpsOccupyInfo = std::move(members);
    }
    void addMemberInfo(std::int64_t actorId, OccupyMemberInfo member);
    void updateCorpsOccupyState(std::int64_t actorId, int node, std::int64_t startTime, int state);
    const std::map<std::int64_t, Records>& getCorpsOccupyInfo() const {
        return mCorpsOccupyInfo;
    } // by actor id
    const Records& getMemberOccupyInfo(std::int64_t actorId) const;
    const OccupyMemberInfo* getMemberInfo(std::int64_t actorId) const; // null: never told of

    void requestOwnerOccupyInfo();
    void requestCorpsOccupyInfo();
    void requestOccupyNode(int node, int type, const std::array<int, OccupyRecord::Guards>& guids);
    void requesstLeaveNode(int node, std::int64_t startTime);
    void requesstGetReward(int node, std::int64_t startTime);
    void requestHelpCorpsMember(std::int64_t actorId, int node, std::int64_t startTime);

  private:
    int mNodeIndex = 0, mAssistCorpsNum = 0;
    Records mOwnOccupyInfo;
    Logs mOccupyLog;
    std::map<std::int64_t, Records> mCorpsOccupyInfo;
    std::map<std::int64_t, OccupyMemberInfo> mMemberInfo;
};
