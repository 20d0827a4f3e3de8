#include "ui/BoxQueue.h"
#include "core/Callback.h"
#include "ui/AnimationManager.h"
#include "ui/UIManager.h"
#include <algorithm>
#include <utility>

void BoxQueue::setLayer(ScreenName screen, const NodePtr& layer) {
    name = screen.text;
    state = Gone;
    layer->onExit = [this, layer = layer.get()] {
        // If the layer still has a parent, the box is not gone: a battle has only replaced the whole scene,
        // and the box comes back with it.
        if (layer->parent()) return;
        isOffScreen = true;
        Director::get().scheduler().scheduleOnce(0, [this] { onBoxGone(); });
    };
}

// Called after the message box has disappeared. If it was removed without an answer, or destroyed together
// with a battle's scene, shows the next question of the queue.
void BoxQueue::onBoxGone() {
    if (state != Open || UIManager_IsOpen(name)) return;
    state = Gone;
    showNext();
}

void BoxQueue::ask(std::function<void()> setData, bool isNotice) {
    constexpr std::ptrdiff_t maxWaiting = 5;
    const bool isShown = state == Closing || (state == Open && UIManager_IsOpen(name));
    if (isShown && (state == Closing || !isOffScreen)) {
        waiting.push_back({std::move(setData), isNotice});
        if (isNotice && std::ranges::count(waiting, true, &Question::isNotice) > maxWaiting)
            waiting.erase(std::ranges::find(waiting, true, &Question::isNotice));
        return;
    }
    // An open question that a full-screen page covers goes back into the queue. Asks the new one now.
    if (isShown) waiting.push_front(std::move(current));
    state = Gone;
    current = {std::move(setData), isNotice};
    current.setData();
}

bool BoxQueue::tryOpen() {
    if (state == Closing || (state == Open && !isOffScreen)) return false;
    isOffScreen = false;
    state = Open;
    return true;
}

void BoxQueue::close(Node& panel, void (*removeBox)(ScreenName), std::function<void()> answer) {
    if (state == Closing) return;
    state = Closing;
    pendingAnswer = std::make_shared<std::function<void()>>(std::move(answer));
    AnimationManager.closeWindowAnimation(panel, [this, removeBox, pending = std::weak_ptr(pendingAnswer)] {
        const auto living = pending.lock();
        if (!living) return; // the player has logged out
        pendingAnswer = nullptr;
        state = Gone;
        removeBox(name);
        guarded(*living);
        showNext();
    });
}

void BoxQueue::showNext() {
    if (state != Gone || waiting.empty()) return; // the callback of the last answer may have reopened the box
    current = std::move(waiting.front());
    waiting.pop_front();
    current.setData();
    if (Director::get().runningScene() == UIManager.MainScene)
        UIManager_Show(name);
    else
        UIManager_ShowLayerOnRunningScene(name);
}
