#include "engine/Director.h"
#include "core/Callback.h"
#include "core/MessageClient.h"
#include "engine/DrawOrder.h"
#include "engine/Http.h"
#include "engine/Motions.h"
#include "engine/Painter.h"
#include "engine/Touch.h"
#include <utility>

struct Director::State {
    explicit State(Clocks clocks) : scheduler(std::move(clocks)) {}
    Scheduler scheduler;
    Motions motions;
    TouchDispatcher touches;
    std::vector<ScenePtr> scenes;
    std::vector<std::shared_ptr<void>> kept; // objects that keepUntilFrameEnd() keeps alive
    double frameInterval = 1.0 / 30;
    Size screenSize{DesignWidth, DesignHeight};
    bool ended = false;
};

Director::Director() : state(std::make_unique<State>(Clocks::system())) {
    TimerHandler.scheduler = &state->scheduler;
}

Director::~Director() = default;

Director& Director::get() {
    // Never destroyed, because nodes may use it until the program has ended.
    static Director& director = *new Director;
    return director;
}

void Director::reset(Clocks clocks) {
    // Stops the scene without calling any callback, because the objects that callbacks use may be gone.
    if (ScenePtr running = runningScene()) {
        std::vector<NodePtr> stopped;
        running->markStopped(stopped);
    }
    frameCallback = nullptr;
    state->motions.clear();
    state->scenes.clear();
    destroyKept();
    state = std::make_unique<State>(std::move(clocks));
    TimerHandler = {};
    TimerHandler.scheduler = &state->scheduler;
}

// --- scenes

ScenePtr Director::runningScene() const { return state->scenes.empty() ? nullptr : state->scenes.back(); }
const std::vector<ScenePtr>& Director::scenes() const { return state->scenes; }

bool Director::isInScene(const Node& node) const {
    const Node* top = &node;
    while (top->parent()) top = top->parent();
    return std::any_of(state->scenes.begin(), state->scenes.end(),
                       [top](const ScenePtr& scene) { return scene.get() == top; });
}

void Director::runScene(const ScenePtr& scene) {
    if (!scene || scene == runningScene()) return;
    if (state->scenes.empty()) return pushScene(scene);
    const ScenePtr old = std::exchange(state->scenes.back(), scene);
    leave(old);
    if (runningScene() == scene && !scene->running()) scene->start();
}

void Director::pushScene(const ScenePtr& given) {
    const ScenePtr scene = given, covered = runningScene();
    if (!scene || scene == covered) return;
    state->scenes.push_back(scene);
    if (covered) covered->stop();
    if (runningScene() == scene && !scene->running()) scene->start();
}

void Director::popScene() {
    if (state->scenes.empty()) return;
    const ScenePtr old = runningScene();
    state->scenes.pop_back();
    leave(old);
    if (ScenePtr next = runningScene(); next && !next->running()) next->start();
}

// Cleans up a scene that has left the stack for good, as Node::remove() does with a node.
void Director::leave(const ScenePtr& scene) {
    keepUntilFrameEnd(scene);
    scene->cleanUp();
    if (scene->running()) scene->stop();
}

// --- time

Scheduler& Director::scheduler() { return state->scheduler; }
void Director::setPaused(bool paused) { state->scheduler.setPaused(paused); }
bool Director::paused() const { return state->scheduler.paused(); }
void Director::setTimeScale(double scale) { state->scheduler.setTimeScale(scale); }
double Director::timeScale() const { return state->scheduler.timeScale(); }
void Director::setFrameInterval(double seconds) { state->frameInterval = seconds; }
double Director::frameInterval() const { return state->frameInterval; }

void Director::step(double seconds) {
    const ScenePtr scene = runningScene();
    const double elapsed = std::clamp(seconds, 0.0, scene ? scene->longestFrame : 0.25);
    state->motions.beginFrame();
    state->touches.handle(elapsed);
    const std::int64_t now = state->scheduler.clocks().monotonic();
    MessageClients_Report(now);
    Http_Report(now);
    guardedCopy(frameCallback);
    state->scheduler.step(elapsed);
    if (!paused()) {
        const double scaled = elapsed * timeScale();
        for (AnimationPhase phase : {AnimationPhase::Updates, AnimationPhase::Actions,
                                     AnimationPhase::Layouts, AnimationPhase::Figures})
            state->motions.advance(phase, scaled);
    }
    state->motions.advance(AnimationPhase::RealTime, elapsed);
    destroyKept();
}

