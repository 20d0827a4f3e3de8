#include "client/Activity/Growth.h"
#include "game/Goods.h"
#include "game/GrowthFund.h"
#include "player/EntityClient.h"
#include "player/GrowthPart.h"
#include "player/PeopleGift.h"
#include "player/Player.h"
#include "ui/Gift.h"
#include "ui/LabelText.h"
#include "ui/MsgBox.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct GrowthState {
    GrowthTab currActivity = GrowthTab_Fund;
};
AccountState<GrowthState> Growth;

struct Widgets {
    NodePtr root, fundModel, peopleModel;
    std::shared_ptr<ListView> tiers;
};
ScreenLayer<Widgets> layer;

void askForRecharge(int words) {
    MsgBox_SetData({.tabMsgInfo = {{words}}, .btnOkInfo = {.imgPath = {}, .text = "去充值"}, .funOk = [] {
                        UIManager_Show("ChargeMain");
                    }});
    UIManager_Show("MsgBox");
}

void Growth_CheckBuyGrowthParam() {
    const auto player = getHero();
    if (player->getGrowthPart()->getBuyState() == 1) return;
    if (player->getInt(Player_God_VipLevel) < GrowthFund_Vip) return askForRecharge(2029);
    if (!player->isMoneyEnough(GrowthFund_Price())) return askForRecharge(2030);
    player->getGrowthPart()->receiveBuyGrowth();
}

void Growth_OnRequestGetGrowth(int index, int gift) {
    const auto player = getHero();
    player->getGrowthPart()->updateGrowthState(index, 1);
    player->getGrowthPart()->requestGetReward(gift);
}

void Growth_OnRequestGetPeopleGift(int index, int gift) {
    const auto player = getHero();
    player->getPeopleGiftPart()->updateGiftState(index, 1);
    player->getPeopleGiftPart()->requestGetGift(gift);
}

NodePtr addRow(const NodePtr& model, const Tier& tier, int firstGift, void (*take)(int index, int gift)) {
    const NodePtr row = cloneTree(*model);
    row->setVisible(true);
    row->name = "panel_tier" + std::to_string(tier.gift);
    Gift_SetState(row,
                  tier.state == TierState_Ready   ? GiftState::Ready
                  : tier.state == TierState_Taken ? GiftState::Taken
                                                  : GiftState::NotReady,
                  [=, gift = tier.gift] { take(gift - firstGift, gift); });
    layer->tiers->append(row);
    return row;
}

void Growth_SetGrowthInfo(const Player& player) {
    const GrowthPart& part = *player.getGrowthPart();
    int returned = 0;
    for (const Tier& tier : part.getTiers()) {
        const int diamonds = GetEntry(cfg_giftreward, tier.gift)->getInt("GainDiamond");
        const NodePtr row = addRow(layer->fundModel, tier, GiftId_Fund, Growth_OnRequestGetGrowth);
        returned += diamonds;
        find<Label>(row, "text_level")->setText(std::to_string(tier.need));
        find<Label>(row, "text_return")->setText(StringEffect_GetText(2050, {diamonds / 10}) + "%");
        StringEffecf_SetStringToCfg(*find<Label>(row, "text_info"), 2028, {tier.need, diamonds});
    }
    find<Label>(layer->root, "text_price")->setText(std::to_string(GrowthFund_Price()));
    find<Label>(layer->root, "text_returned")->setText(std::to_string(returned));
    find(layer->root, "button_buy")->setVisible(part.getBuyState() == 0);
    find(layer->root, "text_bought")->setVisible(part.getBuyState() == 1);
}

void Growth_SetPeopleGiftInfo(const Player& player) {
    const PeopleGift& part = *player.getPeopleGiftPart();
    for (const Tier& tier : part.getTiers()) {
        const CfgRow& gift = *GetEntry(cfg_giftreward, tier.gift);
        const NodePtr row = addRow(layer->peopleModel, tier, GiftId_ForAll, Growth_OnRequestGetPeopleGift);
        const auto prizes = readPrizes(gift);
        const auto name = find<Label>(row, "text_name"), info = find<Label>(row, "text_info");
        const ItemCount item = prizes.empty() ? ItemCount{GoodsId_Diamond} : prizes[0];
        // Frames the items like portraits of heroes. Soul stones, the items that summon a hero, keep their
        // usual look: ItemLook::Portrait would show the hero himself, as if the player got him.
        const ItemLook look = isSoulStone(item.id) ? ItemLook::Usual : ItemLook::Portrait;
        ItemCell_Set(find(row, "panel_item"), item, look);
        if (const auto prize = prizes.empty() ? std::nullopt : ItemCell_GetInfo(item.id, look)) {
            name->setText(prize->strName);
            if (prize->color) name->setTextColor(*prize->color);
            StringEffecf_SetStringToCfg(*info, 2049, {tier.need});
        } else {
            name->setText(gift.getText("Name"));
            info->setText(gift.getText("Explanation"));
        }
    }
    const NodePtr count = find(layer->root, "text_buyers");
    writeText(count, std::to_string(part.getBuyPeopleNum()));
    centerInRow(count->parent()->size().width / 2,
                {find(layer->root, "text_before"), count, find(layer->root, "text_after")});
}

void showTab(GrowthTab tab) {
    Growth->currActivity = tab;
    const auto player = getHero();
    const bool isFund = tab == GrowthTab_Fund;
    for (const auto& [name, on] : {std::pair("fund", isFund), std::pair("people", !isFund)}) {
        find(layer->root, std::string("panel_") + name)->setVisible(on);
        find(layer->root, std::string("button_") + name)->setVisible(!on);
        find(layer->root, std::string("button_") + name + "_on")->setVisible(on);
    }
    if (!isFund) find(layer->root, "image_waits")->setVisible(false);
    layer->tiers->removeAllChildren();
    isFund ? Growth_SetGrowthInfo(*player) : Growth_SetPeopleGiftInfo(*player);
    layer->tiers->jumpToTop();
}

NodePtr Growth_Load() {
    return layer.load("Activity/Growth", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        ui.tiers = find<ListView>(root, "list_tiers");
        ui.fundModel = find(root, "panel_fundTier");
        ui.peopleModel = find(root, "panel_peopleTier");
        onClick(root, "button_buy", Growth_CheckBuyGrowthParam);
        onClick(root, "button_fund", [] { showTab(GrowthTab_Fund); });
        onClick(root, "button_people", [] { showTab(GrowthTab_People); });
    });
}

void Growth_Show() {
    const bool isFund = Growth->currActivity == GrowthTab_Fund;
    find(layer->root, "image_waits")->setVisible(isFund && getHero()->getPeopleGiftPart()->hasGetGift());
    showTab(Growth->currActivity);
}
} // namespace
extern const ScreenCode Screen_Growth{.load = Growth_Load, .show = Growth_Show};

void Growth_SetData(GrowthTab tab) { Growth->currActivity = tab; }

void Growth_Refresh(GrowthTab tab) {
    if (layer && layer.root()->running() && Growth->currActivity == tab) Growth_Show();
}
