// The player's guild with its members, or the list of guilds that a player without a guild can join.
#pragma once
#include "player/PlayerPart.h"
#include <map>
#include <optional>
#include <vector>

struct CorpsInfo {
    std::string Name;
    std::int64_t LeaderId = 0;
    int Members = 0, Icoin = 0; // number of members; icon, a row of cfg_corpsicon
    int LevelDemand = 0;        // player level needed to join
    std::string Declaration;
};
struct OwnCorpsInfo : CorpsInfo {
    std::int64_t CorpsId = 0; // 0: the player has no guild
    std::int64_t TotalPower = 0;
};

enum CorpsPosition : int { CorpsPosition_Member, CorpsPosition_ViceLeader, CorpsPosition_Leader };
struct CorpsMemberInfo {
    std::int64_t ActorId = 0;
    int Position = CorpsPosition_Member;
    // The member's activity points: today, in the last seven days, and in all.
    std::int64_t Activity = 0, SevenActivity = 0, TotalActivity = 0;
    std::int64_t Level = 0;
    std::string Name;
    int PortraitId = 0;           // id of the hero in the member's portrait
    std::int64_t DeltaLogoff = 0; // seconds offline when the server sent the list; 0: online
};

class CorpsPart : public PlayerPart<EntityPartType_Corps> {
  public:
    void setCorpsInfo(std::map<std::int64_t, CorpsInfo> guilds) { mCorpsInfo = std::move(guilds); }
    const std::map<std::int64_t, CorpsInfo>& getCorpsInfo() const { return mCorpsInfo; } // by guild id
    const CorpsInfo* getCorpsInfoById(std::int64_t id) const;
    int getCurCorpsCount() const { return static_cast<int>(mCorpsInfo.size()); }

    void setOwnCorpsInfo(OwnCorpsInfo guild) { mOwnCorpsInfo = std::move(guild); }
    void setOwnCorpsMember(std::vector<CorpsMemberInfo> members);
    const OwnCorpsInfo& getOwnCorpsInfo() const { return mOwnCorpsInfo; }
    const std::string& getOwnCorpsName() const { return mOwnCorpsInfo.Name; }
    const std::string& getDeclaration() const { return mOwnCorpsInfo.Declaration; }
    std::int64_t getTotalPower() const { return mOwnCorpsInfo.TotalPower; }
    const std::vector<CorpsMemberInfo>& getCorpsMembers() const { return mOwnCorpsMember; }
    const CorpsMemberInfo* getMemberDetailInfo(std::int64_t actorId) const; // null: not a member
    std::int64_t getSecondsOffline(const CorpsMemberInfo& member) const;    // 0: online
    std::optional<int> getOwnPosition() const;
    std::int64_t getTotalActivity() const;
    std::vector<CorpsMemberInfo> getAssistantLeaderInfo() const;

    // Stores the guild that the server has created for the player, with him as its leader and only member.
    void onCreateCorpsRespond(std::int64_t id, int icon, std::string name);
    void setDeclaration(std::string text) { mOwnCorpsInfo.Declaration = std::move(text); }
    void setCorpsLevelDemand(int level) { mOwnCorpsInfo.LevelDemand = level; }
    void updateMemberPosition(std::int64_t actorId, int position);
    void onMemberLeave(std::int64_t actorId);
    void onCorpsDisband();
    void onTransferCorps(std::int64_t newLeader);

    // Requests the guild data again if the player has already received some. Also called after a reconnect.
    void requestInitialData() override;
    void requestCorpsInfo(); // the reply opens the guild screen
    // Call it once when guild data has arrived. Returns true if requestCorpsInfo() has asked for the data:
    // then open the guild screen. Returns false if the client requested it only to stay up to date.
    bool takeInfoRequest();
    void requestCreateCorps(int icon, std::string_view name);
    void requestSetDeclaration(std::string_view text);
    void requestJoinCorps(std::int64_t id);
    void requestSetLevelDemand(int level);
    void requestSetMemberPosition(std::int64_t actorId, int position);
    enum Leaving { Leaves, IsKicked };
    void requestKickOut(std::int64_t actorId, Leaving how);
    void requestCorpsLogs();
    void requestDebandCorps();
    void requestTransferCorps(std::int64_t actorId);
    void requestSendMail(std::string_view text);

  private:
    CorpsMemberInfo* find(std::int64_t actorId);
    std::int64_t ownId() const;
    std::map<std::int64_t, CorpsInfo> mCorpsInfo;
    OwnCorpsInfo mOwnCorpsInfo;
    std::vector<CorpsMemberInfo> mOwnCorpsMember;
    std::int64_t membersReceivedAt = 0; // wall clock time at which the member list arrived
    bool isInfoRequested = false;
};
