#include "server/Account.h"
#include "core/Digest.h"
#include "game/Entity/Entity.h"
#include "game/MsgId.h"
#include "game/Scp/Rows.h"

namespace {
CLgcOBuff message(int id) { return CLgcOBuff().outputMsgHead(id); }

// A presence bit set, a length that nobody uses, and a value for each bit that is set, in ascending order.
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
            out.outputInt(account.attrs.at(attr));
    }
}

int goodsTypeOf(int itemId) {
    const auto* item = findRow<LeechdomRow>(itemId);
    return item ? item->Type : GoodsType_Invalid;
}
} // namespace

CLgcOBuff Account::player() const {
    std::set<int> known = {Player_God_UserID, Player_God_ActorID, Player_God_Name};
    for (const auto& attr : attrs) known.insert(attr.first);
    Record record;
    record.next(0).outputInt64(actorId);
    writeAttrs(record, *this, known);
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
    for (const AccountHero& hero : heroes) {
        Record record;
        record.next(Entity_Uid).outputInt64((std::int64_t{actorId} << 32) + hero.id);
        const std::map<int, int> values = {{Card_Id, hero.id},
                                           {Card_Guid, hero.id},
                                           {Card_StarLevel, hero.star},
                                           {Card_Level, hero.level},
                                           {Card_AdvanceLevel, hero.stage},
                                           {Card_IsGain, hero.owned},
                                           {Card_SoulCount, hero.souls}};
        for (const auto& [attr, value] : values) record.next(attr).outputInt(value);
        // Each stage opens one more skill.
        for (int slot = 0; slot <= hero.stage; ++slot) record.next(Card_Skill1 + slot).outputInt(1);
        record.writeTo(out);
    }
    return out;
}

CLgcOBuff Account::lineupList() const {
    CLgcOBuff out = message(MsgId_Lineup_UpdateToClient);
    for (const AccountLineup& lineup : lineups) {
        for (int hero : lineup.heroes) out.outputUInt(hero);
        for (int skill : lineup.skills) out.outputUInt(skill);
    }
    return out;
}

CLgcOBuff Account::itemList() const {
    constexpr int someDay = 1'700'000'000;
    CLgcOBuff out = message(MsgId_Item_UpdateToClient);
    out.outputUInt(static_cast<int>(items.size()));
    for (const auto& [id, count] : items)
        out.outputUInt(id).outputInt(count).outputByte(goodsTypeOf(id)).outputUInt(someDay + id);
    return out;
}

Account friendlyAccount() {
    Account account;
    account.actorId = 1;
    account.name = "提灯的阿禾";
    account.attrs = {{Player_God_Level, 30},       {Player_God_Exp, 210},      {Player_God_Money, 2000},
                     {Player_God_BindMoney, 500},  {Player_God_Gold, 350'000}, {Player_God_Stamina, 86},
                     {Player_God_ExpPool, 80'000}, {Player_God_PortraitId, 1}, {Player_God_VipLevel, 3}};
    account.heroes = {{.id = 1, .star = 3, .level = 30, .stage = 2},
                      {.id = 7, .star = 3, .level = 29, .stage = 2},
                      {.id = 5, .star = 2, .level = 28, .stage = 1},
                      {.id = 21, .star = 3, .level = 27, .stage = 2},
                      {.id = 12, .star = 4, .level = 26, .stage = 1},
                      {.id = 8, .star = 2, .level = 26, .stage = 1},
                      {.id = 15, .star = 2, .level = 22},
                      {.id = 2, .star = 1, .level = 18},
                      {.id = 23, .star = 3, .level = 15, .stage = 1},
                      {.id = 18, .star = 2, .level = 11},
                      {.id = 25, .star = 3, .level = 6},
                      {.id = 4, .level = 1},
                      {.id = 9, .souls = 80, .owned = false},
                      {.id = 31, .souls = 12, .owned = false},
                      {.id = 34, .souls = 3, .owned = false}};
    account.lineups.fill({{8, 0, 21, 7, 1, 5, 0, 12, 0}, {2901, 2902}});
    account.items = {{1001, 24}, {1031, 12}, {1034, 3},  {2001, 5},   {2004, 30}, {2005, 8}, {2008, 3},
                     {2009, 1},  {5001, 40}, {5006, 22}, {5101, 12},  {5103, 6},  {5201, 2}, {5329, 1},
                     {11002, 4}, {11103, 9}, {11009, 1}, {11204, 15}, {5331, 2},  {5212, 3}};
    return account;
}
