// Chat in the world channel and in the guild's channel.
#include "game/Chat.h"
#include "game/LgcOBuff.h"
#include "server/LogicServer.h"
#include "server/Rank.h"

namespace {
enum { World = 2, Guild = 3 };               // channels
enum { TooPoor = 1, Sent = 2, TooFast = 3 }; // results of a request to speak
constexpr int pause = 5;                     // seconds between two free lines

struct Chats {
    int freeLines = Chat_FreeMessages;
    std::int64_t lastInWorld = 0, lastInGuild = 0;
    AccountKind kind = AccountKind::New;
};

CLgcOBuff lineOf(int channel, const Person& speaker, int guild, std::string_view text) {
    return LgcOBuff_New(MsgId_Lgc_Chat_Recv)
        .outputByte(channel)
        .outputUInt(speaker.actorId)
        .outputUInt(1)
        .outputInt(speaker.level)
        .outputInt(speaker.power)
        .outputInt(guild)
        .outputByte(speaker.face)
        .outputString(speaker.name)
        .outputString(text);
}

CLgcOBuff state(const Account& account) {
    return CLgcOBuff()
        .outputMsgHead(MsgId_Chat_UpdateToClient)
        .outputUInt(account.of<Chats>().freeLines)
        .outputUInt(0);
}

void enter(Caller& caller) {
    struct Line {
        int person;
        const char* text;
    };
    static constexpr Line sampleLines[] = {{310, "早上好呀，雾散了吗？"},
                                           {548, "码头这边已经能看见灯塔了"},
                                           {238, "有没有人一起去萤火林？"},
                                           {42, "厨房今天有新鲜的鱼汤！"},
                                           {363, "我的船刚修好，捎你一程"},
                                           {706, "请问月光露在哪里找？"},
                                           // Player 159 is called 爱笑的邮差; player 706 thanks him.
                                           {159, "奇迹医疗试炼里有，周三、周六去"},
                                           {706, "谢谢邮差！"},
                                           {218, "竞技场刚才那一场太精彩了"},
                                           {304, "我们军团还缺几位信使，欢迎来玩"},
                                           {8, "今晚灯会，别忘了带伙伴"},
                                           {133, "晚安，愿你的灯一直亮着"}};
    caller.send(state(caller.account));
    const int guild = caller.account.attr(Player_God_ClanId);
    const bool isFull = caller.account.of<Chats>().kind == AccountKind::Full;
    for (int round = 0; round < (isFull ? 3 : 1); ++round)
        for (const Line& line : sampleLines) {
            Person speaker = Rank_Person(line.person);
            if (isFull) speaker.name = "名字很长很长的海岛上的老朋友";
            const char* text =
                isFull ? "一二三四五六七八九十一二三四五六七八九十一二三四五六七八九十" : line.text;
            caller.send(lineOf(World, speaker, guild, text));
            if (guild && isFull) caller.send(lineOf(Guild, speaker, guild, text));
        }
}

void sendChanges(Caller& caller, const Account& lastSent) {
    if (caller.account.of<Chats>().freeLines != lastSent.of<Chats>().freeLines)
        caller.send(state(caller.account));
}

int speak(Caller& caller, int channel, const std::string& text) {
    Chats& chats = caller.account.of<Chats>();
    std::int64_t& last = channel == World ? chats.lastInWorld : chats.lastInGuild;
    const bool paid = channel == World && chats.freeLines <= 0;
    if (!paid && caller.now() - last < pause) return TooFast;
    if (paid && !caller.account.take(GoodsId_Diamond, Chat_Price)) return TooPoor;
    if (channel == World && !paid) --chats.freeLines;
    last = caller.now();
    caller.sendChanges();
    const Person speaker = Rank_Person(caller.account);
    const int guild = caller.account.attr(Player_God_ClanId);
    for (const Caller& each : caller.server.online())
        if (channel == World || each.account.attr(Player_God_ClanId) == guild)
            each.send(lineOf(channel, speaker, guild, text));
    return Sent;
}

void toWorld(Caller& caller, CLgcIBuff& reader) {
    const std::string text = reader.inputString();
    if (reader.failed() || text.empty()) return;
    const int result = speak(caller, World, text);
    CLgcOBuff answer = LgcOBuff_New(MsgId_Lgc_Chat_WorldChat);
    answer.outputByte(result);
    if (result == Sent) answer.outputUInt(caller.account.of<Chats>().freeLines);
    caller.send(answer);
}

void toGuild(Caller& caller, CLgcIBuff& reader) {
    const std::string text = reader.inputString();
    if (reader.failed() || text.empty() || caller.account.attr(Player_God_ClanId) == 0) return;
    caller.send(LgcOBuff_New(MsgId_Lgc_Chat_GangChat).outputByte(speak(caller, Guild, text)));
}

void newDay(Caller& caller) { caller.account.of<Chats>().freeLines = Chat_FreeMessages; }
void fill(Account& account, AccountKind kind) { account.of<Chats>().kind = kind; }
} // namespace

extern const ServerFeature Server_Chat{
    .requests = {{MsgId_Lgc_Chat_WorldChat, toWorld}, {MsgId_Lgc_Chat_GangChat, toGuild}},
    .enter = enter,
    .sendChanges = sendChanges,
    .newDay = newDay,
    .fill = fill};
