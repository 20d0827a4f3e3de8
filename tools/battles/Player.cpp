/*
 * Lets a simulated player live through his days: collects rewards, shops, and trains and equips
 * his heroes, with the fights defined elsewhere in the class. Everything goes through ask(), which
 * hands a request straight to the server's handler and returns nothing. So the methods look at the
 * shared `account` afterwards, and several loops repeat a request until it no longer changes
 * anything there. chooseTeam() fills `team` and `reserve`, which most training steps read, so it
 * has to run before them. The server's time is the member `now`, which moves only when the player
 * moves it.
 */
#include "Player.h"
#include "core/Clock.h"
#include "game/Entity/Growth.h"
#include "game/Quest.h"
#include "game/Recipe.h"
#include "game/Scp/Scp.h"
#include "game/Summon.h"
#include "Road.h"
#include "server/Barrier.h"
#include "server/Equip.h"
#include "server/Fighters.h"
#include "server/Lineup.h"
#include "server/Mail.h"
#include "server/Shop.h"
#include "server/SignIn.h"
#include "server/Summon.h"
#include <algorithm>

namespace {
constexpr std::int64_t hour = 3600, day = 24 * hour;
constexpr std::size_t teamSize = 6, reserveSize = 2;

// Starts a message with integers. Since it returns the buffer, callers can append fields of other
// sizes, as in ints({hero}).outputByte(1).
CLgcOBuff ints(std::initializer_list<int> values) {
    CLgcOBuff message;
    for (const int value : values) message.outputInt(value);
    return message;
}
bool isHealer(int hero) { return findRow<HeroRow>(hero)->Vocation == 4; }
} // namespace

// The server's clock reads `now` through `this`, so the player must stay at the same address while
// the server is in use.
Player::Player(int seed, Manner itsManner) : manner(itsManner), now(20'000 * day) {
    server.clock = [this] { return now; };
    // Seeding comes before any feature runs, so that the same seed gives the features the same
    // random numbers from the start.
    server.random.source.srand(seed);
    for (const ServerFeature* feature : serverFeatures())
        for (const auto& [id, request] : feature->requests) requests[id] = request;
    callFeatures(&ServerFeature::enter);
}

// Moves on to the next day first, so the first simulated day is the one after the constructor's.
void Player::live(const std::function<void()>& afterEachVisit) {
    now = startOfDay(now) + day;
    callFeatures(&ServerFeature::newDay);
    for (const int visit : {8, 13, 19}) {
        // Counts from the start of the day again, because the pauses between arena challenges have
        // moved `now` past the full hour.
        now = startOfDay(now) + visit * hour;
        callFeatures(&ServerFeature::eachSecond);
        takeWhatIsFree();
        // Puts the rewards just collected to use before the fights. The second call below does the
        // same with loot and purchases.
        growHeroes();
        if (isSensible()) {
            goToTheArena();
            winStars(); // before fightOn(), which leaves no stamina
        }
        fightOn();
        if (isSensible()) {
            goToTheIslands();
            if (visit == 19) runTheGauntlet();
            goShopping();
        }
        growHeroes();
        afterEachVisit();
    }
}

Progress Player::progress() const {
    Progress reached{.level = account.attr(Player_God_Level),
                     .stage = account.attr(Player_God_PassBarrierId),
                     .elite = std::max(0, account.attr(Player_God_PassEliteBariId) - eliteStageOffset),
                     .heroes =
                         static_cast<int>(std::ranges::count(account.heroes, true, &AccountHero::owned))};
    // Adds up the team only, without the reserve, so these two sums can also fall when another
    // hero joins the team.
    for (const int id : team) {
        const AccountHero& hero = *std::ranges::find(account.heroes, id, &AccountHero::id);
        reached.advances += hero.advanceLevel, reached.stars += hero.star;
    }
    return reached;
}

// `function` points to a member of ServerFeature that is itself a function pointer. A feature may
// leave it null, and is then skipped.
void Player::callFeatures(void (*ServerFeature::*function)(Caller&)) {
    for (const ServerFeature* feature : serverFeatures())
        if (feature->*function) (feature->*function)(caller);
}

