#include "client/HeroUI/SealFace.h"
#include "client/HeroUI/HeroUI.h"
#include "client/Skep/ItemCompose.h"
#include "game/Entity/Growth.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/SkepPart.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
std::optional<HeroSeal> sealOf(const Card& card, int slot) {
    const HeroRow* hero = card.getHeroEntry();
    return hero ? Growth_Seal(*hero, card.getInt(Card_AdvanceLevel), slot) : std::nullopt;
}

// Asks the server to set the seal, an upgrade that costs the item in this box. Closes the box without waiting
// for the reply, because the hero's screen shows the result.
void activate() {
    const int guid = ItemCompose->mCardGuid, slot = ItemCompose->mTag;
    const CardPtr card = getHeroCard(guid);
    const auto seal = card ? sealOf(*card, slot) : std::nullopt;
    if (!seal) return;
    if (card->getInt(Card_Level) < seal->level) return StringEffecf_FloatWord(4011, {seal->level});
    if (getHero()->getSkepPart()->getItemCount(seal->material) <= 0) return StringEffecf_FloatWord(4009);
    ItemCompose_Close();
    UIManager_Show("Wait");
    getHero()->getCardPart()->requestCardEvolve(guid, slot);
}

void fillItemCompose(const NodePtr& panel) {
    const int slot = ItemCompose->mTag;
    const CardPtr card = getHeroCard(ItemCompose->mCardGuid);
    const auto seal = card ? sealOf(*card, slot) : std::nullopt;
    if (!seal) return;
    const bool reached = card->getInt(Card_Level) >= seal->level;
    const Color color = reached ? Color{0, 162, 255} : Color{237, 19, 55};
    const auto caption = find<Label>(panel, "Text_Info3"), level = find<Label>(panel, "Text_Level");
    level->setText(std::to_string(seal->level));
    for (const auto& label : {caption, level}) label->setTextColor(color);
    std::string names, values; // in two labels, because the values have their own colour
    for (const std::string& line : SealFace_GetGains(*card, card->getInt(Card_AdvanceLevel), slot)) {
        const std::size_t value = line.rfind('+');
        names += (names.empty() ? "" : "\n") + line.substr(0, value);
        values += (values.empty() ? "" : "\n") + line.substr(value);
    }
    writeText(find(panel, "Text_Gains"), names);
    writeText(find(panel, "Text_Values"), values);
    centerInRow(panel->size().width / 2, {find(panel, "Text_Gains"), find(panel, "Text_Values")});
}

void updateHero(bool isMade) {
    if (isMade || HeroUI->curRightPanel == HeroUIPanel_Hero) HeroUI_Refresh(isMade);
}
} // namespace

void SealFace_Open(const Card& card, int slot) {
    const auto seal = sealOf(card, slot);
    if (!seal) return;
    ItemCompose_seal = {fillItemCompose, activate, updateHero};
    ItemCompose_SetCurItem(seal->material, card.getGuid(), slot);
    UIManager_Show("ItemCompose");
}

std::vector<std::string> SealFace_GetGains(const Card& card, int advanceLevel, int slot) {
    const HeroRow* hero = card.getHeroEntry();
    const auto at = static_cast<std::size_t>(advanceLevel);
    const auto* row =
        hero && at < hero->HeroCrackId.size() ? findRow<HeroCrackRow>(hero->HeroCrackId[at]) : nullptr;
    if (!row || slot < 1 || slot > 5) return {};
    const std::vector<int>* effects[] = {&row->SealEffect1, &row->SealEffect2, &row->SealEffect3,
                                         &row->SealEffect4, &row->SealEffect5};
    std::vector<std::string> lines;
    for (const int id : *effects[slot - 1]) {
        constexpr int nameOffset = 4017, attributeCount = 11;
        const auto* effect = findRow<EffectRow>(id);
        if (!effect || effect->Param2 < 1 || effect->Param2 > attributeCount) continue;
        const auto name = StringEffect_GetWords(nameOffset + effect->Param2);
        if (name) lines.push_back(name->text + " +" + std::to_string(effect->Param3));
    }
    return lines;
}
