#include "ui/BoxTurns.h"
#include "core/Callback.h"
#include "ui/AnimationManager.h"
#include "ui/UIManager.h"
#include <algorithm>
#include <utility>

void BoxTurns::setLayer(ScreenName screen, const NodePtr& layer) {
    name = screen.text;
    state = Gone;
    layer->onExit = [this, layer = layer.get()] {
        // A battle has only replaced the scene. The box is still open in the old scene, and comes back with
        // it.
        if (layer->parent()) return;
        covered = true;
        Director::get().scheduler().scheduleOnce(0, [this] { left(); });
    };
}

// Called after the message box has disappeared. If it was removed without an answer, or destroyed together
// with a battle's scene, shows the next question of the queue.
void BoxTurns::left() {
    if (state != Open || UIManager_IsOpen(name)) return;
    state = Gone;
    showNext();
}

void BoxTurns::ask(std::function<void()> setData, bool onlyTells) {
    constexpr std::ptrdiff_t maxWaiting = 5;
    const bool isShown = state == Closing || (state == Open && UIManager_IsOpen(name));
    if (isShown && (state == Closing || !covered)) {
        waiting.push_back({std::move(setData), onlyTells});
        if (onlyTells && std::ranges::count(waiting, true, &Question::onlyTells) > maxWaiting)
            waiting.erase(std::ranges::find(waiting, true, &Question::onlyTells));
        return;
    }
    // A full-screen page covers the open question: puts it back into the queue, and asks the new one now.
    if (isShown) waiting.push_front(std::move(current));
    state = Gone;
    current = {std::move(setData), onlyTells};
    current.setData();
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
    AnimationManager.closeWindowAnimation(panel, [this, takeAway, pending = std::weak_ptr(answered)] {
        const auto living = pending.lock();
        if (!living) return; // the player has logged out
        answered = nullptr;
        state = Gone;
        takeAway(name);
        guarded(*living);
        showNext();
    });
}

void BoxTurns::showNext() {
    if (state != Gone || waiting.empty()) return; // the callback of the last answer may have reopened the box
    current = std::move(waiting.front());
    waiting.pop_front();
    current.setData();
    if (Director::get().runningScene() == UIManager.MainScene)
        UIManager_Show(name);
    else
        UIManager_ShowLayerOnRunningScene(name);
}
