#include "client/HeroUI/EquipSlots.h"
#include "client/Equip/EquipInfo.h"
#include "client/Equip/EquipSkep.h"
#include "client/HeroUI/HeroUI.h"
#include "core/Log.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/EquipPart.h"
#include "ui/GlobalItems.h"
#include "ui/ItemCell.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct EquipSlotsState {
    int heroGuid = 0;
    std::weak_ptr<Node> root;
};
AccountState<EquipSlotsState> EquipSlots;

void HeroUI_OnTouchEquip(int type) {
    const int hero = EquipSlots->heroGuid;
    const EquipPart::Worn* worn = getHero()->getEquipPart()->getEquipToCard(hero);
    if (!worn) return Log_PrintError("equipToCard == nil");
    if (const std::int64_t guid = (*worn)[type]) {
        EquipInfo_SetCurEquip(hero, guid, false);
        return UIManager_Show("EquipInfo");
    }
    EquipSkep_SetEquipType(type, hero, false);
    UIManager_Show("EquipSkep");
}

// Puts the best unused equipment that the hero can wear at his level into each empty slot. Replaces a worn
// piece only if it belongs to none of the hero's equipment sets and the new piece does.
void HeroUI_OnTouchSuperWear() {
    const int hero = EquipSlots->heroGuid;
    EquipPart* part = getHero()->getEquipPart();
    const EquipPart::Worn* worn = part->getEquipToCard(hero);
    const CardPtr card = getHeroCard(hero);
    if (!worn || !card) return;
    const auto isTooGood = [level = card->getInt(Card_Level)](const EquipCandidate& piece) {
        return findRow<EquipmentRow>(piece.resId)->MinLevel > level;
    };
    std::vector<std::int64_t> chosen;
    for (int type = 0; type < EquipSlotCount; ++type) {
        auto candidates = part->getEquipByTypeWithAssembleWithoutWear(hero, type);
        std::erase_if(candidates, isTooGood);
        const EquipRecord* old = part->getEquipInfoByGuid((*worn)[type]);
        if (candidates.empty()) continue;
        if (!old || (candidates[0].assemble && !Global_IsAssemble(hero, old->resId)))
            chosen.push_back(candidates[0].guid);
    }
    if (chosen.empty()) return StringEffecf_FloatWord(4174, {}, HeroUI_AboveHero());
    UIManager_Show("Wait");
    part->requestOnekeyWear(hero, chosen);
}

void HeroUI_OnTouchSuperStrength() {
    const auto player = getHero();
    if (!player->getEquipPart()->getEquipToCard(EquipSlots->heroGuid)) return;
    const auto worn = player->getEquipPart()->wornBy(EquipSlots->heroGuid);
    const int cap = EquipPart_GetLevelCap();
    if (std::ranges::none_of(worn, [cap](const EquipRecord* piece) { return piece->level < cap; }))
        return StringEffecf_FloatWord(4175, {}, HeroUI_AboveHero());
    player->getEquipPart()->requestEquipSuperStrengthen(EquipSlots->heroGuid);
    UIManager_Show("Wait");
}

NodePtr slotOf(const NodePtr& root, int type) { return find(root, "Panel_Equip" + std::to_string(type + 1)); }
} // namespace

void EquipSlots_Bind(const NodePtr& root) {
    for (int type = 0; type < EquipSlotCount; ++type)
        onClick(root, "Panel_Equip" + std::to_string(type + 1), [type] { HeroUI_OnTouchEquip(type); });
    onClick(root, "Button_SuperWear", HeroUI_OnTouchSuperWear);
    onClick(root, "Button_SuperStrength", HeroUI_OnTouchSuperStrength);
}

void EquipSlots_Show(const NodePtr& root, int heroGuid) {
    EquipSlots->heroGuid = heroGuid;
    EquipSlots->root = root;
    const EquipPart& part = *getHero()->getEquipPart();
    const EquipPart::Worn* worn = part.getEquipToCard(heroGuid);
    if (!worn) Log_PrintError("equipToCard == nil");
    for (int type = 0; type < EquipSlotCount; ++type) {
        const NodePtr slot = slotOf(root, type);
        const EquipRecord* piece = worn ? part.getEquipInfoByGuid((*worn)[type]) : nullptr;
        if (worn && (*worn)[type] != 0 && !piece) Log_PrintError("equip == nil");
        find(slot, "panel_item")->setVisible(piece != nullptr);
        find(slot, "image_sign")->setVisible(!piece);
        find(slot, "image_add")->setVisible(!piece && part.getCerternTypeEquipCountWithoutBelong(type) > 0);
        if (piece) ItemCell_Set(find(slot, "panel_item"), {piece->resId, 0});
        const auto level = find<Label>(slot, "text_lv");
        level->setVisible(piece && piece->level > 0);
        if (piece) level->setText("lv." + std::to_string(piece->level));
    }
    for (const char* button : {"Button_SuperWear", "Button_SuperStrength"})
        find(root, button)->setVisible(worn != nullptr);
}

void EquipSlots_Refresh() {
    if (const NodePtr root = EquipSlots->root.lock()) EquipSlots_Show(root, EquipSlots->heroGuid);
}

void EquipSlots_Refresh(int heroGuid) {
    if (heroGuid == EquipSlots->heroGuid) EquipSlots_Refresh();
}