// Throws std::out_of_range if no feature handles the request. A refusal isn't reported here:
// callers have to compare the account before and after.
void Player::ask(int request, const CLgcOBuff& message) {
    CLgcIBuff reader(message.payload());
    requests.at(request)(caller, reader);
}

// --- Collecting and buying

void Player::takeWhatIsFree() {
    // Goes through the recharge offers only while nothing has been paid yet, so later visits don't
    // buy them again.
    if (manner == Manner::Payer && account.attr(Player_God_Pay) == 0)
        for (const CfgRow& row : GetCfg(cfg_recharge)->rows())
            ask(MsgId_ReportPayIndex, ints({row.getInt("Id")}));
    if (manner == Manner::Payer) ask(MsgId_GetFirstPayGift), ask(MsgId_GetMonthCardReward);
    // Asks for the day after those already signed: with 3 days signed, it sends 4.
    ask(MsgId_Lgc_Sign_Sign, CLgcOBuff().outputByte(account.of<SignIns>().days + 1));
    ask(MsgId_Lgc_Sign_GainAccumulateReward, CLgcOBuff().outputByte(account.of<SignIns>().tier));
    for (int gift = 1; gift <= 6; ++gift) ask(MsgId_ServerStartGift_Get, CLgcOBuff().outputUInt(gift));
    // Loops over a copy of the mails, because handling a request may change the list.
    if (isSensible())
        for (const AccountMail& mail : std::vector(account.of<Mails>().all))
            ask(MsgId_Mail_GetPrize, ints({mail.id}));
    claimQuests();
    draw();
    // Comes last, so that items from the rewards, quests and draws above are used in the same
    // visit. Sends one request for the whole stack of an item.
    for (const CfgRow& row : GetCfg(cfg_leechdom)->rows())
        if (const int id = row.getInt("Id"), count = account.count(id);
            count > 0 && row.getInt("UseType") != 1)
            ask(MsgId_Item_UseItem, CLgcOBuff().outputInt(1).outputUInt(id).outputInt(count));
}

// Submits every quest without checking whether it is finished. The offset `first` keeps the row
// numbers of the two tables apart.
void Player::claimQuests() {
    for (const auto& [table, first] : {std::pair{cfg_dayquest, quest_daily}, {cfg_effortquest, quest_effort}})
        for (const CfgRow& row : GetCfg(table)->rows())
            ask(MsgId_Lgc_Quest_Submit, ints({first + row.getInt("Id")}));
}

void Player::draw() {
    const Summons& summons = account.of<Summons>();
    if (summons.commonFree < MAX_COMMON_FREE_TIMES && now - summons.lastCommon > FreeSummonCD_Common)
        ask(MsgId_Lgc_Summon_Draw, ints({1, 0}));
    if (now - summons.lastInter > FreeSummonCD_InterMediate) ask(MsgId_Lgc_Summon_Draw, ints({2, 0}));
    // Keeps at least 100 diamonds. If ten draws cost 1,000, the player draws with 1,100 but not
    // with 1,099.
    const std::int64_t priceOfTen = Summon_Price(SummonType_Inter, true);
    while (account.count(GoodsId_Diamond) >= priceOfTen + 100) ask(MsgId_Lgc_Summon_Draw, ints({2, 1}));
}

// Buys things in all shops: first the soul crystals and materials that the player needs, then other soul
// crystals, then everything that costs a special currency of a shop. A closed shop sells nothing.
void Player::goShopping() {
    constexpr int kinds[] = {ShopType_Hacker, ShopType_Mystery, ShopType_Secret, ShopType_Arena,
                             ShopType_Xian};
    const std::set<int> materials = wantedMaterials();
    const std::vector<int> heroes = trained();
    for (const int kind : kinds) {
        const ShopShelf& shelf = account.of<Shops>().shelves[kind];
        // The three passes run within one shop, before the next shop is visited. The order of
        // `kinds` therefore decides first where a currency shared by several shops is spent.
        for (const int wantedPriority : {3, 2, 1})
            for (std::size_t i = 0; i < shelf.goods.size(); ++i) {
                const CfgRow& row = *GetEntry(cfg_shopgrop, shelf.goods[i].row);
                const int item = row.getInt("ItemId"), money = row.getInt("PayType");
                const bool needed = isSoulStone(item) ? std::ranges::count(heroes, heroOfSoul(item)) > 0
                                                      : materials.contains(item);
                // Priority 0 matches none of the passes, so such goods are never bought.
                const int priority = needed ? 3 : isSoulStone(item) ? 2 : money > 1 ? 1 : 0;
                if (priority == wantedPriority)
                    ask(MsgId_RequestBuyGoods,
                        CLgcOBuff().outputByte(kind).outputUInt(static_cast<std::int64_t>(i) + 1));
            }
    }
}

