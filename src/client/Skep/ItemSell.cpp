#include "client/Skep/ItemSell.h"
#include "core/Scheduler.h"
#include "engine/Director.h"
#include "game/Scp/Rows.h"
#include "player/EntityClient.h"
#include "player/EquipPart.h"
#include "player/SkepPart.h"
#include "ui/AudioManager.h"
#include "ui/ItemCell.h"
#include "ui/LabelText.h"
#include "ui/Screen.h"
#include <algorithm>

namespace {
struct ItemSellState {
    SkepItem mCurItem;
    EquipRecord mCurEquip;
    int mCurType = SortType_All, mSellNum = 1;
    int mTimes = 0;   // how often the held plus or minus button has changed mSellNum
    int mTimerId = 0; // timer that changes mSellNum again and again while that button is held
};
AccountState<ItemSellState> ItemSell;

struct Widgets {
    NodePtr cell;
    std::shared_ptr<Label> name, owned, count, gold;
};
ScreenLayer<Widgets> layer;

bool isEquip() { return ItemSell->mCurType == SortType_Equip; }

void endRepeat() {
    KillTimer(ItemSell->mTimerId);
    ItemSell->mTimerId = 0;
}

void showCount() {
    if (!layer) return;
    const auto* item = findRow<LeechdomRow>(ItemSell->mCurItem.itemId);
    const std::int64_t price = isEquip() ? Equip_SellPrice(ItemSell->mCurEquip) : item ? item->Price : 0;
    layer->count->setText(std::to_string(ItemSell->mSellNum));
    layer->gold->setText(std::to_string(price * ItemSell->mSellNum));
    centerInRow(layer->gold->parent()->size().width / 2,
                {find(layer.root(), "text_gain"), find(layer.root(), "image_gold"), layer->gold});
}

// Changes how many items to sell: at least one, at most all. Returns false if one of these limits prevented
// the change.
bool step(int by) {
    const int wanted = ItemSell->mSellNum + by;
    ItemSell->mSellNum = std::clamp(wanted, 1, std::max(ItemSell->mCurItem.num, 1));
    showCount();
    return wanted == ItemSell->mSellNum;
}

void ItemSell_TimerCallback(const Value& by) {
    ++ItemSell->mTimes;
    Director::get().touches().keepFingerActive();
    if (!step(static_cast<int>(by.toInt()))) endRepeat();
}

// Handles the plus and the minus button: a tap changes the number to sell by one, and holding the button goes
// on changing it. Does nothing if the number can't go further in this direction.
void ItemSell_OnTouchButton(const Widget& button, TouchPhase phase, int by) {
    constexpr double interval = 80;
    if (isEquip()) return;
    if (phase == TouchPhase::Began) {
        endRepeat();
        ItemSell->mTimes = 0;
        const int limit = by > 0 ? ItemSell->mCurItem.num : 1;
        if (ItemSell->mSellNum != limit)
            ItemSell->mTimerId = SetTimerEx(Value(by), ItemSell_TimerCallback, interval);
    } else if (phase != TouchPhase::Moved ||
               !button.worldRect().contains(button.touchPosition())) { // the touch ended or left the button
        const bool tapped = phase == TouchPhase::Ended && ItemSell->mTimerId != 0 && ItemSell->mTimes == 0;
        endRepeat();
        if (phase == TouchPhase::Ended) AudioManager.playButtonEffect();
        if (tapped) step(by);
    }
}

void close() { UIManager_Hide("ItemSell"); }

void sell() {
    const auto player = getHero();
    endRepeat();
    if (isEquip()) {
        player->getEquipPart()->requestSellEquip(ItemSell->mCurEquip.guid);
    } else {
        player->getSkepPart()->requestItemSell(ItemSell->mCurItem.itemId, ItemSell->mSellNum);
    }
    close();
}

NodePtr ItemSell_Load() {
    return layer.load(
        "Skep/ItemSell",
        [](Widgets& ui, const NodePtr& root) {
            ui.cell = find(root, "panel_item");
            find(ui.cell, "image_bg")->setVisible(false); // the box has its own background
            ui.name = find<Label>(root, "text_name");
            ui.owned = find<Label>(root, "text_owned");
            ui.count = find<Label>(root, "text_sellcount");
            ui.gold = find<Label>(root, "text_gold");
            for (const auto& [name, by] : {std::pair("button_minus", -1), std::pair("button_plus", 1)})
                find<Widget>(root, name)->onTouch([by = by](Widget& button, TouchPhase phase) {
                    ItemSell_OnTouchButton(button, phase, by);
                });
            onClick(root, "button_max", [] {
                if (!isEquip()) step(ItemSell->mCurItem.num);
            });
            onClick(root, "button_sell", sell);
            onClick(root, "button_close", close);
        },
        DuskBackdrop);
}

void ItemSell_CerternItemShow() {
    const int id = isEquip() ? ItemSell->mCurEquip.resId : ItemSell->mCurItem.itemId;
    if (id) {
        ItemCell_Set(layer->cell, {id, 0}, ItemLook::Bag);
        ItemCell_WriteName(layer->name, id, ItemLook::Bag);
    }
    layer->owned->setText(std::to_string(isEquip() ? 1 : ItemSell->mCurItem.num));
    ItemSell->mSellNum = 1;
    showCount();
    playOpening(*layer.player());
}

void ItemSell_Hide() {
    endRepeat();
    ItemSell->mSellNum = 1;
}

// Closes the box as soon as a touch begins beside it.
bool ItemSell_OnTouchPanelBG(const Touch&) {
    close();
    return true;
}
} // namespace

void ItemSell_SetCurItem(const SkepItem& item, const EquipRecord& piece, int sortType) {
    ItemSell->mCurItem = item;
    ItemSell->mCurEquip = piece;
    ItemSell->mCurType = sortType;
}

extern const ScreenCode Screen_ItemSell{.load = ItemSell_Load,
                                        .show = ItemSell_CerternItemShow,
                                        .hide = ItemSell_Hide,
                                        .touchBegan = ItemSell_OnTouchPanelBG};
