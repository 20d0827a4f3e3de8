#include "server/Corps.h"
#include "game/ActorName.h"
#include "game/LgcOBuff.h"
#include "game/Scp/Scp.h"
#include "server/Fighters.h"
#include "server/LogicServer.h"
#include "server/Mail.h"
#include <algorithm>
#include <optional>
#include <utility>

namespace {
enum Event { Joined = 1, Left, Kicked, Promoted, Demoted, Leads, Founded, NewWords, NewDemand };
enum Position { Plain, Vice, Leader };
constexpr int firstId = 10001;

struct Plan {
    const char* name;
    int members, minLevel;
    const char* declaration;
};
constexpr Plan plans[] = {
    {"萤火虫小队", 12, 20, "白天睡觉，晚上点灯，来的都是朋友"},
    {"鱼汤俱乐部", 50, 20, "已经坐满啦，下次早点来喝汤！"},
    {"最后一席", 49, 20, "还有一把椅子，留给你。"},
    {"守夜人", 31, 34, "只收翻过霜钟岭的信使。"},
    {"慢慢来", 8, 20, ""},
    {"云上邮局", 27, 24, "每天送三封信，风雨无阻。不催进度也不比战力，只要你愿意把灯点亮。"},
    {"北岸灯塔", 36, 28, "雾最浓的地方，最需要灯。"},
    {"星星捡拾者", 19, 22, "掉下来的星星，我们都捡回家。"},
    {"旧船新帆", 42, 30, "老朋友带新朋友。"},
    {"糖水铺子", 5, 20, "打完架来喝糖水。"},
    {"风铃花", 15, 20, "安安静静地开花。"},
    {"第七盏灯", 23, 22, "前六盏已经亮了。"}};

constexpr int guildCount = std::size(plans);

// Computer players whose numbers differ by 12 have similar teams. `shift` puts them into different guilds.
constexpr int shift = 5;
// Returns the number of the computer player (Rank.h) who has this place in one of the twelve guilds. The
// first twelve players lead the guilds, and each guild gets one of every further twelve.
int personOf(int guild, int place) { return place * guildCount + (guild + place * shift) % guildCount + 1; }

GuildMember sampleMember(const Caller& caller, int guild, int place) {
    const int person = personOf(guild, place);
    GuildMember member{Rank_Person(person)};
    member.today = person * 37 % 90;
    member.week = person * 53 % 500 + 90;
    member.total = person * 211 % 6000 + 600;
    if (place % 3 != 0) member.offlineSince = caller.now() - std::int64_t{place} * place * 47;
    return member;
}

GuildMember memberOf(const Account& account, int position) { return {Rank_Person(account), position}; }

void addEvent(Caller& caller, Guild& guild, const GuildMember& member, int kind, std::int64_t ago = 0) {
    guild.log.push_back({member.actorId, kind, caller.now() - ago, member.name});
}

// Fills the log of an initial guild with invented events, which fit its members.
void fillLog(Caller& caller, Guild& guild, int number) {
    const auto& members = guild.members;
    const GuildMember &leader = members.front(), &last = members.back(), &secondLast = members.end()[-2],
                      &formerVice = members.end()[-3];
    const int firstOutsider = Corps_MaxMembers() + 6;
    const GuildMember former = sampleMember(caller, number, firstOutsider),
                      kicked = sampleMember(caller, number, firstOutsider + 1);
    const std::pair<const GuildMember&, int> events[] = {
        {leader, Leads},     {leader, NewWords}, {formerVice, Promoted}, {former, Left}, {secondLast, Joined},
        {leader, NewDemand}, {kicked, Kicked},   {formerVice, Demoted},  {last, Joined}};
    int eventsLeft = std::size(events);
    for (const auto& [member, kind] : events) addEvent(caller, guild, member, kind, eventsLeft-- * 6 * 3600);
}

std::map<int, Guild> firstGuilds(Caller& caller) {
    std::map<int, Guild> all;
    int number = 0;
    for (const Plan& plan : plans) {
        Guild guild{.name = plan.name,
                    .icon = 7 * number + 3,
                    .minLevel = plan.minLevel,
                    .declaration = plan.declaration,
                    .members = {}};
        for (int i = 0; i < plan.members; ++i) {
            guild.members.push_back(sampleMember(caller, number, i));
            guild.members.back().position = i == 0 ? Leader : i < 4 && plan.members > 10 ? Vice : Plain;
        }
        if (number == 0) guild.members[0] = memberOf(caller.server.account("full"), Leader);
        fillLog(caller, guild, number);
        all[firstId + number++ * 1373] = std::move(guild);
    }
    return all;
}

struct Membership {
    int id;
    Guild& guild;
    GuildMember& member;
};
std::optional<Membership> membershipOf(Caller& caller) {
    const int id = caller.account.attr(Player_God_ClanId);
    auto& all = Corps_All(caller);
    const auto found = all.find(id);
    if (found == all.end()) return std::nullopt;
    auto& members = found->second.members;
    const auto self = std::ranges::find(members, caller.account.actorId, &GuildMember::actorId);
    if (self == members.end()) return std::nullopt;
    return Membership{id, found->second, *self};
}

std::optional<Membership> requireLeader(Caller& caller) {
    const auto own = membershipOf(caller);
    if (own && own->member.position == Leader) return own;
    caller.refuse(4077);
    return std::nullopt;
}

GuildMember* findMember(Guild& guild, std::int64_t actorId) {
    const auto found = std::ranges::find(guild.members, actorId, &GuildMember::actorId);
    return found == guild.members.end() ? nullptr : &*found;
}

void setGuild(Caller& caller, int id) {
    caller.account.attrs[Player_God_ClanId] = id;
    caller.sendChanges();
}

// Returns the accounts in the guild, also those that are offline.
std::vector<Caller> playersOf(Caller& caller, int id) {
    std::vector<Caller> all;
    for (const Caller& each : caller.server.allAccounts())
        if (each.account.attr(Player_God_ClanId) == id) all.push_back(each);
    return all;
}

void sendInfo(Caller& caller, CLgcIBuff&) {
    const auto own = membershipOf(caller);
    if (!own) return caller.send(Corps_List(Corps_All(caller)));
    if (std::exchange(own->guild.isNew, false))
        for (int i = 0; i < 6; ++i) {
            GuildMember fresh = sampleMember(caller, 0, Corps_MaxMembers() + i);
            fresh.week = fresh.total = fresh.today;
            // This member joins now, so is online. Four of the six leave the game later, one after the other.
            if (fresh.offlineSince != 0) fresh.offlineSince = caller.now() + (i + 1) * 600;
            own->guild.members.push_back(std::move(fresh));
            addEvent(caller, own->guild, own->guild.members.back(), Joined);
        }
    constexpr std::int64_t day = 24 * 3600;
    const std::vector<Caller> players = playersOf(caller, own->id);
    for (const Caller& player : players) {
        GuildMember* member = findMember(own->guild, player.account.actorId);
        if (!member) continue;
        // Updates the member's level, power, name and portrait.
        static_cast<Person&>(*member) = Rank_Person(player.account);
        const std::int64_t offlineSince = player.account.of<Presence>().offlineSince;
        // A player who was never online counts as offline for a day.
        member->offlineSince = player.client != 0 ? 0
                               : offlineSince != 0 || member->offlineSince != 0
                                   ? std::max(offlineSince, member->offlineSince)
                                   : caller.now() - day;
    }
    for (GuildMember& member : own->guild.members) {
        const bool isOnline = member.offlineSince == 0 || caller.now() < member.offlineSince;
        member.secondsOffline = isOnline ? 0 : std::max<std::int64_t>(caller.now() - member.offlineSince, 1);
        // Computer players come online every day. Otherwise they would be away for weeks, but active today.
        const auto isThis = [&](const Caller& player) { return player.account.actorId == member.actorId; };
        if (std::ranges::none_of(players, isThis)) member.secondsOffline %= day;
    }
    caller.send(Corps_Own(own->id, own->guild));
}

void createGuild(Caller& caller, CLgcIBuff& reader) {
    const std::int64_t icon = reader.inputUInt();
    const std::string name = reader.inputString();
    if (reader.failed() || !isNameReadable(name) || !GetEntry(cfg_corpsicon, icon) || membershipOf(caller))
        return;
    if (const int level = Corps_OpenLevel(); caller.account.attr(Player_God_Level) < level)
        return caller.refuse(4084, std::to_string(level));
    if (!caller.account.take(GoodsId_Diamond, Corps_Price())) return caller.refuse(2014);
    auto& all = Corps_All(caller);
    int& lastId = caller.server.of<Guilds>().lastId;
    const int id = lastId = std::max(lastId, all.rbegin()->first) + 1;
    Guild& guild = all[id];
    guild = {.name = name,
             .icon = static_cast<int>(icon),
             .declaration = "",
             .members = {memberOf(caller.account, Leader)},
             .isNew = true};
    addEvent(caller, guild, guild.members[0], Founded);
    // Updates Player_God_Power, because the client shows it as the power of the new guild.
    caller.account.attrs[Player_God_Power] = guild.members[0].power;
    setGuild(caller, id);
    caller.send(
        LgcOBuff_New(MsgId_Lgc_CreateCorps).outputByte(1).outputUInt(id).outputByte(icon).outputString(name));
}

void join(Caller& caller, CLgcIBuff& reader) {
    const std::int64_t id = reader.inputUInt();
    auto& all = Corps_All(caller);
    const auto found = all.find(static_cast<int>(id));
    if (reader.failed() || membershipOf(caller)) return;
    if (found == all.end()) return caller.refuse(4063); // disbanded since the client got the list
    Guild& guild = found->second;
    if (caller.account.attr(Player_God_Level) < guild.minLevel) return caller.refuse(4048);
    if (static_cast<int>(guild.members.size()) >= Corps_MaxMembers()) return caller.refuse(4047);
    guild.members.push_back(memberOf(caller.account, Plain));
    addEvent(caller, guild, guild.members.back(), Joined);
    setGuild(caller, found->first);
    caller.send(LgcOBuff_New(MsgId_Lgc_JoinCorps).outputUInt(id));
}

void setWords(Caller& caller, CLgcIBuff& reader) {
    reader.inputUInt();
    const std::string declaration = reader.inputString();
    const auto own = reader.failed() ? std::nullopt : requireLeader(caller);
    if (!own) return;
    own->guild.declaration = declaration;
    addEvent(caller, own->guild, own->member, NewWords);
    caller.send(LgcOBuff_New(MsgId_Lgc_ChangeDeclaration).outputString(declaration));
}

void setDemand(Caller& caller, CLgcIBuff& reader) {
    const int level = reader.inputByte();
    const auto own = reader.failed() ? std::nullopt : requireLeader(caller);
    if (!own) return;
    own->guild.minLevel = level;
    addEvent(caller, own->guild, own->member, NewDemand);
    caller.send(LgcOBuff_New(MsgId_Lgc_SetLevelDemand).outputByte(level));
}

void setPosition(Caller& caller, CLgcIBuff& reader) {
    const std::int64_t id = reader.inputUInt();
    const int position = reader.inputByte();
    const auto own = reader.failed() ? std::nullopt : requireLeader(caller);
    if (!own) return;
    GuildMember* member = findMember(own->guild, id);
    if (!member) return caller.refuse(4079);
    if (member->position == Leader || position > Vice) return;
    const auto viceCount = std::ranges::count(own->guild.members, +Vice, &GuildMember::position);
    if (position == Vice && viceCount >= Corps_MaxViceLeaders()) return caller.refuse(4081);
    member->position = position;
    addEvent(caller, own->guild, *member, position == Vice ? Promoted : Demoted);
    caller.send(LgcOBuff_New(MsgId_Lgc_SetMemberPosition).outputUInt(id).outputByte(position));
}

void leave(Caller& caller, CLgcIBuff& reader) {
    const std::int64_t id = reader.inputUInt();
    const bool kicked = reader.inputByte() == 1;
    const auto own = reader.failed() ? std::nullopt : membershipOf(caller);
    if (!own) return;
    GuildMember* member = findMember(own->guild, id);
    if (!member) return caller.refuse(4079);
    const bool self = id == caller.account.actorId;
    if (self != !kicked) return;
    if (self && member->position == Leader) return caller.refuse(4064);
    if (kicked && member->position >= own->member.position) return caller.refuse(4077);
    addEvent(caller, own->guild, *member, kicked ? Kicked : Left);
    const CLgcOBuff notice = LgcOBuff_New(MsgId_Lgc_KickMemberOut).outputUInt(id);
    std::vector<Caller> players = playersOf(caller, own->id);
    std::erase_if(own->guild.members, [&](const GuildMember& each) { return each.actorId == id; });
    for (Caller& player : players) {
        if (player.account.actorId == id) setGuild(player, 0);
        player.send(notice);
    }
}

void sendLog(Caller& caller, CLgcIBuff&) {
    if (const auto own = membershipOf(caller)) caller.send(Corps_Log(own->guild));
}

void disband(Caller& caller, CLgcIBuff&) {
    const auto own = requireLeader(caller);
    if (!own) return;
    const int id = own->id;
    for (Caller& player : playersOf(caller, id)) {
        setGuild(player, 0);
        player.send(LgcOBuff_New(MsgId_Lgc_DisbandCorps).outputUInt(id));
    }
    Corps_All(caller).erase(id);
}

void transfer(Caller& caller, CLgcIBuff& reader) {
    reader.inputUInt();
    const std::int64_t id = reader.inputUInt();
    const auto own = reader.failed() ? std::nullopt : requireLeader(caller);
    if (!own) return;
    GuildMember* heir = findMember(own->guild, id);
    if (!heir || heir->position != Vice) return caller.refuse(4080);
    heir->position = Leader;
    own->member.position = Vice;
    addEvent(caller, own->guild, *heir, Leads);
    caller.send(LgcOBuff_New(MsgId_Lgc_TransferCorps).outputUInt(own->id).outputUInt(id));
}

void mailToAll(Caller& caller, CLgcIBuff& reader) {
    reader.inputUInt();
    const std::string text = reader.inputString();
    const auto own = reader.failed() || text.empty() ? std::nullopt : requireLeader(caller);
    if (!own) return;
    for (Caller& player : playersOf(caller, own->id)) {
        Mail_Put(player, {.title = own->guild.name + "的来信", .text = text, .sender = caller.account.name});
        player.sendChanges();
    }
    caller.send(LgcOBuff_New(MsgId_Lgc_CorpsSendMail));
}

void fill(Account& account, AccountKind kind) {
    // Puts the account into the first guild, which it leads (firstGuilds()).
    if (kind == AccountKind::Full) account.attrs[Player_God_ClanId] = firstId;
}

CLgcOBuff& writeHead(CLgcOBuff& out, const Guild& guild) {
    const auto leader = std::ranges::find(guild.members, +Leader, &GuildMember::position);
    return out.outputString(guild.name)
        .outputUInt(leader == guild.members.end() ? 0 : leader->actorId)
        .outputByte(static_cast<int>(guild.members.size()))
        .outputByte(guild.icon)
        .outputByte(guild.minLevel)
        .outputString(guild.declaration);
}
} // namespace