// --- Heroes and equipment

std::vector<int> Player::trained() const {
    // The team comes before the reserve, so it is served first when growHeroes() hands out scarce
    // items.
    std::vector<int> all = team;
    all.insert(all.end(), reserve.begin(), reserve.end());
    return all;
}

void Player::growHeroes() {
    // Loops over a copy, because summoning a hero changes the account's heroes.
    for (const AccountHero& hero : std::vector(account.heroes)) {
        const HeroRow* row = findRow<HeroRow>(hero.id);
        if (!hero.owned && row && hero.souls >= row->HeroSoulCount)
            ask(MsgId_Card_SummonHero, ints({hero.id}));
    }
    // Must precede the steps below: on the first visit the team is still empty, and later a hero
    // summoned above may belong in it.
    chooseTeam();
    makeEquipment();
    for (const int hero : trained()) {
        ask(MsgId_Card_UpGrade, ints({hero}).outputByte(1));
        raiseStars(hero);
        setSeals(hero);
        wearTheBest(hero);
    }
    if (isSensible()) {
        // Follows wearTheBest(), which can leave strengthened pieces without a wearer, and
        // precedes spendGold(), which can use the refund.
        sellWhatNobodyWears();
        spendGold();
        // Now nothing is left to improve. Keeps this much gold, and spends the rest on random draws
        // (summons).
        constexpr int spare = 150'000;
        while (account.count(GoodsId_Gold) > spare) ask(MsgId_Lgc_Summon_Draw, ints({1, 1}));
    } else {
        for (const int hero : team)
            for (int slot = 1; slot <= Growth_SkillSlots(*findRow<HeroRow>(hero)); ++slot) learn(hero, slot);
        for (const int hero : team) ask(MsgId_Lgc_SuperStrength, CLgcOBuff().outputUInt(hero));
    }
    // Training has changed the heroes' power, so the ranking may be different now.
    chooseTeam();
}

// Hero 1 always leads the team and is left out of the ranking. Powers are stored negated, so that
// an ascending sort puts the strongest first; equal powers are ordered by id.
void Player::chooseTeam() {
    std::vector<std::pair<int, int>> strongest;
    for (const AccountHero& hero : account.heroes)
        if (hero.owned && hero.id != 1)
            strongest.emplace_back(-Fighters_ForHero(account, hero.id)->getPower(), hero.id);
    std::ranges::sort(strongest);
    std::vector<int> best = {1};
    for (const auto& [power, hero] : strongest) best.push_back(hero);
    // If the strongest healer is not among the first six, he takes the sixth place and the heroes
    // from there on move back by one. With the healer at index 8, the heroes at 5, 6 and 7 go to
    // 6, 7 and 8, so the former sixth becomes the first reserve.
    const auto healer = std::ranges::find_if(best, isHealer);
    if (isSensible() && healer != best.end() && healer >= best.begin() + teamSize)
        std::rotate(best.begin() + teamSize - 1, healer, healer + 1);
    // Copes with few heroes: 4 give a team of 4 and no reserve, 7 give a team of 6 and a reserve
    // of 1.
    const std::size_t teamEnd = std::min(teamSize, best.size()),
                      reserveEnd = std::min(teamEnd + (isSensible() ? reserveSize : 0), best.size());
    team.assign(best.begin(), best.begin() + static_cast<std::ptrdiff_t>(teamEnd));
    reserve.assign(best.begin() + static_cast<std::ptrdiff_t>(teamEnd),
                   best.begin() + static_cast<std::ptrdiff_t>(reserveEnd));
    // Puts the team into the main line-up, because only the heroes there get experience from battles.
    auto& cells = account.of<Lineups>()[LineupType::LEVEL].heroes;
    // Clears all cells first, so that no hero of a former, larger team remains.
    cells.fill(0);
    std::ranges::copy(team, cells.begin());
}

