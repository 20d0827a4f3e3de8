#include "player/Player.h"
#include "core/Log.h"
#include "game/Battle/BuffPart.h"
#include "game/Entity/Growth.h"
#include "player/ArenaPart.h"
#include "player/BarrierPart.h"
#include "player/CardPart.h"
#include "player/ChatPart.h"
#include "player/CorpsPart.h"
#include "player/DrawCardPart.h"
#include "player/EquipPart.h"
#include "player/FishGiftPart.h"
#include "player/GrowthPart.h"
#include "player/LineupPart.h"
#include "player/MailPart.h"
#include "player/Net.h"
#include "player/OccupyPart.h"
#include "player/PayPart.h"
#include "player/PeopleGift.h"
#include "player/ProtectXianPart.h"
#include "player/RankPart.h"
#include "player/ShopPart.h"
#include "player/SignPart.h"
#include "player/SingleChargePart.h"
#include "player/SkepPart.h"
#include "player/TreasureOccupyPart.h"
#include "player/UnusedParts.h"
#include "player/VipPart.h"
#include "player/VirtrialPart.h"
#include "ui/EventEngine.h"

template <class Part>
constexpr int partId = Part::Id;
template <>
constexpr int partId<BuffPart> = EntityPartType_Buff;

// Checks at compile time that no two parts have the same id, because one would replace the other.
static consteval bool eachHasItsOwnId() {
#define PART_ID(Part, getter) partId<Part>,
    const int ids[] = {PLAYER_PARTS(PART_ID)};
    for (const int& id : ids)
        for (const int* other = &id + 1; other != std::end(ids); ++other)
            if (id == *other) return false;
    return true;
}
static_assert(eachHasItsOwnId(), "two data parts have the same id");

template <class Part>
static Part* partOf(const Player& player) {
    return static_cast<Part*>(player.getPart(partId<Part>));
}

#define DEFINE_GETTER(Part, getter)                                                                          \
    Part* Player::getter() const { return partOf<Part>(*this); }
PLAYER_PARTS(DEFINE_GETTER)

// Reads the attributes from a player record or an update. The message begins with a bit mask that tells which
// attributes follow: bit 0 is Entity_Uid, bit 1 Player_God_UserID, bit 2 the attribute after that, and so on.
std::vector<Player::Attr> Player::readRecord(CLgcIBuff& reader) {
    std::vector<Attr> record;
    const CLgcBitSet present = reader.inputLgcBitSet();
    Log_PrintEmphasis("attrLen:", reader.inputInt()); // the unused length
    for (int bit = 0; bit < Player_AttrCount && !reader.failed(); ++bit) {
        if (!present.at(bit)) continue;
        const int id = bit == 0 ? int{Entity_Uid} : Player_God_UserID + bit - 1;
        if (id == Player_God_Name)
            record.push_back({id, 0, reader.inputString()});
        else
            record.push_back({id, id == Entity_Uid ? reader.inputInt64() : reader.inputInt(), {}});
    }
    return record;
}

void Player::store(const Attr& attr) {
    if (attr.id == Player_God_Name)
        setString(attr.id, attr.text);
    else
        setInt64(attr.id, attr.value);
}

void Player::begin() {
    init();
    for (int attr = Player_God_UserID; attr < AttrMax; ++attr) setInt(attr, 0);
    mTypeId = Type_Player;
#define MAKE_PART(Part, getter) makePart<Part>();
    PLAYER_PARTS(MAKE_PART)
}

void Player::initAttrs(CLgcIBuff& reader, int /*length*/) {
    const std::vector<Attr> record = readRecord(reader);
    if (reader.failed()) return;
    begin();
    for (const Attr& attr : record) store(attr);
    Log_PrintEmphasis("玩家--->ActorId:", getActorId());
}

// After a reconnect, takes these data parts over from the old player object, because the login doesn't send
// their data again. It does send line-ups and cards again, but LineupPart and CardPart also contain data that
// only the client knows.
void Player::takeOver(Player& before) {
    for (const int part :
         {ArenaPart::Id, CorpsPart::Id, OccupyPart::Id, RankPart::Id, LineupPart::Id, CardPart::Id})
        swapPart(before, part);
}

void Player::onIntAttrChanged(int id, std::int64_t old, std::int64_t now) {
    if (id == Player_God_Level && old != 0 && old < now)
        EventEngine_FireEvent(Event_PlayerUpgrade, Value::List{shared_from_this(), old, now});
}

bool Player::hasMaxLevel() const { return getInt(Player_God_Level) >= Growth_LastPlayerLevel(); }

void Player::lgcRequestRename(std::string_view name) {
    Log_PrintEmphasis(__func__);
    Net_Send(LgcOBuff_New(MsgId_Lgc_Entity_Rename).outputString(name));
}

void Player::lgcRequestChangePortrait(int heroId) {
    Log_PrintEmphasis(__func__);
    Net_Send(LgcOBuff_New(MsgId_Lgc_Entity_ChangePortrait).outputInt(heroId));
}

void Player::lgcRequestBuyStamina() {
    Log_PrintEmphasis(__func__);
    Net_Ask(LgcOBuff_New(MsgId_Lgc_Entity_BuyStamina));
}

void Player::lgcRequestNowTime(int tag) {
    Log_PrintEmphasis(__func__);
    Net_Send(LgcOBuff_New(MsgId_Lgc_Entity_NowTime).outputShort(tag));
}
