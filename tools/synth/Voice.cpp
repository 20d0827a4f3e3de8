/*
 * Computes one layer of a note and adds it to a longer sound. The constructor draws the random
 * differences and prepares the oscillators or the string. play() then works in short blocks:
 * tune() sets pitch and filters for the block, and sample() takes each value from source() and
 * sends it through filters and distortion. Phases, filter memories and the string carry over from
 * block to block. The layer and the note are held by reference and must outlive the voice.
 */
#include "Voice.h"
#include <algorithm>
#include <numbers>

// At 44100 Hz this is 0.7 ms. Larger blocks save work but make changes of pitch and filters
// coarser.
constexpr std::size_t Block = 32; // samples between two updates of pitch, filters and envelope
constexpr double Turn = 2 * std::numbers::pi;

void Voice::Filter::tune(double hertz, double q) {
    // The tangent grows without bound towards half the sample rate, so the frequency is kept below
    // that. The filter's memories s1 and s2 are left alone, which lets it be retuned in the middle
    // of a sound.
    const double g = std::tan(std::numbers::pi * std::clamp(hertz, 20.0, 0.45 * Rate) / Rate);
    k = static_cast<float>(1 / q);
    a1 = static_cast<float>(1 / (1 + g * (g + 1 / q)));
    a2 = static_cast<float>(g) * a1;
    a3 = static_cast<float>(g) * a2;
}

// Prepares a plucked string: a delay line, whose output passes a filter and returns to the line. With each
// return, the filter weakens the high frequencies, so that those at 2500 Hz fade within layer.edge seconds.
// The filter also delays the sound. The line is shorter by this delay, or the string would sound too low.
Voice::String::String(const Layer& layer, double hertz, double brightness, Noise& noise) {
    hertz = std::min(hertz, 4000.0);
    // The squared gain that the filter should have at 2500 Hz per round. At 220 Hz and a
    // layer.edge of 1 s, there are 220 rounds with a gain of 0.969 each, so `edge` is 0.939.
    const double edge = std::pow(10, -6 / (hertz * layer.edge)),
                 open = 1 - edge * std::cos(Turn * 2500 / Rate);
    // Solves (1 - a)² / (1 - 2a cos + a²) = edge for the filter's coefficient. Of the two
    // solutions, this is the one below 1, which keeps the filter stable.
    const double a = (open - std::sqrt(open * open - (1 - edge) * (1 - edge))) / (1 - edge);
    const double angle = Turn * hertz / Rate, real = 1 - a * std::cos(angle), imaginary = a * std::sin(angle);
    // The filter's delay at the note's own frequency, in samples, is its phase shift divided by
    // the angle per sample.
    const double period = Rate / hertz - std::atan2(imaginary, real) / angle;
    // The line can only delay by whole samples, and the allpass adds the rest. Subtracting 0.3
    // keeps that rest between 0.3 and 1.3, away from 0, where the allpass would not settle. A
    // period of 100.2 gives a line of 99 and a rest of 1.2.
    const auto whole = static_cast<std::size_t>(period - 0.3);
    const double rest = period - static_cast<double>(whole);
    line.resize(whole);
    allpass = static_cast<float>((1 - rest) / (1 + rest));
    // layer.ring is the time to -60 dB at middle C. Higher notes fade sooner, by a factor of 0.66
    // per octave.
    const double perRound = std::pow(10, -3 / (hertz * layer.ring * std::pow(261.6 / hertz, 0.6)));
    // The filter also weakens the fundamental a little, which is divided out here. The cap keeps
    // the gain per round below 1, or the string could grow louder forever.
    keep = static_cast<float>(std::min(perRound * std::hypot(real, imaginary) / (1 - a), 0.9999));
    smooth = static_cast<float>(a);
    excite(hertz, layer, brightness, noise);
}

