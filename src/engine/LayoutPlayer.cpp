#include "engine/LayoutPlayer.h"
#include "core/Callback.h"
#include "core/Log.h"
#include "engine/Timeline.h"

// The node that a track names in a tree: the root, or the first below it; "a/b" is b below a.
static NodePtr findTarget(const NodePtr& root, std::string_view path) {
    NodePtr at = root;
    for (bool first = true; at; first = false) {
        const std::size_t end = path.find('/');
        const std::string_view name = path.substr(0, end);
        if (!first || at->name != name) at = at->find(name);
        if (end == std::string_view::npos) return at;
        path.remove_prefix(end + 1);
    }
    return nullptr;
}

struct LayoutPlayer::State : Animated, std::enable_shared_from_this<State> {
    std::shared_ptr<const Timeline> timeline;
    std::weak_ptr<Node> root;
    std::vector<std::weak_ptr<Node>> targets;
    Playhead head;
    double speed = 1;
    bool paused = false;
    int run = 0; // counts what ends a run from outside
    std::function<void(const std::string&)> onEvent;
    std::function<void()> onLastFrame;

    void show(double frame) const {
        for (const Track& track : timeline->tracks)
            if (const NodePtr node = targets[track.target].lock()) track.apply(*node, frame);
    }

    void end() {
        if (const NodePtr tree = root.lock()) tree->dropAnimated(shared_from_this());
    }

    void dropped(Node&) override {
        ++run;
        head.stop();
    }

    bool advance(Node& tree, double seconds) override {
        if (paused) return true;
        const int current = run;
        auto goesOn = [&] { return run == current && !paused && tree.running() && !tree.paused(); };
        head.advance(
            seconds * timeline->fps * speed,
            [&](const TimelineEvent& event) {
                show(event.frame);
                const auto called = onEvent;
                guarded(called, event.name);
                return goesOn();
            },
            [&] {
                show(head.at());
                const auto called = onLastFrame;
                guarded(called);
                return goesOn();
            });
        if (run == current) show(head.at());
        return head.playing();
    }
};

LayoutPlayer::LayoutPlayer(std::shared_ptr<const Timeline> timeline, const NodePtr& root)
    : state(std::make_shared<State>()) {
    state->timeline = std::move(timeline);
    state->root = root;
    for (const std::string& path : state->timeline->targets) state->targets.push_back(findTarget(root, path));
}

const std::shared_ptr<const Timeline>& LayoutPlayer::timeline() const { return state->timeline; }

void LayoutPlayer::play(int from, int to, bool loop) {
    state->end();
    const int last = lastFrame();
    state->head.start(state->timeline->events, std::clamp(from, 0, last), std::min(to, last), loop);
    state->paused = false;
    state->show(state->head.at());
    if (const NodePtr tree = state->root.lock()) tree->animate(AnimationPhase::Players, state);
}

void LayoutPlayer::play(int from, bool loop) { play(from, lastFrame(), loop); }

bool LayoutPlayer::play(std::string_view name, bool loop) {
    const Sequence* sequence = state->timeline->find(name);
    if (sequence)
        play(sequence->first, sequence->last, loop);
    else
        Log_Once(LogLevel_Error, "a layout has no sequence called " + std::string(name));
    return sequence != nullptr;
}

void LayoutPlayer::hold(int frame) {
    play(frame, frame);
    state->end();
}

void LayoutPlayer::pause() { state->paused = true; }
void LayoutPlayer::resume() { state->paused = false; }
void LayoutPlayer::stop() { state->end(); }
void LayoutPlayer::setSpeed(double factor) { state->speed = std::max(factor, 0.0); }
bool LayoutPlayer::playing() const { return state->head.playing() && !state->paused; }
int LayoutPlayer::frame() const { return static_cast<int>(state->head.at() + 1e-3); }
int LayoutPlayer::lastFrame() const { return state->timeline->last; }
void LayoutPlayer::onEvent(std::function<void(const std::string&)> function) {
    state->onEvent = std::move(function);
}
void LayoutPlayer::onLastFrame(std::function<void()> function) { state->onLastFrame = std::move(function); }
