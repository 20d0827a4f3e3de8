#include "engine/Touch.h"
#include "core/Callback.h"
#include "engine/Director.h"
#include "engine/DrawOrder.h"
#include "engine/Widgets.h"
#include <algorithm>
#include <cmath>
#include <optional>
#include <utility>
#include <variant>

namespace {
constexpr double dragDistance = 10;

bool covers(const Node& node, Vec2 point) {
    const Affine toWorld = node.toWorld();
    const bool flat = toWorld.a * toWorld.d == toWorld.b * toWorld.c;
    return !flat && node.box().contains(toWorld.inverse().apply(point));
}

bool coversUnclipped(const Node& node, Vec2 point) {
    for (const Node* above = node.parent(); above; above = above->parent())
        if (above->clips() && !covers(*above, point)) return false;
    return covers(node, point);
}

struct Collecting {
    std::vector<NodePtr> nodes;
    bool enter(Node& node, const Affine&, double) {
        nodes.push_back(node.self());
        return true;
    }
    void leave(Node&) {}
    void raise(Node&) {}
    void lower(Node&) {}
};

std::vector<NodePtr> frontToBack() {
    Collecting all;
    if (ScenePtr scene = Director::get().runningScene()) DrawOrder(all).visit(*scene);
    std::reverse(all.nodes.begin(), all.nodes.end());
    return std::move(all.nodes);
}

struct TouchInput {
    TouchPhase phase;
    Vec2 point;
};
struct TextInput {
    std::string text;
    bool committed;
};
using Input = std::variant<TouchInput, Key, TextInput>;

// What it shows, with all that hangs in it.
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

// A list that is made anew has the same rows in the same places. Both hang equally deep in what looks alike.
bool replaces(const Node& now, const Node& gone) {
    const Node *top = &gone, *other = &now;
    while (top->parent() && other->parent()) {
        top = top->parent();
        other = other->parent();
    }
    return !top->parent() && now.name == gone.name && contentOf(*other) == contentOf(*top);
}

// Who claimed the touch: a listener of a node, or the node itself.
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
    std::vector<Input> waiting;
    std::vector<Claim> claims;
    Touch touch{};
    Vec2 aside{}; // from the finger to what it means
    bool down = false, dragged = false;
    double clock = 0;              // seconds
    std::optional<double> renewed; // then something else came to stand here, and nobody has touched it yet
    bool isNew = false;            // since this frame began: it has no picture yet
    bool early = false;            // this frame's touches were made before it had one
    bool glances = false;          // then everybody looks at it first
    double seen = 0;               // from then on a tap may mean it
    Vec2 finger{};                 // was lifted last
    double pressed = 0, lifted = 0;
    Vec2 lies{};      // the one that is down, but for its trembling
    double since = 0; // when it came there
    std::weak_ptr<Node> focus;
    std::vector<KeyListener> keys;

    bool hears(Vec2 point) const;
    void handle(const TouchInput& input);
    void handle(Key key);
    void handle(const TextInput& input);
    void begin();
    static Vec2 meant(Vec2 point);
    bool ask(const NodePtr& node);
    void findReplaced();
    bool moved() const { // and not only trembled
        const Vec2 way = touch.now - touch.start;
        return std::max(std::abs(way.x), std::abs(way.y)) >= dragDistance;
    }
    void letViewTake();
    bool tell(const Claim& claim, TouchPhase phase);
    TouchTarget* openField();
};

// Who takes a touch on this node: the node itself, a gliding view around it, or nobody.
static NodePtr takerAt(const NodePtr& node, Vec2 point) {
    auto target = dynamic_cast<const TouchTarget*>(node.get());
    if (!target || !target->takesTouch() || !coversUnclipped(*node, point)) return nullptr;
    for (Node* above = node->parent(); above; above = above->parent())
        if (auto view = dynamic_cast<const TouchTarget*>(above); view && view->catchesTouch())
            return above->self();
    return node;
}

// A thumb is wider than many buttons. On bare ground the nearest thing within its reach is meant; what lies behind a
// board, a row or anything else that takes touches is out of reach.
Vec2 TouchDispatcher::State::meant(Vec2 point) {
    constexpr double reach = 12, board = 0.35; // of the screen: larger ones are ground, though they act
    double nearest = reach;
    Vec2 found = point;
    for (const NodePtr& node : frontToBack()) {
        if (!node->running() || !node->visibleInTree()) continue;
        for (const TouchListenerPtr& listener : node->listeners)
            if (listener->swallow && listener->asksAt(point)) return found;
        const auto target = dynamic_cast<const TouchTarget*>(node.get());
        if (!target || !target->takesTouch()) continue;
        const bool ground = node->size().width * node->size().height > board * DesignWidth * DesignHeight;
        if (coversUnclipped(*node, point)) return target->acts() && !ground ? point : found;
        if (!target->acts() || ground) continue;
        const Affine toWorld = node->toWorld();
        if (toWorld.a * toWorld.d == toWorld.b * toWorld.c) continue;
        constexpr double inside = 0.5;
        const Vec2 place = toWorld.inverse().apply(point);
        const Size size = node->size();
        const Vec2 edge = toWorld.apply({std::clamp(place.x, std::min(inside, size.width / 2),
                                                    size.width - std::min(inside, size.width / 2)),
                                         std::clamp(place.y, std::min(inside, size.height / 2),
                                                    size.height - std::min(inside, size.height / 2))});
        const double away = std::hypot(edge.x - point.x, edge.y - point.y);
        if (away >= nearest || !coversUnclipped(*node, edge)) continue;
        nearest = away;
        found = edge;
    }
    return found;
}

