// The box that shows the size of a patch and asks the player whether to download it. If he refuses, the game
// ends.
#include "client/Session/NetUpdate.h"
#include "client/Session/Update.h"
#include "core/Text.h"
#include "ui/Screen.h"
#include "ui/StartScene.h"

namespace {
struct Widgets {
    std::shared_ptr<Label> info;
};
ScreenLayer<Widgets> layer;

void UpdateBox_OnButtonClicked(bool agrees) {
    if (!agrees) return Director::get().end();
    StarScene_RemoverLayer(layer.root());
    Update_SetCovered(false);
    Update->recvFileSize = 0;
    NetUpdate_RequestUpdatePatchFile(Update->version, Update->curpatchfilepos);
}

NodePtr UpdateBox_Load() {
    return layer.load(
        "Login/UpdateBox",
        [](Widgets& ui, const NodePtr& root) {
            ui.info = find<Label>(root, "text_info");
            onClick(root, "button_ok", [] { UpdateBox_OnButtonClicked(true); });
            onClick(root, "button_cancel", [] { UpdateBox_OnButtonClicked(false); });
        },
        DimBackdrop);
}

void UpdateBox_Show() {
    constexpr double mebibyte = 1024 * 1024;
    layer->info->setText(formatText("需要下载%.2fMB更新文件，是否继续?（取消更新将会退出游戏）",
                                    Update->patchfilesize / mebibyte));
}
} // namespace
extern const ScreenCode Screen_UpdateBox{.load = UpdateBox_Load, .show = UpdateBox_Show};
