#include "ui/BoxTurns.h"
#include "core/Callback.h"
#include "ui/AnimationManager.h"
#include "ui/UIManager.h"
#include <algorithm>
#include <utility>

void BoxTurns::built(ScreenName screen, const NodePtr& layer) {
    name = screen.text;
    state = Gone;
    layer->onExit = [this, layer = layer.get()] {
        if (layer->parent()) return; // a battle lies over it
        covered = true;
        Director::get().scheduler().scheduleOnce(0, [this] { left(); });
    };
}

// Taken off, or gone with its battle: the next one's turn has come.
void BoxTurns::left() {
    if (state != Open || UIManager_IsOpen(name)) return;
    state = Gone;
    showNext();
}

void BoxTurns::ask(std::function<void()> setData, bool onlyTells) {
    constexpr std::ptrdiff_t mostTold = 5;
    const bool stands = state == Closing || (state == Open && UIManager_IsOpen(name));
    if (stands && (state == Closing || !covered)) {
        waiting.push_back({std::move(setData), onlyTells});
        if (onlyTells && std::ranges::count(waiting, true, &Question::onlyTells) > mostTold)
            waiting.erase(std::ranges::find(waiting, true, &Question::onlyTells));
        return;
    }
    if (stands)
        waiting.push_front(std::move(now)); // the player can't see it: it is asked again behind this one
    state = Gone;
    now = {std::move(setData), onlyTells};
    now.setData();
}

bool BoxTurns::opens() {
    if (state == Closing || (state == Open && !covered)) return false;
    covered = false;
    state = Open;
    return true;
}

void BoxTurns::close(Node& panel, void (*takeAway)(ScreenName), std::function<void()> answer) {
    if (state == Closing) return;
    state = Closing;
    answered = std::make_shared<std::function<void()>>(std::move(answer));
    AnimationManager.closeWindowAnimation(panel, [this, takeAway, waits = std::weak_ptr(answered)] {
        const auto living = waits.lock();
        if (!living) return; // the player has logged out
        answered = nullptr;
        state = Gone;
        takeAway(name);
        guarded(*living);
        showNext();
    });
}

void BoxTurns::showNext() {
    if (state != Gone || waiting.empty()) return; // the answer may have asked something itself
    now = std::move(waiting.front());
    waiting.pop_front();
    now.setData();
    if (Director::get().runningScene() == UIManager.MainScene)
        UIManager_Show(name);
    else
        UIManager_ShowLayerOnRunningScene(name);
}
