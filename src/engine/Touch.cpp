#include "engine/Touch.h"
#include "core/Callback.h"
#include "engine/Director.h"
#include "engine/HitTest.h"
#include "engine/TapFilter.h"
#include "engine/Widgets.h"
#include <algorithm>
#include <cmath>
#include <utility>
#include <variant>

namespace {
struct TouchInput {
    TouchPhase phase;
    Vec2 point;
};
struct TextInput {
    std::string text;
    bool committed;
};
using Input = std::variant<TouchInput, Key, TextInput>;

// Returns the names, texts and pictures of a whole subtree as one text, to compare what two subtrees show.
std::string contentOf(const Node& node) {
    std::string content = node.name + "|";
    if (const auto* label = dynamic_cast<const Label*>(&node)) content += label->text();
    if (const auto* number = dynamic_cast<const PictureLabel*>(&node)) content += number->text();
    if (const auto* button = dynamic_cast<const Button*>(&node)) content += button->text();
    if (const auto* image = dynamic_cast<const Image*>(&node); image && image->picture())
        content += image->picture()->name;
    for (const NodePtr& child : node.children()) content += contentOf(*child);
    return content;
}

// Does `candidate` replace `removed` in a list that was rebuilt? Yes if both have the same name, and the
// subtree that was removed with `removed` shows the same as the one that reaches as many levels up from
// `candidate`.
bool isRebuilt(const Node& candidate, const Node& removed) {
    const Node *top = &removed, *counterpart = &candidate;
    while (top->parent() && counterpart->parent()) {
        top = top->parent();
        counterpart = counterpart->parent();
    }
    return !top->parent() && candidate.name == removed.name && contentOf(*counterpart) == contentOf(*top);
}

// A claim on the current touch: the claimant gets the movements and the end of the touch. It is `listener`
// or, if that is null, `node` itself, which is a widget then.
struct Claim {
    NodePtr node;
    TouchListenerPtr listener;
};

struct KeyListener {
    std::weak_ptr<Node> node;
    std::function<void(Key)> released;
};
} // namespace

struct TouchDispatcher::State {
    std::vector<Input> pendingInput;
    double clock = 0; // sum of the lengths of all frames, in seconds

    TapFilter tapFilter;
    bool isDown = false, isDragged = false;
    Vec2 heldPoint{};     // position of the finger that is down, ignoring small movements
    double heldSince = 0; // when the finger came to heldPoint, or when keepFingerActive() was last called
    Touch touch{};
    Vec2 snapOffset{}; // added to the touch's positions, to move it to a nearby button (snapToButton())
    std::vector<Claim> claims;

    std::weak_ptr<Node> focus;
    std::vector<KeyListener> keys;

    void handle(const TouchInput& input);
    void handle(Key key);
    void handle(const TextInput& input);
    void offerTouch();
    bool offerTo(const NodePtr& node);
    void followRebuiltList();
    bool hasMoved() const { // farther than the drag threshold
        const Vec2 movement = touch.current - touch.start;
        return std::max(std::abs(movement.x), std::abs(movement.y)) >= DragThreshold;
    }
    void giveDragToView();
    bool notify(const Claim& claim, TouchPhase phase);
    TouchTarget* focusedField();
};

void TouchDispatcher::State::handle(const TouchInput& input) {
    if (input.phase == TouchPhase::Began) {
        if (isDown) return; // one finger at a time
        isDown = true;
        isDragged = false;
        heldPoint = input.point;
        heldSince = clock;
        if (!tapFilter.beginTouch(input.point, clock)) return;
        snapOffset = snapToButton(input.point) - input.point;
        touch = {input.point + snapOffset, input.point + snapOffset, input.point + snapOffset};
        offerTouch();
        return;
    }
    if (!isDown) return;
    constexpr double maxJitter = 16; // design units; a finger that moves less counts as resting
    if (std::max(std::abs(input.point.x - heldPoint.x), std::abs(input.point.y - heldPoint.y)) > maxJitter)
        heldPoint = input.point, heldSince = clock;
    tapFilter.trackFinger(input.point, clock);
    const bool isCancelled = input.phase == TouchPhase::Cancelled; // such an input has no position
    touch.previous = std::exchange(touch.current, isCancelled ? touch.current : input.point + snapOffset);
    if (input.phase != TouchPhase::Cancelled) followRebuiltList();
    if (input.phase == TouchPhase::Moved && !isDragged) giveDragToView();
    const std::vector<Claim> receivers =
        input.phase == TouchPhase::Moved ? claims : std::exchange(claims, {});
    isDown = input.phase == TouchPhase::Moved;
    for (const Claim& claim : receivers)
        if (!notify(claim, input.phase))
            std::erase_if(claims, [&](const Claim& gone) {
                return gone.node == claim.node && gone.listener == claim.listener;
            });
}

