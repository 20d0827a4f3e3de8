#include "client/Corps/MemberDetail.h"
#include "client/Mail/MailOpen.h"
#include "client/Rank/PlayerInfo.h"
#include "client/Rank/Rank.h"
#include "player/ChatPart.h"
#include "player/CorpsPart.h"
#include "player/EntityClient.h"
#include "player/MailPart.h"
#include "Samples.h"
#include "server/Corps.h"
#include "ui/UIManager.h"
#include <algorithm>

// Returns true for a new player, for whom the samples show empty screens.
static bool isNew() { return getHero()->getActorId() > 3; }

static const Sample noLetters("MailMain:0", [] { getHero()->getMailPart()->clearMailList(); });

static const Sample letter("MailOpen", [] {
    auto mails = std::vector(getHero()->getMailPart()->getUnReadMailList());
    std::ranges::reverse(mails);
    // Shows the oldest mail with a gift, so that new mails of the account don't change the screenshot.
    for (const MailPtr& mail : mails) {
        if (!mail->mHasPrizen) continue;
        mail->mDiamond = 100;
        mail->mGold = 12'000;
        mail->mPacks = "0,1009,5,1,5001,10,1,11002,4,2,10001,1";
        MailOpen_SetData(mail->mID);
        UIManager_Show("MailOpen");
        return MailOpen_SetContent(mail->mID, mail->mTitle,
                                   "多亏你找回了船板，#TC(190/60/30)]新船已经下水#T]。请收下这些材料和一点补"
                                   "给，路上用得着。有空来码头坐坐，鱼汤管够。");
    }
});

static const Sample chat("ChatWorld", [] { // with a message of the player himself
    askServer(0, [](Caller& caller) {
        const Account& own = caller.account;
        caller.send(LgcOBuff_New(MsgId_Lgc_Chat_Recv)
                        .outputByte(ChatChannel_World)
                        .outputUInt(own.actorId)
                        .outputUInt(1)
                        .outputInt(own.attr(Player_God_Level))
                        .outputInt(0)
                        .outputInt(own.attr(Player_God_ClanId))
                        .outputByte(own.attr(Player_God_PortraitId))
                        .outputString(own.name)
                        .outputString("晚安！明天码头见，我带了新的灯油和三盏备用的纸灯笼"));
    });
});

// --- Guilds and rankings, with the replies of the local server

namespace {
// Makes a guild as large as possible, with long names and many members and events. The player of the sample
// account "full" sees only such guilds.
void fillGuild(Guild& guild) {
    guild.name = "名字特别特别长的云海灯塔守护军团";
    for (int i = 0; i < 6; ++i) guild.declaration += "愿每一座岛都有灯，每一盏灯都有人等。";
    while (guild.members.size() < 50) guild.members.push_back(guild.members.back());
    for (std::size_t i = 0; i < guild.members.size(); ++i) {
        guild.members[i].actorId = 500 + static_cast<int>(i);
        guild.members[i].name = "名字很长很长的海岛上的老朋友";
    }
    const std::size_t events = guild.log.size(); // number of the guild's own events, which are copied below
    for (int hours = 1; guild.log.size() < 300; ++hours) {
        guild.log.push_back(guild.log[guild.log.size() - events]);
        guild.log.back().time -= hours * 3600;
        guild.log.back().name = "名字很长很长的海岛上的老朋友";
    }
}

void ask(int request, bool inGuild) {
    askServer(request, [inGuild](Caller& caller) {
        Account& account = caller.account;
        auto& guilds = Corps_All(caller);
        if (isNew()) guilds.clear();
        if (account.actorId == 3) {
            for (auto& [id, guild] : guilds) fillGuild(guild);
            for (int id = 20000; guilds.size() < 200; ++id) guilds[id] = guilds.begin()->second;
        }
        if (!inGuild) return account.attrs.erase(Player_God_ClanId), void();
        account.attrs[Player_God_ClanId] = guilds.begin()->first;
        GuildMember& leader = guilds.begin()->second.members[0];
        leader.actorId = account.actorId;
        leader.name = account.name;
        leader.level = account.attr(Player_God_Level);
    });
}

void member() { ask(MsgId_Lgc_CorpsInfo_Request, !isNew()); }
const Sample list("Corps1", [] { ask(MsgId_Lgc_CorpsInfo_Request, false); });
const Sample home("Corps2", member), hall("CorpsHall", member), manage("CorpsManage", member),
    transfer("CorpsTransfer", member);
const Sample events("CorpsLog", [] { ask(MsgId_Lgc_RequestCorpsLog, !isNew()); });
const Sample detail("MemberDetail", [] {
    member();
    const auto& members = getHero()->getCorpsPart()->getCorpsMembers();
    if (members.size() > 1) MemberDetail_SetShowActorId(members[1].ActorId);
});
const Sample boards("Rank", [] {
    UIManager_LoadLayer("Rank");
    isNew() ? Rank_RequireSuccessed() : ask(MsgId_Lgc_Arena_Rank50Info, true);
});
const Sample rival("PlayerInfo", [] {
    PlayerInfo_InitData(
        {.actorName = "数星星的老船长",
         .faceId = 12,
         .winCount = 328,
         .leader = 4,
         .lineupTable = {
             {8, 3, 3, 43}, {21, 4, 4, 42}, {1, 4, 5, 43}, {19, 2, 2, 40}, {4, 3, 3, 41}, {12, 4, 6, 43}}});
});
} // namespace
