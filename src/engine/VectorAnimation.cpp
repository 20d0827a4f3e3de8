#include "engine/VectorAnimation.h"
#include "core/Callback.h"
#include "core/Files.h"
#include "core/Log.h"
#include "engine/LayoutPlan.h"

struct VectorAsset {
    LayoutDataPtr layout;
    std::vector<Sequence> sequences; // at least one
};

VectorAssetPtr loadVectorAsset(std::string_view path) {
    const std::string file = vectorFile(path);
    if (file.empty()) Log_Once(LogLevel_Error, "there is no vector animation " + std::string(path));
    const LayoutDataPtr layout = file.empty() ? nullptr : layoutData(file);
    if (!layout) return nullptr;
    auto asset = std::make_shared<VectorAsset>(VectorAsset{layout, layout->timeline->sequences});
    if (asset->sequences.empty()) asset->sequences.push_back({"", 0, layout->timeline->last});
    return asset;
}

// Plays the animation's sequences, which are named ranges of frames. The node keeps this state when it is
// removed from its parent: Node::cleanUp() drops only animations of AnimationPhase::Actions and
// AnimationPhase::Layouts.
struct VectorAnimation::State : Animated {
    VectorAssetPtr asset;
    std::optional<TimelineStage> stage;
    Playhead head;
    std::size_t sequence = 0;
    double fps = 24;
    bool repeats = false, paused = false;
    int startCount = 0;

    void begin(std::size_t index, bool loop) {
        sequence = index;
        const Sequence& range = asset->sequences[index];
        head.start(asset->layout->timeline->events, range.first, range.last, loop);
    }

    bool advance(Node& node, double seconds) override {
        if (paused) return true;
        auto& self = static_cast<VectorAnimation&>(node);
        const int start = startCount;
        double framesLeft = seconds * fps;
        while (head.playing()) {
            bool ended = false;
            auto continues = [&] {
                return startCount == start && !paused && node.running() && !node.paused();
            };
            framesLeft = head.advance(
                framesLeft, [](const TimelineEvent&) { return true; },
                [&] {
                    ended = true;
                    stage->show(head.at());
                    guardedCopy(self.onSequence, self, asset->sequences[sequence].name);
                    return continues();
                });
            if (startCount != start) return true;
            if (!ended || head.playing()) break;
            const bool wasLast = sequence + 1 == asset->sequences.size();
            if (wasLast && !repeats) {
                guardedCopy(self.onFinished);
                return false;
            }
            begin(wasLast ? 0 : sequence + 1, false);
            // An animation without frames takes no time, so this loop would never end: plays it once in each
            // call.
            if (!continues() || (wasLast && (framesLeft <= 0 || self.frameCount() == 0))) break;
        }
        stage->show(head.at());
        return head.playing();
    }
};

VectorAnimation::VectorAnimation() : state(std::make_shared<State>()) {}

std::shared_ptr<VectorAnimation> VectorAnimation::create(VectorAssetPtr asset) {
    auto animation = std::make_shared<VectorAnimation>();
    animation->setAsset(std::move(asset));
    return animation;
}

// Replaces the shown animation. The node takes the size of the new one.
void VectorAnimation::setAsset(VectorAssetPtr asset) {
    stop();
    removeAllChildren();
    state->asset = std::move(asset);
    state->stage.reset();
    if (!state->asset) return;
    const LayoutData& layout = *state->asset->layout;
    const NodePtr root = layout.root.build();
    setSize(root->size());
    root->setPosition(root->anchor() * Vec2{root->size().width, root->size().height});
    add(root);
    state->stage.emplace(layout.timeline, root);
    state->stage->show(state->asset->sequences[0].first);
}

void VectorAnimation::start(bool loop) {
    if (!state->asset) return;
    ++state->startCount;
    state->repeats = loop;
    state->paused = false;
    state->begin(0, false);
    state->stage->show(state->head.at());
    animate(AnimationPhase::Figures, state);
}

bool VectorAnimation::play(std::string_view wanted, bool loop) {
    const std::size_t count = state->asset ? state->asset->sequences.size() : 0;
    for (std::size_t i = 0; i < count; ++i) {
        if (state->asset->sequences[i].name != wanted) continue;
        start(false);
        state->begin(i, loop);
        state->stage->show(state->head.at());
        return true;
    }
    Log_Once(LogLevel_Error, "a vector animation has no sequence " + std::string(wanted));
    return false;
}

void VectorAnimation::stop() {
    ++state->startCount;
    state->head.stop();
    dropAnimated(state);
}

void VectorAnimation::pause() { state->paused = true; }
void VectorAnimation::resume() { state->paused = false; }
bool VectorAnimation::playing() const { return state->head.playing() && !state->paused; }
void VectorAnimation::setFps(double framesPerSecond) { state->fps = std::clamp(framesPerSecond, 1.0, 120.0); }

int VectorAnimation::frameCount() const {
    int total = 0;
    if (state->asset)
        for (const Sequence& sequence : state->asset->sequences) total += sequence.last - sequence.first;
    return total;
}

// If this animation is looping, the copy loops, too, from the start. Otherwise the copy doesn't play.
NodePtr VectorAnimation::cloneSelf() const {
    auto copy = create(state->asset);
    copy->setFps(state->fps);
    if (playing() && state->head.looping())
        copy->play(state->asset->sequences[state->sequence].name, true);
    else if (playing() && state->repeats)
        copy->start(true);
    copyPropertiesTo(*copy);
    return copy;
}

// --- animations from numbered pictures

namespace {
struct FrameByFrame : Animated {
    std::vector<PicturePtr> pictures;
    Playhead head;
    double secondsPerFrame = 0;
    std::function<void()> finished;

    bool advance(Node& node, double seconds) override {
        auto& sprite = static_cast<Sprite&>(node);
        head.advance(
            secondsPerFrame > 0 ? seconds / secondsPerFrame : 1, [](const TimelineEvent&) { return true; },
            [] { return true; });
        if (!pictures.empty())
            sprite.setPicture(pictures[static_cast<std::size_t>(head.at() + 1e-6) % pictures.size()]);
        if (head.playing()) return true;
        sprite.remove();
        guardedCopy(finished);
        return false;
    }
};
} // namespace

std::shared_ptr<Sprite> frameAnimation(std::string_view sheet, std::string_view name, double secondsPerFrame,
                                       bool loop, std::function<void()> finished) {
    static const std::vector<TimelineEvent> noEvents;
    Pictures_LoadSheet(sheet);
    const std::string folder = Files_PlainName(sheet);
    auto frames = std::make_shared<FrameByFrame>();
    for (int number = 1;; ++number) {
        const std::string digits = std::to_string(number);
        const std::string frame =
            std::string(name) + std::string(4 - std::min<std::size_t>(digits.size(), 4), '0') + digits;
        const std::string path = folder.substr(0, folder.rfind('/') + 1) + frame;
        const bool isFile = Pictures_Exists(path);
        if (!isFile && !Pictures_Exists(frame, ResType::Sheet)) break;
        frames->pictures.push_back(isFile ? Pictures_Get(path) : Pictures_Get(frame, ResType::Sheet));
    }
    frames->secondsPerFrame = secondsPerFrame;
    frames->finished = std::move(finished);
    frames->head.start(noEvents, 0, static_cast<int>(frames->pictures.size()), loop);
    auto sprite = Sprite::create();
    if (!frames->pictures.empty()) sprite->setPicture(frames->pictures[0]);
    sprite->animate(AnimationPhase::Figures, frames);
    return sprite;
}
