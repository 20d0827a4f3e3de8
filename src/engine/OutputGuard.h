// The last step before the loudspeaker: many loud sounds at once don't distort, and sound that is cut off or goes on
// in the middle does not click.
#pragma once
#include <algorithm>
#include <array>
#include <atomic>
#include <cmath>
#include <cstddef>

class OutputGuard {
  public:
    void cut() { wasCut = true; } // from any thread, when something stopped, paused or went on

    void pass(float* samples, std::size_t frames) { // left and right in turn, any size
        if (frames && wasCut.exchange(false))
            for (std::size_t side = 0; side < 2; side++) step[side] = last[side] - samples[side];
        for (std::size_t i = 0; i < frames; i++, samples += 2) {
            for (std::size_t side = 0; side < 2; side++) {
                samples[side] += step[side];
                step[side] *= 0.995f; // gone after some 20 ms
                last[side] = samples[side];
            }
            peak = std::max({std::abs(samples[0]), std::abs(samples[1]), peak * 0.9999f});
            const float gain = std::min(1.0f, Loudest / peak);
            samples[0] *= gain;
            samples[1] *= gain;
        }
    }

  private:
    static constexpr float Loudest = 0.97f;
    std::atomic<bool> wasCut = false;
    std::array<float, 2> last{}, step{};
    float peak = Loudest;
};
