// Turns the lines of a score into notes. Small differences in time and loudness make them sound as if people played.
#pragma once
#include "Chord.h"
#include "Notation.h"
#include "Score.h"

struct Section {
    std::vector<Chord> chords;
    Line places; // the beats at which the chords change
    std::vector<double> dynamics, tempo;
    int up = 0;
    Json play;
};

// Returns the value at a place in a section of the music, interpolated between `points`, which are spread
// evenly over the section. `share` is the place, from 0 (the start) to 1 (the end).
double along(const std::vector<double>& points, double share);

class Performer {
  public:
    Performer(Part& itsPart, int beatsOfABar, int itsKey, const std::vector<double>& timesOfBeats)
        : part(itsPart), beats(beatsOfABar), key(itsKey), times(timesOfBeats), chance(seedOf(itsPart.name)) {}
    void play(const Line& line, const Section& section, double start);

  private:
    static std::uint32_t seedOf(const std::string& name);
    double at(double beat) const;
    double weight(double beat) const;
    void play(const Token& token, const Section& section, const Chord& chord, double start);
    std::vector<int> pitchesOf(const std::string& text, const Chord& chord, int itsKey) const;

    Part& part;
    int beats, key;
    const std::vector<double>& times;
    Noise chance;
    std::vector<int> voicing; // notes of the current chord; the next chord stays close to them
};
