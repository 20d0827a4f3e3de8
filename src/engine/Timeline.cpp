#include "engine/Timeline.h"

void Track::apply(Node& node, double frame) const {
    const KeyPlace at = keyframesAround(frames, frame);
    const PropertyValue& from = frames[at.from].value;
    if (at.from == at.to || !movesSmoothly(property->kind))
        property->set(node, from);
    else
        property->set(node, interpolate(from, frames[at.to].value, at.share));
}

bool Track::changesIn(double first, double last) const {
    for (std::size_t i = 1; i < frames.size(); ++i) {
        const KeyFrame &from = frames[i - 1], &to = frames[i];
        if (from.value == to.value) continue;
        const bool jumps = to.hold || !movesSmoothly(property->kind);
        if (to.frame > first && (jumps ? to.frame : from.frame) < last + (jumps ? 1e-6 : 0)) return true;
    }
    return false;
}

const Sequence* Timeline::find(std::string_view wanted) const {
    for (const Sequence& sequence : sequences)
        if (sequence.name == wanted) return &sequence;
    return nullptr;
}

// Finds the node that a track changes: the root or, if that has another name, the first node of this name
// below it. "a/b" is the node b below a.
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

TimelineStage::TimelineStage(std::shared_ptr<const Timeline> of, const NodePtr& root)
    : timeline(std::move(of)) {
    for (const std::string& path : timeline->targets) targets.push_back(findTarget(root, path));
}

void TimelineStage::show(double frame) const {
    for (const Track& track : timeline->tracks) show(frame, track);
}

void TimelineStage::show(double frame, const Track& track) const {
    if (const NodePtr node = target(track)) track.apply(*node, frame);
}

void Playhead::start(const std::vector<TimelineEvent>& all, int from, int to, bool looping) {
    events = &all;
    first = from;
    last = std::max(from, to);
    isLooping = looping;
    isPlaying = true;
    rewind();
}

void Playhead::rewind() {
    roundEnded = false;
    currentFrame = first;
    const auto from = std::lower_bound(events->begin(), events->end(), first,
                                       [](const TimelineEvent& event, int at) { return event.frame < at; });
    nextEvent = static_cast<std::size_t>(from - events->begin());
}
