// Reads the server's replies about guilds. A reply updates an open screen, but never reopens a closed one.
#include "client/Corps/Corps1.h"
#include "client/Corps/CorpsHall.h"
#include "client/Corps/CorpsLog.h"
#include "client/Corps/MemberDetail.h"
#include "client/Session/MessageList.h"
#include "player/CorpsPart.h"
#include "ui/StringEffect.h"
#include "ui/UIManager.h"

static void readInfo(CLgcIBuff& reader, CorpsInfo& info) {
    info.Name = reader.inputString();
    info.LeaderId = reader.inputUInt();
    info.Members = reader.inputByte();
    info.Icoin = reader.inputByte();
    info.LevelDemand = reader.inputByte();
    info.Declaration = reader.inputString();
}

static void readGuilds(CorpsPart& part, CLgcIBuff& reader) {
    constexpr std::size_t bytesPerGuild = 15;
    std::map<std::int64_t, CorpsInfo> guilds;
    for (int left = reader.checkCount(reader.inputUInt(), bytesPerGuild); left > 0; --left) {
        const std::int64_t id = reader.inputUInt();
        readInfo(reader, guilds[id]);
    }
    if (reader.failed()) return;
    // The server sends the list of guilds only to players without a guild. If the client still has the data
    // of a guild, that guild was disbanded or has expelled the player: deletes the data.
    if (part.getOwnCorpsInfo().CorpsId != 0) {
        part.onCorpsDisband();
        CorpsHall_CloseAll();
    }
    part.setCorpsInfo(std::move(guilds));
    if (part.takeInfoRequest()) return UIManager_Show("Corps1");
    Corps1_Refresh();
}

// Opens the screen of the player's own guild, and closes the list of guilds.
static void showOwnGuild() {
    UIManager_Show("Corps2");
    UIManager_UnLoad("Corps1");
}

void LgcNet_OnMsgId_Lgc_CorpsInfo_Respond(Player& player, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t bytesPerMember = 28;
    CorpsPart& part = *player.getCorpsPart();
    OwnCorpsInfo guild;
    guild.CorpsId = reader.inputUInt();
    if (guild.CorpsId == 0) return readGuilds(part, reader);
    readInfo(reader, guild);
    std::vector<CorpsMemberInfo> members(
        static_cast<std::size_t>(reader.checkCount(guild.Members, bytesPerMember)));
    for (CorpsMemberInfo& member : members) {
        member.ActorId = reader.inputUInt();
        member.Position = reader.inputByte();
        for (std::int64_t* number :
             {&member.Activity, &member.SevenActivity, &member.TotalActivity, &member.Level})
            *number = reader.inputUInt();
        member.Name = reader.inputString();
        member.PortraitId = reader.inputByte();
        member.DeltaLogoff = reader.inputUInt();
    }
    guild.TotalPower = reader.inputUInt();
    if (reader.failed()) return;
    part.setOwnCorpsInfo(std::move(guild));
    part.setOwnCorpsMember(std::move(members));
    // When the player joins a guild, the server's reply closes the list of guilds. If the list is still open,
    // that reply was lost with the connection: opens the new guild's screen now.
    const bool isListOpen = UIManager_IsOpen("Corps1");
    if (part.takeInfoRequest() || isListOpen) return showOwnGuild();
    UIManager_Refresh("Corps2");
    CorpsHall_Show();
    MemberDetail_Refresh();
}

void LgcNet_OnMsgId_Lgc_CreateCorps(Player& player, int, CLgcIBuff& reader, std::size_t) {
    reader.inputByte();
    const std::int64_t id = reader.inputUInt();
    const int icon = reader.inputByte();
    std::string name = reader.inputString();
    if (reader.failed()) return;
    UIManager_UnLoad("Loading");
    CorpsPart& part = *player.getCorpsPart();
    if (id == 0 || part.getOwnCorpsInfo().CorpsId == id) return;
    part.onCreateCorpsRespond(id, icon, std::move(name));
    showOwnGuild();
}

