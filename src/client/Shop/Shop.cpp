#include "client/Shop/Shop.h"
#include "client/Home/Home.h"
#include "client/Home/MoneyShare.h"
#include "client/Home/Places.h"
#include "client/Shop/BuyPanel.h"
#include "client/Shop/ShopGoodsCell.h"
#include "core/Clock.h"
#include "core/Log.h"
#include "engine/Theme.h"
#include "game/Scp/Rows.h"
#include "game/Scp/Scp.h"
#include "game/Shop.h"
#include "player/EntityClient.h"
#include "player/ShopPart.h"
#include "player/SkepPart.h"
#include "ui/Countdown.h"
#include "ui/ItemCell.h"
#include "ui/LabelText.h"
#include "ui/MsgBoxEx.h"
#include "ui/PicturesAndColors.h"
#include "ui/QuietTap.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>
#include <cmath>

AccountState<ShopState> Shop;

namespace {
struct ShopKind {
    int kind,          // ShopType_...
        title;         // the shop's name: a row of cfg_string
    const char *tab,   // end of the tab button's name; null: the shop opens from another screen
        *countSetting, // setting with the number of goods
        *light;        // colour of the light behind the goods (Theme_Color)
};
constexpr ShopKind kinds[] = {{ShopType_Hacker, 5058, "common", "CommonStoreItemCount", "lamp"},
                              {ShopType_Mystery, 5059, "mystery", "InterStoreItemCount", "coral"},
                              {ShopType_Secret, 5060, "secret", "SeniorStoreItemCount", "quality4"},
                              {ShopType_Arena, 5061, nullptr, "ArenaStoreItemCount", "ember"},
                              {ShopType_Xian, 5062, nullptr, "XianStoreItemCount", "brassLight"}};

struct Widgets {
    NodePtr root, pattern;
    std::shared_ptr<ScrollView> shelf;
    std::shared_ptr<Label> refreshInfo, cooldown;
};
ScreenLayer<Widgets> layer;

const ShopKind* current() {
    for (const ShopKind& shop : kinds)
        if (shop.kind == Shop->shopType) return &shop;
    return nullptr;
}

// Buys the goods if the shop still offers them. `kind` is the shop that was open when the player was asked to
// confirm, because a late reply may have switched the screen to another shop since then.
void Shop_BuyGoods(int kind, const ShopGoods& shown) {
    const auto player = getHero();
    const auto* goods = player->getShopPart()->getShopGoodsInfo(kind);
    if (!goods || std::ranges::find(*goods, shown) == goods->end())
        return UIManager_Hide("BuyPanel"); // the shop's goods have changed
    player->getShopPart()->requestBuyGoods(kind, shown.index);
}

// Centres coin and number together in their field, and shrinks a long number.
void centerPrice(const NodePtr& field) {
    const NodePtr coin = find(field, "image_coin"), number = find(field, "number_price");
    constexpr double gap = 6;
    const double width = field->size().width, freeWidth = width - coin->size().width - 3 * gap;
    number->setScale(std::min(1.0, freeWidth / number->size().width));
    centerInRow(width / 2, {coin, number}, gap);
}

void Shop_CellClicked(const ShopGoods& goods) {
    BuyPanel_SetData(goods, [kind = Shop->shopType, goods] { Shop_BuyGoods(kind, goods); });
    UIManager_Show("BuyPanel");
}

bool fillCell(const WidgetPtr& cell, const ShopGoods& goods) {
    const auto info = ItemCell_GetInfo(goods.itemId);
    if (!info) {
        ShopGoodsCell_LogMissingRow("Shop_SetCellInfo", goods.itemId);
        return false;
    }
    ItemCell_Set(find(cell, "panel_item"), {goods.itemId, goods.num == 1 ? 0 : goods.num});
    const auto name = find<Label>(cell, "text_name");
    name->setText(info->strName);
    if (const auto color = goods.isSold ? colors(0) : info->color) name->setTextColor(*color);
    ShopGoodsCell_SetPrice(cell, goods);
    centerPrice(find(cell, "panel_price"));
    find(cell, "panel_sold")->setVisible(goods.isSold);
    find(cell, "panel_needed")->setVisible(!goods.isSold && !BuyPanel_HeroesWhoNeed(goods.itemId).empty());
    cell->visit([&](Node& node) {
        if (auto* image = dynamic_cast<Image*>(&node)) image->setBright(!goods.isSold);
    });
    find<Image>(cell, "image_sold")->setBright(true); // the "sold" stamp stays red
    cell->setTouch(!goods.isSold);
    onQuietTap(cell, [goods] { Shop_CellClicked(goods); });
    cell->setVisible(true);
    return true;
}

// Lists the goods in two lines, column by column.
void Shop_SetCellInfo(const ShopKind& shop) {
    const auto* goods = getHero()->getShopPart()->getShopGoodsInfo(shop.kind);
    const auto count = static_cast<std::size_t>(GetConfig(shop.countSetting, 12));
    const Size cell = layer->pattern->size(), view = layer->shelf->size();
    const double gap = 14, columns = std::ceil(static_cast<double>(count) / 2);
    const double shelfWidth = columns * (cell.width + gap) - gap,
                 left = std::max(0.0, (view.width - shelfWidth) / 2);
    layer->shelf->clear();
    layer->shelf->setInnerSize({shelfWidth, view.height});
    layer->shelf->setTouch(shelfWidth > view.width);
    for (std::size_t i = 0; i < count; ++i) {
        if (!goods || i >= goods->size())
            return Log_PrintEmphasis("Error: Shop_SetCellInfo(), itemData is nil");
        const auto cellNode = std::dynamic_pointer_cast<Widget>(cloneTree(*layer->pattern));
        const std::size_t column = i / 2;
        // Puts the anchor on the cell's lower edge. A small screen scales the cell down towards its anchor,
        // so the cell still stands on its shelf board.
        cellNode->setAnchor({0.5, 0});
        cellNode->setPosition(left + static_cast<double>(column) * (cell.width + gap) + cell.width / 2,
                              i % 2 == 0 ? view.height - cell.height : 0);
        cellNode->setVisible(false);
        layer->shelf->add(cellNode);
        if (!fillCell(cellNode, (*goods)[i])) return;
    }
}

void endCountdown() {
    Countdown_Stop(layer->cooldown);
    layer->cooldown->setVisible(false);
}

int deliveryText(std::int64_t now) {
    const int hour = Calendar::of(now).hour;
    return hour < 9 || hour >= 21 ? 5008 : hour < 12 ? 5009 : hour < 18 ? 5010 : 5011;
}

void Shop_SetSpecialInfo(const ShopKind& shop) {
    const ShopPart& part = *getHero()->getShopPart();
    const bool hasRefreshCount = shop.kind == ShopType_Mystery || shop.kind == ShopType_Secret;
    const bool free = part.hasFreeRefresh(shop.kind);
    const auto words = hasRefreshCount ? StringEffect_GetWords(5054, {part.getRefreshCount(shop.kind)})
                       : shop.kind == ShopType_Hacker
                           ? StringEffect_GetWords(deliveryText(part.getServerCurrentTime()))
                           : StringEffect_GetWords(5011, {0});
    layer->refreshInfo->setText(words ? words->text : "");
    find<Button>(layer->root, "button_refresh")
        ->setText(free && shop.kind == ShopType_Hacker ? "免费刷新" : "刷新");
    find(layer->root, "panel_refreshprice")->setVisible(!free);
    find<Label>(layer->root, "text_refreshprice")
        ->setText(std::to_string(ShopPart::getRefreshPrice(shop.kind)));
    if (!hasRefreshCount) endCountdown();
}

void Shop_RefreshGoods(int kind) { getHero()->getShopPart()->requestRefreshGoodsInfo(kind); }

void Shop_OnButtonRefresh() {
    const int kind = Shop->shopType;
    if (!current()) return Log_PrintEmphasis("Shop_OnButtonRefresh error shopType", kind);
    const auto refresh = [kind] { Shop_RefreshGoods(kind); };
    if (getHero()->getShopPart()->hasFreeRefresh(kind)) return Shop->freeRefresh[kind].ask(refresh);
    MsgBox_SetData({.tabMsgInfo = {{5014, {ShopPart::getRefreshPrice(kind)}}}, .funOk = refresh});
    UIManager_Show("MsgBox");
}

bool checkOpen(int kind) {
    if (getHero()->getShopPart()->isOpen(kind)) return true;
    const int refusal = kind == ShopType_Hacker ? 5057 : kind == ShopType_Mystery ? 5015 : 5016;
    StringEffecf_FloatWord(refusal, {Shop_OpenLevel(kind)});
    return false;
}

void Shop_SellGoods() { getHero()->getShopPart()->requestSellGoods(); }

// If the player has items that can only be sold, asks him whether to sell them all.
void Shop_GetSaleGoods() {
    const auto player = getHero();
    std::vector<std::optional<ItemInfo>> items;
    std::int64_t gold = 0;
    for (const int id : Shop_Purses) {
        const int count = player->getSkepPart()->getItemCount(id);
        const auto* row = findRow<LeechdomRow>(id);
        if (count <= 0 || !row) continue;
        items.push_back(ItemCell_GetInfo(id));
        items.back()->num = count;
        gold += std::int64_t{row->GainGold} * count;
    }
    if (gold <= 0) return;
    MsgBoxEx_SetData({.tabTxtInfo = {{5055}, {5056, {std::to_string(gold)}}},
                      .tabItemInfo = std::move(items),
                      .funOk = Shop_SellGoods});
    UIManager_Show("MsgBoxEx");
}

void Shop_Show() {
    layer->shelf->jumpToLeft();
    Shop_Refresh();
    if (!current()) return;
    getHero()->getShopPart()->requestRegainCD(Shop->shopType);
    Shop_GetSaleGoods();
}

void Shop_OnButtonShop(int kind) {
    if (!checkOpen(kind)) return;
    Shop_SetCurrentShop(kind);
    Shop_Show();
}

NodePtr Shop_Load() {
    return layer.load("Shop/Shop", [](Widgets& ui, const NodePtr& root) {
        ui.root = root;
        ui.shelf = find<ScrollView>(root, "scv_goods");
        ui.pattern = find(root, "panel_cell");
        ui.pattern->remove();
        ui.refreshInfo = find<Label>(root, "text_refresh");
        ui.cooldown = find<Label>(root, "text_cooldown");
        ui.cooldown->setVisible(false);
        onClick(root, "button_back", [] { UIManager_Hide("Shop"); });
        onClick(root, "button_refresh", Shop_OnButtonRefresh);
        for (const ShopKind& shop : kinds)
            if (shop.tab)
                onClick(root, std::string("button_") + shop.tab,
                        [kind = shop.kind] { Shop_OnButtonShop(kind); });
    });
}
} // namespace

