/*
 * Processes whole sounds in memory: reverb and echoes come back as new sounds of the same length,
 * while equalizing, rumble removal and limiting change the sound in place. The tonal changes and
 * the loudness measurement share one second-order filter, whose coefficients come from a small
 * function for each filter shape. No state outlives a call, so each effect starts from silence,
 * and a reverb or echo can only fade out if the input ends with enough silence.
 */
#include "Studio.h"
#include <algorithm>
#include <numbers>
#include <numeric>

namespace {
struct Biquad { // a second-order filter
    // These are already divided by a0, so run() needs no sixth coefficient.
    double b0, b1, b2, a1, a2;
    void run(std::vector<float>& samples) const {
        // The last two inputs and outputs start at zero in each call. A sound must therefore be
        // filtered in one piece, and each channel needs its own call.
        double x1 = 0, x2 = 0, y1 = 0, y2 = 0;
        for (float& sample : samples) {
            const double x = sample, y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
            x2 = x1, x1 = x, y2 = y1, y1 = y;
            sample = static_cast<float>(y);
        }
    }
    void run(Samples& sound) const {
        run(sound.left);
        run(sound.right);
    }
};

// The b values add up to 0, which removes a constant offset entirely. At `hertz` the gain equals
// q, so 0.7 means about -3 dB.
Biquad highPass(double hertz, double q) {
    const double w = 2 * std::numbers::pi * hertz / Rate, alpha = std::sin(w) / (2 * q), c = std::cos(w),
                 a0 = 1 + alpha;
    return {(1 + c) / 2 / a0, -(1 + c) / a0, (1 + c) / 2 / a0, -2 * c / a0, (1 - alpha) / a0};
}
Biquad bell(double hertz, double decibels, double q) {
    const double w = 2 * std::numbers::pi * hertz / Rate, alpha = std::sin(w) / (2 * q), c = std::cos(w);
    // The gain at `hertz` is a * a, hence the 40 instead of 20: for 6 dB, a is 1.41 and the gain
    // 2.
    const double a = std::pow(10, decibels / 40), a0 = 1 + alpha / a;
    return {(1 + alpha * a) / a0, -2 * c / a0, (1 - alpha * a) / a0, -2 * c / a0, (1 - alpha / a) / a0};
}
// Changes the frequencies well above `hertz` by `decibels` and leaves those well below it as they
// are. At `hertz` itself, half the decibels apply.
Biquad highShelf(double hertz, double decibels, double q) {
    const double w = 2 * std::numbers::pi * hertz / Rate, c = std::cos(w), a = std::pow(10, decibels / 40);
    const double beta = 2 * std::sqrt(a) * std::sin(w) / (2 * q), a0 = (a + 1) - (a - 1) * c + beta;
    return {a * ((a + 1) + (a - 1) * c + beta) / a0, -2 * a * ((a - 1) + (a + 1) * c) / a0,
            a * ((a + 1) + (a - 1) * c - beta) / a0, 2 * ((a - 1) - (a + 1) * c) / a0,
            ((a + 1) - (a - 1) * c - beta) / a0};
}

class Allpass { // delays frequencies differently, without changing their loudness
  public:
    explicit Allpass(std::size_t length) : line(length) {}
    float pass(float input) {
        // This slot was written line.size() calls ago, so it is read before it is overwritten. The
        // factor 0.6 must be the same here and in the returned value, or some frequencies would
        // become louder than others.
        const float old = line[at], in = input - 0.6f * old;
        line[at] = in;
        if (++at == line.size()) at = 0;
        return old + 0.6f * in;
    }

  private:
    std::vector<float> line;
    std::size_t at = 0;
};
} // namespace

// Returns the reverb of a sound, made by eight delay lines that feed each other. Their lengths have no common
// factor, so the echoes never coincide.
Samples inRoom(const Samples& dry, const Room& room) {
    constexpr std::array<std::size_t, 8> lengths{1423, 1657, 1871, 2099, 2351, 2689, 3023, 3407};
    constexpr std::size_t before = 700; // samples until the first echo
    std::array<std::vector<float>, 8> lines;
    std::array<float, 8> keep{}, held{};
    std::array<std::size_t, 8> at{};
    for (std::size_t i = 0; i < 8; i++) {
        lines[i].resize(lengths[i]);
        // The gain per round that adds up to -60 dB after room.seconds. Longer lines make fewer
        // rounds and so lose more in each: for 1.8 s, 1423 samples give 0.88 and 3407 samples give
        // 0.74.
        keep[i] =
            static_cast<float>(std::pow(10, -3.0 * static_cast<double>(lengths[i]) / Rate / room.seconds));
    }
    std::array<Allpass, 4> left{Allpass(142), Allpass(379), Allpass(557), Allpass(863)},
        right{Allpass(107), Allpass(277), Allpass(521), Allpass(907)};
    const auto damping = static_cast<float>(room.damping);
    // Holds only the reverb, without the dry sound. room.gain is not applied here.
    Samples wet(dry.size());
    for (std::size_t n = before; n < dry.size(); n++) {
        float in[2]{dry.left[n - before], dry.right[n - before]};
        for (Allpass& allpass : left) in[0] = allpass.pass(in[0]);
        for (Allpass& allpass : right) in[1] = allpass.pass(in[1]);
        wet.left[n] = 0.25f * in[0]; // the first echoes, before those of the delay lines
        wet.right[n] = 0.25f * in[1];
        float sum = 0;
        std::array<float, 8> out;
        for (std::size_t i = 0; i < 8; i++) {
            // A low pass in each line: with a damping of 0 it changes nothing, and higher values
            // dull the sound more with every round. Low frequencies pass in full, so their fading
            // is set by `keep` alone.
            held[i] += (1 - damping) * (lines[i][at[i]] - held[i]);
            sum += out[i] = held[i] * keep[i];
        }
        // Needs a loop of its own, since `sum` must include all eight outputs before the first
        // line is written.
        for (std::size_t i = 0; i < 8; i++) {
            // Subtracting a quarter of the sum mixes the lines without changing their total
            // energy, so only `keep` and the damping make the sound fade. An output of 1 in a
            // single line becomes 0.75 there and -0.25 in the other seven: 0.5625 + 7 * 0.0625 =
            // 1. Even lines take the left input, odd ones the right.
            lines[i][at[i]] = out[i] - sum / 4 + in[i % 2];
            if (++at[i] == lines[i].size()) at[i] = 0;
            (i % 2 ? wet.right : wet.left)[n] += (i / 2 % 2 ? -0.35f : 0.35f) * out[i];
        }
    }
    highPass(180, 0.7).run(wet);
    return wet;
}

