#include "client/VIP/VipTop.h"
#include "client/Home/MoneyShare.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/Player.h"
#include "player/VipPart.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"

namespace {
struct VipTopState {
    std::string UIName = "ChargeMain"; // the screen on which this bar is shown
};
AccountState<VipTopState> VipTop;

struct Widgets {
    std::shared_ptr<Image> way, level, nextLevel;
    std::shared_ptr<Label> missing, progress;
    std::shared_ptr<ProgressBar> bar;
    NodePtr next, progressPanel;
};
ScreenLayer<Widgets> layer;

void VipTop_OnButtonClicked() {
    const std::string from = VipTop->UIName;
    UIManager_Hide(from);
    UIManager_Show(from == "VipMain" ? "ChargeMain" : "VipMain");
}

NodePtr VipTop_Load() {
    return layer.load("VIP/VipTop", [](Widgets& ui, const NodePtr& root) {
        ui.way = find<Image>(root, "image_way");
        ui.level = find<Image>(root, "image_level");
        ui.nextLevel = find<Image>(root, "image_nextLevel");
        ui.missing = find<Label>(root, "text_missing");
        ui.progress = find<Label>(root, "text_progress");
        ui.bar = find<ProgressBar>(root, "bar_progress");
        ui.next = find(root, "panel_next");
        ui.progressPanel = find(root, "panel_progress");
        onClick(root, "button_way", VipTop_OnButtonClicked);
        MoneyShare_Create("VipTop", root);
    });
}

void VipTop_Show() {
    layer->way->setPicture(VipTop->UIName == "VipMain" ? "VIP/button_vip_charge"
                                                       : "VIP/text_charge_priviage");
    VipTop_SetPlayerVipInfo();
    MoneyShare_SetData("VipTop");
}
} // namespace
extern const ScreenCode Screen_VipTop{
    .load = VipTop_Load, .show = VipTop_Show, .touchBegan = [](const Touch&) { return false; }};

void VipTop_SetData(ScreenName host) { VipTop->UIName = host.text; }

void VipTop_SetPlayerVipInfo() {
    const auto player = getHero();
    if (!layer) return;
    const int level = player->getVipPart()->getLevel();
    const bool isMaxLevel = level == VipPart::MaxLevel;
    const CfgRow* target = GetEntry(cfg_vip, isMaxLevel ? level + 1 : level + 2); // VIP 0 is in table row 1
    if (!target) return;
    const std::int64_t need = target->getInt("Money"),
                       paid = isMaxLevel ? need : player->getInt64(Player_God_Pay);
    const std::string picture = "VIP/text_vip_";
    layer->level->setPicture(picture + std::to_string(level));
    layer->next->setVisible(!isMaxLevel);
    // At the highest level, the progress panel uses the space of the hidden `next`.
    layer->progressPanel->setX(isMaxLevel ? 520 : 360);
    if (!isMaxLevel) layer->nextLevel->setPicture(picture + std::to_string(level + 1));
    layer->missing->setText(std::to_string(need - paid));
    centerInRow(140, {find(layer->next, "text_again"), layer->missing, find(layer->next, "text_until"),
                      layer->nextLevel});
    layer->progress->setText(std::to_string(paid) + "/" + std::to_string(need));
    layer->bar->setPercent(100.0 * static_cast<double>(paid) / static_cast<double>(need));
}
