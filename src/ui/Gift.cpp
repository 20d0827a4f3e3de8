#include "ui/Gift.h"
#include "core/Log.h"
#include "ui/MsgBoxEx.h"
#include "ui/Screen.h"
#include "ui/VectorAnimManager.h"

void Gift_FillStrip(ListView& strip, const NodePtr& cell, const std::vector<ItemCount>& contents) {
    strip.removeAllChildren();
    strip.setTouch(false);
    strip.setBounce(false);
    for (const auto& [id, count] : contents) {
        const NodePtr made = cloneTree(*cell);
        made->setVisible(true);
        ItemCell_Set(made, {id, count == 1 ? 0 : count});
        strip.append(made);
    }
}

static void showBox(MsgBoxExData box, const std::vector<ItemCount>& contents, ItemLook look) {
    box.titleId = MsgBoxTitle_Reward;
    for (const auto& [id, count] : contents) {
        auto info = ItemCell_GetInfo(id, look);
        if (!info) return Log_PrintError("A gift contains an unknown item:", id);
        info->num = count;
        box.tabItemInfo.push_back(std::move(info));
    }
    if (box.tabItemInfo.empty()) return Log_PrintError("A gift is empty.");
    MsgBoxEx_SetData(std::move(box));
    UIManager_Show("MsgBoxEx");
}

void Gift_ShowBox(const std::vector<ItemCount>& contents, ItemLook look, std::function<void()> closed) {
    showBox({.funOk = std::move(closed)}, contents, look);
}

void Gift_Preview(const std::vector<ItemCount>& contents, const MsgBoxElement& condition) {
    showBox({.isPreview = true, .tabTxtInfo = {condition}}, contents, ItemLook::Usual);
}

void Gift_SetState(const NodePtr& row, GiftState state, std::function<void()> take) {
    const bool ready = state == GiftState::Ready;
    const bool taken = state == GiftState::Taken;
    find<Image>(row, "image_bg")->setPicture(ready ? "Activity/kaifu_bg_on" : "Activity/kaifu_bg_off");
    find(row, "text_taken")->setVisible(taken);
    const auto button = find<Button>(row, "button_take");
    button->setVisible(!taken);
    button->setTouch(ready);
    button->setBright(ready);
    if (ready) onClick(button, std::move(take));
    if (ready) Gift_Light(find(row, "image_bg")); // around `row` the list would cut the light off
}

void Gift_Light(const NodePtr& node) {
    struct Light {
        const char* path;
        Size drawn;
        double frame; // the light is this much smaller than the node, so that it lies on the node's frame
    };
    const Size size = node->size();
    const double aspectRatio = size.width / size.height;
    const Light light = aspectRatio > 8   ? Light{"task_cantake/task_cantake", {1000, 88}, 6}
                        : aspectRatio > 3 ? Light{"gift_cantake/gift_cantake", {812, 124}, 6}
                                          : Light{"skep_choose/skep_choose", {98, 98}, 16};
    VectorAnimManager_Create({.path = light.path, .src = node, .pos = {size.width / 2, size.height / 2}})
        ->setScale((size.width - light.frame) / light.drawn.width,
                   (size.height - light.frame) / light.drawn.height);
}
