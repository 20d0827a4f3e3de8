// A new player's first days, as the tables make them: he comes three times a day, takes what is free, makes his heroes
// stronger and fights as far as his stamina reaches. He asks the local server for everything, so its rules are the only ones.
// He pays nothing, and what he can't do here is missing from his income: the arena, the gauntlet, islands, letters.
#include "Days.h"
#include "core/Clock.h"
#include "Fight.h"
#include "game/Entity/Growth.h"
#include "game/Quest.h"
#include "game/Recipe.h"
#include "game/Scp/Scp.h"
#include "game/Trial.h"
#include "Road.h"
#include "server/Barrier.h"
#include "server/Boss.h"
#include "server/Equip.h"
#include "server/Fighters.h"
#include "server/Lineup.h"
#include "server/LogicServer.h"
#include "server/SignIn.h"
#include "server/Summon.h"
#include <algorithm>
#include <fmt/format.h>
#include <utility>

namespace {
constexpr std::int64_t hour = 3600, day = 24 * hour;
constexpr std::size_t teamSize = 6;

class Player {
  public:
    explicit Player(int seed) {
        server.clock = [this] { return now; };
        server.random.source.srand(seed);
        for (const ServerFeature* feature : serverFeatures())
            for (const auto& [id, request] : feature->requests) requests[id] = request;
        everywhere(&ServerFeature::enter);
    }

    void live(int number) {
        now = startOfDay(now) + day;
        everywhere(&ServerFeature::newDay);
        for (const int visit : {8, 13, 19}) {
            now = startOfDay(now) + visit * hour;
            everywhere(&ServerFeature::eachSecond);
            takeWhatIsFree();
            growHeroes();
            fightOn();
            growHeroes();
        }
        print(number);
    }

  private:
    std::int64_t now = 20'000 * day;
    LogicServer server;
    Account& account = server.account("a new one");
    Caller caller{server, account};
    std::map<int, ServerFeature::Request> requests;
    std::vector<int> team; // the strongest, best first
    std::vector<int> before;

    void everywhere(void (*ServerFeature::*what)(Caller&)) {
        for (const ServerFeature* feature : serverFeatures())
            if (feature->*what) (feature->*what)(caller);
    }
    void ask(int request, const CLgcOBuff& message = {}) {
        CLgcIBuff reader(message.payload());
        requests.at(request)(caller, reader);
    }
    static CLgcOBuff ints(std::initializer_list<int> values) {
        CLgcOBuff message;
        for (const int value : values) message.outputInt(value);
        return message;
    }

    // --- What waits for him

    void takeWhatIsFree() {
        ask(MsgId_Lgc_Sign_Sign, CLgcOBuff().outputByte(account.of<SignIns>().days + 1));
        ask(MsgId_Lgc_Sign_GainAccumulateReward, CLgcOBuff().outputByte(account.of<SignIns>().tier));
        for (int gift = 1; gift <= 6; ++gift) ask(MsgId_ServerStartGift_Get, CLgcOBuff().outputUInt(gift));
        claimQuests();
        draw();
        for (const CfgRow& row : GetCfg(cfg_leechdom)->rows())
            if (const int id = row.getInt("Id"), count = account.count(id);
                count > 0 && row.getInt("UseType") != 1)
                ask(MsgId_Item_UseItem, CLgcOBuff().outputInt(1).outputUInt(id).outputInt(count));
    }
    void claimQuests() {
        for (const auto& [table, first] :
             {std::pair{cfg_dayquest, quest_daily}, {cfg_effortquest, quest_effort}})
            for (const CfgRow& row : GetCfg(table)->rows())
                ask(MsgId_Lgc_Quest_Submit, ints({first + row.getInt("Id")}));
    }
    void draw() {
        const Summons& summons = account.of<Summons>();
        if (summons.commonFree < MAX_COMMON_FREE_TIMES && now - summons.lastCommon > FreeSummonCD_Common)
            ask(MsgId_Lgc_Summon_Draw, ints({1, 0}));
        if (now - summons.lastInter > FreeSummonCD_InterMediate) ask(MsgId_Lgc_Summon_Draw, ints({2, 0}));
        const int ten = GetConfig("InterDrawCardCost", 288) * 9;
        while (account.count(GoodsId_Diamond) >= ten + 100) ask(MsgId_Lgc_Summon_Draw, ints({2, 1}));
    }

    // --- Who fights

