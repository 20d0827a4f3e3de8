// An instrument, and also a sound effect, is a list of layers that sound together for each note.
#pragma once
#include "Wave.h"
#include <optional>

struct Note {
    double time = 0, length = 0; // seconds; the sound may continue after the end of the note
    double pitch = 60, velocity = 0.7;
    double from = 0; // the sound starts this many semitones above `pitch`, and glides to it
    std::uint32_t seed = 1;
};

struct Envelope {
    // `attack`, `decay` and `release` are in seconds, `sustain` is a level from 0 to 1. After `decay` the
    // sound has nearly reached this level, after `release` silence: 0.1 % of the difference (-60 dB) is left.
    double attack = 0.002, decay = 0.5, sustain = 0, release = 0.1;
    double at(double seconds, double length) const;
    double end(double length) const;
};

struct Layer {
    enum class Source { Wave, Noise, String } source = Source::Wave;
    std::shared_ptr<const Wave> wave;
    double gain = 1, pan = 0, delay = 0, ratio = 1;
    Curve pitch; // semitones above the note
    // Frequency of the middle C; other notes are higher or lower in proportion. Replaces `pitch` and `ratio`.
    std::optional<Curve> hertz;
    Envelope envelope;
    // Frequency in hertz, and depth: of the vibrato in cents, of the tremolo as a share of the loudness.
    std::array<double, 2> vibrato{}, tremolo{};
    double fmRatio = 1;
    // `fm` is the depth of the frequency modulation. `low`, `high` and `band` are the frequencies of a
    // low-pass, a high-pass and a band-pass filter, in hertz, for the middle C with velocity 0.7.
    std::optional<Curve> fm, low, high, band;
    double q = 0.7, follow = 0.5; // `follow`: how much the filters follow the pitch
    double touch = 1;             // how much brighter loud notes are
    int voices = 1;
    double detune = 0, width = 0; // `detune`: cents between the outer voices; `width`: their stereo width
    double drive = 0;
    // For plucked strings: after `ring` seconds the tone has faded, after `edge` seconds its brightness (the
    // part at 2500 Hz).
    double ring = 3, edge = 0.8;
    double pluck = 0.2; // for strings: where it is plucked, 0 to 0.5 of its length
    // Plays each note `count` times within `over` seconds. These short sounds differ at random: `pitch` and
    // `gain` are the ranges of the differences, in semitones and decibels.
    struct {
        int count = 1;
        double over = 0, pitch = 0, gain = 0;
    } grains;

    explicit Layer(const Json& json);
};

class Instrument {
  public:
    explicit Instrument(Fields& fields);
    double lengthOf(const Note& note) const; // seconds until silence
    void play(const Note& note, Samples& onto) const;
    std::vector<std::array<double, 3>> tone; // equalizer for the finished track: [hertz, decibels, q]

  private:
    std::vector<Layer> layers;
};