// Offers the touch to all nodes, from front to back, until one claims and swallows it.
void TouchDispatcher::State::offerTouch() {
    if (NodePtr field = focus.lock(); field && !covers(*field, touch.current))
        if (TouchTarget* focused = focusedField()) guarded([&] { focused->closeKeyboard(); });
    for (const NodePtr& node : frontToBack())
        if (node->running() && node->visibleInTree() && offerTo(node)) return;
}

bool TouchDispatcher::State::offerTo(const NodePtr& node) {
    const auto listeners = node->listeners;
    for (const TouchListenerPtr& listener : listeners) {
        if (!listener->wantsTouchAt(touch.current)) continue;
        const auto began = listener->began;
        bool claimed = false;
        guarded([&] { claimed = began(touch); });
        if (claimed) claims.push_back({node, listener});
        if (claimed && listener->swallow) return true;
    }
    const NodePtr receiver = receiverAt(node, touch.current);
    if (!receiver) return false;
    claims.push_back({receiver, nullptr});
    guarded([&] { dynamic_cast<TouchTarget&>(*receiver).touched(TouchPhase::Began, touch); });
    return true;
}

// If a message from the server rebuilds the list under the finger during a touch, gives the touch to the same
// row of the new list.
void TouchDispatcher::State::followRebuiltList() {
    for (std::size_t i = 0; i < claims.size(); ++i) {
        const Claim removed = claims[i];
        if (removed.listener || removed.node->running()) continue;
        NodePtr replacement;
        for (const NodePtr& node : frontToBack())
            if (!replacement && node->running() && node->visibleInTree())
                replacement = receiverAt(node, touch.start);
        if (!replacement || !isRebuilt(*replacement, *removed.node)) continue;
        claims[i] = {replacement, nullptr};
        notify(removed, TouchPhase::Cancelled);
        guarded([&] { dynamic_cast<TouchTarget&>(*replacement).touched(TouchPhase::Began, touch); });
    }
}

// Gives a drag to the innermost view around the touched widget that can scroll in this direction.
void TouchDispatcher::State::giveDragToView() {
    if (!hasMoved()) return;
    const Vec2 drag = touch.current - touch.start;
    for (Claim& claim : claims) {
        if (claim.listener) continue;
        for (Node* node = claim.node.get(); node; node = node->parent()) {
            auto view = dynamic_cast<TouchTarget*>(node);
            if (!view || !view->takesTouch() || !view->takesDrag(drag)) continue;
            isDragged = true;
            if (node == claim.node.get()) return;
            const Claim previous = std::exchange(claim, {node->self(), nullptr});
            notify(previous, TouchPhase::Cancelled);
            guarded([&] { view->touched(TouchPhase::Began, touch); });
            return;
        }
    }
}

// Tells the listener or widget that has claimed the touch about its next phase. If this receiver was removed,
// hidden or switched off meanwhile, tells it Cancelled instead and returns false: the caller must then end
// the claim.
bool TouchDispatcher::State::notify(const Claim& claim, TouchPhase phase) {
    Node& node = *claim.node;
    const auto& installed = node.listeners;
    auto target = claim.listener ? nullptr : dynamic_cast<TouchTarget*>(&node);
    const bool isListening =
        node.running() && node.visibleInTree() &&
        (target ? target->takesTouch()
                : claim.listener->enabled &&
                      std::find(installed.begin(), installed.end(), claim.listener) != installed.end());
    if (!isListening) phase = TouchPhase::Cancelled;
    if (target) {
        // If the finger was lifted outside the widget, this is no tap. But if the finger stayed in place and
        // only the widget has moved, as in a message box that opens with an animation, it still is a tap.
        if (phase == TouchPhase::Ended && hasMoved() && !covers(node, touch.current))
            phase = TouchPhase::Cancelled;
        guarded([&] { target->touched(phase, touch); });
    } else {
        const TouchListener& listener = *claim.listener;
        const auto function = phase == TouchPhase::Moved   ? listener.moved
                              : phase == TouchPhase::Ended ? listener.ended
                                                           : listener.cancelled;
        guarded(function, touch);
    }
    return isListening;
}

// Returns the text field that has the focus. If the field was hidden or removed meanwhile, ends its input and
// returns null.
TouchTarget* TouchDispatcher::State::focusedField() {
    const NodePtr field = focus.lock();
    auto target = dynamic_cast<TouchTarget*>(field.get());
    if (!target || (field->running() && field->visibleInTree())) return target;
    focus.reset();
    guarded([&] { target->closeKeyboard(); });
    return nullptr;
}

