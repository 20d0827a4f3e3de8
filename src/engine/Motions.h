// Everything that moves with a node, by phase and in the order in which it was started. What belongs to a
// node that doesn't run, or is paused, waits in its place.
#pragma once
#include "engine/Node.h"
#include <array>
#include <cstdint>
#include <vector>

class Motions {
  public:
    void beginFrame() { ++frame; }
    void add(AnimationPhase phase, Node& node, std::shared_ptr<Animated> it, int tag = 0);
    void advance(AnimationPhase phase, double seconds);
    int count() const;
    void clear(); // calls nothing

    struct Entry {
        std::shared_ptr<Animated> it; // null once it ended or was dropped
        Node* node;
        int tag;
        std::uint64_t startedIn; // the frame
    };
    // Drops what of a node's motions the test chooses; safe from inside any of them.
    template <class Test>
    void drop(AnimationPhase phase, Node& node, Test chosen, bool tell = true) {
        auto& list = lists[static_cast<std::size_t>(phase)];
        for (std::size_t i = 0; node.moving > 0 && i < list.size(); ++i)
            if (list[i].node == &node && list[i].it && chosen(list[i])) drop(list[i], tell);
    }
    void dropAll(AnimationPhase phase, Node& node) {
        drop(phase, node, [](const Entry&) { return true; });
    }
    void forget(Node& node); // it is being destroyed
    template <class Test>
    int count(AnimationPhase phase, const Node& node, Test chosen) const {
        int found = 0;
        if (node.moving > 0)
            for (const Entry& entry : lists[static_cast<std::size_t>(phase)])
                found += entry.node == &node && entry.it && chosen(entry);
        return found;
    }

  private:
    static void drop(Entry& entry, bool tell);
    std::array<std::vector<Entry>, 5> lists;
    std::uint64_t frame = 0;
};
