#include "client/Tips/HeroListTips.h"
#include "game/Scp/Rows.h"
#include "player/EntityClient.h"
#include "ui/ItemCell.h"
#include "ui/PicturesAndColors.h"
#include "ui/Screen.h"

namespace {
struct HeroListTipsState {
    Vec2 at{568, 320};
    int heroId = 0;
};
AccountState<HeroListTipsState> HeroListTips;

struct Widgets {
    NodePtr tip, soul;
    std::shared_ptr<Label> name, count, info;
};
ScreenLayer<Widgets> layer;

NodePtr HeroListTips_Load() {
    return layer.load("HeroList/HeroListTips", [](Widgets& ui, const NodePtr& root) {
        ui.tip = find(root, "Panel_tip");
        ui.soul = find(root, "panel_soul");
        ui.name = find<Label>(root, "lab_title");
        ui.count = find<Label>(root, "lab_owned");
        ui.info = find<Label>(root, "lab_info");
        find<Widget>(root, "Panel_close")->onTap([] { UIManager_Hide("HeroListTips"); });
    });
}

void HeroListTips_Show() {
    const auto* hero = findRow<HeroRow>(HeroListTips->heroId);
    const auto* soul = hero ? findRow<LeechdomRow>(hero->HeroSoulId) : nullptr;
    layer->tip->setVisible(soul);
    if (!soul) return;
    const CardPtr card = getHeroCard(hero->Id);
    ItemInfo info = ItemCell_GetInfo(soul->Id, ItemLook::Bag).value();
    info.imgFrame = images("headborder", std::max(soul->Quality, 1));
    ItemCell_SetInfo(layer->soul, info);
    layer->name->setText("(" + hero->Name + ")");
    if (const auto color = colors(card ? card->getInt(Card_AdvanceLevel) : 0))
        layer->name->setTextColor(*color);
    layer->count->setText(std::to_string(card ? card->getInt(Card_SoulCount) : 0));
    layer->info->setText(soul->Desc);
    layer->tip->setPosition(layer->tip->parent()->fromWorld(HeroListTips->at));
}
} // namespace
extern const ScreenCode Screen_HeroListTips{.load = HeroListTips_Load, .show = HeroListTips_Show};

void HeroListTips_SetData(Vec2 at, int heroId) { *HeroListTips = {at, heroId}; }
