// Reads the server's messages with the player's own data: the player record, the heroes, the line-ups, the
// bag, his name and his stamina. They update screens of many features.
#include "client/Arena/Arena.h"
#include "client/Barrier/Barrier.h"
#include "client/HeroUI/AddExp.h"
#include "client/HeroUI/HeroUI.h"
#include "client/Home/ChangeName.h"
#include "client/Home/Home.h"
#include "client/Home/HomeStaminaTip.h"
#include "client/Home/RoleInfo.h"
#include "client/Home/StaminaOffer.h"
#include "client/ProtectXian/ProtectXianMain.h"
#include "client/Rank/Rank.h"
#include "client/Session/ClientSession.h"
#include "client/Session/MessageList.h"
#include "client/Skep/ItemCompose.h"
#include "core/Log.h"
#include "core/ReadId.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/LineupPart.h"
#include "player/Net.h"
#include "player/SkepPart.h"
#include "ui/AccountState.h"
#include "ui/Countdown.h"
#include "ui/EventEngine.h"
#include "ui/Global.h"
#include "ui/StringEffect.h"
#include "ui/SystemTips.h"
#include "ui/UIManager.h"
#include <algorithm>

namespace {
struct PlayerReadersState {
    int oldStamina = 0; // the stamina that staminaChanged() compares with; 0: none yet
};
RunState<PlayerReadersState> PlayerReaders;

// Updates the countdown to the next point of stamina if the player has exactly one point more than
// oldStamina: then the point has regenerated and wasn't bought. The first update sets oldStamina; after that
// only regenerated points change it, not stamina that the player spends or buys.
void staminaChanged(int stamina) {
    int& old = PlayerReaders->oldStamina;
    const bool regenerated = old > 0 && stamina == old + 1;
    if (old == 0 || regenerated) old = stamina;
    if (regenerated) EventEngine_FireEvent(Event_PlayerStaminaChanged);
}

void updatePlayer(Player& player, CLgcIBuff& reader) {
    const auto record = Player::readRecord(reader);
    if (reader.failed()) return;
    for (const Player::Attr& attr : record) {
        if (attr.id == Entity_Uid) {
            player.setInt64Src(attr.id, attr.value);
            continue;
        }
        player.store(attr);
        if (attr.id == Player_God_Stamina) staminaChanged(player.getInt(attr.id));
        if (attr.id == Player_God_ExpPool) AddExp_ShowUI();
        const bool isNameOrPortrait = attr.id == Player_God_PortraitId || attr.id == Player_God_Name;
        EventEngine_FireEvent(isNameOrPortrait ? Event_PlayerPortraitIdChanged : Event_PlayerInfoChanged);
    }
    EventEngine_FireEvent(Event_PlayerAllUpdate);
}
void updateCard(Card& card, CLgcIBuff& reader) {
    const Card::Record record = Card::readRecord(reader);
    for (const auto& [attr, value] : record.values)
        if (attr == Card_Id && !findRow<HeroRow>(static_cast<int>(value))) reader.fail();
    if (reader.failed()) return;
    const int owned = card.getInt(Card_IsGain), level = card.getInt(Card_Level), exp = card.getInt(Card_Exp);
    card.updateAttrs(record);
    card.calc();
    const bool grown = card.getInt(Card_Level) != level || card.getInt(Card_Exp) != exp;
    // Updates the hero screen, which still shows old values if the reply to its request came before this
    // message.
    if (grown && card.getGuid() == HeroUI->heroShowGuid) {
        HeroUI_Refresh();
        AddExp_ShowUI();
    }
    const auto player = std::static_pointer_cast<Player>(card.getPlayer());
    if (player && card.getInt(Card_IsGain) != owned) player->getCardPart()->sortkindCardList();
}
} // namespace

void Net_OnMsgId_Common_SystemTips(Player&, int, CLgcIBuff& reader, std::size_t) {
    const int type = reader.inputInt(), position = reader.inputInt(), strId = reader.inputInt();
    const std::string text = reader.inputString();
    if (reader.failed()) return;
    Log_PrintEmphasis(type, position, strId, text);
    UIManager_Hide("NetException");
    if (type == TipType_Operate) { // perhaps sent in place of a reply: stop waiting for that reply
        ClientSession_AllowRetries();
        Rank_Refused();
    }
    func_MsgId_Common_SystemTipsRespond(type, position, strId, text);
}

void Net_OnMsgId_Entity_UpdateEntity(Player&, int, CLgcIBuff& reader, std::size_t) {
    reader.inputInt();
    const std::int64_t uid = decodeInt64Value(reader.inputInt64(), Entity_AttrKey);
    if (reader.failed()) return;
    if (const auto player = EntityClient_GetPlayer(uid)) updatePlayer(*player, reader);
    if (const auto card = EntityClient_GetCard(uid)) updateCard(*card, reader);
}