bool TouchDispatcher::State::hears(Vec2 point) const {
    constexpr double place = 40, pause = 0.35, longest = 1; // who goes on and on means what he sees
    if (isNew || early) return false;
    const bool tapsOn = clock - lifted < pause || clock < seen;
    return !tapsOn || !renewed || clock - *renewed > longest ||
           std::hypot(point.x - finger.x, point.y - finger.y) >= place;
}

void TouchDispatcher::State::handle(const TouchInput& input) {
    if (input.phase == TouchPhase::Began) {
        if (down) return; // one finger at a time
        down = true;
        dragged = false;
        lies = input.point;
        since = pressed = clock;
        if (!hears(input.point)) return;
        renewed.reset();
        aside = meant(input.point) - input.point;
        touch = {input.point + aside, input.point + aside, input.point + aside};
        begin();
        return;
    }
    if (!down) return;
    constexpr double trembles = 16;
    if (std::max(std::abs(input.point.x - lies.x), std::abs(input.point.y - lies.y)) > trembles)
        lies = input.point, since = clock;
    finger = input.point;
    lifted = clock;
    const bool stays = input.phase == TouchPhase::Cancelled; // one that was taken away
    touch.previous = std::exchange(touch.now, stays ? touch.now : input.point + aside);
    if (input.phase != TouchPhase::Cancelled) findReplaced();
    if (input.phase == TouchPhase::Moved && !dragged) letViewTake();
    const std::vector<Claim> told = input.phase == TouchPhase::Moved ? claims : std::exchange(claims, {});
    down = input.phase == TouchPhase::Moved;
    for (const Claim& claim : told)
        if (!tell(claim, input.phase))
            std::erase_if(claims, [&](const Claim& gone) {
                return gone.node == claim.node && gone.listener == claim.listener;
            });
}

// From front to back, until somebody who claims it swallows it.
void TouchDispatcher::State::begin() {
    if (NodePtr field = focus.lock(); field && !covers(*field, touch.now))
        if (TouchTarget* open = openField()) guarded([&] { open->closeKeyboard(); });
    for (const NodePtr& node : frontToBack())
        if (node->running() && node->visibleInTree() && ask(node)) return;
}

bool TouchDispatcher::State::ask(const NodePtr& node) {
    const auto listeners = node->listeners;
    for (const TouchListenerPtr& listener : listeners) {
        if (!listener->asksAt(touch.now)) continue;
        const auto began = listener->began;
        bool claimed = false;
        guarded([&] { claimed = began(touch); });
        if (claimed) claims.push_back({node, listener});
        if (claimed && listener->swallow) return true;
    }
    const NodePtr taker = takerAt(node, touch.now);
    if (!taker) return false;
    claims.push_back({taker, nullptr});
    guarded([&] { dynamic_cast<TouchTarget&>(*taker).touched(TouchPhase::Began, touch); });
    return true;
}

// The finger was on a row when a message drew its list anew: the same row there gets the rest of the touch.
void TouchDispatcher::State::findReplaced() {
    for (std::size_t i = 0; i < claims.size(); ++i) {
        const Claim gone = claims[i];
        if (gone.listener || gone.node->running()) continue;
        NodePtr now;
        for (const NodePtr& node : frontToBack())
            if (!now && node->running() && node->visibleInTree()) now = takerAt(node, touch.start);
        if (!now || !replaces(*now, *gone.node)) continue;
        claims[i] = {now, nullptr};
        tell(gone, TouchPhase::Cancelled);
        guarded([&] { dynamic_cast<TouchTarget&>(*now).touched(TouchPhase::Began, touch); });
    }
}

// A drag goes to the innermost view around the finger's widget that can move that way.
void TouchDispatcher::State::letViewTake() {
    if (!moved()) return;
    const Vec2 way = touch.now - touch.start;
    for (Claim& claim : claims) {
        if (claim.listener) continue;
        for (Node* node = claim.node.get(); node; node = node->parent()) {
            auto view = dynamic_cast<TouchTarget*>(node);
            if (!view || !view->takesTouch() || !view->takesDrag(way)) continue;
            dragged = true;
            if (node == claim.node.get()) return;
            const Claim before = std::exchange(claim, {node->self(), nullptr});
            tell(before, TouchPhase::Cancelled);
            guarded([&] { view->touched(TouchPhase::Began, touch); });
            return;
        }
    }
}

