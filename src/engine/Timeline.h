// Keyframe animations: tracks, each of which changes a property of a named node; events at certain frames;
// and sequences, which are named ranges of frames.
#pragma once
#include "engine/Action.h"
#include "engine/NodeTypes.h"
#include <string>
#include <vector>

struct KeyFrame {
    double frame;
    PropertyValue value;
    Ease ease = Ease::Linear; // of the transition from the previous keyframe to this one
    bool hold = false;        // no transition: the previous value stays until this frame
};

struct Track {
    std::size_t target; // index in Timeline::targets
    const Property* property;
    std::vector<KeyFrame> frames; // at least one; sorted by frame number
    void apply(Node& node, double frame) const;
    bool changesIn(double first, double last) const; // does the value change after `first`, until `last`?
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
    // The nodes that the tracks change: "a" is the node with the name a, "a/b" the node b below a.
    std::vector<std::string> targets;
    std::vector<Track> tracks;
    std::vector<TimelineEvent> events; // sorted by frame number
    std::vector<Sequence> sequences;   // in playing order

    const Sequence* find(std::string_view sequence) const;
};

// Applies a timeline's tracks to the nodes of one tree. Skips nodes that no longer exist.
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

// Says between which two keyframes a frame lies. If there is nothing to interpolate, `from` equals `to`.
struct KeyPlace {
    std::size_t from, to; // indexes of the last keyframe up to this frame, and of the next one
    double share;         // how far the value has changed from one to the other: 0 to 1, after easing
};
template <class Keys>
KeyPlace keyframesAround(const Keys& keys, double frame) {
    const auto next = std::upper_bound(keys.begin(), keys.end(), frame,
                                       [](double at, const auto& key) { return at < key.frame; });
    const auto to = static_cast<std::size_t>(next - keys.begin());
    if (to == 0) return {0, 0, 0};
    const std::size_t from = to - 1;
    if (to == keys.size() || keys[to].hold) return {from, from, 0};
    const double share = (frame - keys[from].frame) / (keys[to].frame - keys[from].frame);
    return {from, to, eased(keys[to].ease, share)};
}

// Plays a range of frames, once or in a loop; each pass through the range is a round. Reports the events of
// the frames that it passes, in their order, and the end of each round after the events of its last frame.
// The events of the first frame are reported in the first step. If a callback stops or pauses the animation,
// the playhead stays on that frame.
class Playhead {
  public:
    void start(const std::vector<TimelineEvent>& all, int from, int to, bool looping);
    void stop() { isPlaying = false; }
    bool playing() const { return isPlaying; }
    bool looping() const { return isLooping; }
    double at() const { return currentFrame; }

    // Advances by this number of frames. Calls event(e) for each event that it passes, and round() each time
    // it reaches the end of the range; both return whether to go on. Returns how many frames are left over if
    // the animation ends.
    template <class Event, class Round>
    double advance(double frames, const Event& event, const Round& round) {
        constexpr double rounding = 1e-6, // frames; smaller differences are rounding errors
            longest = 100'000; // frames; limits a step after the game has stalled, or if the clock is broken
        double framesLeft = std::min(frames, longest);
        while (isPlaying) {
            if (roundEnded) rewind();
            const bool reaches = currentFrame + framesLeft > last - rounding;
            const double until = reaches ? last : currentFrame + framesLeft;
            while (nextEvent < events->size() && (*events)[nextEvent].frame < until + rounding) {
                const TimelineEvent& crossed = (*events)[nextEvent++];
                framesLeft -= std::max(crossed.frame - currentFrame, 0.0);
                currentFrame = std::max<double>(crossed.frame, currentFrame);
                if (!event(crossed)) return 0;
            }
            framesLeft -= until - currentFrame;
            currentFrame = until;
            if (!reaches) return 0;
            roundEnded = true;
            isPlaying = isLooping;
            if (!round() || framesLeft < rounding || first == last) return std::max(framesLeft, 0.0);
        }
        return framesLeft;
    }

  private:
    void rewind();
    const std::vector<TimelineEvent>* events = nullptr;
    std::size_t nextEvent = 0; // index of the first event that wasn't reported yet
    double currentFrame = 0;
    int first = 0, last = 0;
    bool isLooping = false, roundEnded = false, isPlaying = false;
};
