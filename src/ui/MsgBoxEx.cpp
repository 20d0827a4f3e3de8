#include "ui/MsgBoxEx.h"
#include "ui/AnimationManager.h"
#include "ui/BoxQueue.h"
#include "ui/GlobalItems.h"
#include "ui/GridView.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"
#include <algorithm>

namespace {
AccountState<MsgBoxExData> MsgBoxEx;
AccountState<BoxQueue> queue;

struct Widgets {
    std::shared_ptr<Panel> panel;
    std::shared_ptr<Image> title;
    std::shared_ptr<Label> lines[2];
    std::shared_ptr<ScrollView> strip;
    GridView items;
    double cellWidth = 0;
    std::shared_ptr<Button> ok;
    Vec2 stripPlace{0, 0}, okPlace{0, 0}; // positions of `strip` and `ok` in the layout
};
ScreenLayer<Widgets> layer;

void MsgBoxEx_OnButtonClicked() { queue->close(*layer->panel, UIManager_UnLoad, MsgBoxEx->funOk); }

void fillCell(const WidgetPtr& cell, int index) {
    const auto& item = MsgBoxEx->tabItemInfo[index];
    if (item)
        ItemCell_SetInfo(cell, *item);
    else
        cell->remove(); // leaves a gap between the other items
}

NodePtr MsgBoxEx_Load() {
    return layer.load(
        "MsgBox/MsgBoxEx",
        [](Widgets& ui, const NodePtr& root) {
            queue->setLayer("MsgBoxEx", root);
            ui.panel = find<Panel>(root, "panel_bg");
            ui.title = find<Image>(root, "image_title");
            for (int i : {0, 1}) ui.lines[i] = find<Label>(root, "text_info" + std::to_string(i + 1));
            ui.strip = find<ScrollView>(root, "scv_itemlist");
            const auto cell = find<Panel>(root, "panel_item_bg");
            ui.cellWidth = cell->size().width;
            ui.items.create(ui.strip, cell, fillCell);
            cell->remove();
            ui.ok = find<Button>(root, "button_ok");
            ui.stripPlace = ui.strip->position();
            ui.okPlace = ui.ok->position();
            onClick(root, "button_ok", MsgBoxEx_OnButtonClicked);
        },
        DimBackdrop);
}

void setLines(const std::vector<MsgBoxElement>& texts) {
    for (std::size_t i = 0; i < std::size(layer->lines); ++i) {
        layer->lines[i]->setVisible(i < texts.size() && texts[i].strId != 0);
        if (layer->lines[i]->visible())
            StringEffecf_SetStringToCfg(*layer->lines[i], texts[i].strId, texts[i].values);
    }
    const Vec2 offset{0, texts.empty() ? 15.0 : 0};
    layer->strip->setPosition(layer->stripPlace + offset);
    layer->ok->setPosition(layer->okPlace + offset);
}

void fillStrip(const std::vector<std::optional<ItemInfo>>& items) {
    ScrollView& strip = *layer->strip;
    // Four items fit. If there are more, a part of the fifth shows that the strip can be scrolled.
    const double spare = strip.size().width - layer->cellWidth * static_cast<double>(items.size());
    strip.setPosition(strip.position() + Vec2{std::max(0.0, spare / 2), 0}); // centres the items
    strip.setBounce(spare < 0);
    layer->items.reloadList(1, static_cast<int>(items.size()));
}

void MsgBoxEx_Show() {
    UIManager_UnLoad("Loading");
    if (!queue->tryOpen()) return;
    const bool showsLight = MsgBoxEx->titleId == MsgBoxTitle_Reward && !MsgBoxEx->isPreview;
    find(layer.root(), "node_light")->setVisible(showsLight);
    layer->title->setPicture("MsgBox/msg_title_" + std::to_string(MsgBoxEx->titleId));
    MsgBox_SetButton(*layer->ok, MsgBoxEx->btnOkInfo,
                     {"Interface/common/button_sure", ResType::File, "确定"});
    setLines(MsgBoxEx->tabTxtInfo);
    fillStrip(MsgBoxEx->tabItemInfo);
    AnimationManager.openWindowAnimation(*layer->panel);
}
} // namespace
extern const ScreenCode Screen_MsgBoxEx{.load = MsgBoxEx_Load, .show = MsgBoxEx_Show};

void MsgBoxEx_SetData(MsgBoxExData data) {
    const bool isNotice = !data.funOk;
    queue->ask([data = std::move(data)] { *MsgBoxEx = data; }, isNotice);
}

void MsgBoxEx_SetDataEx(MsgBoxExData data, const std::vector<ItemCount>& items) {
    data.tabItemInfo = Global_GetItemInfo(items);
    for (auto& item : data.tabItemInfo) {
        if (item && item->num <= 0) item.reset();
        if (item && item->num == 1) item->num = 0; // 0: shows a single item without a number
    }
    MsgBoxEx_SetData(std::move(data));
}
