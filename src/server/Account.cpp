#include "server/Account.h"
#include "core/Digest.h"
#include "core/Log.h"
#include "game/Entity/Entity.h"
#include "game/Entity/Growth.h"
#include "game/MsgId.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "game/Stamina.h"
#include "server/Feature.h"
#include <algorithm>
#include <limits>

namespace {
CLgcOBuff message(int id) { return CLgcOBuff().outputMsgHead(id); }

// Writes the attributes of a player or a hero in the format of the messages: a bit set of the attributes
// present, an unused length, and a value for each set bit. Add the attributes in the order of their bits.
class Record {
  public:
    CLgcOBuff& next(int bit) {
        present.set(bit, 1);
        return values;
    }
    CLgcOBuff& writeTo(CLgcOBuff& out) const {
        return out.outputBitSet(present).outputInt(0).outputRaw(values.payload());
    }

  private:
    CLgcBitSet present;
    CLgcOBuff values;
};

void writeAttrs(Record& record, const Account& account, const std::set<int>& attrs) {
    for (int attr : attrs) {
        CLgcOBuff& out = record.next(attr - Player_God_UserID + 1);
        if (attr == Player_God_Name)
            out.outputString(account.name);
        else if (attr == Player_God_UserID || attr == Player_God_ActorID)
            out.outputInt(account.actorId);
        else
            out.outputInt(account.attr(attr));
    }
}

std::int64_t uidOf(const Account& account, int heroId) {
    return (std::int64_t{account.actorId} << 32) + heroId;
}

void writeHero(CLgcOBuff& out, const Account& account, const AccountHero& hero) {
    Record record;
    record.next(Entity_Uid).outputInt64(uidOf(account, hero.id));
    const std::map<int, int> values = {{Card_Id, hero.id},          {Card_Guid, hero.id},
                                       {Card_StarLevel, hero.star}, {Card_Level, hero.level},
                                       {Card_Exp, hero.exp},        {Card_AdvanceLevel, hero.advanceLevel},
                                       {Card_IsGain, hero.owned},   {Card_SoulCount, hero.souls}};
    for (const auto& [attr, value] : values) record.next(attr).outputInt(value);
    for (int slot = 0; slot < 6; ++slot)
        record.next(Card_Skill1 + slot)
            .outputInt(hero.owned && hero.advanceLevel >= Growth_SkillAdvanceLevel(hero.id, slot + 1)
                           ? hero.skills[slot]
                           : 0);
    for (int seal = 0; seal < 5; ++seal) record.next(Card_Seal1 + seal).outputInt(hero.seals[seal]);
    record.next(Card_IsShow).outputInt(1);
    record.writeTo(out);
}

int goodsTypeOf(int itemId) {
    const auto* item = findRow<LeechdomRow>(itemId);
    return item ? item->Type : GoodsType_Invalid;
}

// Returns the player attribute that stores a resource such as gold, or 0 for a real item.
int attrOf(int itemId) {
    switch (itemId) {
    case GoodsId_SuperCoin:
        return Player_God_SuperCoin;
    case GoodsId_Stamina:
        return Player_God_Stamina;
    case GoodsId_ActorExp:
        return Player_God_Exp;
    case GoodsId_Diamond:
        return Player_God_BindMoney; // diamonds bought with real money are in Player_God_Money
    case GoodsId_Gold:
        return Player_God_Gold;
    case GoodsId_CardExp:
        return Player_God_ExpPool;
    default:
        return 0;
    }
}

int addCapped(int a, int b, int limit = std::numeric_limits<int>::max()) {
    return static_cast<int>(std::min<std::int64_t>(std::int64_t{a} + b, limit));
}

// Raises `level` as long as `exp` is enough for the next level, which costs needOf(level). At the top level,
// `exp` stops at that amount, so that the client shows a full bar.
template <class NeedOf>
void levelUp(int& level, int& exp, int top, const NeedOf& needOf) {
    while (level < top && needOf(level) > 0 && exp >= needOf(level)) exp -= needOf(level++);
    exp = std::min(exp, needOf(level));
}

void levelUpTeam(Account& account) {
    int &level = account.attrs[Player_God_Level], &stamina = account.attrs[Player_God_Stamina];
    const int before = level;
    levelUp(level, account.attrs[Player_God_Exp], Growth_LastPlayerLevel(), [](int at) {
        const CfgRow* row = GetEntry(cfg_upgrade, at);
        return row ? row->getInt("Exp") : 0;
    });
    stamina = addCapped(stamina, Stamina_ForLevels(before, level), Stamina_Max());
    // Heroes who had a full experience bar at the old level cap rise at once: they need no more experience, so
    // the player couldn't raise them himself.
    if (level > before)
        for (const AccountHero& hero : account.heroes) account.giveHeroExp(hero.id, 0);
}
} // namespace