void Shop_SetCurrentShop(int kind) { Shop->shopType = kind; }

void Shop_Refresh() {
    const auto player = getHero();
    const ShopKind* shop = current();
    if (!layer || !shop) return;
    if (shop->tab) {
        MoneyShare_Create("Shop", layer.root());
        MoneyShare_SetData("Shop");
    } else {
        MoneyShare_Remove("Shop");
    }
    find<Label>(layer->root, "text_title")->setText(StringEffect_GetText(shop->title));
    find(layer->root, "image_light")->setColor(Theme_Color(shop->light));
    for (const ShopKind& other : kinds) {
        if (!other.tab) continue;
        find(layer->root, std::string("button_") + other.tab)->setVisible(shop->tab && &other != shop);
        find(layer->root, std::string("button_") + other.tab + "_on")->setVisible(&other == shop);
    }
    const bool arena = shop->kind == ShopType_Arena;
    find(layer->root, "panel_wealth")->setVisible(!shop->tab);
    find<Image>(layer->root, "image_wealth")
        ->setPicture(images(arena ? "honorIcon" : "superIcon"), ResType::Sheet);
    find<Label>(layer->root, "text_wealth")
        ->setText(std::to_string(player->getInt64(arena ? Player_God_Honour : Player_God_SuperCoin)));
    Shop_SetCellInfo(*shop);
    Shop_SetSpecialInfo(*shop);
}

