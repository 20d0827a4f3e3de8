// Equipment: putting it on, strengthening it and selling it.
#include "server/Equip.h"
#include "core/ReadId.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include <algorithm>

EquipRecord* Equipment::find(std::int64_t guid) {
    const auto found = std::ranges::find(pieces, guid, &EquipRecord::guid);
    return found == pieces.end() ? nullptr : &*found;
}

EquipRecord& Equipment::add(int resId) {
    EquipRecord& piece = pieces.emplace_back();
    piece.guid = ++lastGuid;
    piece.resId = resId;
    for (const int effect : findRow<EquipmentRow>(resId)->AddiAttr1)
        if (effect > 0) piece.attrs.push_back({effect, 1});
    return piece;
}

namespace {
const EquipmentRow& rowOf(const EquipRecord& piece) { return *findRow<EquipmentRow>(piece.resId); }

// Sends all pieces of equipment first, then which of them each hero wears: when the client gets the list of
// pieces, it forgets who wears what.
void enter(Caller& caller) {
    const auto& pieces = caller.account.of<Equipment>().pieces;
    CLgcOBuff all = CLgcOBuff().outputMsgHead(MsgId_Equip_UpdateToClient);
    all.outputUInt(static_cast<std::int64_t>(pieces.size()));
    for (const EquipRecord& piece : pieces) {
        all.outputUInt(piece.guid).outputUInt(piece.resId).outputByte(piece.level).outputUInt(piece.belongTo);
        all.outputUInt(static_cast<std::int64_t>(piece.attrs.size()));
        for (const auto& attr : piece.attrs) all.outputUInt(attr.index).outputUInt(attr.star);
        all.outputUInt(piece.strengthGold);
    }
    caller.send(all);
    for (const AccountHero& hero : caller.account.heroes) {
        if (!hero.owned) continue;
        std::array<std::int64_t, 6> worn{};
        for (const EquipRecord& piece : pieces)
            if (piece.belongTo == hero.id) worn[rowOf(piece).Type] = piece.guid;
        CLgcOBuff message = CLgcOBuff().outputMsgHead(MsgId_EquipToCardToClient);
        message.outputUInt(hero.id);
        for (const std::int64_t guid : worn) message.outputUInt(guid);
        caller.send(message);
    }
}

void sendChanges(Caller& caller, const Account& lastSent) {
    const auto ownedHeroes = [](const Account& account) {
        return std::ranges::count(account.heroes, true, &AccountHero::owned);
    };
    const auto isUnchanged = [](const EquipRecord& a, const EquipRecord& b) {
        return a.guid == b.guid && a.level == b.level && a.belongTo == b.belongTo &&
               a.strengthGold == b.strengthGold;
    };
    const auto &current = caller.account.of<Equipment>().pieces, &before = lastSent.of<Equipment>().pieces;
    if (!std::ranges::equal(current, before, isUnchanged) ||
        ownedHeroes(caller.account) != ownedHeroes(lastSent))
        enter(caller);
}

bool give(Account& account, int itemId, int count) {
    if (!findRow<EquipmentRow>(itemId)) return false;
    for (int i = 0; i < count; ++i) account.of<Equipment>().add(itemId);
    return true;
}

// Puts a piece on a hero and takes off what was in its slot. Returns false if the hero's level is too low.
bool wear(Account& account, int heroId, EquipRecord& piece) {
    if (!account.owns(heroId) || account.hero(heroId).level < rowOf(piece).MinLevel) return false;
    for (EquipRecord& other : account.of<Equipment>().pieces)
        if (other.belongTo == heroId && rowOf(other).Type == rowOf(piece).Type) other.belongTo = 0;
    piece.belongTo = heroId;
    return true;
}

void wearOne(Caller& caller, CLgcIBuff& reader) {
    const int hero = readId(reader);
    const std::int64_t guid = reader.inputUInt();
    const bool putsOn = reader.inputByte() == 1;
    EquipRecord* piece = caller.account.of<Equipment>().find(guid);
    if (reader.failed() || !piece || (putsOn ? piece->belongTo != 0 : piece->belongTo != hero)) return;
    if (putsOn && !wear(caller.account, hero, *piece))
        return caller.refuse(4011, std::to_string(rowOf(*piece).MinLevel));
    if (!putsOn) piece->belongTo = 0;
    caller.sendChanges();
    caller.send(LgcOBuff_New(MsgId_Lgc_UpdateWearOp)
                    .outputByte(1)
                    .outputUInt(hero)
                    .outputUInt(guid)
                    .outputByte(putsOn));
}

void wearMany(Caller& caller, CLgcIBuff& reader) {
    constexpr std::size_t guidSize = 4;
    const int hero = readId(reader);
    reader.inputByte();
    std::vector<std::int64_t> guids(
        static_cast<std::size_t>(reader.checkCount(reader.inputUInt(), guidSize)));
    for (std::int64_t& guid : guids) guid = reader.inputUInt();
    if (reader.failed()) return;
    std::vector<std::int64_t> worn; // the pieces put on: those that the hero's level allows
    for (const std::int64_t guid : guids) {
        EquipRecord* piece = caller.account.of<Equipment>().find(guid);
        if (piece && piece->belongTo == 0 && wear(caller.account, hero, *piece)) worn.push_back(guid);
    }
    caller.sendChanges();
    CLgcOBuff reply = LgcOBuff_New(MsgId_Lgc_OneKeyWear);
    reply.outputByte(1).outputUInt(hero).outputByte(1).outputUInt(static_cast<std::int64_t>(worn.size()));
    for (const std::int64_t guid : worn) reply.outputUInt(guid);
    caller.send(reply);
}

// Strengthens a piece of equipment by one step, or with `untilCap` as far as possible. Each step costs the
// gold for the next level and raises the piece by one level, with luck by two or three. Returns the levels
// gained in each step.
std::vector<int> strengthen(Caller& caller, EquipRecord& piece, bool untilCap) {
    const int cap = Equip_LevelCap(caller.account.attr(Player_God_Level));
    std::vector<int> steps;
    while (piece.level < cap && (steps.empty() || untilCap)) {
        const int cost = Equip_GetCost(rowOf(piece).Quality, piece.level + 1);
        if (cost <= 0 || !caller.account.take(GoodsId_Gold, cost)) break;
        const int luck = caller.random(1, 100), levels = luck <= 80 ? 1 : luck <= 95 ? 2 : 3;
        piece.level = std::min(piece.level + levels, cap);
        piece.strengthGold += cost;
        steps.push_back(levels);
    }
    return steps;
}

// Strengthens one piece of equipment. Sends the changed piece only after the reply: when the client reads the
// reply, it still needs the old level, to show the gain.
void strengthenOne(Caller& caller, CLgcIBuff& reader) {
    const int mode = reader.inputByte();
    const std::int64_t guid = reader.inputUInt();
    EquipRecord* piece = caller.account.of<Equipment>().find(guid);
    if (reader.failed() || !piece) return;
    const std::vector<int> steps = strengthen(caller, *piece, mode == 1);
    if (steps.empty()) caller.refuse(4008);
    CLgcOBuff reply = LgcOBuff_New(MsgId_Lgc_EquipStrength);
    reply.outputByte(mode).outputUInt(piece->belongTo).outputUInt(guid).outputByte(piece->level);
    reply.outputByte(static_cast<int>(steps.size()));
    for (const int step : steps) reply.outputByte(step);
    caller.send(reply);
    caller.sendChanges();
}

void strengthenWorn(Caller& caller, CLgcIBuff& reader) {
    const int hero = readId(reader);
    if (reader.failed()) return;
    CLgcOBuff levels;
    int count = 0;
    for (EquipRecord& piece : caller.account.of<Equipment>().pieces) {
        if (piece.belongTo != hero || strengthen(caller, piece, true).empty()) continue;
        levels.outputUInt(piece.guid).outputByte(piece.level);
        ++count;
    }
    if (count == 0) caller.refuse(4008);
    caller.send(
        LgcOBuff_New(MsgId_Lgc_SuperStrength).outputUInt(hero).outputUInt(count).outputRaw(levels.payload()));
    caller.sendChanges();
}

void sell(Caller& caller, CLgcIBuff& reader) {
    const std::int64_t guid = reader.inputUInt();
    auto& pieces = caller.account.of<Equipment>().pieces;
    const EquipRecord* piece = caller.account.of<Equipment>().find(guid);
    const bool sold = piece && piece->belongTo == 0;
    if (reader.failed()) return;
    if (sold) {
        caller.account.give(GoodsId_Gold, static_cast<int>(Equip_SellPrice(*piece)));
        std::erase_if(pieces, [=](const EquipRecord& other) { return other.guid == guid; });
    }
    caller.sendChanges();
    caller.send(LgcOBuff_New(MsgId_Lgc_EquipSell).outputByte(sold).outputUInt(guid));
}

// Gives a sample account pieces of equipment of all slots and qualities. Some heroes wear them, but none in
// the line-up of accounts 1001 and 1002, which would be too strong for their next stages.
void fill(Account& account, AccountKind kind) {
    if (kind == AccountKind::New) return;
    Equipment& equipment = account.of<Equipment>();
    const std::vector<int> lineup = {1, 7, 21, 12, 8, 5};
    for (const CfgRow& row : GetCfg(cfg_equipment)->rows()) {
        const int id = row.getInt("Id");
        const bool isIncluded = kind == AccountKind::Full ? equipment.pieces.size() < 200 : id % 7 == 3;
        if (isIncluded) equipment.add(id).level = kind == AccountKind::Full ? 60 : id % 5 * 4;
    }
    for (const AccountHero& hero : account.heroes) {
        const bool wears = hero.owned && (kind == AccountKind::Full || hero.id == 15 || hero.id == 2);
        if (!wears || std::ranges::count(lineup, hero.id)) continue;
        for (EquipRecord& piece : equipment.pieces) {
            const bool isSlotTaken = std::ranges::any_of(equipment.pieces, [&](const EquipRecord& other) {
                return other.belongTo == hero.id && rowOf(other).Type == rowOf(piece).Type;
            });
            if (piece.belongTo == 0 && !isSlotTaken && rowOf(piece).Type % 2 == 0)
                wear(account, hero.id, piece);
        }
    }
}
} // namespace

extern const ServerFeature Server_Equip{.requests = {{MsgId_Lgc_UpdateWearOp, wearOne},
                                                     {MsgId_Lgc_EquipStrength, strengthenOne},
                                                     {MsgId_Lgc_EquipSell, sell},
                                                     {MsgId_Lgc_SuperStrength, strengthenWorn},
                                                     {MsgId_Lgc_OneKeyWear, wearMany}},
                                        .enter = enter,
                                        .sendChanges = sendChanges,
                                        .give = give,
                                        .fill = fill};