    void growHeroes() {
        for (const AccountHero& hero : std::vector(account.heroes)) {
            const HeroRow* row = findRow<HeroRow>(hero.id);
            if (!hero.owned && row && hero.souls >= row->HeroSoulCount)
                ask(MsgId_Card_SummonHero, ints({hero.id}));
        }
        chooseTeam();
        makeEquipment();
        for (const int hero : team) {
            ask(MsgId_Card_UpGrade, ints({hero}).outputByte(1));
            raiseStars(hero);
            setSeals(hero);
            wearTheBest(hero);
        }
        for (const int hero : team)
            for (int slot = 1; slot <= Growth_SkillSlots(*findRow<HeroRow>(hero)); ++slot) learn(hero, slot);
        for (const int hero : team) ask(MsgId_Lgc_SuperStrength, CLgcOBuff().outputUInt(hero));
        chooseTeam();
    }
    void chooseTeam() {
        std::vector<std::pair<int, int>> strongest;
        for (const AccountHero& hero : account.heroes)
            if (hero.owned && hero.id != 1)
                strongest.emplace_back(-Fighters_One(account, hero.id)->getPower(), hero.id);
        std::ranges::sort(strongest);
        team = {1};
        for (const auto& [power, hero] : strongest)
            if (team.size() < teamSize) team.push_back(hero);
        auto& cells = account.of<Lineups>()[LineupType::LEVEL].heroes; // they share the experience
        cells.fill(0);
        std::ranges::copy(team, cells.begin());
    }
    void raiseStars(int hero) {
        for (int star = 0; star != account.hero(hero).star;) {
            star = account.hero(hero).star;
            ask(MsgId_Card_PromoteStarLevel, ints({hero}));
        }
    }
    void setSeals(int hero) {
        const HeroRow& row = *findRow<HeroRow>(hero);
        for (int stage = -1; stage != account.hero(hero).stage;) {
            stage = account.hero(hero).stage;
            for (int slot = 1; slot <= 5; ++slot) {
                const auto seal = Growth_Seal(row, stage, slot);
                if (!seal || account.hero(hero).seals[slot - 1] == 1 ||
                    account.hero(hero).level < seal->level)
                    continue;
                if (account.count(seal->material) == 0) ask(MsgId_Item_Combine, ints({seal->material}));
                if (account.count(seal->material) > 0) ask(MsgId_Card_Evolve, ints({hero}).outputByte(slot));
            }
            if (std::ranges::count(account.hero(hero).seals, 1) == 5)
                ask(MsgId_Card_Evolve, ints({hero}).outputByte(0));
        }
    }
    void learn(int hero, int slot) {
        int& level = account.hero(hero).skills[slot - 1];
        for (int known = -1; known != level;) {
            known = level;
            ask(MsgId_Card_UpgradeSkill, ints({hero}).outputByte(slot));
        }
    }
    void makeEquipment() {
        for (const CfgRow& row : GetCfg(cfg_equipment)->rows()) {
            const int id = row.getInt("Id");
            const auto& pieces = account.of<Equipment>().pieces;
            while (Recipe_Has(id) && std::ranges::count(pieces, id, &EquipRecord::resId) < std::ssize(team)) {
                const std::size_t had = pieces.size();
                ask(MsgId_Item_Combine, ints({id}));
                if (pieces.size() == had) break;
            }
        }
    }
    void wearTheBest(int hero) {
        const auto worth = [](const EquipRecord& piece) { return Equip_GetPower(*Equip_GetAttr(piece)); };
        std::map<int, const EquipRecord*> best; // by place
        for (const EquipRecord& piece : account.of<Equipment>().pieces) {
            const EquipmentRow& row = *findRow<EquipmentRow>(piece.resId);
            const EquipRecord*& known = best[row.Type];
            if ((piece.belongTo == 0 || piece.belongTo == hero) && row.MinLevel <= account.hero(hero).level &&
                (!known || worth(piece) > worth(*known)))
                known = &piece;
        }
        CLgcOBuff guids;
        int count = 0;
        for (const auto& [place, piece] : best)
            if (piece && piece->belongTo == 0) guids.outputUInt(piece->guid), ++count;
        if (count > 0)
            ask(MsgId_Lgc_OneKeyWear,
                CLgcOBuff().outputUInt(hero).outputByte(1).outputUInt(count).outputRaw(guids.payload()));
    }

    // --- Where he fights

