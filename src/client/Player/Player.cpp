#include "client/Player/Player.h"
#include "client/Common/EventEngine.h"
#include "client/Net/Net.h"
#include "core/Log.h"

// Bit 0 carries the uid, the others the attributes from Player_God_UserID on.
Player::Record Player::readRecord(CLgcIBuff& reader) {
    Record record;
    const CLgcBitSet present = reader.inputLgcBitSet();
    reader.inputInt(); // the attributes' length
    for (int bit = 0; bit < Player_AttrCount && !reader.failed(); ++bit) {
        if (!present.at(bit)) continue;
        const int attr = bit == 0 ? int{Entity_Uid} : Player_God_UserID + bit - 1;
        if (attr == Player_God_Name)
            record.name = reader.inputString();
        else
            record.values.emplace_back(attr, bit == 0 ? reader.inputInt64() : reader.inputInt());
    }
    return record;
}

void Player::initAttrs(CLgcIBuff& reader, int /*length*/) {
    const Record record = readRecord(reader);
    if (reader.failed()) return;
    init();
    for (int attr = Player_God_UserID; attr < AttrMax; ++attr) setInt(attr, 0);
    mTypeId = Type_Player;
    for (const auto& [attr, value] : record.values) setInt64(attr, value);
    setString(Player_God_Name, record.name.value_or(""));
    Log_PrintEmphasis("玩家--->ActorId:", getActorId());
}

bool Player::isMoneyEnough(std::int64_t amount) const {
    return amount <= getInt64(Player_God_Money) + getInt64(Player_God_BindMoney);
}

bool Player::isGoldEnough(std::int64_t amount) const { return amount <= getInt64(Player_God_Gold); }

void Player::onIntAttrChanged(int id, std::int64_t old, std::int64_t now) {
    if (id == Player_God_Level && old != 0 && old < now)
        EventEngine_FireEvent(Event_PlayerUpgrade, Value::List{shared_from_this(), old, now});
}

void Player::lgcRequestRename(std::string_view name) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_Entity_Rename).outputString(name));
}

void Player::lgcRequestChangePortrait(int heroId) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_Entity_ChangePortrait).outputInt(heroId));
}

void Player::lgcRequestBuyStamina() { Net_Send(LgcOBuff_New(MsgId_Lgc_Entity_BuyStamina)); }

void Player::lgcRequestNowTime(int tag) { Net_Send(LgcOBuff_New(MsgId_Lgc_Entity_NowTime).outputShort(tag)); }
