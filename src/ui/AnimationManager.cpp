#include "ui/AnimationManager.h"
#include "core/Callback.h"
#include "engine/Director.h"
#include "engine/Layout.h"
#include "engine/LayoutPlayer.h"
#include "engine/Timeline.h"
#include "engine/Tween.h"
#include <algorithm>
#include <utility>

AnimationManagerState AnimationManager;

namespace {
struct CallWhenDetached : Animated {
    std::function<bool()> isRunning;
    std::function<void()> end;

    bool advance(Node&, double) override { return isRunning(); }
    void dropped(Node& node) override {
        if (!node.parent() || Director::get().isInScene(node) || !isRunning()) return;
        // Calls `end` in the next frame: right now the screens are being switched, and `end` may show or hide
        // screens itself.
        Director::get().scheduler().scheduleOnce(0, [node = std::weak_ptr(node.self()), end = end] {
            if (const NodePtr living = node.lock()) end();
        });
    }
};

enum ActionTag : int { openingTag = 0x0E0001, closingTag, slidingTag };

// Calls `ended` when the layout's animation reaches its "end" event. Without that event the animation ends on
// its last frame, or never if it loops.
void onEnd(LayoutPlayer& player, bool loops, std::function<void()> ended) {
    const auto isEnd = [](const std::string& name) { return name == "end"; };
    const auto& events = player.timeline()->events;
    if (std::any_of(events.begin(), events.end(),
                    [&](const TimelineEvent& event) { return isEnd(event.name); }))
        player.onEvent([=](const std::string& name) {
            if (isEnd(name)) ended();
        });
    else if (!loops)
        player.onLastFrame(std::move(ended));
}

// The latest call planned by callInNextFrame(); expired after the call. While the engine is paused, boxes
// open and close without an animation, so only this call tells closeWindowAnimation() that the box isn't done
// yet.
std::weak_ptr<Animated> pendingCall;

// Calls the function in the next frame, even while the engine is paused. Timers stand still then, so this
// uses an animation in AnimationPhase::RealTime, which a pause doesn't stop.
void callInNextFrame(Node& node, std::function<void()> function) {
    struct Call : Animated {
        std::function<void()> function;
        bool advance(Node&, double) override {
            guarded(function);
            return false;
        }
    };
    const auto call = std::make_shared<Call>();
    call->function = std::move(function);
    AnimationManager.callWhenDetached(
        node, [&node, call] { return node.animates(*call); },
        [&node, call] {
            node.dropAnimated(call);
            guarded(call->function);
        });
    node.animate(AnimationPhase::RealTime, call);
    pendingCall = call;
}

void scaleWindow(Node& window, double from, double to, Ease ease, int tag, std::function<void()> done) {
    constexpr double openWindowTime = 0.2;
    if (Director::get().paused()) {
        window.setScale(to);
        if (done) callInNextFrame(window, std::move(done));
        return;
    }
    window.setScale(from);
    AnimationManager.runToItsEnd(window, act::ease(ease, act::scaleTo(openWindowTime, to)), std::move(done),
                                 tag);
}
constexpr double openWindowFromScale = 0.5, openWindowToScale = 1;

// Slides a panel, and puts it back in its place at the end, even if the action is stopped early.
struct Slide final : TimedAction {
    using TimedAction::TimedAction;
    Vec2 home, from, to;
    void progress(Node& panel, double share) override {
        panel.setPosition(share == 1 ? home : from + (to - from) * share);
    }
    void dropped(Node& panel) override {
        if (elapsed < duration()) panel.setPosition(home);
        TimedAction::dropped(panel);
    }
};

void slide(Node& panel, Vec2 from, Vec2 to, std::function<void()> done) {
    constexpr double showMoveTime = 0.2;
    const auto sliding = std::make_shared<Slide>(showMoveTime);
    sliding->home = panel.position();
    sliding->from = from;
    sliding->to = to;
    panel.setPosition(from);
    AnimationManager.runToItsEnd(panel, sliding, std::move(done), slidingTag);
}

// Where an entering panel starts and where a leaving one ends, for each showMoveType: the distance from the
// panel's place, in multiples of its size.
constexpr Vec2 entersFrom[] = {{0, 0}, {0, 1}, {0, -1}, {-1, 0}, {1, 0}},
               leavesTo[] = {{0, 0}, {0, -1}, {0, 1}, {1, 0}, {-1, 0}};

Vec2 offsetPosition(const Node& panel, Vec2 sizes) {
    return panel.position() + sizes * Vec2{panel.size().width, panel.size().height};
}
} // namespace

