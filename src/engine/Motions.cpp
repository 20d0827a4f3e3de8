/*
 * Advances the animations of one phase for nodes that are running and not paused. An entry that
 * ends or is dropped is only emptied by drop(); advance() erases the empty ones after its loop, so
 * that positions stay valid while an animation adds or drops others. The node's animationCount
 * follows the entries, which spares nodes without animations a search.
 */
#include "engine/Motions.h"
#include "core/Callback.h"
#include "engine/Director.h"

void Motions::add(AnimationPhase phase, Node& node, std::shared_ptr<Animated> animation, int tag) {
    if (!animation) return;
    ++node.animationCount;
    lists[static_cast<std::size_t>(phase)].push_back({std::move(animation), &node, tag, frame});
}

void Motions::advance(AnimationPhase phase, double seconds) {
    auto& list = lists[static_cast<std::size_t>(phase)];
    const std::size_t count = list.size(); // animations added from here on wait for the next frame
    for (std::size_t i = 0; i < count; ++i) {
        const Entry& entry = list[i];
        if (!entry.animation || entry.startFrame == frame || !entry.node->running() || entry.node->paused())
            continue;
        // The copies keep both alive if the animation drops itself or removes its node. `entry`
        // must not be used after the call, since an added animation can move the list's memory.
        const std::shared_ptr<Animated> animation = entry.animation;
        const NodePtr node = entry.node->self();
        bool goesOn = false;
        guarded([&] { goesOn = animation->advance(*node, seconds); });
        if (!goesOn && list[i].animation) drop(list[i], false);
    }
    std::erase_if(list, [](const Entry& entry) { return !entry.animation; });
}

void Motions::drop(Entry& entry, bool callsDropped) {
    const std::shared_ptr<Animated> animation = std::move(entry.animation);
    // Emptied before dropped() is called, so that a nested drop does not find the entry again.
    entry.animation = nullptr;
    Node& node = *entry.node;
    --node.animationCount;
    Director::get().keepUntilFrameEnd(animation);
    if (callsDropped) animation->dropped(node);
}

void Motions::forget(Node& node) {
    for (auto& list : lists)
        for (std::size_t i = 0; node.animationCount > 0 && i < list.size(); ++i)
            if (list[i].node == &node && list[i].animation) drop(list[i], false);
}

int Motions::count() const {
    std::size_t total = 0;
    for (const auto& list : lists)
        total += static_cast<std::size_t>(std::count_if(
            list.begin(), list.end(), [](const Entry& entry) { return entry.animation != nullptr; }));
    return static_cast<int>(total);
}

void Motions::clear() {
    for (auto& list : lists)
        for (std::size_t i = 0; i < list.size(); ++i)
            if (list[i].animation) drop(list[i], false);
}
