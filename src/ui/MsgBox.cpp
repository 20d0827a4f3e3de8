#include "ui/MsgBox.h"
#include "core/Log.h"
#include "engine/Director.h"
#include "engine/Theme.h"
#include "ui/AnimationManager.h"
#include "ui/BoxQueue.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

AccountState<MsgBoxData> MsgBox;

namespace {
AccountState<BoxQueue> queue;

struct Widgets {
    std::shared_ptr<Panel> panel;
    std::shared_ptr<Image> title;
    std::shared_ptr<Label> ownTitle;
    std::shared_ptr<ScrollView> view; // scrolls texts that are longer than the box
    std::shared_ptr<RichText> info;
    std::shared_ptr<Button> ok, cancel;
    double okBesideCancelX = 0;
};
ScreenLayer<Widgets> layer;

void MsgBox_OnButtonClicked(std::function<void()> answer) {
    queue->close(*layer->panel, UIManager_Hide, std::move(answer));
}

NodePtr MsgBox_Load() {
    return layer.load(
        "MsgBox/MsgBox",
        [](Widgets& ui, const NodePtr& root) {
            queue->setLayer("MsgBox", root);
            ui.panel = find<Panel>(root, "panel_bg");
            ui.title = find<Image>(root, "image_title");
            ui.ownTitle = find<Label>(root, "text_title");
            ui.view = find<ScrollView>(root, "scrollview_info");
            ui.info = find<RichText>(root, "text_info");
            ui.ok = find<Button>(root, "button_ok");
            ui.cancel = find<Button>(root, "button_cancel");
            ui.okBesideCancelX = ui.ok->position().x;
            onClick(root, "button_ok", [] { MsgBox_OnButtonClicked(MsgBox->funOk); });
            onClick(root, "button_cancel", [] { MsgBox_OnButtonClicked(MsgBox->funCancel); });
        },
        DimBackdrop);
}

void append(const MsgBoxElement& element) {
    const auto words =
        element.strId ? StringEffect_GetWords(element.strId, element.values) : StringWords{element.text};
    if (!words) return Log_PrintError("MsgBox: no string", element.strId);
    const Color color = element.strId ? words->color : Theme_Color("parchment");
    layer->info->append(
        {.color = color, .text = words->text, .picture = element.picture, .size = words->size});
}

void fitText(ScrollView& view, RichText& text) {
    const double height = text.measuredHeight();
    const bool scrolls = height > view.size().height;
    view.setInnerSize({view.size().width, height});
    view.setTouch(scrolls);
    view.setBounce(scrolls);
    text.setY(view.innerSize().height / 2);
    view.jumpToTop();
}

void apply(const MsgBoxData& data) {
    if (data.tabMsgInfo.empty()) return;
    const bool onlyOk = data.type == 1;
    layer->cancel->setVisible(!onlyOk);
    layer->ok->setX(onlyOk ? layer->panel->size().width / 2 : layer->okBesideCancelX);
    layer->title->setVisible(data.title.empty());
    layer->title->setPicture("MsgBox/msg_title_" + std::to_string(data.titleId));
    layer->ownTitle->setText(data.title);
    layer->info->removeAll();
    for (const MsgBoxElement& element : data.tabMsgInfo) append(element);
    fitText(*layer->view, *layer->info);
    MsgBox_SetButton(*layer->ok, data.btnOkInfo, {"Interface/common/button_sure", ResType::File, "确定"});
    MsgBox_SetButton(*layer->cancel, data.btnCancelInfo,
                     {"Interface/common/button_cancel", ResType::File, "取消"});
}

void MsgBox_Show() {
    UIManager_UnLoad("Loading");
    if (!queue->tryOpen()) return;
    apply(*MsgBox);
    AnimationManager.openWindowAnimation(*layer->panel);
    if (MsgBox->funOk) Director::get().touches().ignoreQuickTapsThatCost();
}
} // namespace
extern const ScreenCode Screen_MsgBox{.load = MsgBox_Load, .show = MsgBox_Show};

void MsgBox_SetData(MsgBoxData data) {
    if (data.tabMsgInfo.empty()) Log_PrintError("tabMsgInfo = nil");
    const bool isNotice = !data.funOk && !data.funCancel;
    queue->ask([data = std::move(data)] { *MsgBox = data; }, isNotice);
}

void MsgBox_Withdraw(int question) {
    const auto& asked = MsgBox->tabMsgInfo;
    if (!asked.empty() && asked[0].strId == question) UIManager_Hide("MsgBox");
}

void MsgBox_ShowText(const std::string& title, const std::string& text) {
    MsgBox_SetData({.type = 1, .title = title, .tabMsgInfo = {{.text = text}}});
    UIManager_Show("MsgBox");
}

void MsgBox_SetButton(Button& button, const MsgBoxButton& look, const MsgBoxButton& usual) {
    const MsgBoxButton& pictures = look.imgPath.empty() ? usual : look;
    button.setPictures(pictures.imgPath, pictures.imgPath, pictures.imgPath, pictures.resType);
    button.setText(look.text.empty() ? usual.text : look.text);
}
