#include "ui/ExitBox.h"
#include "ui/Screen.h"
#include "ui/ScreenMoment.h"
#include "ui/StartScene.h"

namespace {
struct ExitBoxState {
    int currStatus = ExitBox_connectErr;
};
RunState<ExitBoxState> ExitBox;

struct Widgets {
    std::shared_ptr<Label> info;
    WidgetPtr exit, ok, cancel;
};
ScreenLayer<Widgets> layer;

void ExitBox_OnButtonClicked(bool quits) {
    if (StarScene_GetStarScene())
        StarScene_RemoverLayer(layer.root());
    else
        UIManager_Hide("ExitBox");
    if (quits) Director::get().end();
}

void ExitBox_Hide() {
    ScreenMoment_Report(ScreenMoment::ExitBoxGone);
    if (layer) layer.player()->stop();
    UIManager_Hide("ExitBox"); // if a page covers the box, it must not return when the page closes
}

NodePtr ExitBox_Load() {
    return layer.load(
        "MsgBox/ExitBox",
        [](Widgets& ui, const NodePtr& root) {
            ui.info = find<Label>(root, "text_info");
            ui.exit = onClick(root, "button_exit", [] { ExitBox_OnButtonClicked(true); });
            ui.ok = onClick(root, "button_ok", [] { ExitBox_OnButtonClicked(true); });
            ui.cancel = onClick(root, "button_cancel", [] { ExitBox_OnButtonClicked(false); });
        },
        DimBackdrop);
}

void ExitBox_Show() {
    const bool isQuestion = ExitBox->currStatus == ExitBox_exitStatus;
    if (ExitBox->currStatus != ExitBox_returnLogin) {
        layer->exit->setVisible(!isQuestion);
        layer->ok->setVisible(isQuestion);
        layer->cancel->setVisible(isQuestion);
        layer->info->setText(isQuestion ? "真的要退出游戏吗？"
                             : ExitBox->currStatus == ExitBox_diskErr
                                 ? "更新无法保存，请检查存储空间和写入权限！"
                                 : "无法连接到服务器！");
    }
    playOpening(*layer.player(), 2);
}
} // namespace
extern const ScreenCode Screen_ExitBox{.load = ExitBox_Load, .show = ExitBox_Show, .hide = ExitBox_Hide};

void ExitBox_SetData(int status) { ExitBox->currStatus = status; }