void Player::raiseStars(int hero) {
    // Ends when a request leaves the stars unchanged. Going from 2 to 4 stars one at a time takes
    // three requests, the last one without effect. The start value 0 lets the loop begin for a
    // hero with at least one star.
    for (int star = 0; star != account.hero(hero).star;) {
        star = account.hero(hero).star;
        ask(MsgId_Card_PromoteStarLevel, ints({hero}));
    }
}

void Player::setSeals(int hero) {
    const HeroRow& row = *findRow<HeroRow>(hero);
    // Every advance brings a new set of seals, so the slots are gone through again until the
    // advance level stays the same. The start value -1 ensures a first pass.
    for (int advanceLevel = -1; advanceLevel != account.hero(hero).advanceLevel;) {
        advanceLevel = account.hero(hero).advanceLevel;
        for (int slot = 1; slot <= 5; ++slot) {
            const auto seal = Growth_Seal(row, advanceLevel, slot);
            if (!seal || account.hero(hero).seals[slot - 1] == 1 || account.hero(hero).level < seal->level)
                continue;
            if (account.count(seal->material) == 0) ask(MsgId_Item_Combine, ints({seal->material}));
            // Checks the stock again, because combining may have failed for lack of ingredients.
            if (account.count(seal->material) > 0) ask(MsgId_Card_Evolve, ints({hero}).outputByte(slot));
        }
        // Slot 0 asks for the advance itself, once all five seals are set.
        if (std::ranges::count(account.hero(hero).seals, 1) == 5)
            ask(MsgId_Card_Evolve, ints({hero}).outputByte(0));
    }
}

// Returns the materials for all seals (upgrades) that the heroes still lack and already have the level for.
// Includes the missing ingredients from which these materials can be made.
std::set<int> Player::wantedMaterials() const {
    std::vector<int> open;
    for (const int id : trained()) {
        const AccountHero& hero = *std::ranges::find(account.heroes, id, &AccountHero::id);
        for (int slot = 1; slot <= 5; ++slot)
            if (const auto seal = Growth_Seal(*findRow<HeroRow>(id), hero.advanceLevel, slot);
                seal && hero.seals[slot - 1] == 0 && hero.level >= seal->level)
                open.push_back(seal->material);
    }
    std::set<int> wanted;
    while (!open.empty()) {
        const int item = open.back();
        open.pop_back();
        // Skips items already handled. This also ends the loop if recipes share ingredients or
        // refer to each other.
        if (!wanted.insert(item).second) continue;
        for (const ItemCount& part : Recipe_Materials(item))
            if (account.count(part.id) < part.count) open.push_back(part.id);
    }
    return wanted;
}

void Player::learn(int hero, int slot) {
    // A reference into the account, so the loop sees the level that the server has just raised.
    int& level = account.hero(hero).skills[slot - 1];
    for (int known = -1; known != level;) {
        known = level;
        ask(MsgId_Card_UpgradeSkill, ints({hero}).outputByte(slot));
    }
}

void Player::makeEquipment() {
    for (const CfgRow& row : GetCfg(cfg_equipment)->rows()) {
        const int id = row.getInt("Id");
        const auto& pieces = account.of<Equipment>().pieces;
        // Aims at one copy per team member, counting worn pieces too: a team of 6 that has 4
        // copies gets up to 2 more.
        while (Recipe_Exists(id) && std::ranges::count(pieces, id, &EquipRecord::resId) < std::ssize(team)) {
            const std::size_t had = pieces.size();
            ask(MsgId_Item_Combine, ints({id}));
            if (pieces.size() == had) break;
        }
    }
}

