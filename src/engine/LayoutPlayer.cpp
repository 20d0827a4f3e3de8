#include "engine/LayoutPlayer.h"
#include "core/Callback.h"
#include "core/Log.h"
#include "engine/Timeline.h"
#include <algorithm>

struct LayoutPlayer::State : Animated, std::enable_shared_from_this<State> {
    State(std::shared_ptr<const Timeline> timeline, const NodePtr& tree)
        : stage(std::move(timeline), tree), root(tree) {}
    TimelineStage stage;
    std::weak_ptr<Node> root;
    Playhead head;
    double speed = 1;
    bool paused = false;
    // Changes when the animation is stopped or replaced. So advance() notices if a callback has done that.
    int playbackId = 0;
    std::function<void(const std::string&)> onEvent;
    std::function<void()> onLastFrame;
    std::vector<const Track*> changingTracks; // the tracks whose values change within the range played

    // The states of all LayoutPlayers that are playing, on any tree.
    static std::vector<std::weak_ptr<State>>& activePlayers() {
        static std::vector<std::weak_ptr<State>> all;
        return all;
    }
    bool isAnimating(const NodePtr& node, const Property* property) const {
        return std::ranges::any_of(changingTracks, [&](const Track* track) {
            return track->property == property && stage.target(*track) == node;
        });
    }
    void begin(int first, int last) {
        changingTracks.clear();
        for (const Track& track : stage.timeline->tracks)
            if (track.changesIn(first, last)) changingTracks.push_back(&track);
        std::vector<std::shared_ptr<State>> onSameTree;
        std::erase_if(activePlayers(), [&](const std::weak_ptr<State>& weak) {
            const auto other = weak.lock();
            if (!other || other.get() == this || !other->head.playing()) return true;
            if (other->root.lock() == root.lock()) onSameTree.push_back(other);
            return false;
        });
        activePlayers().push_back(weak_from_this());
        for (const Track& track : stage.timeline->tracks) {
            const NodePtr node = stage.target(track);
            const bool isTaken = std::ranges::any_of(
                onSameTree, [&](const auto& other) { return other->isAnimating(node, track.property); });
            if (!isTaken || std::ranges::find(changingTracks, &track) != changingTracks.end())
                stage.show(first, track);
        }
    }
    void show(double frame) const {
        for (const Track* track : changingTracks) stage.show(frame, *track);
    }

    void end() {
        if (const NodePtr tree = root.lock()) tree->dropAnimated(shared_from_this());
    }

    void dropped(Node&) override {
        ++playbackId;
        head.stop();
    }

    bool advance(Node& tree, double seconds) override {
        if (paused) return true;
        const int current = playbackId;
        auto goesOn = [&] { return playbackId == current && !paused && tree.running() && !tree.paused(); };
        head.advance(
            seconds * stage.timeline->fps * speed,
            [&](const TimelineEvent& event) {
                show(event.frame);
                guardedCopy(onEvent, event.name);
                return goesOn();
            },
            [&] {
                show(head.at());
                guardedCopy(onLastFrame);
                return goesOn();
            });
        if (playbackId == current) show(head.at());
        return head.playing();
    }
};

LayoutPlayer::LayoutPlayer(std::shared_ptr<const Timeline> timeline, const NodePtr& root)
    : state(std::make_shared<State>(std::move(timeline), root)) {}

const std::shared_ptr<const Timeline>& LayoutPlayer::timeline() const { return state->stage.timeline; }

void LayoutPlayer::play(int from, int to, bool loop) {
    state->end();
    const int last = lastFrame();
    state->head.start(state->stage.timeline->events, std::clamp(from, 0, last), std::min(to, last), loop);
    state->paused = false;
    state->begin(std::clamp(from, 0, last), std::min(to, last));
    if (const NodePtr tree = state->root.lock()) tree->animate(AnimationPhase::Layouts, state);
}

void LayoutPlayer::play(int from, bool loop) { play(from, lastFrame(), loop); }

bool LayoutPlayer::play(std::string_view name, bool loop) {
    const Sequence* sequence = state->stage.timeline->find(name);
    if (sequence)
        play(sequence->first, sequence->last, loop);
    else
        Log_Once(LogLevel_Error, "a layout has no sequence called " + std::string(name));
    return sequence != nullptr;
}

void LayoutPlayer::showFrame(int frame) {
    play(frame, frame);
    state->end();
}

void LayoutPlayer::pause() { state->paused = true; }
void LayoutPlayer::resume() { state->paused = false; }
void LayoutPlayer::stop() { state->end(); }
void LayoutPlayer::setSpeed(double factor) { state->speed = std::max(factor, 0.0); }
bool LayoutPlayer::playing() const { return state->head.playing() && !state->paused; }
int LayoutPlayer::frame() const { return static_cast<int>(state->head.at() + 1e-3); }
int LayoutPlayer::lastFrame() const { return state->stage.timeline->last; }
void LayoutPlayer::onEvent(std::function<void(const std::string&)> function) {
    state->onEvent = std::move(function);
}
void LayoutPlayer::onLastFrame(std::function<void()> function) { state->onLastFrame = std::move(function); }
