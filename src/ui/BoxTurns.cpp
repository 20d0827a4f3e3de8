#include "ui/BoxTurns.h"
#include "core/Callback.h"
#include "ui/AnimationManager.h"
#include "ui/UIManager.h"
#include <utility>

void BoxTurns::built(const NodePtr& layer) {
    state = Gone;
    box = layer;
    layer->onExit = [this] {
        if (state == Open) state = Gone; // a page covers it
    };
}

void BoxTurns::ask(std::function<void()> setData) {
    if (state == Gone || box.expired())
        setData();
    else
        waiting.push_back(std::move(setData));
}

bool BoxTurns::opens() {
    if (state != Gone) return false;
    state = Open;
    return true;
}

void BoxTurns::close(ScreenName screen, Node& panel, void (*takeAway)(ScreenName),
                     std::function<void()> answer) {
    if (state == Closing) return;
    state = Closing;
    AnimationManager.closeWindowAnimation(panel, [=, this, name = std::string(screen.text)] {
        state = Gone;
        takeAway(name);
        guarded(answer);
        showNext(name);
    });
}

void BoxTurns::showNext(ScreenName screen) {
    if (state != Gone || waiting.empty()) return; // the answer may have asked something itself
    const auto setData = std::move(waiting.front());
    waiting.pop_front();
    setData();
    if (Director::get().runningScene() == UIManager.MainScene)
        UIManager_Show(screen);
    else
        UIManager_ShowLayerOnRunningScene(screen);
}
