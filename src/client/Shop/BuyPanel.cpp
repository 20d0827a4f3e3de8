#include "client/Shop/BuyPanel.h"
#include "client/Shop/ShopGoodsCell.h"
#include "core/Callback.h"
#include "game/Goods.h"
#include "game/Scp/Rows.h"
#include "player/CardPart.h"
#include "player/EntityClient.h"
#include "player/EquipPart.h"
#include "player/SkepPart.h"
#include "ui/HeroHead.h"
#include "ui/ItemCell.h"
#include "ui/LabelText.h"
#include "ui/PicturesAndColors.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>

namespace {
struct BuyPanelState {
    ShopGoods itemData;
    std::function<void()> funCallSure;
};
AccountState<BuyPanelState> BuyPanel;

struct Widgets {
    NodePtr root, heroes;
};
ScreenLayer<Widgets> layer;

int owned(const Player& player, int itemId) {
    if (const auto* piece = findRow<EquipmentRow>(itemId)) {
        int count = 0;
        for (int i = 1; i <= player.getEquipPart()->getEquipCount(); ++i)
            count += player.getEquipPart()->getEquipForIndex(i)->resId == piece->Id;
        return count;
    }
    const auto* row = findRow<LeechdomRow>(itemId);
    if (!row || row->Type != GoodsType_CardChip) return player.getSkepPart()->getItemCount(itemId);
    const CardPtr card = player.getCardPart()->findCardForGuid(heroOfSoul(itemId));
    return card ? card->getInt(Card_SoulCount) : 0;
}

std::string descriptionOf(int itemId) {
    if (const auto* hero = findRow<HeroRow>(itemId)) return hero->Desc;
    if (const auto* piece = findRow<EquipmentRow>(itemId)) return piece->Desc;
    const auto* row = findRow<LeechdomRow>(itemId);
    return row ? row->Desc : "";
}

void BuyPanel_ButtonClicked() { guardedCopy(BuyPanel->funCallSure); }

NodePtr BuyPanel_Load() {
    return layer.load(
        "Shop/BuyPanel",
        [](Widgets& ui, const NodePtr& root) {
            ui.root = root;
            ui.heroes = find(root, "panel_heroes");
            onClick(root, "button_buy", BuyPanel_ButtonClicked);
        },
        DuskBackdrop);
}

void write(const char* label, const std::string& text) { find<Label>(layer->root, label)->setText(text); }

void BuyPanel_SetLeftPanelData(const ShopGoods& goods) {
    if (!ItemCell_GetInfo(goods.itemId))
        return ShopGoodsCell_LogMissingRow("BuyPanel_SetLeftPanelData", goods.itemId);
    ItemCell_Set(find(layer->root, "panel_item"), {goods.itemId, 0});
    ItemCell_WriteName(find(layer->root, "text_name"), goods.itemId);
    write("text_desc", descriptionOf(goods.itemId));
    const std::string unit = StringEffect_GetText(5005);
    write("text_owned", StringEffect_GetText(5004) + std::to_string(owned(*getHero(), goods.itemId)) + unit);
    write("text_buycount", StringEffect_GetText(5006) + std::to_string(goods.num) + unit);
    ShopGoodsCell_SetPrice(layer->root, goods);
    constexpr double fieldWidth = 310;
    centerInRow(fieldWidth, {find(layer->root, "image_coin"), find(layer->root, "number_price")});
}

void BuyPanel_SetRightPanelData(const ShopGoods& goods) {
    const auto heroes = BuyPanel_HeroesWhoNeed(goods.itemId);
    layer->heroes->setVisible(!heroes.empty());
    constexpr double xBesideHeroes = 260, xAlone = 400;
    find(layer->root, "panel_goods")->setX(heroes.empty() ? xAlone : xBesideHeroes);
    write("text_needed", StringEffect_GetText(5012));
    for (std::size_t i = 0; i < 3; ++i) {
        const NodePtr head = find(layer->heroes, "panel_hero" + std::to_string(i + 1));
        head->setVisible(i < heroes.size());
        if (i >= heroes.size()) continue;
        HeroHead_Set(head, *heroes[i]);
        constexpr double middle = 212, spacing = 126;
        const double fromMiddle = (std::min<double>(heroes.size(), 3) - 1) / 2 - static_cast<double>(i);
        head->setY(middle + spacing * fromMiddle);
    }
}

void BuyPanel_Show() {
    BuyPanel_SetLeftPanelData(BuyPanel->itemData);
    BuyPanel_SetRightPanelData(BuyPanel->itemData);
}
} // namespace

void BuyPanel_SetData(const ShopGoods& goods, std::function<void()> buy) {
    *BuyPanel = {goods, std::move(buy)};
}

std::vector<CardPtr> BuyPanel_HeroesWhoNeed(int itemId) {
    const auto player = getHero();
    std::vector<CardPtr> heroes;
    for (const CardPtr& card : player->getCardPart()->getIsCallCard()) {
        const auto* stage = card->getHeroCrackEntry();
        const std::size_t seals =
            stage ? std::min({stage->MaterialDemand.size(), stage->LevelDemand.size(), std::size_t{5}}) : 0;
        for (std::size_t seal = 0; seal < seals; ++seal)
            if (stage->MaterialDemand[seal] == itemId &&
                card->getInt(r_seal(static_cast<int>(seal) + 1)) != 1 &&
                stage->LevelDemand[seal] <= card->getInt(Card_Level)) {
                heroes.push_back(card);
                break;
            }
    }
    return heroes;
}

extern const ScreenCode Screen_BuyPanel{
    .load = BuyPanel_Load, .show = BuyPanel_Show, .closesOnOutsideTap = true};
