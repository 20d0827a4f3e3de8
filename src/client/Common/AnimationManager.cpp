/*
 * Plays layout effects, scales windows in and out and slides panels, and calls back when they end.
 * Scaling and sliding run as tagged actions on the node itself, so that a later call can stop or
 * recognise an earlier one by its tag. In an engine pause such actions would stand still, so a
 * window then takes its final scale at once and its callback comes through a frame animation.
 */
#include "client/Common/AnimationManager.h"
#include "core/Callback.h"
#include "engine/Director.h"
#include "engine/Layout.h"
#include "engine/Picture.h"
#include "engine/Timeline.h"
#include "engine/Tween.h"

AnimationManagerState AnimationManager;

namespace {
// The tags count on from the first, so slidingTag is 0x0E0003. AnimeFunction.cpp rolls its numbers
// under 0x0E0004, so a further tag here needs another value.
enum ActionTag : int { openingTag = 0x0E0001, closingTag, slidingTag };

// A file without the event ends on its last frame, or never when it goes round.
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

// Scheduler time stands still in an engine pause, the frame's own time does not.
std::weak_ptr<Animated> endInPause; // of the box that was opened or closed last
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
    node.animate(AnimationPhase::Glides, call);
    endInPause = call;
}

void scaleWindow(Node& window, double from, double to, Ease ease, int tag, std::function<void()> done) {
    constexpr double openWindowTime = 0.2;
    if (Director::get().paused()) {
        // The callback still waits for a frame, so that in a pause, too, it does not run inside
        // the caller's own call.
        window.setScale(to);
        if (done) callInNextFrame(window, std::move(done));
        return;
    }
    window.setScale(from);
    window.run(act::sequence({act::ease(ease, act::scaleTo(openWindowTime, to)), act::call(std::move(done))}),
               tag);
}
constexpr double openWindowFromScale = 0.5, openWindowToScale = 1;

// Whatever ends it, the panel stands in its own place again.
struct Slide final : TimedAction {
    using TimedAction::TimedAction;
    Vec2 home, from, to;
    std::function<void()> done;
    void progress(Node& panel, double share) override {
        // The last step goes home, whatever the target was. For an entrance the two are the same
        // place, but after an exit the panel is back where it stood, so done must hide or remove
        // it if it is to stay away.
        panel.setPosition(share == 1 ? home : from + (to - from) * share);
        if (share == 1) guarded(done);
    }
    void dropped(Node& panel) override {
        // A slide that has run its full time leaves the position alone, because its done may
        // already have started the next slide and moved the panel.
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
    sliding->done = std::move(done);
    panel.setPosition(from);
    panel.run(sliding, slidingTag);
}

// Where it comes from and goes to, in its own sizes, by showMoveType.
constexpr Vec2 entersFrom[] = {{0, 0}, {0, 1}, {0, -1}, {-1, 0}, {1, 0}},
               leavesTo[] = {{0, 0}, {0, -1}, {0, 1}, {-1, 0}, {1, 0}};

// Counts in the panel's own width and height: for a panel of 300 x 200 at (100, 50), sizes {0, -1}
// give (100, -150).
Vec2 away(const Node& panel, Vec2 sizes) {
    return panel.position() + sizes * Vec2{panel.size().width, panel.size().height};
}
} // namespace

NodePtr AnimationManagerState::playCSBAnimation(const EffectOptions& options) {
    const Layout effect = loadLayout(options.path + options.animationName);
    // A layout that cannot be loaded still gives a node and still reports its end, through the
    // delay of 0 below, so that nobody waits for onComplete in vain.
    NodePtr node = effect ? effect.root : std::make_shared<Node>();
    node->setPosition(options.pos);
    node->setScale(options.scale);
    node->setRotation(options.rotation);
    if (options.src) options.src->add(node, options.zOrder);
    const auto ended = [it = node.get(), clean = options.isClean, done = options.onComplete] {
        if (clean) it->remove();
        guarded(done);
    };
    if (effect) {
        onEnd(*effect.player, options.loop, ended);
        effect.player->setSpeed(options.timeSpeed);
        effect.player->play(0, options.loop);
    } else {
        node->delay(0, ended);
    }
    return node;
}

void AnimationManagerState::loadNodeTexture(const std::string& name) {
    if (loadTexture.insert(Dir::Effect + name).second) Pictures_LoadLayout(Dir::Effect + name);
}

void AnimationManagerState::ClearAllNodeTexture() {
    for (const std::string& file : loadTexture) Pictures_DropLayout(file);
    loadTexture.clear();
}

void AnimationManagerState::openWindowAnimation(Node& window, std::function<void()> done) {
    window.stopActions(closingTag);
    scaleWindow(window, openWindowFromScale, openWindowToScale, Ease::BackOut, openingTag, std::move(done));
}

void AnimationManagerState::closeWindowAnimation(Node& window, std::function<void()> done) {
    const auto ending = endInPause.lock();
    // A second close does nothing, and its done is not called. In a pause there is no tagged
    // action to find, so the pending frame call is looked for instead.
    if (window.runsAction(closingTag) || (ending && window.animates(*ending))) return;
    window.stopActions(openingTag);
    scaleWindow(window, openWindowToScale, openWindowFromScale, Ease::BackIn, closingTag, std::move(done));
}

void AnimationManagerState::ShowEnterAnimation(Node& panel, showMoveType way, std::function<void()> done) {
    // Must come before the position is read: it sends a panel stopped halfway back home, and
    // slide() takes the current position as the new home.
    panel.stopActions(slidingTag);
    slide(panel, away(panel, entersFrom[way]), panel.position(), std::move(done));
}

void AnimationManagerState::ShowOutAnimation(Node& panel, showMoveType way, std::function<void()> done) {
    panel.stopActions(slidingTag);
    slide(panel, panel.position(), away(panel, leavesTo[way]), std::move(done));
}

void AnimationManagerState::ShowOutAndEnterAnimation(Node& panel, showMoveType way,
                                                     std::function<void()> done) {
    static constexpr showMoveType back[] = {UPTODOWN, DOWNTOUP, UPTODOWN, RIGHTTOLEFT, LEFTTORIGHT};
    // The exit has put the panel back home before this callback runs, so the entrance starts from
    // the right place.
    ShowOutAnimation(panel, way, [this, &panel, way, done] { ShowEnterAnimation(panel, back[way], done); });
}