void Director::end() { state->ended = true; }
bool Director::ended() const { return state->ended; }
Motions& Director::motions() { return state->motions; }
TouchDispatcher& Director::touches() { return state->touches; }

void Director::keepUntilFrameEnd(std::shared_ptr<void> object) { state->kept.push_back(std::move(object)); }

void Director::destroyKept() {
    // Repeats until `kept` stays empty: an object's destructor may remove nodes, which adds them to `kept`.
    while (!state->kept.empty()) {
        auto dying = std::exchange(state->kept, {});
        dying.clear();
        if (state->kept.empty()) state->kept.swap(dying); // reuses the allocated memory
        if (state->kept.empty()) return;
    }
}

// --- drawing

namespace {
struct Drawing {
    Painter& painter;

    bool enter(Node& node, const Affine& toScreen, double opacityAbove) {
        Painter::Look& look = painter.look; // set member by member: copying a whole Look takes longer
        look.toScreen = toScreen;
        look.opacity = opacityAbove;
        look.tint = node.color();
        look.ownOpacity = node.opacity() / 255.0;
        look.program = node.program();
        look.source = BlendFactor::One;
        look.destination = BlendFactor::OneMinusSourceAlpha;
        guarded([&] { node.draw(painter); });
        if (node.multipliesOpacity() && opacityAbove * node.opacity() <= 0) return false;
        if (!node.clips()) return true;
        painter.look.toScreen = toScreen;
        // Skips pages and rows that are scrolled out of view.
        if (!painter.isVisible(node.box())) return false;
        clip(node, toScreen);
        return true;
    }
    void leave(Node& node) {
        if (node.clips()) painter.popClip();
    }
    // A subtree with a global z is drawn after everything else, when the clips of the views around it are no
    // longer set. Sets them again; lower() removes them.
    void raise(Node& node) {
        for (Node* above = node.parent(); above; above = above->parent())
            if (above->clips()) clip(*above, above->toWorld());
    }
    void lower(Node& node) {
        for (Node* above = node.parent(); above; above = above->parent())
            if (above->clips()) painter.popClip();
    }
    void clip(Node& node, const Affine& toScreen) {
        painter.look.toScreen = toScreen;
        painter.pushClip(node.box(), node.fadeWidths());
    }
};
} // namespace

void Director::draw(Painter& painter) {
    const ScenePtr scene = runningScene();
    if (!scene) return;
    Drawing drawing{painter};
    DrawOrder(drawing).visit(*scene);
}

// --- the screen

void Director::setScreenSize(int pixelWidth, int pixelHeight) {
    state->screenSize = {std::max(pixelWidth, 1) * 1.0, std::max(pixelHeight, 1) * 1.0};
}

Size Director::screenPixels() const { return state->screenSize; }

double Director::pixelsPerUnit() const {
    return std::max(state->screenSize.width / DesignWidth, state->screenSize.height / DesignHeight);
}

Rect Director::visibleArea() const {
    const double width = state->screenSize.width / pixelsPerUnit(),
                 height = state->screenSize.height / pixelsPerUnit();
    return {(DesignWidth - width) / 2, (DesignHeight - height) / 2, width, height};
}

Vec2 Director::fromPixels(Vec2 pixels) const {
    const Rect area = visibleArea();
    return {area.x + pixels.x / pixelsPerUnit(), area.y + area.height - pixels.y / pixelsPerUnit()};
}

Director::Counts Director::counts() const {
    return {.nodes = NodeCounts.living,
            .runningNodes = NodeCounts.running,
            .animated = state->motions.count(),
            .timers = static_cast<int>(state->scheduler.count()),
            .connections = MessageClients_Count(),
            .textures = Pictures_TextureCount()};
}
