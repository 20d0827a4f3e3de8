#include "server/Rank.h"
#include "game/LgcOBuff.h"
#include "game/Scp/Scp.h"
#include "server/Corps.h"
#include "server/Fighters.h"
#include <algorithm>

namespace {
constexpr int rows = 50, ownPlace = 7;
constexpr const char* first[] = {"青麦滩的", "数星星的", "爱喝汤的", "守夜的",
                                 "远航的",   "半夜的",   "慢吞吞的"};
constexpr const char* last[] = {"阿芦", "老船长", "猫", "提灯人", "邮差", "小火苗", "龟", "画师"};
constexpr const char* guilds[] = {"萤火虫小队", "守夜人", "", "云上邮局", "北岸灯塔"};

template <class T, std::size_t size>
const T& pick(const T (&from)[size], int number) {
    return from[static_cast<std::size_t>(number) % size];
}
int heroOf(int number) { return number * 7 % GetConfig("HeroCount", 34) + 1; }

// The player is the seventh; the others are so much better or worse.
template <int message, int (*valueOf)(const Account& account), int step>
void board(Caller& caller, CLgcIBuff&) {
    const Account& account = caller.account;
    const int own = valueOf(account);
    CLgcOBuff out = LgcOBuff_New(message);
    out.outputInt(rows);
    for (int place = 1; place <= rows; ++place) {
        const bool self = place == ownPlace;
        out.outputInt(self ? account.actorId : 7000 + place)
            .outputInt(self ? account.attr(Player_God_PortraitId) : heroOf(place))
            .outputString(self ? account.name : Rank_NameOf(place))
            .outputString(self ? Corps_NameOf(caller) : Rank_GuildOf(place))
            .outputInt(std::max(1, own + (ownPlace - place) * step));
    }
    caller.send(out);
}

int powerOf(const Account& account) { return Fighters_Power(account); }
int levelOf(const Account& account) { return account.attr(Player_God_Level); }
} // namespace

std::string Rank_NameOf(int number) {
    return std::string(pick(first, number * 3)) + pick(last, number * 5 + 1);
}
std::string Rank_GuildOf(int number) { return pick(guilds, number); }

extern const ServerFeature Server_Rank{
    .requests = {{MsgId_Lgc_Ranking_FightPower, board<MsgId_Lgc_Ranking_FightPower, powerOf, 140>},
                 {MsgId_Lgc_Ranking_CorpsLevel, board<MsgId_Lgc_Ranking_CorpsLevel, levelOf, 1>},
                 {MsgId_Lgc_Ranking_StarLevel, board<MsgId_Lgc_Ranking_StarLevel, levelOf, 2>}}};
