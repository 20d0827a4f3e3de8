#include "engine/Timeline.h"

void Track::apply(Node& node, double frame) const {
    const KeyPlace at = placeAmong(frames, frame);
    const PropertyValue& from = frames[at.from].value;
    if (at.from == at.to || !movesSmoothly(property->kind))
        property->set(node, from);
    else
        property->set(node, between(from, frames[at.to].value, at.share));
}

const Sequence* Timeline::find(std::string_view wanted) const {
    for (const Sequence& sequence : sequences)
        if (sequence.name == wanted) return &sequence;
    return nullptr;
}

void Playhead::start(const std::vector<TimelineEvent>& all, int from, int to, bool looping) {
    events = &all;
    first = from;
    last = std::max(from, to);
    loops = looping;
    going = true;
    toFirst();
}

void Playhead::toFirst() {
    roundEnded = false;
    place = first;
    const auto from = std::lower_bound(events->begin(), events->end(), first,
                                       [](const TimelineEvent& event, int at) { return event.frame < at; });
    next = static_cast<std::size_t>(from - events->begin());
}