// Fills the delay line with the harmonics of a plucked string: higher ones are weaker, those with a node at the plucked
// point are missing, and random differences make each note sound a little different.
void Voice::String::excite(double hertz, const Layer& layer, double brightness, Noise& noise) {
    const float* sine = Wave::of("sine")->tableFor(20000);
    const double count = static_cast<double>(line.size());
    double power = 0;
    // The line holds exactly one period, so it has room for harmonics up to half its length.
    for (int n = 1; n < count / 2 && n * hertz < 14000; n++) {
        // A harmonic at 6000 * brightness Hz is halved by `sharp`. The shift stays positive, as
        // Wave::at requires.
        const double sharp = n * hertz / (6000 * brightness), shift = 0.25 + 0.1 * noise.next();
        // With a pluck of 0.25, the sine is 0 for the harmonics 4, 8 and so on.
        const double share = std::sin(n * std::numbers::pi * layer.pluck) / n / (1 + sharp * sharp);
        const auto strength = static_cast<float>(share * (1 + 0.3 * noise.next()));
        for (std::size_t i = 0; i < line.size(); i++)
            line[i] += strength * Wave::at(sine, n * static_cast<double>(i) / count + shift);
        power += strength * strength / 2;
    }
    // Brings every string to the same average power, whatever its pluck point and brightness. The
    // addend prevents a division by 0.
    for (float& value : line) value *= static_cast<float>(0.35 / std::sqrt(power + 1e-9));
}

Voice::Voice(const Layer& itsLayer, const Note& itsNote)
    : layer(itsLayer), note(itsNote), noise(itsNote.seed),
      brightness(std::pow(itsNote.velocity / 0.7, itsLayer.touch)), sine(Wave::of("sine")->tableFor(20000)) {
    for (int i = 0; i < layer.voices; i++) {
        // Spreads the voices evenly from -1 to 1: three get -1, 0 and 1.
        const double side = layer.voices > 1 ? 2.0 * i / (layer.voices - 1) - 1 : 0;
        // From 0 (left) to a quarter turn (right). Cosine and sine keep the power constant across
        // positions, and a single voice in the middle gets a gain of 1 on both sides.
        const double angle =
            (std::clamp(layer.pan + side * layer.width, -1.0, 1.0) + 1) * std::numbers::pi / 4;
        const double share = std::numbers::sqrt2 / std::sqrt(layer.voices);
        // Several voices begin at random phases, and so do their vibratos. A single voice begins at phase 0.
        const bool alone = layer.voices == 1;
        // The order of the random draws matters: another order would change how each seed sounds.
        // The phase lies between 0 and 1 because Wave::at takes no negative ones.
        strands.push_back({.phase = alone ? 0 : 0.5 + 0.5 * noise.next(),
                           .cents = side * layer.detune / 2,
                           .pace = 1 + 0.08 * noise.next(),
                           .shift = alone ? 0 : noise.next(),
                           .left = static_cast<float>(std::cos(angle) * share),
                           .right = static_cast<float>(std::sin(angle) * share)});
    }
    // The string gets its pitch here once, so later changes of pitch do not reach it.
    if (layer.source == Layer::Source::String) string.emplace(layer, hertzAt(0), brightness, noise);
}

void Voice::play(Samples& onto) {
    const auto first = static_cast<std::size_t>((note.time + layer.delay) * Rate);
    const auto count = static_cast<std::size_t>(layer.envelope.end(note.length) * Rate);
    const double loudness = layer.gain * std::pow(note.velocity, 1.4);
    // The level continues from block to block and moves in a straight line to the value due at the
    // end of each block. Without this ramp, the steps between blocks would be audible.
    double level = loudness * layer.envelope.at(0, note.length);
    for (std::size_t done = 0; done < count && first + done < onto.size(); done += Block) {
        tune(static_cast<double>(done) / Rate);
        const double next = static_cast<double>(done + Block) / Rate;
        // Swings between 1 and 1 - tremolo[1], starting at 1.
        const double swing = 1 - layer.tremolo[1] * (0.5 - 0.5 * std::cos(Turn * layer.tremolo[0] * next));
        const double step = (loudness * swing * layer.envelope.at(next, note.length) - level) / Block;
        const std::size_t end = std::min(first + done + Block, onto.size());
        for (std::size_t i = first + done; i < end; i++) {
            const auto [left, right] = sample();
            level += step;
            onto.left[i] += left * static_cast<float>(level);
            onto.right[i] += right * static_cast<float>(level);
        }
    }
}

