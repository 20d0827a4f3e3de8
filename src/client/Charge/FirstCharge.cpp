#include "client/Charge/FirstCharge.h"
#include "client/Home/MoneyShare.h"
#include "engine/Action.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/PayPart.h"
#include "ui/HeroFigures.h"
#include "ui/Idle.h"
#include "ui/ItemCell.h"
#include "ui/PicturesAndColors.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    std::shared_ptr<Button> take, charge;
    HeroFigures hosts;
};
ScreenLayer<Widgets> layer;

// Returns what the cell for diamonds or gold shows: the picture of a heap, without a number.
ItemInfo currencyInfo(int id, const char* icon, int name) {
    constexpr int rank = 4;
    ItemInfo info = ItemCell_GetInfo(id, ItemLook::Portrait).value();
    info.imgBg = images("headback", rank);
    info.imgFrame = images("headborder", rank);
    info.imgIcon = icon;
    info.resType = ResType::File;
    info.strName = StringEffect_GetText(name);
    info.color = colors(rank);
    return info;
}

NodePtr FirstCharge_Load() {
    return layer.load("Charge/FirstCharge", [](Widgets& ui, const NodePtr& root) {
        ui.take = find<Button>(root, "button_take");
        ui.charge = find<Button>(root, "button_charge");
        onClick(root, "button_back", [] { UIManager_Hide("FirstCharge"); });
        onClick(ui.charge, [] { UIManager_Show("ChargeMain"); });
        onClick(ui.take, [] { getHero()->getPayPart()->requestFirstPayReward(); });
        const auto rewards = FirstCharge_GetRewardInfo();
        const auto list = find<ListView>(root, "list_rewards");
        const NodePtr model = find(root, "panel_reward");
        list->removeAllChildren(); // removes the model, which is cloned below
        for (const auto& reward : rewards) {
            const NodePtr cell = cloneTree(*model);
            cell->setVisible(true);
            ItemCell_SetInfo(find(cell, "panel_item"), *reward);
            list->append(cell);
        }
        list->insert(list->count() / 2, Panel::create({272, 1})); // leaves space for the chest
        list->setBounce(false);
        ui.hosts.bind(root, "Node_host", 2);
        ui.hosts.show({1, 5}, 1.26);
        Idle_Hop(*find(root, "image_chest"));
        find(root, "sprite_rays")->run(act::forever(act::rotateBy(60, 360)));
        MoneyShare_Create("FirstCharge", root);
    });
}

void FirstCharge_Show() {
    FirstCharge_SetRewardButton();
    MoneyShare_SetData("FirstCharge");
}

// Called when the player taps the gift's button on the home screen. Opens this screen or, if he has already
// taken the gift, the screen where he can buy more diamonds.
void enter() {
    const bool taken = getHero()->getPayPart()->getFirstPayGiftState() == FirstPayGift_Taken;
    UIManager_Show(taken ? "ChargeMain" : "FirstCharge");
}

std::optional<bool> hasRedDot() {
    return getHero()->getPayPart()->getFirstPayGiftState() == FirstPayGift_Ready;
}
} // namespace
extern const ScreenCode Screen_FirstCharge{
    .load = FirstCharge_Load, .show = FirstCharge_Show, .enter = enter, .hasRedDot = hasRedDot};

std::vector<std::optional<ItemInfo>> FirstCharge_GetRewardInfo() {
    std::vector<std::optional<ItemInfo>> rewards = {
        currencyInfo(GoodsId_Diamond, "Interface/Charge/icon_money_s", 2023),
        currencyInfo(GoodsId_Gold, "Interface/Charge/icon_gold_s", 2024)};
    const CfgRow* row = GetEntry(cfg_giftreward, GiftId_FirstCharge);
    for (const ItemCount& prize : row ? readPrizes(*row) : std::vector<ItemCount>())
        if (auto info = ItemCell_GetInfo(prize.id, ItemLook::Portrait)) {
            info->num = prize.count;
            rewards.push_back(std::move(info));
        }
    return rewards;
}

void FirstCharge_SetRewardButton() {
    if (!layer) return;
    const int state = getHero()->getPayPart()->getFirstPayGiftState();
    layer->charge->setVisible(state == FirstPayGift_NothingPaid);
    layer->take->setVisible(state != FirstPayGift_NothingPaid);
    layer->take->setBright(state == FirstPayGift_Ready);
    layer->take->setText(state == FirstPayGift_Taken ? "已领取" : "领取");
}
