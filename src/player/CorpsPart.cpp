#include "player/CorpsPart.h"
#include "core/Scheduler.h"
#include "game/Corps.h"
#include "game/Scp/Scp.h"
#include "player/Net.h"
#include "player/Player.h"
#include <algorithm>
#include <utility>

static std::int64_t now() { return TimerHandler.scheduler->clocks().wall(); }

std::int64_t CorpsPart::ownId() const { return player().getInt64(Player_God_ActorID); }

const CorpsInfo* CorpsPart::getCorpsInfoById(std::int64_t id) const {
    const auto found = mCorpsInfo.find(id);
    return found == mCorpsInfo.end() ? nullptr : &found->second;
}

void CorpsPart::setOwnCorpsMember(std::vector<CorpsMemberInfo> members) {
    std::ranges::stable_sort(members, std::greater(), &CorpsMemberInfo::Position);
    mOwnCorpsMember = std::move(members);
    membersReceivedAt = now();
}

std::int64_t CorpsPart::getSecondsOffline(const CorpsMemberInfo& member) const {
    return member.DeltaLogoff == 0
               ? 0
               : member.DeltaLogoff + std::max<std::int64_t>(0, now() - membersReceivedAt);
}

CorpsMemberInfo* CorpsPart::find(std::int64_t actorId) {
    const auto found = std::ranges::find(mOwnCorpsMember, actorId, &CorpsMemberInfo::ActorId);
    return found == mOwnCorpsMember.end() ? nullptr : &*found;
}

const CorpsMemberInfo* CorpsPart::getMemberDetailInfo(std::int64_t actorId) const {
    return const_cast<CorpsPart*>(this)->find(actorId);
}

std::optional<int> CorpsPart::getOwnPosition() const {
    const CorpsMemberInfo* own = getMemberDetailInfo(ownId());
    return own ? std::optional(own->Position) : std::nullopt;
}

std::int64_t CorpsPart::getTotalActivity() const {
    std::int64_t sum = 0;
    for (const CorpsMemberInfo& member : mOwnCorpsMember) sum += member.TotalActivity;
    return sum;
}

std::vector<CorpsMemberInfo> CorpsPart::getAssistantLeaderInfo() const {
    std::vector<CorpsMemberInfo> found;
    std::ranges::copy_if(mOwnCorpsMember, std::back_inserter(found), [](const CorpsMemberInfo& member) {
        return member.Position == CorpsPosition_ViceLeader;
    });
    return found;
}

void CorpsPart::onCreateCorpsRespond(std::int64_t id, int icon, std::string name) {
    OwnCorpsInfo guild;
    guild.CorpsId = id;
    guild.Name = std::move(name);
    guild.LeaderId = ownId();
    guild.Members = 1;
    guild.Icoin = icon;
    guild.LevelDemand = Corps_OpenLevel();
    guild.TotalPower = player().getInt64(Player_God_Power);
    setOwnCorpsInfo(std::move(guild));
    setOwnCorpsMember({{.ActorId = ownId(),
                        .Position = CorpsPosition_Leader,
                        .Level = player().getInt(Player_God_Level),
                        .Name = player().getName(),
                        .PortraitId = player().getInt(Player_God_PortraitId)}});
}

void CorpsPart::updateMemberPosition(std::int64_t actorId, int position) {
    if (CorpsMemberInfo* member = find(actorId)) member->Position = position;
}

void CorpsPart::onMemberLeave(std::int64_t actorId) {
    if (actorId == ownId()) return onCorpsDisband();
    if (std::erase_if(mOwnCorpsMember, [&](const CorpsMemberInfo& each) { return each.ActorId == actorId; }))
        --mOwnCorpsInfo.Members;
}

void CorpsPart::onCorpsDisband() {
    mCorpsInfo.clear();
    mOwnCorpsInfo = {};
    mOwnCorpsMember.clear();
}

void CorpsPart::onTransferCorps(std::int64_t newLeader) {
    if (!find(newLeader)) return;
    mOwnCorpsInfo.LeaderId = newLeader;
    updateMemberPosition(ownId(), CorpsPosition_ViceLeader);
    updateMemberPosition(newLeader, CorpsPosition_Leader);
}

void CorpsPart::requestInitialData() {
    isInfoRequested = false;
    if (mOwnCorpsInfo.CorpsId != 0 || !mCorpsInfo.empty())
        Net_Send(LgcOBuff_New(MsgId_Lgc_CorpsInfo_Request));
}

void CorpsPart::requestCorpsInfo() {
    isInfoRequested = true;
    Net_Send(LgcOBuff_New(MsgId_Lgc_CorpsInfo_Request));
}

bool CorpsPart::takeInfoRequest() { return std::exchange(isInfoRequested, false); }

void CorpsPart::requestCreateCorps(int icon, std::string_view name) {
    Net_Ask(LgcOBuff_New(MsgId_Lgc_CreateCorps).outputUInt(icon).outputString(name));
}
void CorpsPart::requestSetDeclaration(std::string_view text) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_ChangeDeclaration).outputUInt(mOwnCorpsInfo.CorpsId).outputString(text));
}
void CorpsPart::requestJoinCorps(std::int64_t id) {
    Net_Ask(LgcOBuff_New(MsgId_Lgc_JoinCorps).outputUInt(id));
}
void CorpsPart::requestSetLevelDemand(int level) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_SetLevelDemand).outputByte(level));
}
void CorpsPart::requestSetMemberPosition(std::int64_t actorId, int position) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_SetMemberPosition).outputUInt(actorId).outputByte(position));
}
void CorpsPart::requestKickOut(std::int64_t actorId, Leaving how) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_KickMemberOut).outputUInt(actorId).outputByte(how));
}
void CorpsPart::requestCorpsLogs() { Net_Send(LgcOBuff_New(MsgId_Lgc_RequestCorpsLog)); }
void CorpsPart::requestDebandCorps() {
    Net_Send(LgcOBuff_New(MsgId_Lgc_DisbandCorps).outputUInt(mOwnCorpsInfo.CorpsId));
}
void CorpsPart::requestTransferCorps(std::int64_t actorId) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_TransferCorps).outputUInt(mOwnCorpsInfo.CorpsId).outputUInt(actorId));
}
void CorpsPart::requestSendMail(std::string_view text) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_CorpsSendMail).outputUInt(mOwnCorpsInfo.CorpsId).outputString(text));
}