double Voice::hertzAt(double seconds) const {
    // A layer with its own frequency curve plays it unchanged at pitch 60 and doubles it per
    // octave. Ratio, pitch curve and glide do not apply to it.
    if (layer.hertz) return layer.hertz->at(seconds) * std::exp2((note.pitch - 60) / 12);
    // Starts note.from semitones away and shrinks to 37 % every 0.03 s, so after 0.1 s less than 4
    // % is left.
    const double glide = note.from * std::exp(-seconds / 0.03);
    return layer.ratio * hertzOf(note.pitch + layer.pitch.at(seconds) + glide);
}

void Voice::tune(double seconds) {
    if (layer.source == Layer::Source::Wave) {
        const double hertz = hertzAt(seconds);
        const double depth = layer.vibrato[1] * std::min(seconds / 0.4, 1.0); // the vibrato fades in
        for (Strand& strand : strands) {
            const double swing =
                depth * std::sin(Turn * (layer.vibrato[0] * strand.pace * seconds + strand.shift));
            const double own = hertz * std::exp2((strand.cents + swing) / 1200);
            // In periods per sample. As phases are accumulated from steps, a new pitch bends the
            // wave without a jump.
            strand.step = own / Rate;
            strand.table = layer.wave->tableFor(own);
        }
        fmStep = hertz * layer.fmRatio / Rate;
        // The curve is in radians, while phases count periods.
        if (layer.fm) fmDepth = layer.fm->at(seconds) * brightness / Turn;
    }
    // With a `follow` of 1, the filters move along with the pitch; with 0, they stay in place.
    // Harder notes open them further if layer.touch is positive.
    const double move = brightness * std::exp2((note.pitch - 60) / 12 * layer.follow);
    if (layer.low) low.tune(layer.low->at(seconds) * move, layer.q);
    if (layer.band) band.tune(layer.band->at(seconds) * move, layer.q);
    if (layer.high) high.tune(layer.high->at(seconds) * move, 0.7);
}

std::array<float, 2> Voice::source() {
    if (string) {
        const float value = string->next();
        return {value * strands[0].left, value * strands[0].right};
    }
    if (layer.source == Layer::Source::Noise) {
        // A width of 0 gives both sides the same noise; more width makes them differ.
        const float middle = noise.next(), side = static_cast<float>(layer.width) * noise.next();
        return {(middle + side) * strands[0].left, (middle - side) * strands[0].right};
    }
    double bend = 0;
    if (layer.fm) {
        // Whole periods do not change the value read from the table. The 8 suffices as long as
        // fmDepth is at most 8.
        bend = 8 + fmDepth * Wave::at(sine, fmPhase); // + 8 keeps the phase positive
        fmPhase += fmStep;
    }
    float left = 0, right = 0;
    for (Strand& strand : strands) {
        const float value = Wave::at(strand.table, strand.phase + bend);
        strand.phase += strand.step;
        left += value * strand.left;
        right += value * strand.right;
    }
    return {left, right};
}

std::array<float, 2> Voice::sample() {
    auto both = source();
    for (int side = 0; side < 2; side++) {
        float& value = both[side];
        if (layer.band) value = band.pass<Filter::Band>(value, side);
        if (layer.low) value = low.pass<Filter::Low>(value, side);
        if (layer.high) value = high.pass<Filter::High>(value, side);
        // Comes after the filters but before the level that play() applies, so the amount of
        // distortion does not follow the envelope.
        if (layer.drive > 0) value = std::tanh(value * static_cast<float>(1 + layer.drive));
    }
    return both;
}
