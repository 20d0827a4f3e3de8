#include "client/Charge/ChargeMain.h"
#include "client/Charge/FirstCharge.h"
#include "client/Session/ThirdPartSDK.h"
#include "client/VIP/VipTop.h"
#include "engine/Director.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/PayPart.h"
#include "player/Player.h"
#include "ui/Gift.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include "ui/ScreenPart.h"

namespace {
struct ChargeMainState {
    bool isMonthCard = false;
};
AccountState<ChargeMainState> ChargeMain;

struct Widgets {
    std::shared_ptr<ListView> products;
    NodePtr model, leftPost, rightPost, leftEnd, rightEnd;
};
ScreenLayer<Widgets> layer;

void buy(int product) {
    PayPart& part = *getHero()->getPayPart();
    const bool card = product == PayPart::MonthCard, isActive = card && part.getMonthCardEndTime() > 0;
    if (isActive && !part.canCollectMonthCard()) return;
    UIManager_Show("Loading");
    ChargeMain->isMonthCard = card && !isActive;
    if (isActive) return part.reportMonthCard();
    ThirdPartSDK_Pay(product);
    part.reportPayIndex(product);
}

void showMonthCard(const WidgetPtr& card, const PayPart& part) {
    const int daysLeft = part.getMonthCardEndTime();
    const bool isActive = daysLeft > 0, canCollect = part.canCollectMonthCard();
    find<Label>(card, "text_info")->setText(std::to_string(isActive ? daysLeft : 30));
    find<Label>(card, "text_runs")->setText(isActive ? "还有" : "有效");
    find(card, "image_price")->setVisible(!isActive);
    centerInRow(93, {find(card, "text_runs"), find(card, "text_info"), find(card, "text_days")});
    const auto price = find<Button>(card, "button_price");
    const char* const nextReward = daysLeft > 1 ? "明天再来" : "今天到期";
    price->setText(!isActive ? "" : canCollect ? "领取" : nextReward);
    price->setBright(!isActive || canCollect);
    find<Image>(card, "image_state")
        ->setPicture(canCollect ? "Charge/yigoumai" : "Charge/text_charge_alreadyget");
    find(card, "image_state")->setVisible(isActive);
    find(card, "panel_reward")->setVisible(!isActive);
    find(card, "panel_month")->setVisible(true);
    card->setTouch(!isActive || canCollect);
    if (canCollect) Gift_Light(card);
}

void showProduct(const WidgetPtr& card, const CfgRow& row, bool first) {
    const int bonus = row.getInt(first ? "FirstGive" : "NormalGive");
    find(card, "panel_info")->setVisible(false);
    find(card, "panel_reward")->setVisible(bonus > 0);
    find<Label>(card, "text_reward1")->setText("另送");
    find<Label>(card, "text_reward2")->setText(std::to_string(bonus));
    find(card, "panel_first")->setVisible(first);
}

// Updates the shining knobs on the two posts beside the list of products. At the left end of the list only
// the left knob is visible, at the right end only the right one, and in between both.
void ChargeMain_OnListViewTouch(ScrollView& list, ViewEvent) {
    const double place = list.innerOffset().x, last = list.size().width - list.innerSize().width;
    layer->leftEnd->setVisible(place > last + 1);
    layer->rightEnd->setVisible(place < -1);
}

// Scales the list of products to the height of the screen. A wider screen shows more products.
void fitProducts() {
    const auto [across, down] = screenScale();
    layer->products->setSize({DesignWidth * across / down, layer->products->size().height});
    for (const NodePtr& part : {NodePtr(layer->products), layer->leftPost, layer->rightPost})
        part->setScale(down / std::min(across, down));
    ChargeMain_OnListViewTouch(*layer->products, ViewEvent::Scrolling);
}

// Creates the gap between the products and the post that is drawn at each end of the list.
NodePtr createGap() { return Panel::create({18, 1}); }

NodePtr ChargeMain_Load() {
    return layer.load("Charge/ChargeMain", [](Widgets& ui, const NodePtr& root) {
        ui.products = find<ListView>(root, "list_products");
        ui.products->onEvent(ChargeMain_OnListViewTouch);
        ui.model = find(root, "panel_product");
        ui.leftPost = find(root, "image_leftPost");
        ui.rightPost = find(root, "image_rightPost");
        ui.leftEnd = find(root, "image_leftEnd");
        ui.rightEnd = find(root, "image_rightEnd");
        ui.rightEnd->setVisible(false);
        fitToScreen(*root, fitProducts);
        onClick(root, "button_back", [] { UIManager_Hide("ChargeMain"); });
    });
}

void ChargeMain_SetChargeList() {
    const PayPart& part = *getHero()->getPayPart();
    layer->products->append(createGap());
    int product = 0;
    for (const CfgRow& row : GetCfg(cfg_recharge)->rows()) {
        const auto card = std::dynamic_pointer_cast<Widget>(cloneTree(*layer->model));
        ++product;
        card->setVisible(true);
        card->name = "panel_product" + std::to_string(product);
        card->setTouch(true);
        onClick(card, [product] { buy(product); });
        const std::string picture = "Charge/text_charge_", name = row.getText("Name");
        find<Image>(card, "image_name")->setPicture(picture + name);
        find<Image>(card, "image_price")->setPicture(picture + std::to_string(row.getInt("ProductPrice")));
        find<Image>(card, "image_icon")->setPicture("Charge/icon_recharge_money_" + name);
        for (const char* hidden : {"image_state", "panel_first", "panel_month"})
            find(card, hidden)->setVisible(false);
        const auto bought = part.getFirstPayState().find(product);
        if (product == PayPart::MonthCard)
            showMonthCard(card, part);
        else
            showProduct(card, row, bought != part.getFirstPayState().end() && bought->second == 0);
        centerInRow(89, {find(card, "text_reward1"), find(card, "text_reward2"), find(card, "text_reward3")});
        layer->products->append(card);
    }
    layer->products->append(createGap());
}

void ChargeMain_Show() {
    ChargeMain_RefreshPayInfo();
    VipTop_SetData("ChargeMain");
    ScreenPart_Show("VipTop");
    Director::get().touches().ignoreQuickTapsThatCost();
}

void ChargeMain_Hide() {
    if (layer) layer->products->removeAllChildren();
    FirstCharge_SetRewardButton();
    UIManager_Hide("VipTop");
}
} // namespace
extern const ScreenCode Screen_ChargeMain{
    .load = ChargeMain_Load, .show = ChargeMain_Show, .hide = ChargeMain_Hide};

void ChargeMain_RefreshPayInfo() {
    if (!layer) return;
    const double place = layer->products->innerOffset().x; // the scroll position, restored below
    layer->products->removeAllChildren();
    ChargeMain_SetChargeList();
    layer->products->scrollTo({place, 0}, 0);
    ChargeMain_OnListViewTouch(*layer->products, ViewEvent::Scrolling);
}

bool ChargeMain_GetPayState() { return ChargeMain->isMonthCard; }
