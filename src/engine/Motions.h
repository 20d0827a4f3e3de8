// All animations of all nodes: one list for each AnimationPhase, in the order in which they were started. The
// Director advances them once a frame, except those whose node is paused or not in the running scene.
#pragma once
#include "engine/Node.h"
#include <array>
#include <cstdint>
#include <vector>

class Motions {
  public:
    void beginFrame() { ++frame; }
    void add(AnimationPhase phase, Node& node, std::shared_ptr<Animated> animation, int tag = 0);
    void advance(AnimationPhase phase, double seconds);
    int count() const;
    void clear(); // removes all animations without calling their dropped()

    struct Entry {
        std::shared_ptr<Animated> animation; // null after the animation has ended or was dropped
        Node* node;
        int tag;
        std::uint64_t startFrame; // number of the frame in which it was added
    };
    // Drops the node's animations for which chosen(entry) is true, and calls their dropped(), unless
    // `callsDropped` is false. May be called from inside advance().
    template <class Test>
    void drop(AnimationPhase phase, Node& node, Test chosen, bool callsDropped = true) {
        auto& list = lists[static_cast<std::size_t>(phase)];
        for (std::size_t i = 0; node.animationCount > 0 && i < list.size(); ++i)
            if (list[i].node == &node && list[i].animation && chosen(list[i])) drop(list[i], callsDropped);
    }
    void dropAll(AnimationPhase phase, Node& node) {
        drop(phase, node, [](const Entry&) { return true; });
    }
    void forget(Node& node); // for ~Node(): removes its animations without calling their dropped()
    template <class Test>
    int count(AnimationPhase phase, const Node& node, Test chosen) const {
        int found = 0;
        if (node.animationCount > 0)
            for (const Entry& entry : lists[static_cast<std::size_t>(phase)])
                found += entry.node == &node && entry.animation && chosen(entry);
        return found;
    }

  private:
    static void drop(Entry& entry, bool callsDropped);
    std::array<std::vector<Entry>, 5> lists;
    std::uint64_t frame = 0;
};