int Account::attr(int id) const {
    const auto found = attrs.find(id);
    return found == attrs.end() ? 0 : found->second;
}

AccountHero& Account::hero(int id) {
    const auto found = std::ranges::find(heroes, id, &AccountHero::id);
    if (found != heroes.end()) return *found;
    const auto* row = findRow<HeroRow>(id);
    return heroes.emplace_back(AccountHero{.id = id, .star = row ? row->StarLevel : 1, .owned = false});
}

bool Account::owns(int heroId) const {
    const auto found = std::ranges::find(heroes, heroId, &AccountHero::id);
    return found != heroes.end() && found->owned;
}

int Account::count(int itemId) const {
    if (itemId == GoodsId_Diamond) return addCapped(attr(Player_God_Money), attr(Player_God_BindMoney));
    if (const int id = attrOf(itemId)) return attr(id);
    const bool soul = isSoulStone(itemId);
    const auto hero = std::ranges::find(heroes, soul ? heroOfSoul(itemId) : itemId, &AccountHero::id);
    if (hero != heroes.end()) return soul ? hero->souls : hero->owned;
    const auto item = items.find(itemId);
    return item == items.end() ? 0 : item->second;
}

int soulsForDuplicate(int heroId) {
    const auto* hero = findRow<HeroRow>(heroId);
    const CfgRow* star = GetEntry(cfg_star, hero ? hero->StarLevel : 1);
    return star ? star->getInt("GetSoulCount") : 0;
}

void Account::give(int itemId, int count) {
    if (count <= 0) return;
    std::erase(gained, itemId);
    gained.push_back(itemId);
    for (const ServerFeature* feature : serverFeatures())
        if (feature->give && feature->give(*this, itemId, count)) return;
    if (const int id = attrOf(itemId)) {
        attrs[id] = addCapped(attr(id), count, id == Player_God_Stamina ? Stamina_Max() : INT_MAX);
        if (id == Player_God_Exp) levelUpTeam(*this);
    } else if (isSoulStone(itemId)) {
        hero(heroOfSoul(itemId)).souls += count;
    } else if (isHeroOrMonster(itemId)) {
        AccountHero& entry = hero(itemId);
        const int duplicates = entry.owned ? count : count - 1;
        entry.souls += duplicates * soulsForDuplicate(itemId);
        entry.owned = true;
    } else {
        items[itemId] = addCapped(items[itemId], count);
    }
}

void Account::give(const std::vector<ItemCount>& goods) {
    for (const ItemCount& item : goods) give(item.id, item.count);
}

bool Account::take(int itemId, int count) {
    if (count < 0 || this->count(itemId) < count) return false;
    if (itemId == GoodsId_Diamond) {
        const int bound = std::min(count, attr(Player_God_BindMoney));
        attrs[Player_God_BindMoney] -= bound;
        attrs[Player_God_Money] -= count - bound;
    } else if (const int id = attrOf(itemId)) {
        attrs[id] -= count;
    } else if (isSoulStone(itemId)) {
        hero(heroOfSoul(itemId)).souls -= count;
    } else if (isHeroOrMonster(itemId)) {
        return false;
    } else if ((items[itemId] -= count) == 0) {
        items.erase(itemId);
    }
    return true;
}

