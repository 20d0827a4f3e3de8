// Reads the server's messages about equipment: which pieces the player has, which hero wears them, and the
// replies to requests to put on, strengthen or sell a piece. Updates the equipment screens, the hero's page
// and the bag.
#include "client/Equip/EquipInfo.h"
#include "client/HeroUI/EquipSlots.h"
#include "client/HeroUI/HeroUI.h"
#include "client/Session/MessageList.h"
#include "client/Skep/Skep.h"
#include "core/ReadId.h"
#include "player/CardPart.h"
#include "player/EquipPart.h"
#include "ui/EventEngine.h"
#include "ui/PicturesAndColors.h"
#include "ui/StringEffect.h"
#include "ui/UIManager.h"

namespace {
std::string statText(const EquipStat& stat, int value, const char* sign = " +") {
    return StringEffect_GetText(stat.strId) + sign + std::to_string(value);
}

// Returns a text about the piece's main attribute, such as "attack +12". No value if it has none.
std::optional<std::string> mainStatText(const EquipRecord* piece, const char* sign = " +") {
    const auto stats = piece ? Equip_GetStats(piece->resId) : std::vector<EquipStat>();
    return stats.empty() ? std::nullopt
                         : std::optional(statText(stats.back(), stats.back().at(piece->level), sign));
}

void redraw() {
    EquipSlots_Refresh();
    HeroUI_Refresh();
    EquipInfo_ShowCerternEquip();
    UIManager_Hide("Wait");
}

// True if the player has opened another hero's page before the reply about the equipment of the hero `card`
// arrived. Texts about `card` are then not shown, because they would float above the wrong hero.
bool isAnotherHeroShown(int card) { return HeroUI->heroShowGuid != 0 && HeroUI->heroShowGuid != card; }

void floatLines(const std::vector<std::string>& lines, int card) {
    if (isAnotherHeroShown(card)) return;
    StringEffect_FloatSeries(lines, HeroUI_AboveHero(r_UIColor("green")), HeroNotes_Gains);
}
} // namespace

void Net_OnMsgId_Equip_UpdateToClient(Player& player, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t bytesPerPiece = 21, bytesPerAttr = 8;
    std::vector<EquipRecord> pieces(
        static_cast<std::size_t>(reader.checkCount(reader.inputUInt(), bytesPerPiece)));
    for (EquipRecord& piece : pieces) {
        piece.guid = reader.inputUInt();
        piece.resId = readId(reader);
        piece.level = reader.inputByte();
        piece.belongTo = reader.inputUInt();
        piece.attrs.resize(static_cast<std::size_t>(reader.checkCount(reader.inputUInt(), bytesPerAttr)));
        for (auto& attr : piece.attrs) {
            attr.index = reader.inputUInt();
            attr.star = reader.inputUInt();
        }
        piece.strengthGold = reader.inputUInt();
    }
    if (reader.failed()) return;
    player.getEquipPart()->clearEquipList();
    for (const EquipRecord& piece : pieces) player.getEquipPart()->addToEquipList(piece);
}

void Net_OnMsgId_EquipToCardToClient(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int card = readId(reader);
    EquipPart::Worn worn{};
    for (std::int64_t& guid : worn) guid = reader.inputUInt();
    if (reader.failed()) return;
    player.getEquipPart()->updateEquipToCard(card, worn);
    if (const CardPtr hero = player.getCardPart()->findCardForGuid(card)) hero->calc();
    EquipSlots_Refresh(card);
    // Updates the hero's page if it is open. The reply to a change of equipment does so, too, but if it
    // arrives before this message, the page still shows the old equipment.
    if (card == HeroUI->heroShowGuid) HeroUI_Refresh();
}

void LgcNet_OnMsgId_Lgc_UpdateWearOp(Player& player, int, CLgcIBuff& reader, std::size_t) {
    reader.inputByte();
    const int card = readId(reader);
    const std::int64_t guid = reader.inputUInt();
    const bool worn = reader.inputByte() == 1;
    if (reader.failed()) return;
    const auto text = mainStatText(player.getEquipPart()->getEquipInfoByGuid(guid), worn ? " +" : " -");
    if (text && !isAnotherHeroShown(card))
        StringEffect_FloatWords2(*text, {}, HeroUI_AboveHero(r_UIColor(worn ? "green" : "red")));
    redraw();
    EventEngine_FireEvent(Event_EquipWear, Value::List{card});
}