void AnimationManagerState::callWhenDetached(Node& node, std::function<bool()> isRunning,
                                             std::function<void()> end) {
    const auto watch = std::make_shared<CallWhenDetached>();
    watch->isRunning = std::move(isRunning);
    watch->end = std::move(end);
    node.animate(AnimationPhase::Actions, watch);
}

void AnimationManagerState::runToItsEnd(Node& node, const ActionPtr& action, std::function<void()> end,
                                        int tag) {
    const auto isPending = std::make_shared<bool>(end != nullptr);
    const auto ended = [isPending, end = std::move(end)] {
        if (std::exchange(*isPending, false)) guarded(end);
    };
    const ActionPtr actionWithEnd = act::sequence({action, act::call(ended)});
    if (*isPending)
        callWhenDetached(
            node, [&node, isPending, actionWithEnd] { return *isPending && node.animates(*actionWithEnd); },
            ended);
    node.run(actionWithEnd, tag);
}

NodePtr AnimationManagerState::playCSBAnimation(const EffectOptions& options) {
    const Layout effect = loadLayout(options.path + options.animationName);
    NodePtr node = effect ? effect.root : std::make_shared<Node>();
    node->setPosition(options.pos);
    node->setScale(options.scale);
    node->setRotation(options.rotation);
    if (options.src) options.src->add(node, options.zOrder);
    const bool repeats = options.loop && !options.isClean;
    const auto isPlaying = std::make_shared<bool>(true);
    const auto ended = [=, effectNode = node.get(), clean = options.isClean, done = options.onComplete] {
        *isPlaying = repeats;
        if (clean) effectNode->remove();
        guarded(done);
    };
    if (effect) {
        if (!repeats)
            callWhenDetached(
                *node, [isPlaying] { return *isPlaying; },
                [player = effect.player, ended] {
                    player->showFrame(player->lastFrame());
                    ended();
                });
        onEnd(*effect.player, options.loop, ended);
        effect.player->setSpeed(options.timeSpeed);
        effect.player->play(0, options.loop);
    } else {
        node->delay(0, ended);
    }
    return node;
}

void AnimationManagerState::loadNodeTexture(const std::string& name) {
    const std::string file = Dir::Effect + name;
    if (!loadTexture.contains(file)) loadTexture[file] = Pictures_LoadLayout(file);
}

void AnimationManagerState::ClearAllNodeTexture() {
    loadTexture.clear();
    Pictures_DropUnused();
}

void AnimationManagerState::openWindowAnimation(Node& window, std::function<void()> done) {
    window.stopActions(closingTag);
    scaleWindow(window, openWindowFromScale, openWindowToScale, Ease::BackOut, openingTag, std::move(done));
}

void AnimationManagerState::closeWindowAnimation(Node& window, std::function<void()> done) {
    const auto ending = pendingCall.lock();
    if (window.runsAction(closingTag) || (ending && window.animates(*ending))) return;
    window.stopActions(openingTag);
    scaleWindow(window, openWindowToScale, openWindowFromScale, Ease::BackIn, closingTag, std::move(done));
}

void AnimationManagerState::ShowEnterAnimation(Node& panel, showMoveType direction,
                                               std::function<void()> done) {
    panel.stopActions(slidingTag);
    slide(panel, offsetPosition(panel, entersFrom[direction]), panel.position(), std::move(done));
}

void AnimationManagerState::ShowOutAnimation(Node& panel, showMoveType direction,
                                             std::function<void()> done) {
    panel.stopActions(slidingTag);
    slide(panel, panel.position(), offsetPosition(panel, leavesTo[direction]), std::move(done));
}

void AnimationManagerState::ShowOutAndEnterAnimation(Node& panel, showMoveType direction,
                                                     std::function<void()> done) {
    static constexpr showMoveType oppositeMoves[] = {UPTODOWN, DOWNTOUP, UPTODOWN, RIGHTTOLEFT, LEFTTORIGHT};
    ShowOutAnimation(panel, direction, [this, &panel, direction, done] {
        ShowEnterAnimation(panel, oppositeMoves[direction], done);
    });
}
