// One frame after another, as the main loop does them, without the driver's time.
#pragma once
#include "engine/Director.h"
#include "engine/Harness.h"
#include "engine/Painter.h"
#include "engine/Views.h"
#include <benchmark/benchmark.h>

// To its end and back, two seconds each.
inline void keepScrolling(ScrollView& list) {
    list.onFrame([&list, forth = false, passed = 2.0](double seconds) mutable {
        if ((passed += seconds) < 2) return;
        passed = 0;
        list.scrollToPercent((forth = !forth) ? 100 : 0, 2);
    });
}

inline void runFrames(benchmark::State& state, Harness& game) {
    const auto painter = makeCountingPainter();
    DrawStatistics drawn;
    for (auto _ : state) {
        Director::get().step(Harness::Frame);
        beginFrame(*painter, {});
        Director::get().draw(*painter);
        drawn = endFrame(*painter);
    }
    state.counters["nodes"] = game.counts().runningNodes;
    state.counters["moving"] = game.counts().animated;
    state.counters["draw calls"] = drawn.drawCalls;
    state.counters["quads"] = drawn.quads;
    state.counters["textures"] = drawn.textures;
}
