#include "player/LineupPart.h"
#include "core/Log.h"
#include "game/Battle/BattleLineup.h"
#include "player/CardPart.h"
#include "player/Net.h"
#include "player/Player.h"
#include <algorithm>

LineupPart::LineupPart() {
    for (LineupInfo& info : mlineupInfoList)
        for (int i = 0; i < LineupCells; ++i) info.lineupMap[i].pos = i + 1;
}

LineupPart::LineupInfo* LineupPart::find(int kind) {
    if (kind >= LineupType::LEVEL && kind < LineupType::LINEUPMAX) return &mlineupInfoList[kind];
    Log_PrintEmphasis("lineup type error = ", kind);
    return nullptr;
}

std::span<LineupSlot> LineupPart::getLineupMap(int kind) {
    LineupInfo* info = find(kind);
    return info ? std::span<LineupSlot>(info->lineupMap) : std::span<LineupSlot>();
}

std::span<int> LineupPart::getSkillIdTab(int kind) {
    LineupInfo* info = find(kind);
    return info ? std::span<int>(info->tabSkillId) : std::span<int>();
}

void LineupPart::updateLineupInfo(int kind, std::span<const LineupSlot> cells,
                                  std::span<const int> skillIds) {
    LineupInfo* info = find(kind);
    if (!info) return;
    std::copy_n(cells.begin(), std::min(cells.size(), info->lineupMap.size()), info->lineupMap.begin());
    std::copy_n(skillIds.begin(), std::min(skillIds.size(), info->tabSkillId.size()),
                info->tabSkillId.begin());
}

void LineupPart::saveLineupToServer(int kind) {
    const LineupInfo* info = find(kind);
    if (!info) return;
    CLgcOBuff message = LgcOBuff_New(MsgId_Lineup_SaveToServer);
    for (const LineupSlot& slot : info->lineupMap) message.outputByte(slot.pos).outputUInt(slot.guid);
    for (int skill : info->tabSkillId) message.outputUInt(skill);
    Net_Send(message.outputByte(kind));
}

// Returns the cards of the heroes in a line-up, in the order of its slots. Skips guids that no card has.
std::vector<CardPtr> LineupPart::cardsOf(int kind) {
    const CardPart& heroes = *player().getCardPart();
    std::vector<CardPtr> cards;
    for (const LineupSlot& slot : getLineupMap(kind))
        if (const CardPtr card = heroes.findCardForGuid(slot.guid)) cards.push_back(card);
    return cards;
}

CardMap LineupPart::getFighters(int kind) {
    const CardPart& heroes = *player().getCardPart();
    CardMap fighters;
    for (const LineupSlot& slot : getLineupMap(kind))
        if (const CardPtr card = heroes.findCardByGuidFromIsCall(slot.guid))
            fighters[slot.pos] = BattleLineup_Copy(*card, slot.pos);
    return fighters;
}

int LineupPart::getLineupPower(int kind) {
    int power = 0;
    for (const CardPtr& card : cardsOf(kind)) power += card->getPower();
    return power;
}

void LineupPart::setLineupCardLevel(int kind) {
    for (const CardPtr& card : cardsOf(kind))
        if (card->isOwned()) tabCardLevel[card->getGuid()] = card->getInt(Card_Level);
}

void LineupPart::setLineupCardDead(int kind, int guid) {
    for (LineupSlot& slot : getLineupMap(kind)) {
        if (slot.guid != guid) continue;
        Log_PrintEmphasis("v.pos = ", slot.pos);
        slot.guid = 0;
        return;
    }
}

std::vector<std::string> LineupPart::findLevelCardAllNames() {
    std::vector<std::string> names;
    for (const CardPtr& card : cardsOf(LineupType::LEVEL)) names.push_back(card->getHeroEntry()->BoneRes);
    return names;
}
