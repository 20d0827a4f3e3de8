#include "client/Player/Player.h"
#include "client/Common/EventEngine.h"
#include "client/Net/Net.h"
#include "client/Player/ArenaPart.h"
#include "client/Player/BarrierPart.h"
#include "client/Player/CardPart.h"
#include "client/Player/ChatPart.h"
#include "client/Player/CorpsPart.h"
#include "client/Player/DrawCardPart.h"
#include "client/Player/EquipPart.h"
#include "client/Player/FishGiftPart.h"
#include "client/Player/GrowthPart.h"
#include "client/Player/LineupPart.h"
#include "client/Player/MailPart.h"
#include "client/Player/OccupyPart.h"
#include "client/Player/PayPart.h"
#include "client/Player/PeopleGift.h"
#include "client/Player/ProtectXianPart.h"
#include "client/Player/RankPart.h"
#include "client/Player/ShopPart.h"
#include "client/Player/SignPart.h"
#include "client/Player/SingleChargePart.h"
#include "client/Player/SkepPart.h"
#include "client/Player/TreasureOccupyPart.h"
#include "client/Player/UnusedParts.h"
#include "client/Player/VipPart.h"
#include "client/Player/VirtrialPart.h"
#include "core/Log.h"
#include "game/Battle/BuffPart.h"

template <class Part>
constexpr int partId = Part::Id;
template <>
constexpr int partId<BuffPart> = EntityPartType_Buff;

// Two parts with one id would replace each other.
static consteval bool eachHasItsOwnId() {
#define PART_ID(Part, getter) partId<Part>,
    const int ids[] = {PLAYER_PARTS(PART_ID)};
    for (const int& id : ids)
        for (const int* other = &id + 1; other != std::end(ids); ++other)
            if (id == *other) return false;
    return true;
}
static_assert(eachHasItsOwnId(), "a part's id is taken");

template <class Part>
static Part* partOf(const Player& player) {
    return static_cast<Part*>(player.getPart(partId<Part>));
}

#define DEFINE_GETTER(Part, getter)                                                                          \
    Part* Player::getter() const { return partOf<Part>(*this); }
PLAYER_PARTS(DEFINE_GETTER)

// Bit 0 carries the uid, the others the attributes from Player_God_UserID on.
std::vector<Player::Attr> Player::readRecord(CLgcIBuff& reader) {
    std::vector<Attr> record;
    const CLgcBitSet present = reader.inputLgcBitSet();
    Log_PrintEmphasis("attrLen:", reader.inputInt()); // nobody uses it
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

void Player::initAttrs(CLgcIBuff& reader, int /*length*/) {
    const std::vector<Attr> record = readRecord(reader);
    if (reader.failed()) return;
    init();
    for (int attr = Player_God_UserID; attr < AttrMax; ++attr) setInt(attr, 0);
    mTypeId = Type_Player;
#define MAKE_PART(Part, getter) makePart<Part>();
    PLAYER_PARTS(MAKE_PART)
    for (const Attr& attr : record) store(attr);
    Log_PrintEmphasis("玩家--->ActorId:", getActorId());
}

void Player::onIntAttrChanged(int id, std::int64_t old, std::int64_t now) {
    if (id == Player_God_Level && old != 0 && old < now)
        EventEngine_FireEvent(Event_PlayerUpgrade, Value::List{shared_from_this(), old, now});
}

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
    Net_Send(LgcOBuff_New(MsgId_Lgc_Entity_BuyStamina));
}

void Player::lgcRequestNowTime(int tag) {
    Log_PrintEmphasis(__func__);
    Net_Send(LgcOBuff_New(MsgId_Lgc_Entity_NowTime).outputShort(tag));
}
