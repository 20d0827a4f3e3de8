#include "client/Session/Update.h"
#include "client/Session/NetUpdate.h"
#include "client/Session/Settings.h"
#include "core/Text.h"
#include "ui/Screen.h"
#include <utility>

RunState<UpdateState> Update;

namespace {
struct Widgets {
    NodePtr checking, downloading, patching; // panels, one for each step
    std::shared_ptr<Image> progress;
    std::shared_ptr<Label> size;
    double fullWidth = 0; // width of the full progress bar
};
ScreenLayer<Widgets> layer;

NodePtr Update_Load() {
    return layer.load("Login/Update", [](Widgets& ui, const NodePtr& root) {
        *Update = {};
        ui.checking = find(root, "panel_checkres_bg");
        ui.downloading = find(root, "panel_update_bg");
        ui.patching = find(root, "panel_server_list_bg");
        ui.progress = find<Image>(root, "image_progress");
        ui.size = find<Label>(root, "text_currsize");
        ui.fullWidth = ui.progress->size().width;
    });
}

void Update_Show() { layer.player()->play(0); } // fades this screen in, after the logo screen

void showProgress() {
    const double share = static_cast<double>(Update->recvFileSize) / Update->patchfilesize;
    layer->progress->setWidth(layer->fullWidth * share);
    layer->size->setText(formatText("%d/%d", Update->recvFileSize, Update->patchfilesize));
}
} // namespace
extern const ScreenCode Screen_Update{.load = Update_Load, .show = Update_Show};

void Update_SetShowStatus(int status) {
    Update->currState = status;
    if (layer && status != Update_loadDate)
        for (const auto& [panel, panelStatus] : {std::pair{layer->checking, Update_checkMD5},
                                                 {layer->downloading, Update_download},
                                                 {layer->patching, Update_patch}})
            panel->setVisible(status == panelStatus);
    if (layer && status == Update_download) { // clears the progress of the previous patch
        layer->progress->setWidth(0);
        layer->size->setText("");
    }
    const auto& server = Settings.UpdateServer;
    if (status == Update_checkMD5) NetUpdate->gameNetClient->connectServer(server.Ip, server.Port);
    if (status == Update_loadDate) Pictures_DropUnused();
}

void Update_SetCovered(bool covered) {
    if (layer) find(layer.root(), "node_title")->setVisible(!covered);
}

void Update_UpdateProgress(int bytes) {
    if (bytes <= 0 || Update->patchfilesize <= 0) return;
    Update->recvFileSize += bytes;
    if (layer) showProgress();
}