void Account::giveHeroExp(int heroId, int exp) {
    AccountHero& entry = hero(heroId);
    const int top = Growth_LevelCap(attr(Player_God_Level));
    entry.exp = addCapped(entry.exp, exp);
    levelUp(entry.level, entry.exp, top, [](int at) {
        const auto* row = findRow<HeroBasePropRow>(at);
        return row ? row->UpgradeExp : 0;
    });
}

CLgcOBuff Account::playerData() const {
    std::set<int> attrsToSend = {Player_God_UserID, Player_God_ActorID, Player_God_Name};
    for (const auto& each : attrs) attrsToSend.insert(each.first);
    Record record;
    record.next(0).outputInt64(actorId);
    writeAttrs(record, *this, attrsToSend);
    CLgcOBuff out = message(MsgId_Entity_CreatePlayer);
    return record.writeTo(out);
}

CLgcOBuff Account::playerUpdate(const std::set<int>& changed) const {
    Record record;
    writeAttrs(record, *this, changed);
    CLgcOBuff out = message(MsgId_Entity_UpdateEntity);
    return record.writeTo(out.outputInt(0).outputInt64(encodeInt64Value(actorId, Entity_AttrKey)));
}

CLgcOBuff Account::heroList() const {
    CLgcOBuff out = message(MsgId_Card_UpdateToClient);
    out.outputInt(static_cast<int>(heroes.size()));
    for (const AccountHero& hero : heroes) writeHero(out, *this, hero);
    return out;
}

CLgcOBuff Account::heroUpdate(int heroId) const {
    CLgcOBuff out = message(MsgId_Entity_UpdateEntity);
    out.outputInt(0).outputInt64(encodeInt64Value(uidOf(*this, heroId), Entity_AttrKey));
    writeHero(out, *this, *std::ranges::find(heroes, heroId, &AccountHero::id));
    return out;
}

CLgcOBuff Account::itemList() const {
    constexpr int oldTime = 1'700'000'000, newTime = oldTime + 86'400;
    std::map<int, int> all = items, times;
    for (std::size_t i = 0; i < gained.size(); ++i) times[gained[i]] = newTime + static_cast<int>(i);
    for (const AccountHero& hero : heroes)
        if (hero.souls > 0) all[soulOfHero(hero.id)] = hero.souls;
    CLgcOBuff out = message(MsgId_Item_UpdateToClient);
    out.outputUInt(static_cast<int>(all.size()));
    for (const auto& [id, count] : all)
        out.outputUInt(id)
            .outputInt(count)
            .outputByte(goodsTypeOf(id))
            .outputUInt(times.contains(id) ? times[id] : oldTime + id);
    return out;
}

namespace {
void enter(Caller& caller) {
    const Account& account = caller.account;
    for (const CLgcOBuff& update : {account.playerData(), account.heroList(), account.itemList()})
        caller.send(update);
}

void sendChanges(Caller& caller, const Account& lastSent) {
    const Account& account = caller.account;
    std::set<int> changed;
    for (const auto& [attr, value] : account.attrs)
        if (lastSent.attr(attr) != value) changed.insert(attr);
    for (const auto& [attr, value] : lastSent.attrs)
        if (account.attr(attr) != value) changed.insert(attr);
    if (account.name != lastSent.name) changed.insert(Player_God_Name);
    if (!changed.empty()) caller.send(account.playerUpdate(changed));

    if (!std::ranges::equal(account.heroes, lastSent.heroes, {}, &AccountHero::id, &AccountHero::id))
        caller.send(account.heroList());
    else
        for (std::size_t i = 0; i < account.heroes.size(); ++i)
            if (account.heroes[i] != lastSent.heroes[i])
                caller.send(account.heroUpdate(account.heroes[i].id));

    const bool sameSouls =
        std::ranges::equal(account.heroes, lastSent.heroes, {}, &AccountHero::souls, &AccountHero::souls);
    if (account.items != lastSent.items || !sameSouls) caller.send(account.itemList());
}

void newDay(Caller& caller) { caller.account.attrs[Player_God_BuyStaminaNum] = 0; }
} // namespace

extern const ServerFeature Server_Account{.enter = enter, .sendChanges = sendChanges, .newDay = newDay};
