// Keyed frames: how properties of named nodes change from frame to frame, what is called out at which frame,
// and named ranges.
#pragma once
#include "engine/Action.h"
#include "engine/NodeTypes.h"
#include <string>
#include <vector>

struct KeyFrame {
    double frame;
    PropertyValue value;
    Ease ease = Ease::Linear; // on the way to this frame
    bool hold = false;        // the value before it stays until this frame
};

struct Track {
    std::size_t target; // of the timeline's targets
    const Property* property;
    std::vector<KeyFrame> frames; // at least one, ascending
    void apply(Node& node, double frame) const;
    bool changesIn(double first, double last) const; // after the first frame
};

struct TimelineEvent {
    int frame;
    std::string name;
};

struct Sequence {
    std::string name;
    int first, last;
};

struct Timeline {
    double fps = 30;
    int last = 0;
    std::vector<std::string> targets; // "a" or "a/b", see findTarget
    std::vector<Track> tracks;
    std::vector<TimelineEvent> events; // ascending
    std::vector<Sequence> sequences;   // in playing order

    const Sequence* find(std::string_view sequence) const;
};

// A timeline's tracks on the nodes of one tree. What is gone from it is left out.
class TimelineStage {
  public:
    TimelineStage(std::shared_ptr<const Timeline> timeline, const NodePtr& root);
    void show(double frame) const;
    void show(double frame, const Track& track) const;
    NodePtr target(const Track& track) const { return targets[track.target].lock(); }
    const std::shared_ptr<const Timeline> timeline;

  private:
    std::vector<std::weak_ptr<Node>> targets;
};

// Where in a list of keyed frames a frame lies: the last key before it, the next one, and the eased share of
// the way between them.
struct KeyPlace {
    std::size_t from, to;
    double share;
};
template <class Keys>
KeyPlace placeAmong(const Keys& keys, double frame) {
    const auto next = std::upper_bound(keys.begin(), keys.end(), frame,
                                       [](double at, const auto& key) { return at < key.frame; });
    const auto to = static_cast<std::size_t>(next - keys.begin());
    if (to == 0) return {0, 0, 0};
    const std::size_t from = to - 1;
    if (to == keys.size() || keys[to].hold) return {from, from, 0};
    const double share = (frame - keys[from].frame) / (keys[to].frame - keys[from].frame);
    return {from, to, eased(keys[to].ease, share)};
}

// A range of frames being played. Events come one by one in frame order, those on the first frame with the
// first step, the end of a round after its events. What a handler stops or pauses stands on that very frame.
class Playhead {
  public:
    void start(const std::vector<TimelineEvent>& all, int from, int to, bool looping);
    void stop() { going = false; }
    bool playing() const { return going; }
    bool looping() const { return loops; }
    double at() const { return place; }

    // `event` and `round` get called with the head on their frame and answer whether to go on. Answers how many
    // frames are left over after the end of a round.
    template <class Event, class Round>
    double advance(double frames, const Event& event, const Round& round) {
        constexpr double rounding = 1e-6, longest = 100'000; // what a stalled or broken clock may ask for
        double left = std::min(frames, longest);
        while (going) {
            if (roundEnded) toFirst();
            const bool reaches = place + left > last - rounding;
            const double until = reaches ? last : place + left;
            while (next < events->size() && (*events)[next].frame < until + rounding) {
                const TimelineEvent& crossed = (*events)[next++];
                left -= std::max(crossed.frame - place, 0.0);
                place = std::max<double>(crossed.frame, place);
                if (!event(crossed)) return 0;
            }
            left -= until - place;
            place = until;
            if (!reaches) return 0;
            roundEnded = true;
            going = loops;
            if (!round() || left < rounding || first == last) return std::max(left, 0.0);
        }
        return left;
    }

  private:
    void toFirst();
    const std::vector<TimelineEvent>* events = nullptr;
    std::size_t next = 0; // of the events
    double place = 0;
    int first = 0, last = 0;
    bool loops = false, roundEnded = false, going = false;
};
