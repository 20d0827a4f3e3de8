// The last step of the audio mix. Turns the volume down when many loud sounds would distort, and smooths the
// jump in the samples when a sound stops, pauses or resumes: it would be heard as a click.
#pragma once
#include <algorithm>
#include <array>
#include <atomic>
#include <cmath>
#include <cstddef>

class OutputGuard {
  public:
    // Announces a jump in the samples, which process() then smooths. Call it after stopping, pausing or
    // resuming a sound; thread-safe.
    void announceJump() { isJumpAnnounced = true; }

    // Limits the volume of these interleaved stereo samples and, after announceJump(), smooths the jump from
    // the last ones.
    void process(float* samples, std::size_t frames) {
        if (frames && isJumpAnnounced.exchange(false))
            for (std::size_t side = 0; side < 2; side++) jump[side] = lastSample[side] - samples[side];
        for (std::size_t i = 0; i < frames; i++, samples += 2) {
            for (std::size_t side = 0; side < 2; side++) {
                samples[side] += jump[side];
                jump[side] *= 0.995f; // faded out after some 20 ms
                lastSample[side] = samples[side];
            }
            peak = std::max({std::abs(samples[0]), std::abs(samples[1]), peak * 0.9999f});
            const float gain = std::min(1.0f, MaxLevel / peak);
            samples[0] *= gain;
            samples[1] *= gain;
        }
    }

  private:
    static constexpr float MaxLevel = 0.97f;
    std::atomic<bool> isJumpAnnounced = false;
    std::array<float, 2> lastSample{}, jump{};
    float peak = MaxLevel;
};
