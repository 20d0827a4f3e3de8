#include "client/Tips/BarrierItemTips.h"
#include "core/Log.h"
#include "game/Scp/Rows.h"
#include "player/EntityClient.h"
#include "player/SkepPart.h"
#include "ui/ItemCell.h"
#include "ui/Screen.h"
#include "ui/Tip.h"

namespace {
struct Subject {
    Vec2 finger{0, 0};
    int itemId = 0;
};
AccountState<Subject> subject;

struct Widgets {
    NodePtr tip, cell;
    std::shared_ptr<Label> name, count, text;
};
ScreenLayer<Widgets> layer;

void BarrierItemTips_Close() { UIManager_Hide("BarrierItemTips"); }

NodePtr BarrierItemTips_Load() {
    return layer.load("Barrier/BarrierItemTips", [](Widgets& ui, const NodePtr& root) {
        ui.tip = find(root, "Panel_tip");
        ui.cell = find(root, "Panel_item");
        ui.name = find<Label>(root, "lab_name");
        ui.count = find<Label>(root, "lab_count");
        ui.text = find<Label>(root, "lab_describe");
        find<Widget>(root, "Panel_close")->onTap(BarrierItemTips_Close);
    });
}

void BarrierItemTips_Show() {
    const int id = subject->itemId;
    const auto* equipment = findRow<EquipmentRow>(id);
    const auto* item = equipment ? nullptr : findRow<LeechdomRow>(id);
    const auto info = ItemCell_GetInfo(id);
    layer->tip->setVisible(info && (equipment || item));
    if (!layer->tip->visible()) return;
    ItemCell_SetInfo(layer->cell, *info);
    ItemCell_WriteName(layer->name, id);
    layer->count->setText(
        equipment ? "Lv.0" : "拥有" + std::to_string(getHero()->getSkepPart()->getItemCount(id)) + "件");
    layer->text->setText(equipment ? equipment->Desc : item->Desc);
    Tip_PutBeside(*layer->tip, subject->finger);
}

bool BarrierItemTips_OnTouchBegan(const Touch&) {
    Log_PrintEmphasis("BarrierItemTips:onTouchBegan");
    return true;
}
} // namespace
extern const ScreenCode Screen_BarrierItemTips{
    .load = BarrierItemTips_Load, .show = BarrierItemTips_Show, .touchBegan = BarrierItemTips_OnTouchBegan};

void BarrierItemTips_SetData(Vec2 finger, int itemId) { *subject = {finger, itemId}; }

void BarrierItemTips_OpenOnTouch(const NodePtr& cell, int itemId) {
    Tip_OpenOnTouch(std::dynamic_pointer_cast<Widget>(cell), [itemId](Vec2 finger) {
        BarrierItemTips_SetData(finger, itemId);
        UIManager_Show("BarrierItemTips");
    });
}
