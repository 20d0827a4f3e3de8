#include "client/Activity/SingleCharge.h"
#include "core/Clock.h"
#include "core/Scheduler.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/Player.h"
#include "player/SingleChargePart.h"
#include "ui/Gift.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    std::shared_ptr<Label> end, day;
    std::shared_ptr<ListView> gifts;
    NodePtr model, cell;
};
ScreenLayer<Widgets> layer;

void SingleCharge_OnButtonAcceptClicked(const CfgRow& gift) {
    getHero()->getSingleChargePart()->requestOpenGift(gift.getInt("Id"), gift.getInt("Single"),
                                                      gift.getInt("Day"));
}

void SingleCharge_SetItemInfo(const CfgRow& gift, int state) {
    const NodePtr row = cloneTree(*layer->model);
    row->setVisible(true);
    row->name = "panel_gift" + std::to_string(gift.getInt("Id"));
    StringEffecf_SetStringToCfg(*find<Label>(row, "text_amount"), 5049, {gift.getInt("Single")});
    Gift_FillStrip(*find<ListView>(row, "list_rewards"), layer->cell, readPrizes(gift));
    Gift_SetState(row,
                  state == 1   ? GiftState::Ready
                  : state == 2 ? GiftState::Taken
                               : GiftState::NotReady,
                  [&gift] { SingleCharge_OnButtonAcceptClicked(gift); });
    layer->gifts->append(row);
}

NodePtr SingleCharge_Load() {
    return layer.load("Activity/SingleCharge", [](Widgets& ui, const NodePtr& root) {
        ui.end = find<Label>(root, "text_end");
        ui.day = find<Label>(root, "text_day");
        ui.gifts = find<ListView>(root, "list_gifts");
        ui.model = find(root, "panel_gift");
        ui.cell = find(root, "panel_cell");
        onClick(root, "button_charge", [] { UIManager_Show("ChargeMain"); });
    });
}
} // namespace
extern const ScreenCode Screen_SingleCharge{.load = SingleCharge_Load, .show = SingleCharge_Update};

void SingleCharge_Update() {
    if (!layer) return;
    const SingleChargePart& part = *getHero()->getSingleChargePart();
    const Calendar end = Calendar::of(part.getEndTime().value_or(TimerHandler.scheduler->clocks().wall()));
    StringEffecf_SetStringToCfg(*layer->end, 5048, {end.year, end.month, end.day});
    layer->day->setText(std::to_string(part.getNowDay()));
    layer->gifts->removeAllChildren();
    std::size_t i = 0;
    for (const CfgRow& row : GetCfg(cfg_open7daygift)->rows()) {
        if (row.getInt("Day") != part.getNowDay()) continue;
        const std::vector<int>& states = part.getStateTable();
        SingleCharge_SetItemInfo(row, i < states.size() ? states[i] : 0);
        ++i;
    }
}

void SingleCharge_AcceptSucceed(int giftId) {
    const CfgRow* gift = GetEntry(cfg_open7daygift, giftId);
    if (gift) Gift_ShowBox(readPrizes(*gift), ItemLook::Bag);
}