    bool fights(int battleType, int id) { // true: and wins
        if (!mayFight(caller, battleType, id)) return false;
        const BarrierRow& stage = *findStage(battleType, id);
        Layout layout;
        layout.type = battleType;
        layout.seed = caller.random(1, 1'000'000);
        layout.ownSkills = {2901, 2902, 0};
        for (const int hero : team) {
            const int slot = Road_PlaceFor(hero, layout.own);
            layout.own[slot] = Fighters_One(account, hero);
            layout.own[slot]->setPos(slot);
        }
        for (const auto* group : {&stage.MonsterGroup1, &stage.MonsterGroup2, &stage.MonsterGroup3})
            if (static_cast<int>(layout.waves.size()) < stage.GroupNum)
                layout.waves.push_back(BattleLineup_Monsters(*group));
        const BattleResult result = fight(layout).result;
        const bool won = result.ret == 0;
        ask(MsgId_Barrier_Fight, ints({id}).outputByte(battleType).outputByte(LineupType::LEVEL));
        ask(MsgId_Barrier_Result, ints({id})
                                      .outputByte(battleType)
                                      .outputByte(won)
                                      .outputInt(won ? result.rate.value_or(1) : 0)
                                      .outputByte(LineupType::LEVEL));
        return won;
    }
    void sweep(int battleType, int id, int times) {
        while (times-- > 0 && mayFight(caller, battleType, id))
            ask(MsgId_Barrier_Raids, ints({id, 1}).outputByte(battleType));
    }
    bool dropsSouls(int stage) const { // of those who fight
        return std::ranges::any_of(findStage(stage)->DropShow, [&](int item) {
            return std::ranges::find(team, item - 1000) != team.end() &&
                   Growth_StarSouls(starOf(item - 1000));
        });
    }
    int starOf(int hero) const { return std::ranges::find(account.heroes, hero, &AccountHero::id)->star; }
    void fightOn() {
        for (const int attr : {Player_God_PassBarrierId, Player_God_PassEliteBariId}) {
            const bool elite = attr == Player_God_PassEliteBariId;
            const int type = elite ? BATTLE_TYPE::Elite : BATTLE_TYPE::Normal;
            for (int defeats = 0; defeats < 2;) {
                const int next = std::max(account.attr(attr), elite ? 1000 : 0) + 1;
                if (!mayFight(caller, type, next)) break;
                fights(type, next) ? growHeroes() : void(++defeats);
            }
        }
        for (const int kind : openTrials(Calendar::of(now).weekday)) // the hardest that he can win
            for (int place = trialsOfAKind(); place >= 1; --place)
                while (fights(kind, firstTrial(kind) + place - 1)) {
                }
        for (int boss = account.of<BossTries>().boss, place = 5; boss > 0 && place >= 0; --place)
            while (fights(BATTLE_TYPE::FORTFIELD, boss + place)) {
            }
        for (int chest = 1; chest <= 60; ++chest)
            for (const int elite : {0, 1}) ask(MsgId_Lgc_Barrier_GetSPrize, ints({chest}).outputByte(elite));
        claimQuests();
        ask(MsgId_Lgc_Entity_BuyStamina);
        for (const bool forSouls : {true, false}) {
            for (int id = account.attr(Player_God_PassEliteBariId); id > 1000; --id)
                if (!forSouls || dropsSouls(id)) sweep(BATTLE_TYPE::Elite, id, 10);
            for (int id = account.attr(Player_God_PassBarrierId); id > 0; --id)
                if (!forSouls || dropsSouls(id)) sweep(BATTLE_TYPE::Normal, id, 10);
        }
    }

    // --- What has come of it

    void print(int number) {
        int stars = 0, levels = 0, stages = 0, heroStars = 0, power = 0;
        for (const auto& [id, record] : account.of<Stages>().of) stars += record.stars;
        for (const int id : team) {
            const AccountHero& hero = account.hero(id);
            levels += hero.level, stages += hero.stage, heroStars += hero.star;
            power += Fighters_One(account, id)->getPower();
        }
        const auto heroes = static_cast<int>(std::ranges::count(account.heroes, true, &AccountHero::owned));
        const std::vector<int> reached = {account.attr(Player_God_Level),
                                          account.attr(Player_God_PassBarrierId),
                                          account.attr(Player_God_PassEliteBariId),
                                          heroes,
                                          stages,
                                          heroStars};
        const bool isNew = std::exchange(before, reached) != reached;
        const auto size = static_cast<double>(team.size());
        if (number == 1)
            fmt::print(" day level stage elite stars heroes  their level, stage, star   power pieces       "
                       "gold diamonds "
                       "experience stamina\n");
        fmt::print(
            "{:4} {:5} {:5} {:5} {:5} {:6} {:13.1f} {:6.1f} {:5.1f} {:7} {:6} {:10} {:8} {:10} {:7}{}\n",
            number, reached[0], reached[1], std::max(0, reached[2] - 1000), stars, heroes, levels / size,
            stages / size, heroStars / size, power, account.of<Equipment>().pieces.size(),
            account.count(GoodsId_Gold), account.count(GoodsId_Diamond), account.count(GoodsId_CardExp),
            account.count(GoodsId_Stamina), isNew ? "" : "  nothing new");
    }
};
} // namespace

int Days_Run(int days, int seed) {
    Player player(seed);
    for (int number = 1; number <= days; ++number) player.live(number);
    return 0;
}
