// Runs frames like the main loop, but without the graphics driver, and counts what they draw.
#pragma once
#include "engine/Director.h"
#include "engine/Harness.h"
#include "engine/Painter.h"
#include "engine/Views.h"
#include <algorithm>
#include <benchmark/benchmark.h>
#include <functional>

// Scrolls a list to its end and back again and again, two seconds each way.
inline void keepScrolling(ScrollView& list) {
    list.onFrame([&list, toEnd = false, elapsed = 2.0](double seconds) mutable {
        if ((elapsed += seconds) < 2) return;
        elapsed = 0;
        list.scrollToPercent((toEnd = !toEnd) ? 100 : 0, 2);
    });
}

inline void runFrames(
    benchmark::State& state, Harness& game, const std::function<void()>& input = [] {}) {
    const auto painter = makeCountingPainter();
    DrawStatistics drawn;
    int mostDrawCalls = 0;
    for (auto _ : state) {
        input();
        Director::get().step(Harness::Frame);
        beginFrame(*painter, {});
        Director::get().draw(*painter);
        drawn = endFrame(*painter);
        mostDrawCalls = std::max(mostDrawCalls, drawn.drawCalls);
    }
    state.counters["nodes"] = game.counts().runningNodes;
    state.counters["moving"] = game.counts().animated;
    state.counters["draw calls"] = mostDrawCalls;
    state.counters["quads"] = drawn.quads;
    state.counters["textures"] = drawn.textures;
}