void Net_OnMsgId_Card_UpdateToClient(Player& player, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t emptyRecordSize = 5;
    const int count = reader.checkCount(reader.inputInt(), emptyRecordSize);
    std::vector<Card::Record> records;
    for (int i = 0; i < count && !reader.failed(); ++i) records.push_back(Card::readRecord(reader));
    if (!reader.failed()) player.getCardPart()->setCards(records);
}

void Net_OnMsgId_Lineup_UpdateToClient(Player& player, int, CLgcIBuff& reader, std::size_t) {
    std::array<LineupSlot, LineupCells> cells[LineupType::LINEUPMAX];
    std::array<int, LineupSkills> skills[LineupType::LINEUPMAX];
    for (int kind = 0; kind < LineupType::LINEUPMAX; ++kind) {
        int pos = 0;
        for (LineupSlot& slot : cells[kind]) slot = {++pos, readId(reader)};
        for (int& skill : skills[kind]) skill = readId(reader);
    }
    if (reader.failed()) return;
    for (int kind = 0; kind < LineupType::LINEUPMAX; ++kind)
        player.getLineupPart()->updateLineupInfo(kind, cells[kind], skills[kind]);
}

void Net_OnMsgId_Item_UpdateToClient(Player& player, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t itemSize = 13;
    const int count = reader.checkCount(reader.inputUInt(), itemSize);
    std::vector<SkepItem> items;
    for (int i = 0; i < count; ++i) {
        SkepItem item{.itemId = readId(reader)};
        item.num = reader.inputInt();
        item.type = reader.inputByte();
        item.gainTime = reader.inputUInt();
        items.push_back(item);
    }
    if (reader.failed()) return;
    SkepPart& bag = *player.getSkepPart();
    bag.clearItemArray();
    for (const SkepItem& item : items) bag.addToItemArray(item);
    for (int type = SortType_All; type < SortType_Equip; ++type) bag.sortItemList(type);
    ItemCompose_UpdateItemCount(); // the reply to a request for a new item may have come before
}

// --- Name, stamina and time

void Net_OnMsgId_Login_ActorRename(Player&, int, CLgcIBuff& reader, std::size_t) {
    const int result = reader.inputInt();
    if (reader.failed()) return;
    Log_PrintEmphasis("result====", result);
    ChangeName_Callback(result);
}

void LgcNet_OnMsgId_Lgc_Entity_Rename(Player&, int, CLgcIBuff& reader, std::size_t) {
    const int result = reader.inputUShort();
    if (!reader.failed()) ChangeName_Callback(result);
}

void LgcNet_OnMsgId_Lgc_Entity_BuyStamina(Player&, int, CLgcIBuff& reader, std::size_t) {
    enum { VipLimit = 3, Full = 4, Bought = 5 };
    const int code = reader.inputUShort();
    if (reader.failed()) return;
    UIManager_UnLoad("Loading");
    StaminaOffer_Answered(code == Bought);
    if (code == VipLimit) StringEffecf_FloatWord4String("该功能暂未开放！");
    if (code == Full) StringEffecf_FloatWord(3033);
    if (code == Bought && UIManager_GetCurrentShowLayer() == "Barrier") Barrier_Update();
}

// Sets the game's clock to the server's time, then informs the screen that has asked for the time. `tag` says
// which screen that is; a new screen that asks for the time adds its tag here.
void LgcNet_OnMsgId_Lgc_Entity_NowTime(Player&, int, CLgcIBuff& reader, std::size_t) {
    const int tag = reader.inputShort();
    const std::int64_t time = reader.inputUInt();
    if (reader.failed()) return;
    Countdown_SetServerTime(time);
    Net->handledRequest = std::max(Net->handledRequest, tag); // the greatest tags are those of AskOnce
    constexpr int nobody = -1; // no screen has asked for the time: the server reports a new day
    if (tag == nobody) {
        Home_SetSignRemid(true);
        UIManager_Refresh("SignIn");                 // marks the next day's reward in the calendar
        UIManager_Refresh("FortfieldPointBossShow"); // shows the raid bosses of the next three days
        Arena_NewDay();
        ProtectXianMain_NewDay();
    }
    if (tag == PartId_RoleInfo) RoleInfo_TimeIsKnown();
    if (tag == PartId_HomeStaminaTip) HomeStaminaTip_TimeIsKnown();
    if (tag == PartId_FortfieldPointBossShow) UIManager_Show("FortfieldPointBossShow");
}
