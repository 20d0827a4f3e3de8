#include "client/Session/NetException.h"
#include "client/Session/NetReceive.h"
#include "ui/AnimationManager.h"
#include "ui/Loading.h"
#include "ui/Screen.h"
#include "ui/StringEffect.h"

namespace {
struct Widgets {
    std::shared_ptr<Panel> panel;
    std::shared_ptr<Label> info;
    WidgetPtr ok, cancel, reconnect;
    int netState = NetException_EXCEPTION;
};
ScreenLayer<Widgets> layer;

void NetException_OnButtonClicked(std::function<void()> then) {
    AnimationManager.closeWindowAnimation(*layer->panel, [then = std::move(then)] {
        UIManager_UnLoad("NetException");
        then();
    });
}

void reconnect() {
    constexpr int timeoutMs = 12'000;
    UIManager_UnLoad("Loading");
    Loading_ShowUntilUnloaded(timeoutMs);
    Net_Connect();
}

NodePtr NetException_Load() {
    return layer.load(
        "NetException/NetException",
        [](Widgets& ui, const NodePtr& root) {
            ui.panel = find<Panel>(root, "panel_bg");
            ui.info = find<Label>(root, "text_info");
            ui.ok = onClick(root, "button_ok", [] { NetException_OnButtonClicked([] {}); });
            ui.cancel = onClick(root, "button_cancel",
                                [] { NetException_OnButtonClicked([] { UIManager_UnLoad("Loading"); }); });
            ui.reconnect = onClick(root, "button_conncet", [] { NetException_OnButtonClicked(reconnect); });
        },
        DimBackdrop);
}

void NetException_Show() {
    constexpr int lostText = 2005, closedText = 2006;
    const bool mayReconnect = layer->netState == NetException_EXCEPTION;
    layer->ok->setVisible(!mayReconnect);
    layer->cancel->setVisible(mayReconnect);
    layer->reconnect->setVisible(mayReconnect);
    StringEffecf_SetStringToCfg(*layer->info, mayReconnect ? lostText : closedText);
    playOpening(*layer.player());
}

void NetException_Hide() {
    if (layer) layer.player()->stop();
}
} // namespace
extern const ScreenCode Screen_NetException{
    .load = NetException_Load, .show = NetException_Show, .hide = NetException_Hide};

void NetException_SetData(int state) {
    if (layer) layer->netState = state;
}