std::map<int, Guild>& Corps_All(Caller& caller) {
    Guilds& guilds = caller.server.of<Guilds>();
    if (!std::exchange(guilds.filled, true)) guilds.all = firstGuilds(caller);
    return guilds.all;
}

std::string Corps_NameOf(Caller& caller, std::int64_t actorId) {
    for (auto& [id, guild] : Corps_All(caller))
        if (findMember(guild, actorId)) return guild.name;
    return "";
}

CLgcOBuff Corps_List(const std::map<int, Guild>& guilds) {
    CLgcOBuff out = LgcOBuff_New(MsgId_Lgc_CorpsInfo_Respond);
    out.outputUInt(0).outputUInt(static_cast<int>(guilds.size()));
    for (const auto& [id, guild] : guilds) writeHead(out.outputUInt(id), guild);
    return out;
}

CLgcOBuff Corps_Own(int id, const Guild& guild) {
    CLgcOBuff out = LgcOBuff_New(MsgId_Lgc_CorpsInfo_Respond);
    writeHead(out.outputUInt(id), guild);
    std::int64_t power = 0;
    for (const GuildMember& member : guild.members) {
        power += member.power;
        out.outputUInt(member.actorId).outputByte(member.position);
        for (const int number : {member.today, member.week, member.total, member.level})
            out.outputUInt(number);
        out.outputString(member.name).outputByte(member.face).outputUInt(member.secondsOffline);
    }
    return out.outputUInt(power);
}

