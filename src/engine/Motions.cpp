#include "engine/Motions.h"
#include "core/Callback.h"
#include "engine/Director.h"

void Motions::add(AnimationPhase phase, Node& node, std::shared_ptr<Animated> it, int tag) {
    if (!it) return;
    ++node.moving;
    lists[static_cast<std::size_t>(phase)].push_back({std::move(it), &node, tag, frame});
}

void Motions::advance(AnimationPhase phase, double seconds) {
    auto& list = lists[static_cast<std::size_t>(phase)];
    const std::size_t count = list.size(); // animations added from here on wait for the next frame
    for (std::size_t i = 0; i < count; ++i) {
        const Entry& entry = list[i];
        if (!entry.it || entry.startedIn == frame || !entry.node->running() || entry.node->paused()) continue;
        const std::shared_ptr<Animated> it = entry.it;
        const NodePtr node = entry.node->self();
        bool goesOn = false;
        guarded([&] { goesOn = it->advance(*node, seconds); });
        if (!goesOn && list[i].it) drop(list[i], false);
    }
    std::erase_if(list, [](const Entry& entry) { return !entry.it; });
}

void Motions::drop(Entry& entry, bool tell) {
    const std::shared_ptr<Animated> animation = std::move(entry.it);
    entry.it = nullptr;
    Node& node = *entry.node;
    --node.moving;
    Director::get().keepUntilFrameEnd(animation);
    if (tell) animation->dropped(node);
}

void Motions::forget(Node& node) {
    for (auto& list : lists)
        for (std::size_t i = 0; node.moving > 0 && i < list.size(); ++i)
            if (list[i].node == &node && list[i].it) drop(list[i], false);
}

int Motions::count() const {
    std::size_t total = 0;
    for (const auto& list : lists)
        total += static_cast<std::size_t>(
            std::count_if(list.begin(), list.end(), [](const Entry& entry) { return entry.it != nullptr; }));
    return static_cast<int>(total);
}

void Motions::clear() {
    for (auto& list : lists)
        for (std::size_t i = 0; i < list.size(); ++i)
            if (list[i].it) drop(list[i], false);
}
