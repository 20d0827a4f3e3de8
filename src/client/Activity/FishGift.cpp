#include "client/Activity/FishGift.h"
#include "game/Scp/Scp.h"
#include "player/EntityClient.h"
#include "player/FishGiftPart.h"
#include "player/Player.h"
#include "ui/Gift.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    std::shared_ptr<ListView> days;
    NodePtr model, cell;
};
ScreenLayer<Widgets> layer;

void FishGift_OnButtonReceiveClicked(int day) { getHero()->getFishGiftPart()->requestOpenGift(day); }

void FishGift_SetItemData(int day, int state) {
    if (!GetEntry(cfg_giftreward, FishGiftPart::giftOf(day))) return;
    const NodePtr row = cloneTree(*layer->model);
    row->setVisible(true);
    row->name = "panel_day" + std::to_string(day);
    StringEffecf_SetStringToCfg(*find<Label>(row, "text_day"), 5065, {day});
    Gift_FillStrip(*find<ListView>(row, "list_rewards"), layer->cell,
                   giftContents(FishGiftPart::giftOf(day)));
    Gift_SetState(row,
                  state == FishGiftState::canReceive   ? GiftState::Ready
                  : state == FishGiftState::isReceived ? GiftState::Taken
                                                       : GiftState::NotReady,
                  [day] { FishGift_OnButtonReceiveClicked(day); });
    layer->days->append(row);
}

void FishGift_ResetGiftData() {
    layer->days->removeAllChildren();
    const std::vector<int>& states = getHero()->getFishGiftPart()->getFishGiftState();
    for (const bool taken : {false, true}) // gifts already taken come last
        for (std::size_t i = 0; i < states.size(); ++i)
            if ((states[i] == FishGiftState::isReceived) == taken)
                FishGift_SetItemData(static_cast<int>(i) + 1, states[i]);
}

NodePtr FishGift_Load() {
    return layer.load("Activity/FishGift", [](Widgets& ui, const NodePtr& root) {
        ui.days = find<ListView>(root, "list_days");
        ui.model = find(root, "panel_day");
        ui.cell = find(root, "panel_cell");
    });
}

void FishGift_Show() {
    FishGift_ResetGiftData();
    layer->days->jumpToTop();
}
} // namespace
extern const ScreenCode Screen_FishGift{.load = FishGift_Load, .show = FishGift_Show};

void FishGift_Refresh() {
    if (!layer) return;
    ListView& days = *layer->days;
    const auto hiddenHeight = [&days] { return days.innerSize().height - days.size().height; };
    const double scrolledBy = hiddenHeight() + days.innerOffset().y; // restored below
    FishGift_ResetGiftData();
    if (hiddenHeight() > 0) days.jumpToPercent(100 * scrolledBy / hiddenHeight());
}

void FishGift_OpenFishGiftRespond(int day) {
    FishGift_Refresh();
    Gift_ShowBox(giftContents(FishGiftPart::giftOf(day)));
}
