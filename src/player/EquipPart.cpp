#include "player/EquipPart.h"
#include "core/Log.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/Net.h"
#include "ui/GlobalItems.h"
#include <algorithm>
#include <tuple>

static int qualityOf(int resId) {
    const auto* row = findRow<EquipmentRow>(resId);
    return row ? row->Quality : 0;
}

void EquipPart::clearEquipList() {
    lists = {};
    mEquipToCard.clear();
}

void EquipPart::addToEquipList(const EquipRecord& piece) {
    const auto stored = std::make_shared<EquipRecord>(piece);
    lists[EquipType_All].push_back(stored);
    const auto* row = findRow<EquipmentRow>(piece.resId);
    if (row && row->Type >= 0 && row->Type < EquipSlotCount) lists[row->Type].push_back(stored);
}

void EquipPart::deleteEquip(std::int64_t guid) {
    for (List& list : lists)
        if (const auto found = std::ranges::find(list, guid, &EquipRecord::guid); found != list.end())
            list.erase(found);
}

void EquipPart::updateEquipLevel(std::int64_t guid, int level) {
    const auto found = std::ranges::find(lists[EquipType_All], guid, &EquipRecord::guid);
    if (found != lists[EquipType_All].end()) (*found)->level = level;
}

void EquipPart::updateEquipToCard(int cardGuid, const Worn& pieces) { mEquipToCard[cardGuid] = pieces; }

const EquipPart::List& EquipPart::listOf(int type) const {
    static const List none;
    return type >= 0 && type <= EquipType_All ? lists[type] : none;
}

int EquipPart::getCerternTypeEquipCount(int type) const { return static_cast<int>(listOf(type).size()); }

int EquipPart::getCerternTypeEquipCountWithoutBelong(int type) const {
    return static_cast<int>(std::ranges::count(listOf(type), 0, &EquipRecord::belongTo));
}

const EquipRecord* EquipPart::getEquipByTypeAndIndex(int type, int place) const {
    const List& list = listOf(type);
    return place >= 1 && place <= static_cast<int>(list.size()) ? list[place - 1].get() : nullptr;
}

const EquipRecord* EquipPart::getEquipInfoByGuid(std::int64_t guid) const {
    const auto found = std::ranges::find(lists[EquipType_All], guid, &EquipRecord::guid);
    return found == lists[EquipType_All].end() ? nullptr : found->get();
}

std::optional<int> EquipPart::getResIdByGuid(std::int64_t guid) const {
    const EquipRecord* piece = getEquipInfoByGuid(guid);
    return piece ? std::optional(piece->resId) : std::nullopt;
}

const EquipPart::Worn* EquipPart::getEquipToCard(int cardGuid) const {
    const auto found = mEquipToCard.find(cardGuid);
    return found == mEquipToCard.end() ? nullptr : &found->second;
}

std::vector<const EquipRecord*> EquipPart::wornBy(int cardGuid) const {
    std::vector<const EquipRecord*> pieces;
    if (const Worn* worn = getEquipToCard(cardGuid))
        for (const std::int64_t guid : *worn)
            if (const EquipRecord* piece = guid > 0 ? getEquipInfoByGuid(guid) : nullptr)
                pieces.push_back(piece);
    return pieces;
}

bool EquipPart::isEquipOnCard(int resId, int cardGuid) const {
    return std::ranges::any_of(wornBy(cardGuid),
                               [=](const EquipRecord* piece) { return piece->resId == resId; });
}

std::optional<EquipAttr> EquipPart::getEquipAttrByEquipGuid(std::int64_t guid) const {
    if (const EquipRecord* piece = getEquipInfoByGuid(guid)) return Equip_GetAttr(*piece);
    Log_PrintEmphasis("return nil");
    return std::nullopt;
}

int EquipPart::getEquipPower(std::int64_t guid) const {
    const auto attr = getEquipAttrByEquipGuid(guid);
    return attr ? Equip_GetPower(*attr) : 0;
}

std::vector<EquipCandidate> EquipPart::getEquipByTypeWithAssemble(int heroId, int type) const {
    std::vector<EquipCandidate> rows;
    if (type >= 0 && type < EquipSlotCount)
        for (const auto& piece : listOf(type))
            rows.push_back({piece->guid, piece->resId, piece->level, piece->belongTo,
                            Global_IsAssemble(heroId, piece->resId)});
    std::ranges::stable_sort(rows, std::greater(), [](const EquipCandidate& row) {
        return std::tuple(row.assemble, row.belongTo, qualityOf(row.resId), row.level, row.resId);
    });
    return rows;
}

std::vector<EquipCandidate> EquipPart::getEquipByTypeWithAssembleWithoutWear(int heroId, int type) const {
    auto rows = getEquipByTypeWithAssemble(heroId, type);
    std::erase_if(rows, [](const EquipCandidate& row) { return row.belongTo != 0; });
    return rows;
}

void EquipPart::sortEquiList(int type) {
    if (type < 0 || type > EquipType_All) return;
    std::ranges::stable_sort(lists[type], std::greater(), [](const auto& piece) {
        return std::tuple(piece->belongTo, piece->level, qualityOf(piece->resId), piece->resId);
    });
}

void EquipPart::sortEquiList2(int type) {
    if (type < 0 || type > EquipType_All) return;
    std::ranges::stable_sort(lists[type], std::greater(), [](const auto& piece) {
        return std::tuple(-piece->belongTo, qualityOf(piece->resId), piece->level, piece->resId);
    });
}

void EquipPart::requestUpdateWearOp(int cardGuid, std::int64_t guid, bool wear) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_UpdateWearOp).outputUInt(cardGuid).outputUInt(guid).outputByte(wear));
}
void EquipPart::requestEquipStrengthen(bool toMaximum, std::int64_t guid) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_EquipStrength).outputByte(toMaximum).outputUInt(guid));
}
void EquipPart::requestSellEquip(std::int64_t guid) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_EquipSell).outputUInt(guid));
}
void EquipPart::requestEquipSuperStrengthen(int cardGuid) {
    Net_Send(LgcOBuff_New(MsgId_Lgc_SuperStrength).outputUInt(cardGuid));
}
void EquipPart::requestOnekeyWear(int cardGuid, const std::vector<std::int64_t>& guids) {
    CLgcOBuff message = LgcOBuff_New(MsgId_Lgc_OneKeyWear);
    message.outputUInt(cardGuid).outputByte(1).outputUInt(static_cast<std::int64_t>(guids.size()));
    for (const std::int64_t guid : guids) message.outputUInt(guid);
    Net_Send(message);
}

int EquipPart_GetLevelCap() { return Equip_LevelCap(getHero()->getInt(Player_God_Level)); }
