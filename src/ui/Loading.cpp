#include "ui/Loading.h"
#include "core/Scheduler.h"
#include "engine/Action.h"
#include "ui/Screen.h"

namespace {
struct Widgets {
    std::shared_ptr<Panel> panel;
    std::shared_ptr<Image> ring;
    int netTimeOut = 3000, waitTimeOut = 500;
    int timeHandler = 0, ringTimer = 0;
};
ScreenLayer<Widgets> layer;

NodePtr Loading_Load() {
    return layer.load("Loading/Loading", [](Widgets& ui, const NodePtr& root) {
        ui.panel = find<Panel>(root, "panel_bg");
        ui.ring = find<Image>(root, "image_connect");
    });
}

void Loading_Hide() {
    if (!layer) return;
    KillTimer(layer->ringTimer);
    KillTimer(layer->timeHandler);
}

void startRing(const Value&) {
    constexpr int ringTag = 1;
    KillTimer(layer->ringTimer);
    layer->panel->setVisible(true);
    layer->ring->run(act::forever(act::rotateBy(1, 360)), ringTag);
}

void Loading_Show() {
    constexpr double ringDelay = 500;
    Loading_Hide();
    layer->panel->setVisible(layer->waitTimeOut <= 0);
    if (layer->waitTimeOut > 0) layer->ringTimer = SetTimerNormal({}, startRing, ringDelay);
    if (layer->netTimeOut > 0)
        layer->timeHandler = SetTimerNormal(
            {}, [](const Value&) { UIManager_UnLoad("Loading"); }, layer->netTimeOut);
}
} // namespace
extern const ScreenCode Screen_Loading{.load = Loading_Load, .show = Loading_Show, .hide = Loading_Hide};

void Loading_ShowUntilUnloaded(int netTimeOut) {
    UIManager_LoadLayer("Loading");
    Loading_SetNetTimeOut(netTimeOut, 0);
    UIManager_ShowLayerOnRunningScene("Loading");
}

void Loading_SetNetTimeOut(int netTimeOut, int waitTimeOut) {
    if (!layer) return;
    layer->netTimeOut = netTimeOut;
    layer->waitTimeOut = waitTimeOut;
}
