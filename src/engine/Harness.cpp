#include "engine/Harness.h"
#include "core/MessageClient.h"
#include "core/Random.h"
#include "engine/Audio.h"
#include "engine/Http.h"
#include <algorithm>
#include <cmath>

Harness::Harness() {
    Director::get().reset({
        .monotonic = [this] { return std::llround(elapsed * 1e6); },
        .wall = [this] { return static_cast<std::int64_t>(std::floor(wallStart + elapsed + 1e-6)); },
        .processor = [this] { return processorStart + elapsed; },
    });
    Director::get().runScene(std::make_shared<Scene>());
    Audio_StopMusic();
    seedRandom(1);
}

Harness::~Harness() { Director::get().reset(); }

void Harness::step(double seconds) {
    constexpr int longestWait = 100; // milliseconds of real time
    MessageClients_WaitUntilIdle(longestWait);
    Http_WaitUntilIdle(longestWait);
    elapsed += seconds;
    Director::get().step(seconds);
}

void Harness::run(double seconds) {
    const long frames = std::max(1L, std::lround(std::ceil(seconds / Frame - 1e-6)));
    for (long i = 0; i < frames; ++i) step(seconds / static_cast<double>(frames));
}

void Harness::touch(TouchPhase phase, Vec2 point) {
    Director::get().touches().putTouch(phase, point);
    step();
}

void Harness::tap(Vec2 point) {
    touch(TouchPhase::Began, point);
    touch(TouchPhase::Ended, point);
}

static Vec2 middleOf(const Node& node) { return node.toWorld().apply(node.box().middle()); }

void Harness::waitUntilTappable(Vec2 point) {
    while (!Director::get().touches().acceptsTouchAt(point)) step();
}

bool Harness::tap(Node& node) {
    waitUntilTappable(middleOf(node));
    if (targetAt(middleOf(node)) != &node) return false;
    tap(middleOf(node));
    return true;
}

bool Harness::tap(std::string_view name) {
    const auto find = [&] {
        Node* found = nullptr;
        scene().visit([&](Node& node) {
            if (node.name == name && targetAt(middleOf(node)) == &node) found = &node;
        });
        return found;
    };
    if (const Node* found = find()) waitUntilTappable(middleOf(*found));
    Node* const found = find();
    return found && tap(*found);
}

void Harness::drag(Vec2 from, Vec2 to, double seconds) {
    touch(TouchPhase::Began, from);
    const long frames = std::max(1L, std::lround(seconds / Frame));
    for (long i = 1; i <= frames; ++i)
        touch(TouchPhase::Moved, from + (to - from) * (static_cast<double>(i) / static_cast<double>(frames)));
    touch(TouchPhase::Ended, to);
}

void Harness::key(Key key) {
    Director::get().touches().putKey(key);
    step();
}

void Harness::type(std::string text) {
    Director::get().touches().putText(std::move(text));
    step();
}
