// Basics for sounds: samples, curves over time, and band-limited waves.
#pragma once
#include "Fields.h"
#include <array>
#include <cmath>
#include <cstdint>
#include <memory>
#include <vector>

constexpr int Rate = 44100;

inline double fromDecibels(double decibels) { return std::pow(10, decibels / 20); }
inline double hertzOf(double pitch) { return 440 * std::exp2((pitch - 69) / 12); } // pitch 60 is the middle C

struct Samples {
    std::vector<float> left, right;
    Samples() = default;
    explicit Samples(std::size_t count) : left(count), right(count) {}
    std::size_t size() const { return left.size(); }
    void add(const Samples& other, double gain);
};

// Random numbers that are the same on every machine and in every build.
class Noise {
  public:
    explicit Noise(std::uint32_t seed) : state(seed * 2654435761u + 1) {}
    float next() { // -1 to 1
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return static_cast<float>(static_cast<std::int32_t>(state)) * 4.656612873e-10f;
    }

  private:
    std::uint32_t state;
};

// A value that changes over time. In JSON it is a constant number, or [[seconds, value], ...]. Between two
// positive values it is interpolated exponentially, otherwise linearly.
class Curve {
  public:
    Curve(double value = 0) : points{{0, value}} {}
    explicit Curve(const Json& json);
    double at(double seconds) const;

  private:
    std::vector<std::array<double, 2>> points;
};

// One period of a wave, in a version for each octave. The versions lack harmonics above half the sample rate.
class Wave {
  public:
    // `json`: "sine", "triangle", "saw", "square", "pulse", or a list with the strengths of the harmonics.
    static std::shared_ptr<const Wave> of(const Json& json);
    const float* tableFor(double hertz) const;
    static float at(const float* table, double phase) { // the value at `phase` (in periods, not negative)
        const double place = phase * Size;
        const auto i = static_cast<std::size_t>(place);
        const float share = static_cast<float>(place - static_cast<double>(i));
        const std::size_t first = i & (Size - 1);
        return table[first] + (table[first + 1] - table[first]) * share;
    }

  private:
    static constexpr std::size_t Size = 2048;
    static constexpr int Octaves = 10; // the first one is for notes up to 30 Hz
    std::array<std::vector<float>, Octaves> tables;
};
