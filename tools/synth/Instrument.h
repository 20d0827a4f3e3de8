// An instrument, or a whole effect, is a list of layers that sound together for each note.
#pragma once
#include "Wave.h"
#include <optional>

struct Note {
    double time = 0, length = 0; // seconds; the sound may last longer
    double pitch = 60, velocity = 0.7;
    double from = 0; // semitones from which it glides up or down
    std::uint32_t seed = 1;
};

struct Envelope {
    double attack = 0.002, decay = 0.5, sustain = 0, release = 0.1; // decay, release: until 60 dB are gone
    double at(double seconds, double length) const;
    double end(double length) const;
};

struct Layer {
    enum class Source { Wave, Noise, String } source = Source::Wave;
    std::shared_ptr<const Wave> wave;
    double gain = 1, pan = 0, delay = 0, ratio = 1;
    Curve pitch;                // semitones above the note
    std::optional<Curve> hertz; // of the middle C, for what has no scale
    Envelope envelope;
    std::array<double, 2> vibrato{}, tremolo{}; // a second; cents, share of the loudness
    double fmRatio = 1;
    std::optional<Curve> fm, low, high, band; // filters: hertz at the middle C and a velocity of 0.7
    double q = 0.7, follow = 0.5;             // how far the filters go with the pitch
    double touch = 1;                         // how much brighter a loud note is
    int voices = 1;
    double detune = 0, width = 0; // cents between the outer voices; how far apart they stand
    double drive = 0;
    double ring = 3, edge = 0.8; // a string: seconds until its tone and its brightness (2500 hertz) are gone
    double pluck = 0.2;          // where
    struct {
        int count = 1;
        double over = 0, pitch = 0, gain = 0; // seconds, semitones, decibels: at most so far apart
    } grains;

    explicit Layer(const Json& json);
};

class Instrument {
  public:
    explicit Instrument(Fields& fields);
    double lengthOf(const Note& note) const; // until nothing is heard any more
    void play(const Note& note, Samples& onto) const;
    std::vector<std::array<double, 3>> tone; // [hertz, decibels, q]: for all that it has played

  private:
    std::vector<Layer> layers;
};