// Puts the best pieces of equipment on a hero. A careless player compares their current power, a sensible one
// their power at the highest level that he can give them.
void Player::wearTheBest(int hero) {
    const int cap = account.attr(Player_God_Level);
    // Takes the piece by value, so that raising its level for the comparison doesn't touch the
    // account.
    const auto worth = [&](EquipRecord piece) {
        if (isSensible()) piece.level = cap;
        return Equip_GetPower(*Equip_GetAttr(piece));
    };
    std::map<int, const EquipRecord*> best; // by equipment slot
    for (const EquipRecord& piece : account.of<Equipment>().pieces) {
        const EquipmentRow& row = *findRow<EquipmentRow>(piece.resId);
        // Creates a null entry for the slot even if no piece turns out to fit, hence the null
        // check further down.
        const EquipRecord*& known = best[row.Type];
        // Considers free pieces and the hero's own, but doesn't take any from other heroes. Of
        // equally good pieces, the first in the list wins.
        if ((piece.belongTo == 0 || piece.belongTo == hero) && row.MinLevel <= account.hero(hero).level &&
            (!known || worth(piece) > worth(*known)))
            known = &piece;
    }
    // Collected separately, because the message needs their number before the ids. Pieces that the
    // hero already wears are left out.
    CLgcOBuff guids;
    int count = 0;
    for (const auto& [place, piece] : best)
        if (piece && piece->belongTo == 0) guids.outputUInt(piece->guid), ++count;
    if (count > 0)
        ask(MsgId_Lgc_OneKeyWear,
            CLgcOBuff().outputUInt(hero).outputByte(1).outputUInt(count).outputRaw(guids.payload()));
}

// Sells the strengthened equipment that nobody wears, which refunds the gold spent on strengthening it.
void Player::sellWhatNobodyWears() {
    // Loops over a copy, because selling changes the list. Pieces never strengthened are kept, and
    // heroes can still wear them later.
    for (const EquipRecord& piece : std::vector(account.of<Equipment>().pieces))
        if (piece.belongTo == 0 && piece.strengthGold > 0)
            ask(MsgId_Lgc_EquipSell, CLgcOBuff().outputUInt(piece.guid));
}

void Player::spendGold() {
    // Makes one purchase per round and then compares everything again, because each purchase
    // changes the gold and the next price.
    for (;;) {
        // Serves as budget and as best price so far. With 1,000 gold and prices of 400, 250 and
        // 250, it falls to 400, then 250, and the later of the two equal offers is taken.
        std::int64_t least = account.count(GoodsId_Gold);
        CLgcOBuff message;
        int request = 0;
        for (const int id : trained()) {
            const AccountHero& hero = account.hero(id);
            const HeroRow& row = *findRow<HeroRow>(id);
            for (int slot = 1; slot <= Growth_SkillSlots(row); ++slot) {
                const SkillRow& skill = *Growth_Skill(row, slot);
                const int level = hero.skills[slot - 1];
                const std::int64_t price = Growth_SkillPrice(skill, level);
                // These checks must rule out whatever the server would refuse: a refused request
                // changes nothing, so the same choice would come up forever.
                if (hero.advanceLevel < Growth_SkillAdvanceLevel(id, slot) || price > least ||
                    Growth_SkillUpgrade(skill, level, hero.level) != SkillUpgrade::Ready)
                    continue;
                least = price, request = MsgId_Card_UpgradeSkill, message = ints({id}).outputByte(slot);
            }
        }
        const int cap = Equip_LevelCap(account.attr(Player_God_Level));
        for (const EquipRecord& piece : account.of<Equipment>().pieces) {
            const int price = Equip_GetCost(findRow<EquipmentRow>(piece.resId)->Quality, piece.level + 1);
            // Strengthens only worn pieces. A price of 0 or less is no offer; it would otherwise
            // always be the cheapest.
            if (piece.belongTo == 0 || piece.level >= cap || price <= 0 || price > least) continue;
            least = price, request = MsgId_Lgc_EquipStrength;
            message = CLgcOBuff().outputByte(0).outputUInt(piece.guid);
        }
        if (request == 0) return;
        ask(request, message);
    }
}