// Answers whether it is still to hear of the touch: who left the scene, was hidden or switched off is told
// that it was cancelled, and nothing more.
bool TouchDispatcher::State::tell(const Claim& claim, TouchPhase phase) {
    Node& node = *claim.node;
    const auto& installed = node.listeners;
    auto target = claim.listener ? nullptr : dynamic_cast<TouchTarget*>(&node);
    const bool hears = node.running() && node.visibleInTree() &&
                       (target ? target->takesTouch()
                               : claim.listener->enabled && std::find(installed.begin(), installed.end(),
                                                                      claim.listener) != installed.end());
    if (!hears) phase = TouchPhase::Cancelled;
    if (target) {
        // A finger that rests means what it has hit, also in a box that was still growing.
        if (phase == TouchPhase::Ended && moved() && !covers(node, touch.now)) phase = TouchPhase::Cancelled;
        guarded([&] { target->touched(phase, touch); });
    } else {
        const TouchListener& listener = *claim.listener;
        const auto function = phase == TouchPhase::Moved   ? listener.moved
                              : phase == TouchPhase::Ended ? listener.ended
                                                           : listener.cancelled;
        guarded(function, touch);
    }
    return hears;
}

// The field with the focus; one that was hidden or taken out meanwhile is closed.
TouchTarget* TouchDispatcher::State::openField() {
    const NodePtr field = focus.lock();
    auto target = dynamic_cast<TouchTarget*>(field.get());
    if (!target || (field->running() && field->visibleInTree())) return target;
    focus.reset();
    guarded([&] { target->closeKeyboard(); });
    return nullptr;
}

void TouchDispatcher::State::handle(Key key) {
    if (TouchTarget* field = openField()) return static_cast<void>(guarded([&] { field->key(key); }));
    std::erase_if(keys, [](const KeyListener& listener) { return listener.node.expired(); });
    const auto listeners = keys;
    for (const KeyListener& listener : listeners) {
        const NodePtr node = listener.node.lock();
        if (!node) continue;
        if (Director::get().holds(*node)) guarded(listener.released, key);
    }
}

void TouchDispatcher::State::handle(const TextInput& input) {
    TouchTarget* field = openField();
    if (!field) return;
    guarded([&] { input.committed ? field->typed(input.text) : field->composing(input.text); });
}

// --- the dispatcher

TouchDispatcher::TouchDispatcher() : state(std::make_unique<State>()) {}
TouchDispatcher::~TouchDispatcher() = default;

void TouchDispatcher::put(TouchPhase phase, Vec2 point) {
    auto& waiting = state->waiting;
    // A mouse reports more moves than there are frames.
    auto last = waiting.empty() ? nullptr : std::get_if<TouchInput>(&waiting.back());
    if (last && phase == TouchPhase::Moved && last->phase == phase)
        last->point = point;
    else
        waiting.push_back(TouchInput{phase, point});
}

void TouchDispatcher::putKey(Key releasedKey) { state->waiting.push_back(releasedKey); }
void TouchDispatcher::putText(std::string typed) {
    state->waiting.push_back(TextInput{std::move(typed), true});
}
void TouchDispatcher::putComposing(std::string text) {
    state->waiting.push_back(TextInput{std::move(text), false});
}

void TouchDispatcher::settlePage() {
    state->isNew = true;
    state->renewed = state->clock;
}

void TouchDispatcher::settle() {
    settlePage();
    state->glances = true;
}

void TouchDispatcher::settleWhatCosts() {
    constexpr double pause = 0.53; // from one tap to the next, however long the finger was down
    settle();
    state->seen = std::max(state->seen, state->pressed + pause);
}

bool TouchDispatcher::hears(Vec2 point) const { return state->hears(point); }

bool TouchDispatcher::rests() const {
    constexpr double still = 1;
    return state->down && state->clock - state->since > still;
}

void TouchDispatcher::fingerWorks() { state->since = state->clock; }

void TouchDispatcher::handle(double seconds) {
    state->clock += seconds;
    // The frame that built the screen may have been long, and what came meanwhile is told now.
    state->early = std::exchange(state->isNew, false);
    if (state->early) { // its first picture, perhaps long after the tap: an answer was awaited
        constexpr double aGlance = 0.2;
        state->renewed = state->clock;
        if (std::exchange(state->glances, false)) state->seen = std::max(state->seen, state->clock + aGlance);
    }
    state->openField();
    for (const Input& input : std::exchange(state->waiting, {}))
        std::visit([this](const auto& it) { state->handle(it); }, input);
}

Node* TouchDispatcher::targetAt(Vec2 point) {
    if (!Director::get().visibleArea().contains(point)) return nullptr;
    for (const NodePtr& node : frontToBack()) {
        for (const TouchListenerPtr& listener : node->listeners)
            if (listener->swallow && listener->asksAt(point)) return node.get();
        if (const NodePtr taker = takerAt(node, point)) return taker.get();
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
    const NodePtr before = state->focus.lock();
    if (before == field) return;
    state->focus = field;
    if (auto target = dynamic_cast<TouchTarget*>(before.get())) target->closeKeyboard();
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