void TouchDispatcher::State::handle(Key key) {
    if (TouchTarget* field = focusedField()) return static_cast<void>(guarded([&] { field->key(key); }));
    std::erase_if(keys, [](const KeyListener& listener) { return listener.node.expired(); });
    const auto listeners = keys;
    for (const KeyListener& listener : listeners) {
        const NodePtr node = listener.node.lock();
        if (!node) continue;
        if (Director::get().isInScene(*node)) guarded(listener.released, key);
    }
}

void TouchDispatcher::State::handle(const TextInput& input) {
    TouchTarget* field = focusedField();
    if (!field) return;
    guarded([&] { input.committed ? field->typed(input.text) : field->composing(input.text); });
}

// --- the dispatcher

TouchDispatcher::TouchDispatcher() : state(std::make_unique<State>()) {}
TouchDispatcher::~TouchDispatcher() = default;

void TouchDispatcher::putTouch(TouchPhase phase, Vec2 point) {
    auto& pendingInput = state->pendingInput;
    // Merges moves, because a mouse reports several in a frame.
    auto last = pendingInput.empty() ? nullptr : std::get_if<TouchInput>(&pendingInput.back());
    if (last && phase == TouchPhase::Moved && last->phase == phase)
        last->point = point;
    else
        pendingInput.push_back(TouchInput{phase, point});
}

void TouchDispatcher::putKey(Key releasedKey) { state->pendingInput.push_back(releasedKey); }
void TouchDispatcher::putText(std::string typed) {
    state->pendingInput.push_back(TextInput{std::move(typed), true});
}
void TouchDispatcher::putComposing(std::string text) {
    state->pendingInput.push_back(TextInput{std::move(text), false});
}

void TouchDispatcher::ignoreQuickTaps() { state->tapFilter.ignoreQuickTaps(); }
void TouchDispatcher::ignoreQuickTapsOnPage() { state->tapFilter.ignoreQuickTapsOnPage(); }
void TouchDispatcher::ignoreQuickTapsThatCost() { state->tapFilter.ignoreQuickTapsThatCost(); }
bool TouchDispatcher::acceptsTouchAt(Vec2 point) const {
    return state->tapFilter.accepts(point, state->clock);
}

bool TouchDispatcher::isFingerResting() const {
    constexpr double restSeconds = 1;
    return state->isDown && state->clock - state->heldSince > restSeconds;
}

void TouchDispatcher::keepFingerActive() { state->heldSince = state->clock; }

void TouchDispatcher::handle(double seconds) {
    state->clock += seconds;
    state->tapFilter.beginFrame(state->clock);
    state->focusedField();
    for (const Input& input : std::exchange(state->pendingInput, {}))
        std::visit([this](const auto& it) { state->handle(it); }, input);
}

Node* TouchDispatcher::targetAt(Vec2 point) {
    if (!Director::get().visibleArea().contains(point)) return nullptr;
    for (const NodePtr& node : frontToBack()) {
        for (const TouchListenerPtr& listener : node->listeners)
            if (listener->swallow && listener->wantsTouchAt(point)) return node.get();
        if (const NodePtr receiver = receiverAt(node, point)) return receiver.get();
    }
    return nullptr;
}

void TouchDispatcher::forget(const Node& tree) {
    std::erase_if(state->claims, [&](const Claim& claim) {
        const Node* node = claim.node.get();
        while (node && node != &tree) node = node->parent();
        return node != nullptr;
    });
}

void TouchDispatcher::setFocus(const NodePtr& field) {
    const NodePtr previous = state->focus.lock();
    if (previous == field) return;
    state->focus = field;
    if (auto target = dynamic_cast<TouchTarget*>(previous.get())) target->closeKeyboard();
}

void TouchDispatcher::dropFocus(const Node& field) {
    if (state->focus.lock().get() == &field) state->focus.reset();
}

NodePtr TouchDispatcher::focus() const { return state->focus.lock(); }

void TouchDispatcher::addKeyListener(Node& node, std::function<void(Key)> released) {
    if (released) state->keys.push_back({node.self(), std::move(released)});
}

// --- listeners

TouchListenerPtr addTouchListener(Node& node, TouchListener listener) {
    if (!listener.began && !listener.moved && !listener.ended && !listener.cancelled) return nullptr;
    return node.listeners.emplace_back(std::make_shared<TouchListener>(std::move(listener)));
}

void removeTouchListener(Node& node, const TouchListenerPtr& listener) {
    std::erase(node.listeners, TouchListenerPtr(listener));
}

void addKeyListener(Node& node, std::function<void(Key)> released) {
    Director::get().touches().addKeyListener(node, std::move(released));
}
