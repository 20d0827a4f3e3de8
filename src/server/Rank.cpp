#include "server/Rank.h"
#include "game/Arena.h"
#include "game/ArenaDummy.h"
#include "game/Battle/BattleLineup.h"
#include "game/LgcOBuff.h"
#include "game/Scp/Scp.h"
#include "server/Corps.h"
#include "server/Fighters.h"
#include <algorithm>
#include <span>

namespace {
// A name joins one word from each list. The lengths 31 and 33 have no common divisor, so a name repeats only
// after 31 * 33 people.
constexpr const char* firstWords[] = {
    "青麦滩的", "数星星的", "爱喝汤的", "守夜的",   "远航的",   "半夜的",   "慢吞吞的", "捡贝壳的",
    "晒太阳的", "打瞌睡的", "迷路的",   "早起的",   "爱笑的",   "会修船的", "种蘑菇的", "戴草帽的",
    "吹口哨的", "卖糖的",   "听雨的",   "追风的",   "讲故事的", "怕黑的",   "写信的",   "敲钟的",
    "钓月亮的", "萤火林的", "爬树的",   "不睡觉的", "摘云的",   "画地图的", "借火的"};
constexpr const char* lastWords[] = {
    "阿芦", "老船长", "猫",     "提灯人", "邮差",   "小火苗", "龟",   "画师", "水手", "鲸",     "渔夫",
    "松鼠", "裁缝",   "厨娘",   "铁匠",   "鹦鹉",   "狐狸",   "灯匠", "刺猬", "琴师", "海獭",   "药师",
    "木匠", "纸船",   "石狮子", "蜜蜂",   "小徒弟", "鼓手",   "麻雀", "蜗牛", "船娘", "磨坊主", "萝卜"};
static_assert(std::size(firstWords) == 31 && std::size(lastWords) == 33);

template <class T, std::size_t size>
const T& pick(const T (&from)[size], int number) {
    return from[static_cast<std::size_t>(number) % size];
}

// Returns a computer player's level: at least the level that opens the arena, even if the table has less.
int levelOf(int number) {
    const CfgRow* row = GetEntry(cfg_arenadummy, number);
    return std::max(row ? row->getInt("Level") : 1, Arena_OpenLevel());
}

// Returns the hero for a computer player's portrait, one of his line-up. Skips the leading hero (id 1), whom
// every player has.
int faceOf(int number) {
    const CfgRow* row = GetEntry(cfg_arenadummy, number);
    const auto heroes = row ? row->getList("Lineup") : std::span<const int>();
    for (std::size_t i = 0; i < heroes.size(); ++i)
        if (const std::size_t cell = (i + static_cast<std::size_t>(number)) % heroes.size(); heroes[cell] > 1)
            return heroes[cell];
    return 1;
}

// Sends a ranking of the best fifty players. The caller is missing from it if fifty others are better.
template <int message, int Person::*value>
void sendRanking(Caller& caller, CLgcIBuff&) {
    constexpr int rows = 50, candidateCount = 2 * rows;
    std::vector<Person> all = {Rank_Person(caller.account)};
    for (int number = 1; number <= candidateCount; ++number) all.push_back(Rank_Person(number));
    std::ranges::stable_sort(all, std::greater(), value);
    all.resize(rows);
    CLgcOBuff out = LgcOBuff_New(message);
    out.outputInt(rows);
    for (const Person& person : all)
        out.outputInt(person.actorId)
            .outputInt(person.face)
            .outputString(person.name)
            .outputString(Corps_NameOf(caller, person.actorId))
            .outputInt(person.*value);
    caller.send(out);
}
} // namespace

int Rank_PowerOf(int number) { return Fighters_Power(BattleLineup_Dummy(number, 1)); }

Person Rank_Person(int number) {
    return {ArenaDummy_ActorId(number), levelOf(number), Rank_PowerOf(number), faceOf(number),
            std::string(pick(firstWords, number * 3)) + pick(lastWords, number * 5 + 1)};
}

Person Rank_Person(const Account& account) {
    return {account.actorId, account.attr(Player_God_Level), Fighters_Power(account),
            account.attr(Player_God_PortraitId), account.name};
}

extern const ServerFeature Server_Rank{
    .requests = {{MsgId_Lgc_Ranking_FightPower, sendRanking<MsgId_Lgc_Ranking_FightPower, &Person::power>},
                 {MsgId_Lgc_Ranking_CorpsLevel, sendRanking<MsgId_Lgc_Ranking_CorpsLevel, &Person::level>},
                 {MsgId_Lgc_Ranking_StarLevel, sendRanking<MsgId_Lgc_Ranking_StarLevel, &Person::level>}}};
