/*
 * Mixes sounds, evaluates curves over time and builds the wave tables that oscillators read.
 * Wave::of adds up sines into one table per octave and keeps each finished wave until the program
 * ends, so pointers from tableFor() stay valid for waves obtained there. Curves are checked when
 * they are made, which lets at() rely on at least one point and ascending times.
 */
#include "Wave.h"
#include <algorithm>
#include <functional>
#include <map>
#include <mutex>
#include <numbers>

void Samples::add(const Samples& other, double gain) {
    const auto share = static_cast<float>(gain);
    // Whatever extends beyond the end of this sound is dropped; it never grows.
    const std::size_t count = std::min(size(), other.size());
    for (std::size_t i = 0; i < count; i++) {
        left[i] += other.left[i] * share;
        right[i] += other.right[i] * share;
    }
}

Curve::Curve(const Json& json) {
    try {
        if (json.is_number())
            points = {{0, json.get<double>()}};
        else
            points = json.get<std::vector<std::array<double, 2>>>();
    } catch (const Json::exception&) {
        // An empty list makes the check below fail, so wrong types and wrong order end in the same
        // message.
        points.clear();
    }
    if (points.empty() || !std::is_sorted(points.begin(), points.end(),
                                          [](const auto& a, const auto& b) { return a[0] < b[0]; }))
        throw std::runtime_error("it should be a number or [[seconds, value], ...] in order of time");
}

double Curve::at(double seconds) const {
    if (seconds <= points.front()[0]) return points.front()[1];
    for (std::size_t i = 1; i < points.size(); i++) {
        const auto &from = points[i - 1], &to = points[i];
        // Skipping on equality lets two points share a time, which makes a jump, and rules out a
        // division by 0 below.
        if (seconds >= to[0]) continue;
        const double share = (seconds - from[0]) / (to[0] - from[0]);
        // Exponential steps suit frequencies: halfway from 100 to 400 is 200, one octave from
        // each.
        return from[1] > 0 && to[1] > 0 ? from[1] * std::pow(to[1] / from[1], share)
                                        : from[1] + (to[1] - from[1]) * share;
    }
    return points.back()[1];
}

// Returns the strength of the nth harmonic, or NaN for an unknown name, which Wave::of tests with
// n = 1.
static double harmonic(const std::string& name, int n) {
    const bool odd = n % 2;
    if (name == "sine") return n == 1;
    if (name == "saw") return 1.0 / n;
    if (name == "square") return odd ? 1.0 / n : 0;
    if (name == "triangle") return odd ? (n % 4 == 1 ? 1.0 : -1.0) / (n * n) : 0;
    if (name == "pulse") return std::sin(n * std::numbers::pi * 0.2) / n;
    return std::nan("");
}

std::shared_ptr<const Wave> Wave::of(const Json& json) {
    static std::map<std::string, std::shared_ptr<const Wave>> made;
    static std::mutex lock;
    // Stays locked while a wave is built, so threads asking for the same wave share one result.
    std::lock_guard guard(lock);
    // If building fails, the entry stays null, and the next call tries again.
    auto& known = made[json.dump()];
    if (known) return known;
    std::function<double(int)> strength;
    if (json.is_array() && !json.empty() && json.front().is_number())
        strength = [&json](int n) {
            return static_cast<std::size_t>(n) <= json.size() ? json[n - 1].get<double>() : 0;
        };
    else if (json.is_string() && !std::isnan(harmonic(json.get<std::string>(), 1)))
        strength = [name = json.get<std::string>()](int n) { return harmonic(name, n); };
    else
        throw std::runtime_error("there is no wave " + json.dump());
    auto wave = std::make_shared<Wave>();
    double peak = 0;
    for (int octave = Octaves - 1; octave >= 0; octave--) {
        auto& table = wave->tables[octave];
        // The extra last value repeats the first, so interpolation can read first + 1 without
        // wrapping.
        table.resize(Size + 1);
        // Keeps harmonics below 0.45 * Rate even for the highest note of the octave. Octave 4
        // reaches 480 Hz and gets 19845 / 480 = 41 harmonics.
        const int highest = std::min(static_cast<int>(0.45 * Rate / (30 << octave)), 512);
        for (int n = 1; n <= std::max(highest, 1); n++) {
            const double share = strength(n);
            if (share == 0) continue;
            // The remainder is taken in whole numbers, so the last value equals the first exactly.
            for (std::size_t i = 0; i <= Size; i++)
                table[i] += static_cast<float>(
                    share * std::sin(2 * std::numbers::pi *
                                     static_cast<double>(i * static_cast<std::size_t>(n) % Size) / Size));
        }
    }
    // One common factor for all tables keeps the loudness steady when a note moves to another
    // octave's table.
    for (float value : wave->tables[2]) peak = std::max<double>(peak, std::abs(value));
    for (auto& table : wave->tables)
        for (float& value : table) value /= static_cast<float>(peak);
    return known = wave;
}

const float* Wave::tableFor(double hertz) const {
    // Rounds up, so that the table never has too many harmonics: 440 Hz gives 3.87 and thus octave
    // 4.
    const int octave = hertz <= 30 ? 0 : static_cast<int>(std::ceil(std::log2(hertz / 30)));
    return tables[std::min(octave, Octaves - 1)].data();
}
