#include "ui/StartScene.h"
#include "core/Callback.h"
#include "core/Log.h"
#include "engine/Director.h"
#include "engine/Touch.h"
#include "ui/ExitBox.h"
#include "ui/Screen.h"
#include "ui/ScreenMoment.h"
#include <utility>

static RunState<ScenePtr> startScene;

void StartScene_Start() {
    *startScene = std::make_shared<Scene>();
    StartScene_ShowLayer("LogoTW");
    Director::get().runScene(*startScene);
}

void StartScene_ShowLayer(std::string_view name) {
    const ScreenCode* screen = screenCode(name);
    if (!*startScene) return;
    if (!screen)
        return Log_Once(LogLevel_Error,
                        "The screen " + std::string(name) + " is not in the list of screens.");
    guarded([&] {
        const NodePtr layer = screen->load();
        if (!layer) return;
        if (!layer->parent()) StartScene_AddLayer(layer);
        if (screen->show) screen->show();
    });
}

void StartScene_AddLayer(const NodePtr& layer) {
    if (!*startScene) return;
    // Fits the layer to the screen. The screen manager does this only for its own layers.
    fitToScreen(*layer, [all = layer.get()] { squeezeToScreen(*all); });
    (*startScene)->add(layer);
}

void StarScene_RemoverLayer(const NodePtr& layer) {
    if (!layer || layer->parent() != startScene->get()) return;
    layer->remove();
    releaseScreenLayer(layer);
}

ScenePtr StarScene_GetStarScene() { return *startScene; }

void StartScene_Clean() {
    const ScenePtr start = std::exchange(*startScene, nullptr);
    if (!start) return;
    for (const NodePtr& layer : std::vector(start->children())) {
        layer->remove();
        releaseScreenLayer(layer);
    }
}

void StartScene_End() {
    StartScene_Clean();
    const auto base = std::make_shared<Layer>();
    UIManager_Init(std::make_shared<Scene>(), base);
    StartScene_SetKeyPad(*base);
    UIManager_RunningScene();
}

void StartScene_SetKeyPad(Node& layer) {
    addKeyListener(layer, [](Key key) {
        if (key != Key::Back) return;
        Log_PrintEmphasis("BACK clicked!");
        ScreenMoment_Report(ScreenMoment::ExitBoxShown);
        const NodePtr box = UIManager_LoadLayer("ExitBox");
        if (!box || box->running()) return; // could not be loaded, or is open already
        ExitBox_SetData(ExitBox_exitStatus);
        if (Director::get().runningScene() == UIManager.MainScene) return UIManager_Show("ExitBox");
        UIManager_ShowLayerOnRunningScene("ExitBox");
        constexpr int zInBattle = 3500; // above the newcomer's guide, below the Loading overlay
        box->setZ(zInBattle);
    });
}
