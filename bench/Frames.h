// One frame after another, as the main loop does them, without the driver's time.
#pragma once
#include "engine/Director.h"
#include "engine/Harness.h"
#include "engine/Painter.h"
#include "engine/Views.h"
#include <algorithm>
#include <benchmark/benchmark.h>
#include <functional>

// To its end and back, two seconds each.
inline void keepScrolling(ScrollView& list) {
    list.onFrame([&list, forth = false, passed = 2.0](double seconds) mutable {
        if ((passed += seconds) < 2) return;
        passed = 0;
        list.scrollToPercent((forth = !forth) ? 100 : 0, 2);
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