void LgcNet_OnMsgId_Lgc_ChangeDeclaration(Player& player, int, CLgcIBuff& reader, std::size_t) {
    std::string text = reader.inputString();
    if (reader.failed()) return;
    player.getCorpsPart()->setDeclaration(std::move(text));
    CorpsHall_ShowDeclaration();
    StringEffecf_FloatWord(4125);
    UIManager_Hide("ChangeDeclaration");
}

void LgcNet_OnMsgId_Lgc_JoinCorps(Player& player, int, CLgcIBuff& reader, std::size_t) {
    reader.inputUInt();
    if (reader.failed()) return;
    UIManager_UnLoad("Loading");
    player.getCorpsPart()->requestCorpsInfo(); // the reply opens the new guild's screen
    UIManager_Hide("Corps1");
}

void LgcNet_OnMsgId_Lgc_SetLevelDemand(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int level = reader.inputByte();
    if (reader.failed()) return;
    player.getCorpsPart()->setCorpsLevelDemand(level);
    StringEffecf_FloatWord(4123);
}

void LgcNet_OnMsgId_Lgc_SetMemberPosition(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const std::int64_t id = reader.inputUInt();
    const int position = reader.inputByte();
    if (reader.failed() || position > CorpsPosition_Leader) return;
    player.getCorpsPart()->updateMemberPosition(id, position);
    CorpsHall_Show();
    MemberDetail_Show();
}

void LgcNet_OnMsgId_Lgc_KickMemberOut(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const std::int64_t id = reader.inputUInt();
    CorpsPart& part = *player.getCorpsPart();
    // The player himself may not be in the list of members: the client doesn't have it before he opens his
    // guild, but he may already be in its chat.
    const bool isSelf = id == player.getActorId();
    if (reader.failed() || (!isSelf && !part.getMemberDetailInfo(id))) return;
    part.onMemberLeave(id);
    MemberDetail_Refresh();
    if (isSelf) return CorpsHall_CloseAll();
    CorpsHall_Show();
    // Only the server knows the guild's new total power. The hall shows it, also if it opens later.
    if (UIManager_IsOpen("Corps2")) part.requestInitialData();
}

void LgcNet_OnMsgId_Lgc_RequestCorpsLog(Player&, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t bytesPerEntry = 11;
    reader.inputUInt();
    std::vector<CorpsLogEntry> entries(
        static_cast<std::size_t>(reader.checkCount(reader.inputUInt(), bytesPerEntry)));
    for (CorpsLogEntry& entry : entries) {
        entry.ActorId = reader.inputUInt();
        entry.Event = reader.inputByte();
        entry.Time = reader.inputUInt();
        entry.ActorName = reader.inputString();
    }
    if (reader.failed()) return;
    CorpsLog_SetCorpsLogInfo(std::move(entries));
    if (CorpsHall_IsOpen()) UIManager_Show("CorpsLog");
}

void LgcNet_OnMsgId_Lgc_DisbandCorps(Player& player, int, CLgcIBuff& reader, std::size_t) {
    reader.inputUInt();
    if (reader.failed()) return;
    player.getCorpsPart()->onCorpsDisband();
    CorpsHall_CloseAll();
}

void LgcNet_OnMsgId_Lgc_TransferCorps(Player& player, int, CLgcIBuff& reader, std::size_t) {
    reader.inputUInt();
    const std::int64_t id = reader.inputUInt();
    if (reader.failed()) return;
    player.getCorpsPart()->onTransferCorps(id);
    UIManager_Hide("CorpsTransfer");
    UIManager_Hide("CorpsManage");
    CorpsHall_Show();
}

void LgcNet_OnMsgId_Lgc_CorpsSendMail(Player&, int, CLgcIBuff&, std::size_t) {
    UIManager_Hide("CorpsMail");
    StringEffecf_FloatWord(4124);
}
