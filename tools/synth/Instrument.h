// An instrument, and also a sound effect, is a list of layers that sound together for each note.
#pragma once
#include "Wave.h"
#include <optional>

struct Note {
    double time = 0, length = 0; // seconds; the sound may continue after the end of the note
    double pitch = 60, velocity = 0.7;
    double from = 0; // semitones above the pitch at which a glide starts
    std::uint32_t seed = 1;
};

struct Envelope {
    double attack = 0.002, decay = 0.5, sustain = 0, release = 0.1; // seconds; decay and release until -60 dB
    double at(double seconds, double length) const;
    double end(double length) const;
};

struct Layer {
    enum class Source { Wave, Noise, String } source = Source::Wave;
    std::shared_ptr<const Wave> wave;
    double gain = 1, pan = 0, delay = 0, ratio = 1;
    Curve pitch;                // semitones above the note
    std::optional<Curve> hertz; // frequency for the middle C; replaces pitch and ratio
    Envelope envelope;
    // Times per second, and depth: in cents for the vibrato, as a share of the loudness for the tremolo.
    std::array<double, 2> vibrato{}, tremolo{};
    double fmRatio = 1;
    std::optional<Curve> fm, low, high, band; // filters: hertz for the middle C and velocity 0.7
    double q = 0.7, follow = 0.5;             // follow: how much the filters follow the pitch
    double touch = 1;                         // how much brighter loud notes are
    int voices = 1;
    double detune = 0, width = 0; // cents between the outer voices; their stereo width
    double drive = 0;
    double ring = 3, edge = 0.8; // string: seconds until the tone and its brightness (2500 Hz) have faded
    double pluck = 0.2;          // string: where it is plucked, 0 to 0.5 of its length
    struct {
        int count = 1;
        double over = 0, pitch = 0, gain = 0; // random ranges: seconds, semitones, decibels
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
