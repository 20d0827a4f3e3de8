/*
 * Reads the layers of an instrument from JSON and renders notes with them. Each note becomes one
 * or more grains for each layer, and each grain is played by a Voice of its own onto the caller's
 * samples. The layers are filled in by the constructor and only read afterwards. A caller that
 * sizes its samples by lengthOf() has to do so before play().
 */
#include "Instrument.h"
#include "Voice.h"
#include <algorithm>

// After its decay or release time a sound has fallen by 60 dB, but isn't silent yet. So it's played this many
// times as long.
constexpr double Silence = 1.4;

// The factor is 1 at 0 seconds and 0.001 after `time` (-60 dB). The minimum of 1 ms prevents a
// division by zero.
static double falling(double seconds, double time) {
    return std::pow(10, -3 * seconds / std::max(time, 1e-3));
}

// `held` stops at the end of the note, so the release falls from whatever level was reached by
// then, even in the middle of the attack.
double Envelope::at(double seconds, double length) const {
    const double held = std::min(seconds, length);
    double level = sustain + (1 - sustain) * falling(held - attack, decay);
    // During the attack falling() got a negative time and gave more than 1, so that level is
    // replaced. The S-shaped curve rises from 0 to 1, where the decay takes over without a jump.
    if (held < attack) {
        const double share = held / attack;
        level = share * share * (3 - 2 * share);
    }
    return seconds > length ? level * falling(seconds - length, release) : level;
}

// Without sustain the sound can fade before the note ends: with the default envelope and a length
// of 10 s this returns 0.002 + 0.5 * 1.4 = 0.702 s, not 10.14 s.
double Envelope::end(double length) const {
    const double released = length + release * Silence;
    return sustain > 0 ? released : std::min(released, attack + decay * Silence);
}

static Envelope readEnvelope(Fields& fields) {
    const auto numbers = fields.get<std::vector<double>>("envelope", {});
    Envelope envelope;
    if (numbers.empty()) return envelope;
    if (numbers.size() != 4) throw std::runtime_error("envelope should be [attack, decay, sustain, release]");
    return {numbers[0], numbers[1], numbers[2], numbers[3]};
}

static std::optional<Curve> readCurve(Fields& fields, const char* name) {
    const Json* json = fields.find(name);
    return json ? std::optional(within(name, [&] { return Curve(*json); })) : std::nullopt;
}

// Each setting has to be read before fields.end(), which rejects the rest. Settings with a default
// in Layer pass the member itself as the fallback.
Layer::Layer(const Json& json) {
    Fields fields(json);
    const Json& kind = fields.need("wave");
    if (kind == "noise")
        source = Source::Noise;
    else if (kind == "string")
        source = Source::String;
    else
        wave = Wave::of(kind);
    gain = fromDecibels(fields.get("gain", 0.0));
    pan = fields.get("pan", 0.0);
    delay = fields.get("delay", 0.0);
    ratio = fields.get("ratio", 1.0);
    pitch = readCurve(fields, "pitch").value_or(0);
    hertz = readCurve(fields, "hertz");
    envelope = readEnvelope(fields);
    vibrato = fields.get("vibrato", vibrato);
    tremolo = fields.get("tremolo", tremolo);
    fm = readCurve(fields, "fm");
    fmRatio = fields.get("fmRatio", 1.0);
    low = readCurve(fields, "low");
    high = readCurve(fields, "high");
    band = readCurve(fields, "band");
    q = std::max(fields.get("q", q), 0.1);
    follow = fields.get("follow", follow);
    touch = fields.get("touch", touch);
    voices = std::clamp(fields.get("voices", 1), 1, 16);
    detune = fields.get("detune", 0.0);
    width = fields.get("width", 0.0);
    drive = fields.get("drive", 0.0);
    ring = std::max(fields.get("ring", ring), 0.01);
    edge = std::max(fields.get("edge", edge), 0.01);
    pluck = std::clamp(fields.get("pluck", pluck), 0.0, 0.5);
    if (const Json* more = fields.find("grains")) {
        Fields of(*more);
        // The order has to match the members of `grains`. A count of 0 makes the layer silent.
        grains = {of.get("count", 1), of.get("over", 0.0), of.get("pitch", 0.0), of.get("gain", 0.0)};
        of.end();
    }
    fields.end();
}

// Doesn't call fields.end(), because the same object may hold further settings that the caller
// reads.
Instrument::Instrument(Fields& fields) : tone(fields.get("tone", decltype(tone)())) {
    for (const Json& layer : fields.need("layers"))
        within("layer " + std::to_string(layers.size() + 1), [&] { layers.emplace_back(layer); });
}

// Counts from the start of the note. All of `over` is added, since the last grain can start close
// to its end.
double Instrument::lengthOf(const Note& note) const {
    double length = 0;
    for (const Layer& layer : layers)
        length = std::max(length, layer.delay + layer.grains.over + layer.envelope.end(note.length));
    return length;
}

void Instrument::play(const Note& note, Samples& onto) const {
    // Everything random derives from the note's seed, so the same note sounds the same each time.
    Noise chance(note.seed * 31);
    for (const Layer& layer : layers)
        for (int i = 0; i < layer.grains.count; i++) {
            Note grain = note;
            // The distance between the pointers is the layer's index, so `layer` has to stay a
            // reference into `layers`.
            grain.seed = note.seed * 97 + static_cast<std::uint32_t>(&layer - layers.data()) * 13 +
                         static_cast<std::uint32_t>(i);
            if (layer.grains.count > 1) {
                // With 4 grains over 1 s, a draw of 0 puts the grain with i = 2 at 2.5 / 4 = 0.625
                // s.
                grain.time += layer.grains.over * (i + 0.5 + 0.5 * chance.next()) / layer.grains.count;
                grain.pitch += layer.grains.pitch * 0.5 * chance.next();
                grain.velocity *= fromDecibels(layer.grains.gain * 0.5 * (chance.next() - 1) / 1.4);
            }
            Voice(layer, grain).play(onto);
        }
}