Samples echoes(const Samples& dry, double seconds, double feedback) {
    const auto step = static_cast<std::size_t>(seconds * Rate);
    const auto share = static_cast<float>(feedback);
    Samples wet(dry.size());
    float left = 0, right = 0;
    for (std::size_t n = step; n < dry.size(); n++) {
        // The dry sound enters on the left only, and each side feeds the other. With 0.5 s and a
        // feedback of 0.5, echoes come at 0.5 s on the left, at 1 s on the right with half the
        // strength, and at 1.5 s on the left with a quarter. The factor 0.4 is a low pass that
        // makes each echo duller than the last. The feedback must stay below 1 for the echoes to
        // fade.
        left += 0.4f * (dry.left[n - step] + dry.right[n - step] + share * wet.right[n - step] - left);
        right += 0.4f * (share * wet.left[n - step] - right);
        wet.left[n] = left;
        wet.right[n] = right;
    }
    return wet;
}

// The bands run one after the other, so their decibels add up where they overlap.
void equalize(Samples& sound, const std::vector<std::array<double, 3>>& bands) {
    for (const auto& [hertz, decibels, q] : bands) bell(hertz, decibels, q).run(sound);
}

void removeRumble(Samples& sound, double hertz) { highPass(hertz, 0.7).run(sound); }

double loudness(const Samples& sound, bool ofTheLoudest) {
    constexpr std::size_t step = Rate / 10, window = 4; // blocks of 0.4 s, a new one every 0.1 s
    Samples heard = sound;
    // Pads short sounds with silence to 0.5 s. Otherwise there might be no complete block, and
    // max_element would have nothing to point to.
    heard.left.resize(std::max(heard.size(), (window + 1) * step));
    heard.right.resize(heard.left.size());
    highShelf(1681.97, 4, 0.7072).run(heard);
    highPass(38.14, 0.5).run(heard);
    std::vector<double> steps;
    for (std::size_t n = 0; n + step <= heard.size(); n += step) {
        double power = 0;
        for (std::size_t i = n; i < n + step; i++)
            power += heard.left[i] * heard.left[i] + heard.right[i] * heard.right[i];
        steps.push_back(power / step);
    }
    std::vector<double> powers;
    // Each block reuses the sums of four neighbouring steps, so the blocks overlap by three
    // quarters. The sum is written out for a `window` of 4.
    for (std::size_t i = 0; i + window <= steps.size(); i++)
        powers.push_back((steps[i] + steps[i + 1] + steps[i + 2] + steps[i + 3]) / window);
    // The tiny addend avoids the logarithm of 0: silence gives about -120.7.
    const auto level = [](double power) { return -0.691 + 10 * std::log10(power + 1e-12); };
    if (ofTheLoudest) return level(*std::max_element(powers.begin(), powers.end()));
    const auto meanAbove = [&](double gate) {
        double sum = 0, count = 0;
        for (double power : powers)
            if (level(power) > gate) sum += power, count++;
        return count ? sum / count : 0;
    };
    // Quiet passages should not lower the result, so a first mean of the blocks above -70 sets a
    // second gate 10 below itself. With one block at -20 and one at -50, the first mean is -23,
    // the gate -33, and the result -20. If no block exceeds -70, the gate drops so low that all
    // blocks count.
    return level(meanAbove(level(meanAbove(-70)) - 10));
}

// Lowers the gain before a peak and raises it afterwards, slowly enough to be inaudible.
void limit(Samples& sound, double decibels) {
    constexpr std::size_t window = Rate / 125; // half of it before a peak, half after
    const double ceiling = fromDecibels(decibels);
    // least[i] is the gain that keeps all samples from i - window to i below the limit.
    std::vector<double> least(sound.size() + window, 1);
    for (std::size_t i = 0; i < sound.size(); i++) {
        // Both channels get the same gain, which keeps the stereo position of the sound.
        const double peak = std::max(std::abs(sound.left[i]), std::abs(sound.right[i]));
        if (peak <= ceiling) continue;
        for (std::size_t j = i; j <= i + window && j < least.size(); j++)
            least[j] = std::min(least[j], ceiling / peak);
    }
    // The sum always covers least[i] to least[i + window - 1]. At a peak, all of these are at most
    // ceiling / peak, so their mean is low enough too.
    double sum = std::accumulate(least.begin(), least.begin() + window, 0.0);
    for (std::size_t i = 0; i < sound.size(); i++) {
        // The mean turns the sudden steps of `least` into straight ramps. Before a lone peak of
        // twice the ceiling, the gain falls from 1 to 0.5 over 352 samples, about 8 ms.
        const auto gain = static_cast<float>(sum / window);
        sound.left[i] *= gain;
        sound.right[i] *= gain;
        // Reads up to `window` entries past the end of the sound, which is why `least` is longer
        // than the sound.
        sum += least[i + window] - least[i];
    }
}