CLgcOBuff Corps_Log(const Guild& guild) {
    CLgcOBuff out = LgcOBuff_New(MsgId_Lgc_RequestCorpsLog);
    out.outputUInt(0).outputUInt(static_cast<int>(guild.log.size()));
    for (const GuildEvent& event : guild.log)
        out.outputUInt(event.actorId).outputByte(event.kind).outputUInt(event.time).outputString(event.name);
    return out;
}

extern const ServerFeature Server_Corps{.requests = {{MsgId_Lgc_CorpsInfo_Request, sendInfo},
                                                     {MsgId_Lgc_CreateCorps, createGuild},
                                                     {MsgId_Lgc_ChangeDeclaration, setWords},
                                                     {MsgId_Lgc_JoinCorps, join},
                                                     {MsgId_Lgc_SetLevelDemand, setDemand},
                                                     {MsgId_Lgc_SetMemberPosition, setPosition},
                                                     {MsgId_Lgc_KickMemberOut, leave},
                                                     {MsgId_Lgc_RequestCorpsLog, sendLog},
                                                     {MsgId_Lgc_DisbandCorps, disband},
                                                     {MsgId_Lgc_TransferCorps, transfer},
                                                     {MsgId_Lgc_CorpsSendMail, mailToAll}},
                                        .fill = fill};