void LgcNet_OnMsgId_Lgc_EquipStrength(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const int mode = reader.inputByte(), card = readId(reader);
    const std::int64_t guid = reader.inputUInt();
    const int level = reader.inputByte();
    std::vector<int> steps(static_cast<std::size_t>(reader.checkCount(reader.inputByte(), 1)));
    for (int& step : steps) step = reader.inputByte();
    if (reader.failed()) return;
    EquipPart& part = *player.getEquipPart();
    const EquipRecord* piece = part.getEquipInfoByGuid(guid);
    const auto stats = piece ? Equip_GetStats(piece->resId) : std::vector<EquipStat>();
    const int luck = mode == 0 && !steps.empty() ? steps[0] : 1;
    if (!stats.empty()) {
        const std::string prefix = luck == 2   ? StringEffect_GetText(4177)
                                   : luck == 3 ? StringEffect_GetText(4178)
                                               : "";
        StringEffect_FloatWords2(prefix + statText(stats.back(), stats.back().gain(piece->level, level)));
    }
    part.updateEquipLevel(guid, level);
    EventEngine_FireEvent(Event_EquipStrength, Value::List{card});
    redraw();
}

void LgcNet_OnMsgId_Lgc_EquipSell(Player& player, int, CLgcIBuff& reader, std::size_t) {
    const bool sold = reader.inputByte() == 1;
    const std::int64_t guid = sold ? reader.inputUInt() : 0;
    if (reader.failed() || !sold) return;
    player.getEquipPart()->deleteEquip(guid);
    if (Skep->mCurType != SortType_Equip) return;
    Skep_InitCurItem(SortType_Equip);
    Skep_CerternItemShow();
}

void LgcNet_OnMsgId_Lgc_SuperStrength(Player& player, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t bytesPerLevel = 5;
    const int card = readId(reader);
    std::vector<std::pair<std::int64_t, int>> levels(
        static_cast<std::size_t>(reader.checkCount(reader.inputUInt(), bytesPerLevel)));
    for (auto& [guid, level] : levels) {
        guid = reader.inputUInt();
        level = reader.inputByte();
    }
    if (reader.failed()) return;
    EquipPart& part = *player.getEquipPart();
    std::vector<std::pair<int, int>> sums = {{4018, 0}, {4173, 0}, {4021, 0}, {4022, 0}};
    for (const auto& [guid, level] : levels) {
        const EquipRecord* piece = part.getEquipInfoByGuid(guid);
        if (!piece) continue;
        for (const EquipStat& stat : Equip_GetStats(piece->resId))
            for (auto& [strId, sum] : sums)
                if (strId == stat.strId) sum += stat.gain(piece->level, level);
        part.updateEquipLevel(guid, level);
    }
    std::vector<std::string> lines;
    for (const auto& [strId, sum] : sums)
        if (sum > 0) lines.push_back(statText({strId, 0, 0}, sum));
    EventEngine_FireEvent(Event_EquipStrength, Value::List{card});
    redraw();
    floatLines(lines, card);
}

void LgcNet_OnMsgId_Lgc_OneKeyWear(Player& player, int, CLgcIBuff& reader, std::size_t) {
    constexpr std::size_t bytesPerGuid = 4;
    reader.inputByte();
    const int card = readId(reader);
    reader.inputByte();
    std::vector<std::string> lines;
    for (int left = reader.checkCount(reader.inputUInt(), bytesPerGuid); left > 0; --left)
        if (const auto text = mainStatText(player.getEquipPart()->getEquipInfoByGuid(reader.inputUInt())))
            lines.push_back(*text);
    if (reader.failed()) return;
    redraw();
    EventEngine_FireEvent(Event_EquipWear, Value::List{card});
    floatLines(lines, card);
}
