// The territory, as the server sent it: the places that the player's heroes occupy for a time to earn a
// reward, and those that members of the player's guild occupy.
#pragma once
#include "game/Occupation.h"
#include "player/PlayerPart.h"
#include <array>
#include <map>
#include <vector>

enum HoldState : int { HoldState_Holding = 1, HoldState_Invaded, HoldState_Done };

// Tells which heroes of a player occupy a place of the territory, and since when. A player never has two
// records with the same place and start time.
struct OccupyRecord : Occupation {
    static constexpr int GuardCount = 6;
    int NodeId = 0; // the place, a row of cfg_occupy
    std::int64_t InvadeTime = 0;
    int InvadedCount = 0;
    std::array<int, GuardCount> Guid{}; // the heroes who occupy the place
    int State = HoldState_Holding;
    bool operator==(const OccupyRecord&) const = default;

    bool matches(int node, std::int64_t start) const { return NodeId == node && startTime == start; }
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
    using Logs = std::map<std::int64_t, std::vector<OccupyLogEvent>>; // by OccupyRecord::startTime

    void setNow(std::int64_t serverTime); // sets the estimate of the server's clock that all screens share
    std::int64_t getNow() const;
    void updateNodeIndex(int node) { mNodeIndex = node; }
    void updateNodeIndexAndAssistCorpsNum(int node, int assists);
    // The player unlocks the places of the territory one after the other. Returns the latest: he can occupy
    // only this one, and no longer the earlier ones.
    int getNodeIndex() const { return mNodeIndex; }
    int getAssistCorpsNum() const { return mAssistCorpsNum; }

    void clearOwnOccupyInfo() { mOwnOccupyInfo.clear(); }
    // Adds a place that the player occupies. Returns false if the list has the record already.
    bool addOwnOccupyInfo(const OccupyRecord& record);
    void sortOccupyInfo(); // sorts the player's places, the latest start time first
    void deleteNodeInfo(int node, std::int64_t startTime);
    const Records& getOwnOccupyInfo() const { return mOwnOccupyInfo; } // the player's places, latest first
    int getOwnOccupyInfoNum() const { return static_cast<int>(mOwnOccupyInfo.size()); }
    void clearOccupyLog() { mOccupyLog.clear(); }
    void addOccupyLog(std::int64_t startTime, const OccupyLogEvent& event) {
        mOccupyLog[startTime].push_back(event);
    }
    const Logs& getOccupyLog() const { return mOccupyLog; }
    const std::vector<OccupyLogEvent>& getCertainLog(std::int64_t startTime) const;
    bool isCardHasBeenUsed(int guid) const; // true if this hero guards a place that the player occupies
    int getSlotCount() const;               // how many places the player may occupy at the same time

    void clearCorpsOccupyInfo() { mCorpsOccupyInfo.clear(); }
    void addCorpsOccupyInfo(std::int64_t actorId, const OccupyRecord& record) {
        mCorpsOccupyInfo[actorId].push_back(record);
    }
    void clearMemberInfo() { mMemberInfo.clear(); }
    void addMemberInfo(std::int64_t actorId, OccupyMemberInfo member);
    void updateCorpsOccupyState(std::int64_t actorId, int node, std::int64_t startTime, int state);
    // Returns the places that the members of the player's guild occupy, by the member's actor id.
    const std::map<std::int64_t, Records>& getCorpsOccupyInfo() const { return mCorpsOccupyInfo; }
    const Records& getMemberOccupyInfo(std::int64_t actorId) const;
    // Returns portrait, level and name of a guild member; null if the server has not sent them.
    const OccupyMemberInfo* getMemberInfo(std::int64_t actorId) const;

    void requestOwnerOccupyInfo();
    void requestCorpsOccupyInfo();
    void requestOccupyNode(int node, int type, const std::array<int, OccupyRecord::GuardCount>& guids);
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