void Shop_SetCDTime(int kind) {
    if (!layer || kind != Shop->shopType) return; // the screen now shows another shop
    endCountdown();
    const std::int64_t left = getHero()->getShopPart()->getTimerCD(kind);
    if (left <= 0) return;
    layer->cooldown->setVisible(true);
    Countdown_Start(layer->cooldown, left,
                    {.text = [](std::int64_t seconds) { return "(" + timeConvert(seconds) + ")"; },
                     .done = endCountdown});
}

void Shop_OfferFound(int kind, std::function<void()> enter, std::function<void()> leave) {
    if (kind != ShopType_Mystery && kind != ShopType_Secret) return leave();
    MsgBox_SetData({.tabMsgInfo = {{kind == ShopType_Mystery ? 5052 : 5053}},
                    .funOk =
                        [kind, enter = std::move(enter)] {
                            Shop_SetCurrentShop(kind);
                            enter();
                            UIManager_Show("Shop");
                        },
                    .funCancel = std::move(leave)});
    UIManager_Show("MsgBox");
}

void Shop_Open() {
    const int kind = Places_ChooseShop();
    if (kind == 0) return;
    Shop_SetCurrentShop(kind);
    UIManager_Show("Shop");
    Home_SetTreasureTip(false);
}

static void Shop_Hide() {
    if (layer) Countdown_Stop(layer->cooldown);
}

static std::optional<bool> Shop_HasRedDot() { return getHero()->getShopPart()->hasNewGoods; }

extern const ScreenCode Screen_Shop{
    .load = Shop_Load, .show = Shop_Show, .hide = Shop_Hide, .enter = Shop_Open, .hasRedDot = Shop_HasRedDot};
